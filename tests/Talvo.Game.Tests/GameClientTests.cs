/*
 * Runs the client's network, balance, text and user services against a server in the same process.
 * Start builds the server and binds the services, SignIn loads the player and the balance data,
 * and Stop takes it all down again. One test goes through this cycle twice to show that progress
 * is stored; the other loads a language. Send is the path for the requests that the tests make
 * themselves, and it fails the test on an unsuccessful answer.
 */
using Korvat.Analytics;
using Korvat.Client.Network;
using Korvat.Localization;
using Korvat.Network;
using Korvat.Security;
using Talvo.Balance;
using Talvo.Events;
using Talvo.GUI;
using Talvo.Objectives;
using Talvo.Player;
using Talvo.Server;

namespace Talvo.Game.Tests;

/// <summary>The client's data services against the real server, without the rest of the game.</summary>
public sealed class GameClientTests : StageTest
{
    /// <summary>
    /// Server and client share this folder across Stop and Start, which is how the data outlives a
    /// restart within a test.
    /// </summary>
    private static readonly string Folder = Directory.CreateTempSubdirectory("game-").FullName;
    private static readonly string Packed = Path.Combine(AppContext.BaseDirectory, "packed");

    /// <summary>
    /// Start sets the first three fields and SignIn the player, so _me is unusable until a sign-in.
    /// A restart replaces them all.
    /// </summary>
    private GameServer _server = null!;
    private IHttpService _http = null!;
    private BalanceService _balance = null!;
    private MyUserData _me = null!;

    public GameClientTests()
        : base(
            new()
            {
                TestClock = DateTime.UnixEpoch,
                DataFolder = Folder,
                PackedFolder = Packed,
            }
        ) => Start();

    /// <summary>
    /// Stopping comes first so that errors during shutdown are caught too, and the folder goes
    /// last, once the server no longer uses it.
    /// </summary>
    public override void Dispose()
    {
        Stop();
        Assert.Empty(TakeErrors());
        base.Dispose();
        Directory.Delete(Folder, recursive: true);
    }

    [Fact]
    public void Progress_and_settings_survive_a_restart()
    {
        var guid = Send(
            "account/register",
            new()
            {
                ["name"] = "",
                ["age"] = 18,
                ["l"] = 10,
            }
        )["guid"];
        SignIn(guid);
        var run = PlayFirstLevel();
        Finish(_me.Refresh(Send("account/level_up")));
        Finish(_me.Settings.SetControlType(UserSettings.ControlPosition.Center));
        // Keeps the old player as the expected state. SignIn assigns a new object, so the
        // comparison below is between what the client had and what the server returns.
        var before = _me;

        Stop();
        Start();
        SignIn(guid);

        Assert.NotSame(before, _me);
        Assert.Equal((before.ID, 18, 2), (_me.ID, _me.Age, _me.UserLevel));
        Assert.Equal(UserSettings.ControlPosition.Center, _me.Settings.ControlType);
        Assert.Equal(before.Settings.SelectedCharacter.ID, _me.Settings.SelectedCharacter.ID);
        Assert.Equal(3, _me.Progress.GetLevelStars(LevelDifficulty.Normal, RequestBodies.Campaign, RequestBodies.FirstLevel));
        // Both lists are built here, with the balance tables loaded after the restart, so they
        // cover the same item ids.
        Assert.Equal(Owned(before), Owned(_me));
        // The account has played a single run, so its distance is the total.
        Assert.Equal(run.Distance, _me.PlayerStats.TotalDistance);
        Assert.Equal(before.PlayerStats.MaxScore, _me.PlayerStats.MaxScore);
        Assert.Equal(before.PlayerStats.CharacterSkinUseCount, _me.PlayerStats.CharacterSkinUseCount);
        Assert.Equal(before.PlayerStats.PigeonTimes, _me.PlayerStats.PigeonTimes);
    }

    [Fact]
    public void The_client_loads_the_languages_that_the_server_lists()
    {
        SignIn(Send("account/register")["guid"]);
        var texts = ServiceLocator.Get<LocalizationService>();

        Finish(texts.LoadAsync(Send("get_client_configuration"), forceReloadData: false));
        // First throws if the server's configuration does not offer French.
        Finish(texts.ChangeLocalization(texts.SelectableLanguages.First(language => language.Name == "Français")));

        Assert.Equal("Pièces", texts.GetLocalizationName((uint)CurrencyType.SoftCurrency));
    }

    /// <summary>Every inventory item with its amount; agents also with their rank and skill levels.</summary>
    private IEnumerable<string> Owned(MyUserData player) =>
        from table in _balance.BalanceTables.Values
        from id in table.GetBalanceDataRows().Keys
        let item = player.Inventory.GetItem(id)
        where item is not null
        let ranks = item is CharacterSkin agent
            ? $" {agent.CurrentLevelIndex} {string.Join(' ', agent.Abilities.Select(skill => skill.CurrentLevelIndex))}"
            : ""
        select $"{id}: {item.Amount}{ranks}";

    /// <summary>
    /// Reports one finished run twice: to the server inside the request, and to the client's own
    /// statistics. The restart test relies on both sides adding it up alike.
    /// </summary>
    private PlayerStatUpdate PlayFirstLevel()
    {
        ObjectiveStats counts = new();
        foreach (var key in Enum.GetValues<ObjectiveKeys>())
            counts[new(key)] = new() { Value = key == ObjectiveKeys.VehicleDistance ? 0 : 60 };
        PlayerStatUpdate run = new(counts, _me.Settings.SelectedCharacter.ID, score: 1500, league: null);
        var request = RequestBodies.CompleteLevel();
        request["player_stats"] = run.ToJObject();

        Finish(_me.Refresh(Send("episode/complete_level", request.With("xpscore", "5000"))));
        _me.PlayerStats.UpdatePlayerStats(run, _balance);
        return run;
    }

    /// <summary>
    /// The order matters, as each step feeds a later one. The guid identifies the account, the
    /// login returns the token that later requests carry, and the configuration and the login
    /// together tell where the balance data is. The inventory is set up after the balance, and the
    /// progress is loaded into it last.
    /// </summary>
    private void SignIn(JValue guid)
    {
        _http.AddDefaultParam("guid", guid);
        var configuration = Send("get_client_configuration");
        ServiceLocator.Get<ClientInfoService>().SetEnvironmentType((EnvironmentType)(int)configuration["environmenttype"]);
        var login = Send("account/login");
        _http.AddDefaultParam("tkn", login["tkn"]);
        _me = new(login["uid"]);
        Finish(_me.Refresh(login));
        _me.SetPlayerStats(login);

        var loader = ServiceLocator.Get<BalanceLoaderService>();
        // The base address comes from the configuration and the file path from the login, so both
        // answers are needed here.
        Finish(loader.LoadAsync(configuration["asseturl"]!, login["filePath"]!, forceReloadData: false));
        _balance.InitBalance(loader.BalanceData!);
        _me.Inventory.Init();
        Finish(_me.Refresh(Send("account/get_user_progress", new() { ["l"] = "english" })));
    }

    /// <summary>
    /// Posts a JSON body, or an empty object if none is given, and runs the stage until the answer
    /// is there. A failure names the endpoint and shows the server's text.
    /// </summary>
    private JObject Send(string endpoint, JObject? body = null)
    {
        var response = Finish(_http.PostAsync(new(endpoint, body ?? new(), HttpContentType.Json), true, true, false, HttpContentType.Json));
        Assert.True(response.Success, $"{endpoint}: {response.Content?.Text}");
        return response.Content!.Data.AsObject();
    }

    /// <summary>
    /// The server comes first because the client needs its address. Lazy services are created on
    /// first use, so they may be bound in any order, but the host name must be set before the first
    /// request.
    /// </summary>
    private void Start()
    {
        _server = new(new() { DataFolder = Folder, PackedFolder = Packed });
        ServiceLocator.Bind<FrameScheduler>(BindType.Immediate);
        ServiceLocator.Bind<CryptoService>(BindType.Lazy);
        ServiceLocator.Bind<WebRequestPresenter>(BindType.Lazy);
        ServiceLocator.Bind<HttpService>(BindType.Lazy);
        ServiceLocator.Bind<AnalyticsService>(BindType.Lazy);
        ServiceLocator.Bind<ClientInfoService>(BindType.Lazy);
        ServiceLocator.Bind<BalanceService>(BindType.Lazy);
        ServiceLocator.Bind<BalanceLoaderService>(BindType.Lazy);
        ServiceLocator.Bind<LocalizationService>(BindType.Lazy);
        ServiceLocator.Bind<GUIService>(BindType.Lazy);
        ServiceLocator.Bind<TimeService>(BindType.Lazy);
        ServiceLocator.Bind<EnergySystemService>(BindType.Lazy);
        ServiceLocator.Bind<UserService>(BindType.Lazy);
        ServiceLocator.Bind<GameService>(BindType.Lazy);
        _balance = ServiceLocator.Get<BalanceService>();
        _http = ServiceLocator.Get<IHttpService>();
        _http.HostName = _server.Address;
    }

    /// <summary>
    /// The client's services go before the server that they talk to.
    /// </summary>
    private void Stop()
    {
        EventLocator.Destroy();
        ServiceLocator.Flush();
        _server.Dispose();
    }
}
