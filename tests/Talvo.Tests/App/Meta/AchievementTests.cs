/*
 * Exercises AchievementService with four achievement rows: the order of the list, progress and
 * claims, and the report sent after a run. The balance JSON goes to the base constructor, which
 * also logs in a player whose selected agent is 3.1.1.1. State comes in through InitAchievements
 * or Receive, and the tests read it back through the service's getters.
 */
using Korvat.Json;
using Talvo.Definitions;
using Talvo.GameMode;
using Talvo.Objectives;
using static Talvo.Testing.BalanceDocuments;

namespace Talvo.Tests.App;

public sealed class AchievementTests()
    : LoggedInTest(
        """
        {"GameMode": {"kind": 47},
         "General": {"kind": 27, "prototypes": [{"id": 27.3.1.4, "ref": 42.1.2.1}]},
         "Achievement": {"kind": 42, "prototypes": [
            {"id": 42.1.1.1, "objectivevalue": 9, "refobjective": 18.1.1.1, "refobjectiverefs": [6.1.1.1]},
            {"id": 42.1.1.2, "objectivevalue": 9, "refobjective": 18.1.1.1, "refobjectiverefs": [3.1.1.2]},
            {"id": 42.1.1.3, "objectivevalue": 9},
            {"id": 42.1.2.1, "objectivevalue": 9}]}}
        """
    )
{
    private static AchievementService Achievements => Service<AchievementService>();

    /// <summary>The letters are the states of the three steps and the tutorial's achievement: claimed, unlocked or locked.</summary>
    [Theory]
    [InlineData("CULL", "2 4 1")]
    [InlineData("CLUL", "3 2 4 1")]
    [InlineData("UULC", "1 4")]
    [InlineData("ULLU", "4 1")]
    public void The_screen_lists_the_claimed_steps_and_the_next_one(string states, string expected)
    {
        // The row order ties everything together: letter i of the states belongs to row i, and the
        // expected text names that row as i + 1.
        var ids = Balance.Achievement.Rows.Keys.ToList();
        // Locked achievements go into neither list, so the service has to infer that state from
        // their absence.
        JArray With(char state) => new(ids.Where((_, i) => states[i] == state).Select(id => new JObject { ["id"] = id, ["score"] = 9 }));

        Achievements.InitAchievements(new() { ["tcl"] = With('C'), ["tip"] = With('U') });

        // "CULL" gives "2 4 1": the unlocked step, the locked achievement of the tutorial, then
        // the claimed step. Step 3 is missing because step 2 has to come first.
        Assert.Equal(expected, string.Join(' ', Achievements.GetAchievements().Select(entry => ids.IndexOf(entry.ID) + 1)));
    }

    [Fact]
    public void Progress_updates_apply_on_their_own_and_a_claimed_achievement_stays_claimed()
    {
        Receive(Json("""{"ach": {"tip": [{"id": 42.1.1.1, "score": 9}]}}"""));
        Server.Rejected.Add("obj/claim_achievement");
        Assert.False(Finish(Achievements.ClaimRewards(Id("42.1.1.1"))));
        // A rejected claim leaves the reward unclaimed, so the same claim can be tried again.
        Assert.True(Achievements.HasUnclaimedReward());
        Server.Rejected.Clear();
        Assert.True(Finish(Achievements.ClaimRewards(Id("42.1.1.1"))));

        // The score of 20 for the claimed achievement must not reopen it. For the other one, 7 of
        // 9 is 77.8 percent, which is cut to 77.
        Receive(Json("""{"ca": [{"id": 42.1.1.1, "score": 20}, {"id": 42.1.1.3, "score": 7}]}"""));

        Assert.Equal((false, 1), (Achievements.HasUnclaimedReward(), Achievements.GetCompletedAchievementCount()));
        Assert.Equal(
            (Id("42.1.1.3"), 77),
            (Achievements.GetRecommendedAchievement()!.ID, Achievements.GetRecommendedAchievement()!.ProgressPercentage)
        );
    }

    [Fact]
    public void A_run_reports_its_conditions_its_achievements_and_each_objective_once()
    {
        ObjectiveStats stats = new();
        // A statistic's key includes its powerup, so these are two separate Distance entries. Only
        // the plain one is reported, with 12.9 cut to 12; the one for powerup 7 and the jump count
        // of zero leave no trace.
        stats[new(ObjectiveKeys.Distance)] = new() { Value = 12.9f };
        stats[new(ObjectiveKeys.Distance) { PowerupReference = 7 }] = new() { Value = 5 };
        stats[new(ObjectiveKeys.Jump)] = new() { Value = 0 };

        Assert.Equal(
            Json(
                """
                {"lc": [0, 9.1.1.1, 6.1.1.1, 3.1.1.1, 3.1.1.1], "ach": [{"id": 42.1.1.1, "score": 12}], "stat": [{"id": 18.1.1.1, "score": 12}]}
                """
            ),
            Achievements.GetFilteredAchievements(new GmBase(null, LevelDifficulty.Normal), stats).ToJson()
        );
    }
}
