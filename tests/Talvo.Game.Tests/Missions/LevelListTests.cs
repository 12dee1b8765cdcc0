/*
 * Plays through the spy mission and the campaign to test the level list: its stars, locks,
 * rewards, scroll position and ways to the briefing. A test first earns stars with Complete, which
 * submits a result without a run, then opens the list and compares what the rows show with the
 * player's data. OpenLevelList returns while the opening sequence still plays, so tests of the
 * sequence use it, while VisitLevelList waits for its end. EarnStars wins levels without leaving a
 * sequence to play.
 */
using Talvo.Balance.Data;
using Talvo.GameLogic;
using Talvo.GameMode;
using Talvo.GUI;

namespace Talvo.Game.Tests.Missions;

public sealed class LevelListTests : MissionTest
{
    private const uint Coins = (uint)CurrencyType.SoftCurrency;

    /// <summary>
    /// An index into the rewards, not a count: -1 means that none is claimed, 0 that the first one
    /// is.
    /// </summary>
    private static int LastClaimed => ServiceLocator.Get<EpisodeService>().GetLastClaimedRewardIndex(SpyMission.EpisodeData!.ID);
    private static int FirstRewardCoins => SpyMission.EpisodeData!.RewardAmounts[0];

    /// <summary>The level list as a string with one character per level: 'x' (locked), '!' (active) or the star count.</summary>
    private static string Looks =>
        string.Concat(
            from row in LevelList.LevelFields
            where row.LevelData != null
            let stars = new[] { row.Star1, row.Star2, row.Star3 }.Count(star => star.IsVisible())
            select row.Locked.IsVisible() ? "x"
            : row.Active.IsVisible() && stars == 0 ? "!"
            : $"{stars}"
        );

    [Fact]
    public void A_first_win_counts_its_stars_claims_the_passed_reward_and_then_unlocks_the_next_level_once()
    {
        // Each call completes the level that the mode has selected at that moment, so these two
        // give level 1 three stars and level 2 two stars.
        Complete(SpyMission, stars: 3);
        Complete(SpyMission, stars: 2);
        var coins = AmountOf(Coins);
        List<string> states = [];

        // The coins are read before this call, because the opening sequence itself pays the
        // reward.
        OpenLevelList(SpyMission);
        WaitFor(() =>
        {
            // The condition is used to sample the screen each time it is evaluated, until the
            // sequence ends.
            states.Add($"{Looks} {LevelList.Fields.DataRow.CollectedStars.AsString()} +{AmountOf(Coins) - coins}");
            return GameState.IsAtLevelList;
        });

        // The total of 24 is 4 levels with 3 stars in each of 2 difficulties. The list starts at
        // the 3 stars of the first win, shows the second win's stars, pays 500 coins, counts up to
        // 5, and unlocks level 3 last.
        string[] expected =
        [
            "3!xx 3/24 +0",
            "31xx 3/24 +0",
            "32xx 3/24 +0",
            "32xx 3/24 +500",
            "32xx 4/24 +500",
            "32xx 5/24 +500",
            "32!x 5/24 +500",
        ];
        Assert.Equal(expected, states.Distinct());
        // A second opening has nothing left to play, so the list is ready without a wait and
        // neither the looks nor the coins change.
        OpenLevelList(SpyMission);
        Assert.True(GameState.IsAtLevelList);
        Assert.Equal(("32!x", coins + FirstRewardCoins), (Looks, AmountOf(Coins)));
    }

    [Fact]
    public void Locked_rows_say_what_is_missing()
    {
        VisitLevelList(SpyMission);
        Assert.Equal(Text(LocalizationKeys.MISSION_CLASSIFIED), LevelList.LevelFields[1].ObjectiveDescription.AsString());
        Tap("OnLocked");
        Assert.Equal(Text(LocalizationKeys.PREVLEVELPRECONDITION), TakeMessage());

        // No normal level is won yet, so even the first hard level is locked and its message names
        // another condition than the one above.
        Tap("OnHardMode");
        Assert.Equal("xxxx", Looks);
        Tap("OnLocked");
        Assert.Equal(Text(LocalizationKeys.HARDMODEPRECONDITION), TakeMessage());
    }

    [Fact]
    public void The_last_normal_win_opens_the_hard_tab_without_lending_it_stars_and_its_badge_lasts_until_a_hard_star()
    {
        // The loop just counts: Complete moves on by itself, so four calls win the four normal
        // levels.
        foreach (var _ in SpyMission.LevelDatas)
            Complete(SpyMission, stars: 1);

        VisitLevelList(SpyMission);
        // The last normal win gave level 4 a star. Its hard row must not show that star, although
        // the list now opens on the hard tab.
        Assert.Equal(("!xxx", false, 1), (Looks, LevelList.LevelFields[3].Star1.IsVisible(), Badge()));
        Tap("ButtonPlay");
        WaitFor(() => GameState.IsAtBriefing);
        // The first index is the objective and the second the star minus one, so [0, 2] is the
        // first objective's target for three stars.
        Assert.Equal($"{SpyMission.LevelDatas[0].HardObjectives[0, 2]!.Value}", Briefing.Episode_Objectives3.AsString());

        // The mode is now at hard difficulty, so this win counts for the first hard level and
        // clears the badge.
        Complete(SpyMission, stars: 2);
        VisitLevelList(SpyMission);
        Assert.Equal(("2!xx", 0), (Looks, Badge()));

        static int Badge() => ((BadgeModel)LevelList.Fields.DataRow.HardButtonBadge.Get()![0]!).Amount;
    }

    [Fact]
    public void A_list_of_won_levels_opens_at_the_one_that_has_just_earned_stars_and_later_at_the_first_that_lacks_one()
    {
        const int lackingStar = 5;
        const int justCompleted = 15;
        var mode = Campaign;
        // All levels are won in both difficulties, with two stars at indexes 5 and 15 and three
        // elsewhere.
        foreach (var difficulty in new[] { LevelDifficulty.Normal, LevelDifficulty.Hard })
        foreach (var (index, level) in mode.LevelDatas.Index())
            Complete(mode, difficulty, level, stars: index is lackingStar or justCompleted ? 2 : 3);
        // This must be the last completion, since the list first opens at the level that has just
        // earned stars. It leaves index 5 as the one hard level that lacks a star.
        Complete(mode, LevelDifficulty.Hard, mode.LevelDatas[justCompleted], stars: 3);

        // Nothing here scrolls, so the tap within the expected row is what checks where the list
        // has opened.
        foreach (var index in new[] { justCompleted, lackingStar })
        {
            VisitLevelList(mode);
            Tap("ButtonReplay", within: LevelList.LevelFields[index].Unlocked.SceneObject);
            WaitFor(() => GameState.IsAtBriefing);
        }

        // This local function hides the inherited one, which therefore needs its class name in the
        // call below.
        static void Complete(GmEpisode mode, LevelDifficulty difficulty, LevelData level, int stars)
        {
            mode.LevelDifficulty = difficulty;
            mode.SelectLevel(level);
            MissionTest.Complete(mode, stars);
        }
    }

    [Fact]
    public void A_level_chosen_from_the_list_is_played_in_its_own_environment_and_leaving_it_returns_to_its_briefing()
    {
        var (mode, first) = (Campaign, Campaign.LevelDatas[0]);
        // Without this difference, the comparison after the start could pass even if the level's
        // environment were ignored.
        Assert.NotEqual(first.EnvironmentReference, mode.EnvironmentData!.ID);
        VisitLevelList(mode);
        // The tap below names no row, so the list is first brought to its top, where the first
        // level is.
        LevelList.LevelScrollist.ScrollToRecordY(0);
        Run(90);

        Tap("ButtonReplay");
        WaitFor(() => GameState.IsAtBriefing);
        Tap("OnPlay");
        WaitFor(() => GameState.IsRunning);

        Assert.Equal((first.EnvironmentReference, first.StartDifficulty), (mode.EnvironmentData.ID, mode.StartDifficulty));
        Assert.Equal((first.ID, 0), (GameState.Me.Settings.SelectedLevel, Count<GUIGlobe3D>()));
        GameState.Run!.EndGame(GameEnd.Aborted);
        WaitFor(() => GameState.IsAtBriefing);
        Assert.Equal(Text(LocalizationKeys.MISSONINDEX, 1), Briefing.Episode_Level.AsString());
    }

    [Fact]
    public void A_claim_that_meets_a_stopped_server_is_paid_once_when_it_is_back()
    {
        // Six stars are enough for the first reward but not for the second, so a single payment is
        // expected.
        EarnStars(levels: 2);
        var coins = AmountOf(Coins);
        Driver.Server.Stop();

        OpenLevelList(SpyMission);
        WaitForMessage();
        // The server must be back before the message is confirmed, so that the claim can then
        // succeed.
        Driver.Server.Start();
        TakeMessage();
        WaitFor(() => GameState.IsAtLevelList && LastClaimed == 0);

        // Another opening would show a second payment: the coins must still be up by exactly one
        // reward.
        VisitLevelList(SpyMission);
        Assert.Equal((0, coins + FirstRewardCoins), (LastClaimed, AmountOf(Coins)));
        AssertOnlyConnectionErrors();
    }

    [Fact]
    public void Leaving_during_the_completion_sequence_leaves_the_reward_to_the_next_opening()
    {
        Complete(SpyMission, stars: 3);
        Complete(SpyMission, stars: 3);
        OpenLevelList(SpyMission);

        // The list is left before its sequence has ended, and thus before the claim.
        Press(KeyCode.Escape);
        WaitFor(() => GameState.IsAtHub);
        // This gives a sequence that wrongly went on after the exit the time to claim the reward.
        Run(180);
        Assert.Equal(-1, LastClaimed);

        VisitLevelList(SpyMission);
        Assert.Equal(0, LastClaimed);
    }

    [Fact]
    public void A_star_reward_is_ticked_when_it_is_claimed_and_not_when_its_stars_are_reached()
    {
        EarnStars(levels: 4);
        // Twelve stars reach at least two rewards, but each opening claims one. The second step is
        // therefore shown as reached on both visits and ticked on the second.
        foreach (var ticks in new[] { "+---", "++--" })
        {
            VisitLevelList(SpyMission);
            var steps = LevelList.Fields.DataRow.GetRewardSteps();
            Assert.Equal(ticks, string.Concat(steps.Select(step => step.Claimed.IsVisible() ? '+' : '-')));
            Assert.True(steps[1].Reached.IsVisible());
        }
    }

    [Fact]
    public void A_reward_that_was_not_claimed_before_the_mission_ended_waits_in_the_inbox()
    {
        // The level list is not opened in this test, so the reward is still unclaimed when the
        // mission ends.
        EarnStars(levels: 2);
        Tap("sprTasksButton");
        SkipPast(SpyMission.GetEndDate());

        Tap("ButtonAgency");
        WaitUntilIdle();
        Assert.Equal(2, CountOn(View<GUIMainNavigator>().Topbar.Fields.DataRow.MessagesBadge));
        // Read after the jump in time, so that the difference below comes from the claim alone.
        var coins = AmountOf(Coins);
        TapAll("OnMessages", "OnRead", "OnClaim");

        WaitFor(() => AmountOf(Coins) == coins + FirstRewardCoins);
    }

    [Fact]
    public void The_test_completion_wins_the_next_level()
    {
        VisitLevelList(SpyMission);

        Finish(((SelectLevelController)LevelList.Controller!).OnCompleteNextLevel(this));

        // The number of stars is left open between 1 and 3; the next level must be active and the
        // other two locked.
        Assert.Matches("^[1-3]!xx$", Looks);
    }

    /// <summary>Earns three stars in each level, without a completion sequence to play.</summary>
    private static void EarnStars(int levels)
    {
        for (var level = 0; level < levels; level++)
            Complete(SpyMission, stars: 3);
        // Otherwise the next opening would play the sequence for the last of these wins.
        SpyMission.JustCompletedLevelData = null;
    }
}
