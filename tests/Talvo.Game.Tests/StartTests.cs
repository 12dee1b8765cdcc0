/*
 * Checks the start of the game: registration and login, recovery from damaged files, the local
 * configuration, analytics, the handshake and the restart after a long absence. Tests prepare
 * files in the data folder or stop the test server, then run the game until it is ready, shows a
 * message or reports a failure. Logged errors are collected with TakeErrors and compared, so that
 * an expected problem is reported and an unexpected one is noticed.
 */
using Korvat.Analytics;
using Korvat.Security;
using Talvo.GUI;

namespace Talvo.Game.Tests;

public sealed class StartTests : GameTest
{
    /// <summary>
    /// Stands in for the analytics collector and outlives the game, which is why it is disposed
    /// last.
    /// </summary>
    private readonly TestServer _collector = new();

    /// <summary>The game sends its last events when it ends.</summary>
    public override void Dispose()
    {
        base.Dispose();
        _collector.Dispose();
    }

    [Fact]
    public void A_player_is_registered_at_the_first_start_and_known_at_the_next()
    {
        WaitUntilReady();
        var id = GameState.Me.ID;

        RestartProgram();
        WaitUntilReady();
        Assert.Equal(id, GameState.Me.ID);
        Assert.Equal(18, GameState.Me.Age);
    }

    [Fact]
    public void The_player_survives_the_loss_of_every_file_but_the_database()
    {
        // The damages are applied one after another to the same player, so each start also has to
        // cope with what the earlier recoveries left behind. The cut to 1000 characters needs a
        // preferences file of at least that length and leaves incomplete JSON.
        var (preferences, secrets) = (Path.Combine(Driver.DataFolder, "preferences.json"), Path.Combine(Driver.DataFolder, "secrets"));
        Action[] damages =
        [
            () => File.Delete(preferences),
            () => File.WriteAllText(preferences, File.ReadAllText(preferences)[..1000]),
            () => File.Delete(secrets),
            () => File.WriteAllText(secrets, "damaged"),
            () =>
            {
                // Here the files stay readable, but the stored login is a random id that belongs
                // to no player.
                SecuredPlayerPrefs.SetString("PRODUCTION_Login_GUID", $"{Guid.NewGuid()}");
                Preferences.Save();
            },
        ];
        WaitUntilIdle();
        var id = GameState.Me.ID;

        foreach (var damage in damages)
        {
            RestartProgram(damage);
            WaitUntilIdle();
            Assert.Equal(id, GameState.Me.ID);
        }
        // About one value in 256 decrypts to garbage under a new key, and then fails only when it is parsed.
        Assert.All(TakeErrors(), error => Assert.Matches("is damaged|cannot be (read|parsed)|^Error when loading balance", error));
    }

    [Fact]
    public void The_player_is_told_once_that_a_copy_has_replaced_the_damaged_database()
    {
        WaitUntilIdle();
        var id = GameState.Me.ID;
        // The next login renews the copy.
        Run(1, seconds: 60);
        Bootstrapper.RestartGame();
        // The old session is still ready right after the call. Without this wait, the next one
        // could return before the restart has begun.
        WaitFor(() => !GameState.IsReady);
        WaitUntilIdle();
        RestartProgram(() => File.WriteAllText(Path.Combine(Driver.DataFolder, "players.db"), "damaged"));
        WaitForMessage();
        // The program ends before the player has read the message.
        RestartProgram();

        Assert.Matches(@"damaged.* copy from .*\d", WaitForMessage());
        ConfirmMessage();
        WaitUntilIdle();
        Assert.Equal(id, GameState.Me.ID);
        // A further start without any message proves that the confirmation was remembered.
        RestartProgram();
        WaitUntilIdle();
        Assert.Null(GameState.Message);
        // One error covers all the restarts: the damage is logged when it is found and not again
        // at later starts.
        Assert.Contains("is damaged", Assert.Single(TakeErrors()));
    }

    [Fact]
    public void The_analytics_collector_in_the_local_configuration_receives_the_events()
    {
        var firstRequest = new TaskCompletionSource<ReceivedRequest>();
        _collector.Respond = received =>
        {
            // Only the first request is kept. TrySetResult ignores later ones, where SetResult
            // would throw.
            firstRequest.TrySetResult(received);
            return Task.FromResult<TestResponse?>(TestResponse.Json("{}"));
        };
        // The file is written before the game runs its first steps. With three dollar signs only
        // triple braces insert a value, so the braces of the JSON need no escaping.
        WriteConfig($$$"""{"analytics": {"collector_url": "{{{_collector.Address}}}", "access_token": "token"}}""");

        var request = Finish(firstRequest.Task);

        Assert.Equal(("POST /analytics/track", "Bearer token"), (request.Line, request.Headers["authorization"]));
    }

    /// <summary>
    /// Valid JSON without an address simply turns analytics off and logs nothing, while text that
    /// is cut off or is not an object logs one error. In no case may a data file be created.
    /// </summary>
    [Theory]
    [InlineData("""{"analytics": {"access_token": "token"}}""", 0)]
    [InlineData("""{"analytics": {"access_token": "token""", 1)]
    [InlineData("[]", 1)]
    public void Without_a_collector_there_are_no_analytics(string config, int errors)
    {
        WriteConfig(config);
        WaitUntilIdle();

        Driver.Input.HasFocus = false;
        Run();

        Assert.Equal((false, errors), (File.Exists(KorvatAnalytics.DataPath), TakeErrors().Length));
    }

    [Theory]
    [InlineData("""{"connection": "http://localhost"}""")]
    [InlineData("""{"connection": {"server_port": 99999}}""")]
    public void An_unusable_connection_in_the_local_configuration_is_reported(string config)
    {
        File.WriteAllText(Path.Combine(Driver.DataFolder, "config.json"), config);
        // The start cannot succeed, so the test waits for the failure and not for readiness. The
        // message has to name the file, to tell the player what to correct.
        WaitFor(() => Bootstrapper.Failure != null);

        Assert.Contains("config.json", Assert.IsType<DataFolderException>(Bootstrapper.Failure).Message);
        Assert.Single(TakeErrors());
    }

    [Fact]
    public void The_handshake_is_retried_until_the_server_is_back()
    {
        Driver.Server.Stop();
        Assert.Equal("Network error", WaitForMessage());
        Assert.Equal("OK", ((GUIInfoPopup)GameState.MessagePopup!).CloseButton.GetInChildren<TextLabel>()!.Text);
        // The server is back before the message is confirmed, because the confirmation starts the
        // next attempt.
        Driver.Server.Start();
        ConfirmMessage();

        WaitUntilReady();
        AssertOnlyConnectionErrors();
    }

    [Fact]
    public void The_game_restarts_after_ten_minutes_without_focus()
    {
        WaitUntilReady();
        // The service instance serves as the mark of a session: the same object means no restart,
        // another one means that the game was built anew.
        var (services, id) = (ServiceLocator.Find<GameService>(), GameState.Me.ID);

        // The limit is 600 s. An absence of 590 s must keep the session, and 610 s must replace
        // it.
        LeaveWindow(seconds: 590);
        Run(100);
        Assert.Same(services, ServiceLocator.Find<GameService>());

        LeaveWindow(seconds: 610);
        // During the restart the service can be missing, so the wait asks for an instance that
        // exists, differs from the old one and belongs to a ready game.
        WaitFor(() => ServiceLocator.Find<GameService>() is { } now && now != services && GameState.IsReady);
        Assert.Equal(id, GameState.Me.ID);
    }

    private void WriteConfig(string json) => File.WriteAllText(Path.Combine(Driver.DataFolder, "config.json"), json);
}
