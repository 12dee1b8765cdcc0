/*
 * Disturbs a run at its weak moments, such as the start, a client restart, a lost request or a
 * closing window, and checks that energy is spent once and earnings arrive. Most tests wait for
 * the hub, arrange the disturbance, start a run and end it through EndGame or a crash. They then
 * compare SpentEnergy and the coins with what one run should cost and pay. Disturbances come from
 * Driver.Connection, Driver.Server, the access token or Bootstrapper.RestartGame. After a restart
 * the services are new objects, so the properties look them up again at each use.
 */
using Korvat.Client.Network;
using Korvat.GUIEngine;
using Talvo.Balance;
using Talvo.Character;
using Talvo.Events;
using Talvo.GameLogic;
using Talvo.GameMode;
using Talvo.GUI;
using Talvo.MoodSetting;
using Talvo.Objectives;
using Talvo.Player;

namespace Talvo.Game.Tests.Runs;

/// <summary>Problems at the start of a run and when its result is submitted.</summary>
public sealed class RunInterruptionTests : GameTest
{
    private static GameService Game => ServiceLocator.Get<GameService>();
    /// <summary>
    /// Creates a new mode object on each read, so two reads never give the same instance.
    /// </summary>
    private static GmCampaign Campaign => ServiceLocator.Get<GameModeService>().CreateCampaign(RequestBodies.Campaign);
    private static bool IsAnyPopupOpen => GuiActions.IsOpen(nameof(GUIWaitingPopup)) || GameState.Message != null;
    /// <summary>
    /// Reading this calls SaveRun, so polling it also drives the saving forward. It is true as well
    /// when there is no GameService and so nothing to save.
    /// </summary>
    private static bool IsRunSaved => ServiceLocator.Find<GameService>()?.SaveRun() != false;
    /// <summary>
    /// Counted from the maximum, so it is 0 for a player with full energy and 1 after one paid
    /// start.
    /// </summary>
    private static int SpentEnergy => Campaign.GetMaxEnergy() - Campaign.GetActualEnergy();

    [Fact]
    public void A_run_that_starts_without_focus_waits_for_the_player()
    {
        WaitUntilIdle();
        _ = GameActions.StartCampaign();
        Driver.Input.HasFocus = false;
        Run(300);
        // The lower limit shows that the run has started, the upper one that it stood still for
        // nearly all of the 300 frames.
        Assert.InRange(GameState.Distance, 0.01f, 4);

        Driver.Input.HasFocus = true;
        // The run resumes on a key press after the focus is back.
        Press(KeyCode.Escape);
        WaitFor(() => GameState.Distance > 10);
    }

    [Theory]
    [InlineData("loading screen")]
    [InlineData("result screen")]
    public void After_a_client_restart_there_is_exactly_one_run(string screen)
    {
        WaitUntilIdle();
        MainThread.Post(() => _ = GameActions.StartCampaign());
        // Waiting for the energy places the restart after the payment, when the start can no
        // longer be free.
        WaitFor(() => SpentEnergy == 1);
        Run(10);
        if (screen == "result screen")
        {
            WaitFor(() => GameState.IsRunning);
            GameState.Run!.EndGame(GameEnd.Normal);
            WaitForResult();
        }
        var oldGame = Game;
        Driver.AutoPlay.IsEnabled = true;
        Bootstrapper.RestartGame();
        // Find is used because the service can be missing during the restart. A missing service
        // also differs from the old one, so the hub must be reached as well.
        WaitFor(() => ServiceLocator.Find<GameService>() != oldGame && GameState.IsAtHub);
        PlayCampaign();
        WaitFor(() => GameState.Distance > 45);

        // A second CameraRig would mean that the interrupted run lives on. The energy is 1 for the
        // interrupted start plus 1 for the start after the restart.
        Assert.Equal((1, 2), (Count<CameraRig>(), SpentEnergy));
    }

    [Fact]
    public void A_start_with_an_expired_access_token_signs_the_player_in_again()
    {
        WaitUntilIdle();
        var oldGame = Game;
        // Replaces the token sent with the requests by one the server does not accept, so the next
        // start fails.
        ServiceLocator.Get<IHttpService>().AddDefaultParam(ServerFields.USER_ACCESSTOKEN, new string('0', 32));

        MainThread.Post(() => _ = GameActions.StartCampaign());

        WaitFor(() => ServiceLocator.Find<GameService>() != oldGame && GameState.IsAtHub);
        FinalizeTasks();
        Assert.Equal(["Network error. Status code: BadRequest"], TakeErrors());
        PlayCampaign();
        // Only the second start is paid for. The one with the bad token must not cost energy.
        Assert.Equal(1, SpentEnergy);
    }

    /// <summary>A tunnel road restores the mood when it is removed, but the mood setter no longer exists after a restart.</summary>
    [Fact]
    public void A_restart_while_a_tunnel_changes_the_mood_logs_no_error()
    {
        PlayCampaign();
        // The blend takes a second and only one frame is run, so the restart comes in the middle
        // of it.
        EnvironmentMoodSetter.Instance!.BlendToPreset(0, duration: 1);
        new SceneObject("Tunnel exit").Add<MoodSetterTrigger>().restoreMood = true;
        Run();

        Bootstrapper.RestartGame();

        WaitUntilIdle();
        Assert.Empty(TakeErrors());
    }

    [Fact]
    public void A_second_start_is_ignored_while_the_first_waits_for_its_energy()
    {
        WaitUntilIdle();
        var (service, agent) = (ServiceLocator.Get<GUIService>(), GameState.Me.Settings.SelectedCharacter);

        // The start is left unfinished on purpose. Finishing it before the second call would take
        // away the overlap that is tested.
        var first = service.StartGame(agent, Campaign);

        // The second start must answer false at once, while the first still succeeds and pays the
        // single energy.
        Assert.False(Finish(service.StartGame(agent, Campaign)));
        Assert.True(Finish(first));
        Assert.Equal(1, SpentEnergy);
    }

    [Fact]
    public void A_start_that_fails_says_so_and_returns_to_the_hub()
    {
        WaitUntilIdle();
        // The exception is thrown inside the start, after the energy has been paid, which is why
        // one energy is still gone at the end.
        Game.OnGameStarted.AddListener(Fail);
        var start = ServiceLocator.Get<GUIService>().StartGame(GameState.Me.Settings.SelectedCharacter, Campaign);
        WaitForMessage();

        ConfirmMessage();

        // The start is finished only after the message has been confirmed, and reports the failure
        // as false rather than by an exception.
        Assert.False(Finish(start));
        WaitFor(() => GameState.IsAtHub);
        Assert.Equal(1, SpentEnergy);
        Assert.NotEmpty(TakeErrors());

        static void Fail() => throw new InvalidDataException("A road is missing.");
    }

    [Fact]
    public void A_test_mode_run_starts()
    {
        WaitUntilIdle();
        var level = ServiceLocator.Get<BalanceService>().Levels.Get(RequestBodies.FirstLevel);
        Finish(Game.StartGame(GameState.Me.Settings.SelectedCharacter.ID, new GmTest(level), tutorialService: null));
        WaitFor(() => GameState.IsRunning);
    }

    [Theory]
    [InlineData("energy/use_ep", UnreliableConnection.Outcome.ResponseLost)]
    [InlineData("episode/complete_level", UnreliableConnection.Outcome.RequestLost)]
    [InlineData("episode/complete_level", UnreliableConnection.Outcome.ResponseLost)]
    public void A_run_costs_and_pays_once_if_a_request_or_its_response_is_lost(string endpoint, object outcome)
    {
        WaitUntilIdle();
        // Set before the run starts, since the energy request is sent during the start. With
        // RequestLost the server never sees the request. With ResponseLost it has already acted,
        // so a repeated request must not count twice.
        Driver.Connection.DisturbNext(endpoint, (UnreliableConnection.Outcome)outcome);

        PlayCampaign();
        GameState.Run!._objectiveManager.OnEvent(ObjectiveKeys.CollectSoftCurrency, 7);
        GameState.Run.EndGame(GameEnd.Normal);
        var gains = Assert.IsType<GameResult>(WaitForResult()).InventoryChanges!.GetAllChangedItems();

        // ChooseOutcome is empty again once the disturbance has been used, so this proves that the
        // request to the endpoint was really made.
        Assert.Null(Driver.Connection.ChooseOutcome);
        // One energy and exactly the 7 coins reported above, however often the request was sent.
        Assert.Equal((1, 7), (SpentEnergy, gains[(uint)CurrencyType.SoftCurrency]));
        var coins = GameState.Me.Inventory.GetItemAmount((uint)CurrencyType.SoftCurrency);
        RestartProgram();
        WaitUntilIdle();
        // The values are read again after a restart, so they no longer come from the memory of the
        // client that played the run.
        Assert.Equal((1, coins), (SpentEnergy, GameState.Me.Inventory.GetItemAmount((uint)CurrencyType.SoftCurrency)));
        TakeErrors();
    }

    [Theory]
    [InlineData("endless", "revive offer")]
    [InlineData("level", "revive offer")]
    [InlineData("endless", "crash")]
    [InlineData("level", "victory")]
    [InlineData("endless", "run")]
    [InlineData("level", "pause")]
    public void A_run_pays_even_if_the_window_is_closed_before_its_result(string kind, string moment)
    {
        WaitUntilIdle();
        FreeRuns.SkipGadgetTutorials();
        // A level spends the player's campaign, the endless case uses the event that is active
        // now.
        GmBase mode = kind == "level" ? Campaign : ServiceLocator.Get<GameModeService>().GetActualEndlessEvent()!;
        var coins = GameState.Me.Inventory.GetSoftCurrency();
        Finish(Game.StartGame(GameState.Me.Settings.SelectedCharacter.ID, mode, tutorialService: null));
        var run = GameState.Run!;
        run._objectiveManager.OnEvent(ObjectiveKeys.CollectSoftCurrency, 7);

        // Reaches the goals of the level at once. The wait below then has no condition for this
        // moment and ends immediately.
        if (moment == "victory")
            EventLocator.Find<CharacterEvents>().DistanceTaken.Raise(1000);
        WaitFor(() =>
            moment switch
            {
                "run" or "pause" => GameState.Distance > 10,
                "crash" => run._character.IsCharacterDead(),
                "revive offer" => GuiActions.IsOpen(nameof(GUIRevive)),
                _ => true,
            }
        );
        if (moment == "pause")
            Press(KeyCode.Escape);
        // The run must still be the current one, or the result would have been handled already and
        // the test would miss its moment.
        Assert.Same(run, GameState.Run);
        // Asks for the save again and again until it succeeds, and only then restarts the program.
        WaitFor(() => IsRunSaved);
        RestartProgram();

        WaitUntilIdle();
        // The runner may also collect coins on the way, so 7 is the least the run must pay.
        Assert.InRange(GameState.Me.Inventory.GetSoftCurrency(), coins + 7, int.MaxValue);
    }

    /// <summary>
    /// In one case the health check gets through while the other requests are lost, in the other
    /// nothing gets through. Neither may count as saved.
    /// </summary>
    [Theory]
    [InlineData(UnreliableConnection.Outcome.Sent)]
    [InlineData(UnreliableConnection.Outcome.RequestLost)]
    public void The_program_stays_open_until_a_finished_run_is_saved(object healthCheck)
    {
        WaitUntilIdle();
        FreeRuns.SkipGadgetTutorials();
        PlayCampaign();
        var coins = GameState.Me.Inventory.GetSoftCurrency();
        GameState.Run!._objectiveManager.OnEvent(ObjectiveKeys.CollectSoftCurrency, 7);
        WaitFor(() => GameState.Run!._character.IsCharacterDead());
        // Stays in force for all requests until it is set to null, unlike DisturbNext, which is
        // used up.
        Driver.Connection.ChooseOutcome = path =>
            path == "health_check" ? (UnreliableConnection.Outcome)healthCheck : UnreliableConnection.Outcome.RequestLost;
        // The save is requested in each of 600 frames, so giving up after some failed tries would
        // be noticed too.
        for (var frame = 0; frame < 600; frame++)
        {
            Assert.False(IsRunSaved);
            Run();
        }

        Driver.Connection.ChooseOutcome = null;
        WaitFor(() => IsRunSaved);
        Assert.InRange(GameState.Me.Inventory.GetSoftCurrency(), coins + 7, int.MaxValue);
        AssertOnlyConnectionErrors();
    }

    /// <summary>
    /// A refusal is an answer, unlike a lost request. SaveRun must then report true, or the program
    /// could never be closed.
    /// </summary>
    [Theory]
    [InlineData("server error")]
    [InlineData("expired access token")]
    public void The_program_closes_if_the_server_refuses_a_finished_run(string reason)
    {
        WaitUntilIdle();
        FreeRuns.SkipGadgetTutorials();
        PlayCampaign();
        WaitFor(() => GameState.Run!._character.IsCharacterDead());
        if (reason == "server error")
            Driver.Connection.DisturbNext("episode/complete_level", UnreliableConnection.Outcome.Refused);
        else
            ServiceLocator.Get<IHttpService>().AddDefaultParam(ServerFields.USER_ACCESSTOKEN, new string('0', 32));

        WaitFor(() => IsRunSaved);

        // Shows in the first case that the refusal was used. In the second case no disturbance was
        // set, so it holds anyway.
        Assert.Null(Driver.Connection.ChooseOutcome);
        TakeErrors();
    }

    [Fact]
    public void A_lost_response_opens_no_popup_during_a_run_and_the_request_still_succeeds()
    {
        WaitUntilIdle();
        Driver.Input.Tap(GuiActions.PositionOf("ButtonStart"));
        WaitFor(() => GuiActions.IsOpen(nameof(GUILoading)));
        // Stopped during loading, so that the request below gets no answer while the run goes on.
        Driver.Server.Stop();
        var settings = GameState.Me.Settings;
        var request = settings.SetControlType(UserSettings.ControlPosition.LeftSide);

        // Ends at a popup or after 20 m, whichever comes first. The next assert tells which of the
        // two it was.
        WaitFor(() => IsAnyPopupOpen || GameState.Distance > 20);
        Assert.False(IsAnyPopupOpen);
        GameState.Run!.EndGame(GameEnd.Normal);
        // The message about the connection is held back during the run and appears once it has
        // ended.
        Assert.Equal(ErrorHandler.CheckNetworkConnectionMessage, WaitForMessage());

        // The server must run again before the message is confirmed, so that the repeated request
        // can succeed.
        Driver.Server.Start();
        ConfirmMessage();
        Finish(request);
        Assert.Equal(UserSettings.ControlPosition.LeftSide, settings.ControlType);
        WaitForResult();
        AssertOnlyConnectionErrors();
    }

    [Fact]
    public void A_rejected_endless_score_leaves_the_leaderboard_as_it_was_and_earns_no_bonus_video()
    {
        WaitUntilIdle();
        var mode = ServiceLocator.Get<GameModeService>().GetActualEndlessEvent()!;
        Finish(mode.RefreshLeaderboard());
        var record = mode.GetLeaderboardRecord(GameState.Me.ID)!;
        // Gives the player's row a low score and another agent. A run with 100,000 points would
        // change both if its score were accepted.
        mode.GetLeaderboard()!.SetScore(record.UserId, score: 5, (uint)CharacterSkinType.Yarla1);
        // Copies the values, because record is the live row and would change along with the
        // leaderboard.
        var before = (record.Score, record.CharacterId, record.Rank);

        Finish(Game.StartGame(GameState.Me.Settings.SelectedCharacter.ID, mode, tutorialService: null));
        GameState.Run!._objectiveManager.OnEvent(ObjectiveKeys.ActionScore, 100_000);
        // The server rejects a negative number of coins.
        GameState.Run._objectiveManager.OnEvent(ObjectiveKeys.CollectSoftCurrency, -1);
        GameState.Run.EndGame(GameEnd.Normal);
        WaitForMessage();
        ConfirmMessage();
        WaitForResult();

        Assert.Equal(before, (record.Score, record.CharacterId, record.Rank));
        // The button is read from the result screen, so the screen must be complete first.
        WaitFor(() => GameState.IsResultReady);
        Assert.False(ServiceLocator.Get<GUIManager>().Get<GUIResultsEndless>()!.Fields.DataRow.OnGetBonusReward.IsVisible());
        TakeErrors();
    }
}
