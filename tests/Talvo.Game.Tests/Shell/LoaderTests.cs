/*
 * Tests the loading sequence from the splash to the hub, including failures on the way. The server
 * is stopped, or a bundle is added to the configuration, through listeners on the loader's own
 * events, so each fault hits a chosen step. These hooks have to be in place while the splash is
 * still showing, before the loader gets to that step. Each failure is then confirmed twice: the
 * first retry fails again and the second succeeds.
 */
using Korvat.Assets;
using Korvat.Client.Network;
using Korvat.Localization;
using Korvat.ResourceManagement;
using Talvo.Events;
using Talvo.GUI;

namespace Talvo.Game.Tests.Shell;

public sealed class LoaderTests : GameTest
{
    /// <summary>
    /// Null until the loader has been created, so it is read only after a wait.
    /// </summary>
    private static DataLoaderTexts? Loader => Objects.Find<GUIDataLoader>()?.Texts.DataRow;

    [Theory]
    [InlineData("localization", "", "Network error")]
    [InlineData("login", "Checking your badge…", "No connection to headquarters.")]
    [InlineData("balance", "Calibrating gadgets…", "No connection to headquarters.")]
    [InlineData("user data", "Opening your file…", "No connection to headquarters.")]
    public void A_step_that_cannot_reach_the_server_says_so_and_is_retried_until_it_can(string step, string caption, string message)
    {
        WaitFor(() => Objects.Find<GUISplash>() != null);
        StopServerBefore(step);

        for (var attempt = 0; attempt < 2; attempt++)
        {
            Assert.Equal(message, WaitForMessage());
            Assert.Equal(caption, Loader!.Label.AsString());
            // The first confirmation retries against the stopped server and must bring the same
            // message again. The server is started before the second one, so that retry can
            // succeed.
            if (attempt == 1)
                Driver.Server.Start();
            ConfirmMessage();
        }

        // Also stops at another message, so an unexpected failure is reported by the next
        // assertion and not as a wait that never ends.
        WaitFor(() => GameState.IsAtHub || GameState.Message != null);
        Assert.Null(GameState.Message);

        // The starting coins show that the user data really arrived after the retries.
        Assert.Equal(1000, GameState.Me.Inventory.GetSoftCurrency());
        AssertOnlyConnectionErrors();
    }

    [Fact]
    public void The_splash_gives_way_to_a_loader_that_ignores_the_back_key_and_counts_up_to_100()
    {
        WaitFor(() => Objects.Find<GUISplash>() != null);
        WaitFor(() => Objects.Find<GUISplash>() == null);
        // Kept in a variable, because the final text is read after loading, when the loader may be
        // closed.
        var loader = Loader;
        Assert.NotNull(loader);

        List<float> progress = [];
        // The key press is also what advances the loop, so the back key is tried again after each
        // progress reading.
        for (; !GameState.IsReady; Press(KeyCode.Escape))
        {
            Assert.True(GuiActions.IsOpen(nameof(GUIDataLoader)));
            progress.Add(loader.Progressbar.AsFloat());
        }

        // Equal to its own sorted copy means that the progress never went back; equal values in a
        // row are allowed.
        Assert.Equal(progress.Order(), progress);
        Assert.Equal("100 %", loader.Progress.AsString());
    }

    [Fact]
    public void A_bundle_that_cannot_be_downloaded_is_reported_and_retried_until_it_can()
    {
        using TestServer files = new();
        files.AlwaysSend(TestResponse.Json("{}", "404 Not Found"));
        OfferBundle("extra", files.Address);

        WaitForMessage();
        ConfirmMessage();
        WaitForMessage();
        Assert.False(GameState.IsReady);
        var file = Path.Combine(Driver.DataFolder, "extra");
        new BundleWriter("extra").Write(file, new Dictionary<StageObject, string>());
        // Changed while the second message is open, so the retry after the next confirmation finds
        // the file.
        files.AlwaysSend(new("200 OK", null, File.ReadAllBytes(file)));
        ConfirmMessage();

        WaitFor(() => GameState.IsAtHub);
        Assert.NotNull(ServiceLocator.Get<AssetBundleService>().GetAssetBundle("extra"));
        Assert.NotEmpty(TakeErrors());
    }

    /// <summary>The local server offers no bundles, so one is added to its configuration just before the loader asks for them.</summary>
    private static void OfferBundle(string name, string address)
    {
        WaitFor(() => Objects.Find<GUISplash>() != null);
        JObject? configuration = null;
        ServiceLocator
            .Get<IHttpService>()
            .OnResponseArrived.AddListener(response =>
            {
                // Keeps the first response that arrives after the splash appears. Its object is
                // held by reference, so the entries added below reach the code that reads the same
                // object later.
                configuration ??= response.Content!.Data.AsObject();
                return Task.CompletedTask;
            });
        JObject bundle = new()
        {
            [ServerFields.NAME] = name,
            [ServerFields.ASSETBUNDLE_FILE_PATH] = name,
            [ServerFields.VERSION] = 1,
            [ServerFields.STATUS] = (int)AssetBundleStatus.ActiveForLive,
            [ServerFields.CLIENT_BUILD_NUMBER] = "",
        };
        EventLocator
            .Find<DataLoaderEvents>()
            .BalanceDownloaded.AddListener(() =>
            {
                // Runs only once the balance is downloaded, by which time a response has filled
                // the variable. The address and the bundle list are needed together to offer a
                // download.
                configuration![ServerFields.ASSET_URL] = address;
                configuration[ServerFields.ASSETBUNDLE_INFO] = new JArray { bundle };
            });
    }

    /// <summary>
    /// Arranges for the server to stop just before the given step. A step is hit by acting at the
    /// end of the one before it, or at the first progress of the localization download itself.
    /// </summary>
    private void StopServerBefore(string step)
    {
        switch (step)
        {
            case "localization":
                var progress = ServiceLocator.Get<LocalizationService>().OnDownloadProgress;
                progress.AddListener(
                    (_, _) =>
                    {
                        // Progress is reported repeatedly. Without this, a later report would stop
                        // the server again after the test has restarted it for the successful
                        // retry.
                        progress.RemoveAllListeners();
                        Driver.Server.Stop();
                    }
                );
                break;
            case "login":
                ServiceLocator.Get<LocalizationService>().LocalizationLoaded.AddListener(Driver.Server.Stop);
                break;
            case "balance":
                // A balance path becomes known through the login, so stopping here lets the login
                // pass and makes the balance download fail.
                WaitFor(() => ServiceLocator.Get<AccountService>().BalanceFilePath is { Length: > 0 });
                Driver.Server.Stop();
                break;
            // Taken for "user data", the step after the balance download. A misspelled step would
            // end up here as well.
            default:
                EventLocator.Find<DataLoaderEvents>().BalanceDownloaded.AddListener(Driver.Server.Stop);
                break;
        }
    }
}
