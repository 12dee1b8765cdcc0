/*
 * Tests the hub, the screen from which the player starts an endless event: its popups, badge,
 * rank, sounds and the change from one event to the next. Most tests first change a service or the
 * player, then raise an event, reopen the hub or skip the clock so that the hub takes notice, and
 * finally read the displayed fields. The static properties look up the service or view on each
 * access, so after a skip in time or a reopened hub they return the current event and hub. Whoever
 * needs the earlier object has to keep it in a variable beforehand. Runs are not played but ended
 * at once with a given score.
 */
using System.Numerics;
using Talvo.Events;
using Talvo.GameLogic;
using Talvo.GameMode;
using Talvo.GUI;
using Talvo.Objectives;
using Talvo.Sounds;

namespace Talvo.Game.Tests.Screens;

public sealed class HubTests : ScreenTest
{
    private static GUIService GuiService => ServiceLocator.Get<GUIService>();
    private static EndlessLeaderboardService Leaderboards => ServiceLocator.Get<EndlessLeaderboardService>();
    private static GmEndlessEvent CurrentEvent => ServiceLocator.Get<GameModeService>().GetActualEndlessEvent()!;
    private static GUIAgency Hub => Gui.SceneObject.GetInChildren<GUIAgency>()!;
    private static AgencyFields Fields => Hub.Fields.DataRow;
    private static ItemDisplayModel? Prize => Fields.RewardSlot.Get()?[0] as ItemDisplayModel;

    [Fact]
    public void Play_starts_the_event_and_frees_the_hub_and_its_agent()
    {
        var renderer = GuiService.GetCharacterRenderer();
        Assert.Single(renderer.characterParent.Children);

        Tap("ButtonStart");
        WaitFor(() => GameState.IsRunning);

        Assert.Equal(0, Count<GUIAgency>());
        Assert.Null(renderer.GetRenderTexture());
        Assert.Empty(renderer.characterParent.Children);
        Assert.False(renderer._camera.IsActiveAndEnabled);
    }

    [Fact]
    public void Opening_leaving_and_playing_sound_different()
    {
        var voice = ServiceLocator.Get<GUISoundManager>()._audioSource;
        Tap("sprTasksButton");
        Run(30);
        Press(KeyCode.Escape);
        // The source keeps the clip it was last given, so each sound is read right after its
        // input, before another one replaces it.
        List<string?> sounds = [voice.Clip?.Name];
        Run(30);
        foreach (var button in new[] { "sprTasksButton", "OnClose", "ButtonStart" })
        {
            Tap(button);
            sounds.Add(voice.Clip?.Name);
        }

        Assert.Equal(["BackButton", "Button", "BackButton", "ForwardButton"], sounds);
    }

    [Fact]
    public void The_map_opens_the_missions()
    {
        Tap("MissionsButton");

        WaitFor(() => GuiActions.IsOpen(nameof(GUIMainMenu)));
    }

    [Fact]
    public void A_ranking_tap_after_the_cache_has_expired_reloads_the_leaderboard_and_releases_the_input()
    {
        // The old leaderboard is kept for comparison by reference, and a single frame of 61
        // seconds lets the cache expire.
        var stale = CurrentEvent.GetLeaderboard();
        Run(1, seconds: 61);

        Tap("LeaderboardButton");
        WaitFor(() => CurrentEvent.GetLeaderboard() != stale && !GuiActions.IsOpen(nameof(GUIWaitingPopup)));

        // This tap only gets through if the waiting popup has released the input.
        Tap("ButtonAgency");
        WaitFor(() => GameState.IsAtHub);
    }

    [Fact]
    public void A_restart_while_a_popup_closes_keeps_the_old_hub_from_opening_the_next_one()
    {
        MainThread.Post(() => EventLocator.Find<XPSystemEvents>().LevelChanged.Raise(2));
        WaitFor(() => GuiActions.IsOpen(nameof(GUILevelUp)));
        // Set while the level-up popup is open, this gives the hub a next popup to show. The
        // restart follows as soon as the first popup has closed, with no further frames in
        // between, to catch the old hub just before it goes on.
        GuiService.LoginRewardInfo = new(ShowDailyLoginReward: true, Day: 1);
        Press(KeyCode.Escape);
        WaitFor(() => !GuiActions.IsOpen(nameof(GUILevelUp)));

        Bootstrapper.RestartGame();

        WaitUntilIdle();
        Assert.Empty(TakeErrors());
    }

    [Theory]
    [InlineData(0, "-")]
    [InlineData(1e9f, "#1")]
    public void The_rank_is_shown_once_the_player_has_a_score(float score, string expected)
    {
        var leaderboard = CurrentEvent.GetLeaderboard()!;
        leaderboard.SetScore(GameState.Me.ID, score, characterId: 0);

        // The score was written straight into the leaderboard, so the hub learns of it only
        // through this event. A score of 0 counts as none and shows a dash, while 1e9 beats all
        // others.
        EventLocator.Find<EndlessLeaderboardEvents>().LeaderboardArriveSuccess.Raise(leaderboard);
        Run();

        Assert.Equal(expected, Fields.CurrentRank.AsString());
    }

    [Fact]
    public void The_tasks_button_wiggles_while_something_can_be_claimed_and_rests_upright()
    {
        var achievement = ServiceLocator.Get<AchievementService>().GetRecommendedAchievement()!;
        var button = Hub.SceneObject.FindInChildren("sprTasksButton")!.Transform;

        // The largest float finishes the achievement whatever its target is.
        achievement.UpdateProgress(float.MaxValue);
        EventLocator.Find<UserEvents>().InventoryUpdated.Raise();
        Run(5);
        Assert.Equal(1, ((BadgeModel)Fields.TasksBadge.Get()![0]!).Amount);
        Assert.NotEqual(Quaternion.Identity, button.LocalRotation);

        achievement.SetClaimed();
        EventLocator.Find<UserEvents>().InventoryUpdated.Raise();
        Run(5);
        // The rotation must be exactly upright again, not stuck at the angle the wiggle had
        // reached when the claim ended it.
        Assert.Equal(Quaternion.Identity, button.LocalRotation);
    }

    [Fact]
    public void Yesterdays_finished_tasks_leave_the_badge_at_midnight()
    {
        ServiceLocator.Get<DailyTaskService>().GetRecommendedDailyTask()!.UpdateProgress(float.MaxValue);
        EventLocator.Find<UserEvents>().InventoryUpdated.Raise();
        Assert.Equal(1, ((BadgeModel)Fields.TasksBadge.Get()![0]!).Amount);

        // No inventory event is raised after the skip, so the hub has to notice the new day by
        // itself.
        SkipTo(Clock.UtcNow.Date.AddDays(1));
        Run(30);

        Assert.Equal(0, ((BadgeModel)Fields.TasksBadge.Get()![0]!).Amount);
    }

    [Theory]
    [InlineData(true, 3)]
    [InlineData(false, 1)]
    public void An_event_that_starts_while_the_hub_waits_can_be_played_in_the_next_league(bool isLastEventKnown, int expectedLeague)
    {
        var ended = CurrentEvent.LiveOpsEndlessData;
        Reopen(mode: null);
        // The last score counts towards the next league only if its event is known: league 2 in
        // the event that just ended leads to 3, while the unknown event 1 leads to league 1.
        Leaderboards.LastScore = new(Score: 1e9, LeagueId: 2, EventId: isLastEventKnown ? ended.ID : 1);
        var countdown = Fields.NextEventTimeValue.AsString();

        SkipTo(ended.EndDate.AddSeconds(-3));
        // Shortly before the end the countdown must be moving and the start button must not be
        // available yet.
        Run(60);
        Assert.NotEqual(countdown, Fields.NextEventTimeValue.AsString());
        Assert.Throws<InvalidOperationException>(() => GuiActions.PositionOf("ButtonStart"));

        SkipTo(ended.EndDate.AddSeconds(1));
        // The result is not needed: the call throws if the button cannot be tapped, and so serves
        // as the check that the new event can be started.
        GuiActions.PositionOf("ButtonStart");
        var hub = (AgencyController)Hub.Controller!;
        var league = hub.Model.EndlessGameMode!.GetLeague()!;
        // The next event begins at the moment the last one ended, so that end date identifies it.
        Assert.Equal((ended.EndDate, expectedLeague), (hub.Model.EndlessGameMode.GetStartDate(), league.SubID));
        Assert.Equal(("-", league.RewardValues[0]), (Fields.CurrentRank.AsString(), Prize!.Amount));

        WaitFor(() => hub.Model.EndlessGameMode.GetLeaderboard()!.Records.Count > 1);
    }

    [Fact]
    public void An_event_that_ends_during_the_request_to_join_it_is_followed_by_the_next_one_in_its_own_environment()
    {
        SkipTo(CurrentEvent.GetEndDate().AddSeconds(-0.9));
        // Forgetting the joined event makes the reopened hub send a new request to join, and with
        // 0.9 seconds left the event runs out during it.
        Leaderboards.ResetJoinedEvent();

        Reopen(CurrentEvent);
        Run(60);

        // Both sides read the event that is current now. They differ if the new event has been
        // given the environment of the old one.
        Assert.Equal(CurrentEvent.LiveOpsEndlessData.EnvironmentReference, CurrentEvent.EnvironmentData!.ID);
    }

    [Fact]
    public void A_run_repeated_after_an_event_that_began_in_the_hub_is_compared_with_the_run_before()
    {
        SkipTo(CurrentEvent.GetEndDate().AddSeconds(1));
        Tap("ButtonStart");
        var first = EndRun(actionScore: 5000);
        LeaveResult("OnRestart");

        var second = EndRun(actionScore: 100);

        // The 100 points are no record only if the 5000 of the run before were kept for the new
        // event.
        Assert.Equal((true, false), (first.IsNewRecord(), second.IsNewRecord()));
    }

    [Fact]
    public void The_first_run_of_an_event_that_began_in_the_hub_brings_a_rank()
    {
        SkipTo(CurrentEvent.GetEndDate().AddSeconds(1));

        PlayAndReturn();

        Assert.StartsWith("#", Fields.CurrentRank.AsString());
    }

    [Fact]
    public void A_warm_up_brings_no_rank()
    {
        Leaderboards.EnabledSendScore = false;

        PlayAndReturn();

        Assert.Equal("-", Fields.CurrentRank.AsString());
    }

    [Fact]
    public void Pending_popups_are_worked_off_and_an_unclaimed_result_does_not_block_the_hub()
    {
        // Three popups are pending at once. The result is closed without claiming it, the login
        // reward for day 99 fails with one error, and the level-up must still appear.
        Leaderboards.Rewards[1] = new(ResultAtPosition(4));
        GuiService.LoginRewardInfo = new(ShowDailyLoginReward: true, Day: 99);
        GuiService.LevelInfo = new(ShowLevelUp: true, Level: 20);

        Reopen(CurrentEvent);
        Assert.True(GuiActions.IsOpen(nameof(GUIEndlessResults)));
        Press(KeyCode.Escape);
        WaitFor(() => GuiActions.IsOpen(nameof(GUILevelUp)));
        Run(30);
        Assert.Contains("DailyLoginReward", Assert.Single(TakeErrors()));
        Press(KeyCode.Escape);
        WaitFor(() => !GuiActions.IsOpen(nameof(GUILevelUp)));
        Run(30);

        // The failed login reward is marked as done too, so it cannot hold up the queue again.
        Assert.Equal((false, false), (GuiService.LoginRewardInfo.ShowDailyLoginReward, GuiService.LevelInfo.ShowLevelUp));
        Tap("ButtonStart");
        WaitFor(() => GameState.IsRunning);
    }

    [Fact]
    public void The_back_key_asks_before_it_quits_and_holds_popups_back_meanwhile()
    {
        Press(KeyCode.Escape);
        WaitForMessage();
        // With the quit question open, the level-up is only noted in LevelInfo. It opens once the
        // question has been answered with no.
        EventLocator.Find<XPSystemEvents>().LevelChanged.Raise(2);
        Run(10);
        Assert.True(GuiService.LevelInfo.ShowLevelUp);
        Assert.False(GuiActions.IsOpen(nameof(GUILevelUp)));

        Tap("OnNo");
        Assert.False(FrameLoop.IsQuitting);
        WaitFor(() => GuiActions.IsOpen(nameof(GUILevelUp)));
        Press(KeyCode.Escape);
        WaitFor(() => !GuiActions.IsOpen(nameof(GUILevelUp)));
        Run(30);

        Press(KeyCode.Escape);
        WaitForMessage();
        Tap("OnYes");
        Assert.True(FrameLoop.IsQuitting);
    }

    [Fact]
    public void Popups_go_on_after_a_refused_start()
    {
        // Without the selected character the start is refused with a message. The hub must then be
        // ready for popups again, as if no start had been tried.
        GameState.Me.Settings.SelectedCharacter.Amount = 0;
        Tap("ButtonStart");
        WaitForMessage();
        ConfirmMessage();

        EventLocator.Find<XPSystemEvents>().LevelChanged.Raise(2);
        WaitFor(() => GuiActions.IsOpen(nameof(GUILevelUp)));
    }

    [Theory]
    [InlineData(true, true, true)]
    [InlineData(true, false, false)]
    [InlineData(false, true, false)]
    public void Notifications_are_set_up_after_the_tutorials_and_the_first_run(bool isAllowed, bool hasPlayed, bool expected)
    {
        var push = ServiceLocator.Get<TalvoPushNotificationService>();
        push.AskNotification = isAllowed;
        if (hasPlayed)
            GameState.Me.IncrementPlayCount();

        // The hub decides about notifications when it opens, so the permission and the play count
        // have to be set before.
        Reopen(CurrentEvent);

        Assert.Equal(expected, push.AskedForNotification);
    }

    private void PlayAndReturn()
    {
        Tap("ButtonStart");
        EndRun(actionScore: 5000);
        LeaveResult("ButtonMainMenu");
        WaitFor(() => GameState.IsAtHub);
    }

    /// <summary>
    /// Feeds the score to the objective manager and ends the run normally, then waits for its
    /// result. It first waits until a run is going, so it works after a start from the hub as well
    /// as after a restart from the result.
    /// </summary>
    private static GameResultEndless EndRun(int actionScore)
    {
        WaitFor(() => GameState.IsRunning);
        GameState.Run!._objectiveManager.OnEvent(ObjectiveKeys.ActionScore, actionScore);
        GameState.Run.EndGame(GameEnd.Normal);
        return (GameResultEndless)WaitForResult();
    }

    /// <summary>
    /// Opens the hub anew and gives it 30 frames to settle and bring up pending popups. With null
    /// it opens without an event and waits for the next one.
    /// </summary>
    private static void Reopen(GmEndlessEvent? mode)
    {
        Finish(GameActions.ReopenHub(mode));
        WaitFor(() => GameState.IsAtHub);
        Run(30);
    }

    /// <summary>
    /// Builds the server's answer for an ended event. Its id 1 matches the key under which the test
    /// stores it in Rewards.
    /// </summary>
    private static JObject ResultAtPosition(int position) =>
        new()
        {
            [ServerFields.ENDLESS_ID] = 1,
            [ServerFields.LEAGUE_ID] = 1,
            [ServerFields.REWARD_ID] = (uint)CurrencyType.SoftCurrency,
            [ServerFields.REWARD_INDEX] = 0,
            [ServerFields.REWARD_AMOUNT] = 10,
            [ServerFields.PROMOTION] = (int)PromotionType.None,
            [ServerFields.POSITION] = position,
            [ServerFields.GROUP_ID] = 1,
        };
}
