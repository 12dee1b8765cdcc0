/*
 * Checks what the HUD shows by starting a run, changing it through events, taps or direct calls,
 * and then reading labels and objects by name. The run has to be started first, because the HUD
 * under test belongs to it. Settings that must hold from its first frame are therefore made in the
 * callback of StartSafeRun or before that call. StartSafeRun also protects the runner, so no crash
 * ends the run between the steps. Where a label animates, counts or fades, the test lets game time
 * pass with RunFor or WaitFor before it reads again.
 */
using Talvo.Balance;
using Talvo.Bosses;
using Talvo.Character;
using Talvo.Events;
using Talvo.GameMode;
using Talvo.GUI;
using Talvo.Objectives;
using Talvo.Player;
using Talvo.Score;

namespace Talvo.Game.Tests.Hud;

public sealed class HudDisplayTests : HudTest
{
    /// <summary>
    /// Looked up again on each use instead of being kept in a field, because each test boots a game
    /// of its own.
    /// </summary>
    private static ScoreEvents Score => EventLocator.Find<ScoreEvents>();

    [Fact]
    public void Numbers_are_truncated_and_grouped_and_the_multiplier_is_that_of_the_run()
    {
        StartSafeRun(data => data.AbilityData.ScoreMultiplier = 1.04f);

        // Fractions are cut, not rounded: 1234.9 shows as 1,234, and the currency is 1000 + 1.5 =
        // 1001.5, shown as 1,001.
        Score.FullScoreChanged.Raise(1234.9f);
        Score.DistanceChanged.Raise(12345);
        Score.SoftCurrencyChanged.Raise(new(), new() { Value = 1000, ExtraValue = 1.5f }, false);

        Assert.Equal(["1,234", "12,345 m", "1,001", "x1.04"], new[] { "Score", "Distance", "Currency", "ScoreMultiplier" }.Select(TextOf));
    }

    [Fact]
    public void Floating_labels_add_up_small_gains_and_show_large_ones_losses_and_coins_one_by_one()
    {
        StartSafeRun(data => data.AbilityData.ScoreMultiplier = 1.5f);

        // With the multiplier of 1.5, 9 and 5 become 13.5 and 7.5, are cut to 13 and 7 and add up
        // to the expected +20. The 0.7 adds nothing. The loss shows as -3, so it is not
        // multiplied.
        Gain(9, 0.7f, -3.2f, 5);
        Score.SoftCurrencyChanged.Raise(new() { Value = 5 }, new() { Value = 10 }, true);
        Score.BonusGained.Raise(0.4f, 0);
        // The first value is multiplied and the second is added as it is: 2000 * 1.5 + 4 = 3004.
        // The bonus of 0.4 above gets no label.
        Score.BonusGained.Raise(2000, 4);
        Assert.Equal(["+20", "-3", "+5", "+3,004"], TextsOf("ActionPoints"));

        // After a second the earlier sum is closed, so the new gains start from zero: 4 * 1.5 = 6,
        // twice, gives +12 and not +32.
        RunFor(1);
        Gain(4, 4);
        Assert.Equal("+12", TextsOf("ActionPoints")[0]);

        static void Gain(params float[] changes)
        {
            // The event carries the old and the new score, so the gain is their difference. The
            // base of 100 cancels out.
            foreach (var change in changes)
                Score.ActionScoreChanged.Raise(new() { Value = 100 }, new() { Value = 100 + change }, ObjectiveKeys.Jump);
        }
    }

    [Fact]
    public void When_the_second_objective_completes_a_star_the_next_target_is_that_of_the_first()
    {
        // The goals come from the same balance data that the run uses, so the expected targets
        // follow the content. The first index of the goals is the objective, the second the star.
        var balance = ServiceLocator.Get<BalanceService>();
        var campaign = balance.Episodes.Get(balance.GetEpisodeCampaignID);
        var level = balance.Levels.Get(campaign.LevelReferences[0]);
        var goals = level.HardObjectives;
        StartSafeRun(mode: new GmCampaign(campaign, level, LevelDifficulty.Hard));
        Assert.Equal($"{goals[0, 0]!.Value:#,0}", TextOf("Objective1ValueNext"));

        // The second objective passes from its first star to its second. The label of the first
        // objective must then move on to its own next goal, and must not show the 7 of the
        // objective in the event.
        EventLocator.Find<ObjectiveEvents>().ObjectiveCompleted.Raise(SecondObjective(star: 0), SecondObjective(star: 1));

        Assert.Equal($"{goals[0, 1]!.Value:#,0}", TextOf("Objective1ValueNext"));
        Assert.Equal((true, false), (IsShown("ActualObjective1Star1"), IsShown("ActualObjective1Star2")));
        Assert.Equal("Done: Jump over 7 obstacles", TextOf("ObjectiveText"));
        // The announcement has to be gone about two seconds after it appeared.
        RunFor(2.1f);
        Assert.False(IsShown("ObjectiveCompleteComponent"));

        static Objective SecondObjective(int star) =>
            Objective.CreateObjective(
                1,
                star,
                (uint)ObjectiveKeys.Jump,
                powerupReference: 0,
                environmentReference: 0,
                bossReference: 0,
                value: 7
            );
    }

    /// <summary>
    /// The second value is the player's best score of the week relative to the promotion score: -1
    /// is one point short, 0 has already reached it. A promotion can be earned only in the first
    /// case, where the score is also submitted and the league is 4. Each other case changes one of
    /// these three conditions.
    /// </summary>
    [Theory]
    [InlineData(4, -1, true, true)]
    [InlineData(4, 0, true, false)]
    [InlineData(4, -1, false, false)]
    [InlineData(5, -1, true, false)]
    public void The_score_for_a_promotion_is_shown_and_celebrated_while_a_run_can_earn_one(
        int leagueNumber,
        int weeksBest,
        bool isSubmitted,
        bool canEarnPromotion
    )
    {
        var weekly = ServiceLocator.Get<GameModeService>().GetActualEndlessEvent()!.LiveOpsEndlessData;
        var league = ServiceLocator.Get<BalanceService>().EndlessLeague.GetBySubId(leagueNumber)!;
        var goal = league.PromoteScore;
        EndlessLeaderboardRecord own = new(GameState.Me.ID, goal + weeksBest, rank: 1, characterId: 0, playerNametag: 0, playerIcon: 0);
        ServiceLocator.Get<EndlessLeaderboardService>().EnabledSendScore = isSubmitted;

        StartSafeRun(mode: new GmEndlessEvent(weekly, new(league, [own], GameState.Me, weekly)));

        Assert.True(IsShown("ScoreRankIcon"));
        // Joining the texts gives an empty string both when the label is missing and when it has
        // no text, so either passes where no promotion can be earned.
        Assert.Equal(canEarnPromotion ? $"Move up {goal:#,0}" : "", string.Join(' ', TextsOf("Objective1ValueNext")));
        var milestones = 0;
        EventLocator.Find<CharacterEvents>().MileStoneCompleted.AddListener(() => milestones++);
        // The score passes the goal in three steps, one below, equal and one above. One milestone
        // in total means that going on beyond the goal does not celebrate again.
        foreach (var change in (ReadOnlySpan<int>)[-1, 0, 1])
            Score.FullScoreChanged.Raise(goal + change);
        Assert.Equal(canEarnPromotion ? 1 : 0, milestones);
    }

    [Fact]
    public void A_time_limit_is_announced_and_counts_down_to_zero()
    {
        StartFreeRun(seed: 1, data => data.LevelData.Time = 60);
        RunFor(0.1f);
        Assert.EndsWith("You have 60 seconds", TextOf("ObjectiveStartText"));
        // A tenth of a second has passed, so about 59.9 seconds are left, and the display cuts the
        // fraction.
        Assert.Equal("59", TextOf("StaminaTime"));

        // 62 lies beyond the limit of 60, yet the label stops at 0 and does not turn negative.
        EventLocator.Find<CharacterEvents>().StaminaChanged.Raise(62, 60);

        Assert.Equal("0", TextOf("StaminaTime"));
    }

    [Fact]
    public void The_gadget_button_is_on_the_chosen_side_starts_the_gadget_and_glows_when_it_is_charged_again()
    {
        // The side is chosen before the run starts, so the HUD is built with it.
        GameState.Me.Settings.ControlType = UserSettings.ControlPosition.LeftSide;
        var gadget = StartSafeRun(data =>
        {
            // Two seconds each for use and cooldown make the expected progress easy to work out:
            // half a second is a quarter of either.
            data.GiveGadget();
            (data.AbilityData.Gadget!.Duration, data.AbilityData.Gadget.CoolDown) = (2, 2);
        })._abilityManager.Gadget;
        var hud = Gui.Get<GUIIngame>()!;
        var spent = hud.GadgetSkillDisplaySlot.SceneObject.GetInChildren<GUISkillDisplay>()!.Fields.DataRow.Progress;
        Assert.InRange(GuiActions.PositionOf("OnBackground").X, 0, Screen.Width / 4);

        Tap("OnBackground");
        WaitFor(() => gadget.ElapsedDuration >= 0.5f);
        // Progress rises during use, 0.5 / 2 = 0.25, and falls during the cooldown, 1 - 0.5 / 2 =
        // 0.75. The tolerance allows for the frame in which WaitFor notices that the time has
        // passed.
        Assert.Equal(0.25f, spent.AsFloat(), 0.02f);
        WaitFor(() => gadget is { OnCoolDown: true, ElapsedCooldown: >= 0.5f });
        Assert.Equal(0.75f, spent.AsFloat(), 0.02f);
        Assert.False(hud.GadgetOffCooldown!.IsActive);

        WaitFor(() => !gadget.OnCoolDown);
        Assert.True(hud.GadgetOffCooldown.IsActive);
        Assert.True(IsShown(GUIAnimationStrings.SKILLDISPLAY_HUD_ACTIVE + "(Clone)"));
    }

    [Fact]
    public void Every_ride_replaces_the_gadget_button_with_the_dial_until_it_ends()
    {
        var run = StartSafeRun(data => data.GiveCar(), FreeRuns.Endless(GameEnvironmentType.Washington));
        var vehicleTile = Gui.Get<GUIIngame>()!.VehicleSkillDisplaySlot.SceneObject.GetInChildren<GUISkillDisplay>(includeInactive: true)!;

        // The second ride shows that the first left nothing behind: the dial must be fully opaque
        // again and the gadget button must give way once more.
        for (var ride = 0; ride < 2; ride++)
        {
            run._character.VehicleMode!();
            RunFor(1.5f);
            Assert.Equal((false, "999"), (IsShown("GadgetComponent"), TextOf("TachoMeterTimer")));
            Assert.Equal(1, ((RectTransform)Fields.CarMode.SceneObject!.Transform).Opacity);

            run._character.VehicleModeEnded!();
            RunFor(0.5f);
            Assert.Equal((true, false), (IsShown("GadgetComponent"), IsShown("CarMode")));
            // A vehicle has no cooldown to divide by.
            Assert.Equal(1, vehicleTile.Fields.DataRow.Progress.AsFloat());
        }
    }

    [Fact]
    public void The_number_of_boosters_comes_to_rest_while_their_value_grows()
    {
        var run = StartSafeRun(data => data.GiveCar(), FreeRuns.Endless(GameEnvironmentType.Washington));
        run._abilityManager.Vehicle.Activate();
        WaitFor(run._character.IsVehicleMode);

        // The event is raised on every frame with a growing value but the same count of 1. A count
        // label that restarted its animation on each event would not be back at scale 1 after the
        // last one.
        for (var value = 1; value <= 30; value++)
        {
            Score.ScoreBoosterAvailalbe.Raise(value, 1);
            Run(1);
        }

        var count = Fields.ScoreBoosterCoutner.SceneObject!.Transform;
        Assert.Equal(("x1", "+30", 1), (TextOf("ScoreBoosterCoutner"), TextOf("ScoreBoosterValue"), count.LocalScale.X));
    }

    [Fact]
    public void A_cinematic_leaves_only_the_skip_button_and_ignores_the_back_key()
    {
        var hud = StartSafeRun()._ingameController;
        var skips = 0;
        hud.SkipIntroEvent += () => skips++;
        // The boss bar is brought up first, so that its absence below is the work of the
        // cinematic.
        EventLocator.Find<BossEvents>().BossFightStarted.Raise(default);
        Assert.Equal((true, false), (IsShown("BossHP"), IsShown("GadgetComponent")));

        hud.HideIngameHudForCinematic();
        Press(KeyCode.Escape);
        Tap("OnSkipIntro");

        Assert.Equal(1, skips);
        Assert.False(IsOpen<GUIPause>());
        Assert.DoesNotContain(["Topbar", "ScoreComponent", "SkillComponents", "BossHP"], IsShown);
    }

    [Fact]
    public void Callouts_play_one_at_a_time_and_each_pigeon_keeps_its_timer()
    {
        var run = StartSafeRun();
        var hud = run._ingameController;
        var pigeons = run._gameData.LevelData.PigeonProvider.GetAll();
        var callouts = pigeons.Select(pigeon => Objects.Instantiate(pigeon.CallOutPrefab!).Get<Callout>()!).ToList();

        var first = hud.ShowCallout(callouts[0]);
        // A callout requested while another plays is dropped, not queued: its task is complete at
        // once and its object stays inactive.
        Assert.True(hud.ShowCallout(callouts[1]).IsCompleted);
        RunFor(1);
        Assert.Equal((true, false), (callouts[0].SceneObject.IsActive, callouts[1].SceneObject.IsActive));
        Finish(first);
        Assert.False(callouts[0].SceneObject.IsActive);

        run.PauseTutorial();
        // The boss pigeon's callout is not held back by the one that is already playing, so both
        // are visible together. Finish needs both tasks to end, so they must run out even while
        // the tutorial pause is on.
        Task[] later = [hud.ShowCallout(callouts[0]), run._calloutController.ActivateBossPigeonCallout(default)];
        RunFor(1);
        Assert.Equal((true, true), (callouts[0].SceneObject.IsActive, IsShown("BossPigeonCallout")));
        Finish(Task.WhenAll(later));
        Assert.False(IsShown("BossPigeonCallout"));

        // The first pigeon comes back after the second. Three rounds must leave two timers, one
        // for each pigeon, and they are counted with inactive ones because each round hides its
        // own.
        foreach (var pigeon in new[] { pigeons[0], pigeons[1], pigeons[0] })
        {
            hud.ShowPigeonProgress(pigeon);
            hud.UpdatePigeonProgress(pigeon, 14);
            Assert.Equal("14", Gui.SceneObject.GetInChildren<PigeonProgress>()!.progress!.PlainText);
            hud.HidePigeonProgress(pigeon);
        }
        var timers = new List<PigeonProgress>();
        Gui.SceneObject.GetAllInChildren(timers, includeInactive: true);
        Assert.Equal(2, timers.Count);
    }

    [Fact]
    public void The_tutorial_hud_shows_gains_unmultiplied_and_neither_losses_nor_coins()
    {
        StartSafeRun(data => (data.InGameControllerFactory, data.AbilityData.ScoreMultiplier) = (new(isTutorial: true), 3));

        // The gain is 10.7 cut to 10, plus the extra 2.5, which gives 12.5. The multiplier of 3
        // set above has no part in it.
        Score.ActionScoreChanged.Raise(new(), new() { Value = 10.7f, ExtraValue = 2.5f }, ObjectiveKeys.Jump);
        Score.ActionScoreChanged.Raise(new(), new() { Value = -5 }, ObjectiveKeys.Jump);
        Score.SoftCurrencyChanged.Raise(new(), new() { Value = 20 }, true);

        Assert.Equal(["+12.5"], TextsOf("ActionPoints"));
    }
}
