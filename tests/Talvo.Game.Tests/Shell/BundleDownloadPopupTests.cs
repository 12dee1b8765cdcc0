/*
 * Checks that the bundle loading popup ends by itself when nothing is left to download, and that
 * it keeps asking for a retry while downloads fail. A local test server plays the host of the
 * bundle and changes its answer midway.
 */
using Korvat.Assets;
using Korvat.Model;
using Korvat.ResourceManagement;
using Talvo.Game.Tests.Screens;
using Talvo.GUI;

namespace Talvo.Game.Tests.Shell;

public sealed class BundleDownloadPopupTests : ScreenTest
{
    [Fact]
    public void A_download_that_has_finished_already_closes_the_popup_at_once()
    {
        Finish(new AssetBundleLoadingPopupController(new()).WaitForResponse());

        Assert.False(GuiActions.IsOpen(nameof(GUIAssetBundleLoadingPopup)));
    }

    [Fact]
    public void A_failed_download_is_reported_and_retried_until_it_succeeds()
    {
        using TestServer server = new();
        server.AlwaysSend(TestResponse.Json("{}", "404 Not Found"));
        var bundles = ServiceLocator.Get<AssetBundleService>();
        AssetBundleData extra = new("extra", $"{server.Address}/extra", 1, AssetBundleStatus.ActiveForLive, null);
        // The download has to fail before the popup opens; otherwise the popup would close at
        // once, as in the test above.
        Assert.Throws<DataLoaderException>(() => Finish(bundles.DownloadAsync(new([extra], false, false, false))));

        var popup = new AssetBundleLoadingPopupController(new()).WaitForResponse();
        WaitForMessage();
        Tap("OnOk");
        WaitForMessage();
        // The first confirmation retried against the 404 answer and led to a second message, so
        // the popup must still be pending.
        Assert.False(popup.IsCompleted);
        var file = Path.Combine(Driver.DataFolder, "extra");
        new BundleWriter("extra").Write(file, new Dictionary<StageObject, string>());
        // Replaced while the second message is open, so the retry started by the next tap receives
        // a real bundle file.
        server.AlwaysSend(new("200 OK", null, File.ReadAllBytes(file)));
        Tap("OnOk");

        Finish(popup);
        Assert.NotNull(bundles.GetAssetBundle("extra"));
        Assert.NotEmpty(TakeErrors());
    }
}
