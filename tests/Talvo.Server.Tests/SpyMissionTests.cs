/*
 * Follows a spy mission through its weeks: played while open, finished late, ended, and open again
 * when the rotation comes round. The tests find the open mission in the balance the server hands
 * out, play and claim through requests, and move Clock by whole weeks. Logging in matters as much
 * as the date: late runs and claims are sent before the next login, and the clean-up and the
 * letter are checked after it.
 */
using Talvo.Balance.Data;

namespace Talvo.Server.Tests;

/// <summary>Tests the weekly rotation of the real spy missions.</summary>
public class SpyMissionTests : ServerTest
{
    /// <summary>
    /// Length of the rotation: the mission of week 0 is open again in week 4.
    /// </summary>
    private const int Weeks = 4;

    [Fact]
    public async Task A_mission_that_returns_is_a_new_one()
    {
        var mission = await FindOpenMission();
        await Player.Send("episode/complete_level", RequestBodies.CompleteLevel());
        // The last level is held back, to be completed after the mission has closed.
        foreach (var level in mission.LevelReferences.SkipLast(1))
            await Complete(mission, level);
        await Claim(mission, 0);

        // The last run of the week and the claim of its reward may come after the mission has closed.
        Clock.Now += TimeSpan.FromDays(7);
        await Complete(mission, mission.LevelReferences[^1]);
        await Claim(mission, 1);
        await Player.Login();
        Assert.Equal([RequestBodies.Campaign], await FindPlayedEpisodes());

        // One week has gone by already, so 7 * (4 - 1) = 21 more days make 28, a full rotation.
        Clock.Now += TimeSpan.FromDays(7 * (Weeks - 1));
        Assert.Equal(mission.ID, (await FindOpenMission()).ID);
        Assert.Equal([RequestBodies.Campaign], await FindPlayedEpisodes());
        // Reward 0 was claimed four weeks ago. A refusal for the score, not for a repeated claim,
        // shows that the old claim is forgotten along with the stars.
        await AssertRefused(TalvoServerErrorCode.NotEnoughScore, "episode/claim_reward", Reward(mission, 0));
        foreach (var level in mission.LevelReferences.Take(2))
            Assert.True(FirstReward(await Complete(mission, level)));
        // The first-time reward comes once per level in each rotation, so repeating level 0 brings
        // none.
        Assert.False(FirstReward(await Complete(mission, mission.LevelReferences[0])));
        await Claim(mission, 0);
        await AssertRefused(TalvoServerErrorCode.RewardAlreadyClaimed, "episode/claim_reward", Reward(mission, 0));
    }

    [Theory]
    [InlineData(0, true)]
    [InlineData(Weeks, false)]
    public async Task An_older_save_keeps_only_the_progress_of_this_week(int weeksLater, bool isKept)
    {
        var mission = await FindOpenMission();
        await Complete(mission, mission.LevelReferences[0]);
        Clock.Now += TimeSpan.FromDays(7 * weeksLater);
        // Without this field the stored state looks like an older save, which does not tell the
        // week its progress belongs to. With 0 weeks the progress must survive the login. With 4
        // the same mission is open again, yet its old progress must be gone and the first reward
        // due once more.
        Execute("UPDATE player SET state = json_remove(state, '$.SpyMissionStart')");
        await Player.Login();

        Assert.Equal(isKept, (await FindPlayedEpisodes()).Contains(mission.ID));
        Assert.Equal(!isKept, FirstReward(await Complete(mission, mission.LevelReferences[0])));
    }

    /// <summary>
    /// The cases cover a mission that has just closed, the same with two late runs before the
    /// login, one that is open again, and one that has closed for a second time.
    /// </summary>
    [Theory]
    [InlineData(1, 0)]
    [InlineData(1, 2)]
    [InlineData(Weeks, 0)]
    [InlineData(Weeks + 2, 0)]
    public async Task Unclaimed_rewards_of_a_mission_that_has_ended_arrive_in_one_letter(int weeksLater, int lateRuns)
    {
        var mission = await FindOpenMission();
        foreach (var level in mission.LevelReferences)
            await Complete(mission, level);
        await Claim(mission, 0);
        Assert.Empty(await FetchUnclaimed());

        Clock.Now += TimeSpan.FromDays(7 * weeksLater);
        foreach (var level in mission.LevelReferences.Take(lateRuns))
            await Complete(mission, level, LevelDifficulty.Hard);
        await Player.Login();

        // Each run is counted as three stars, late ones on Hard included. GetStarIndex gives the
        // index of the last reward reached, and adding 1 makes it the end of a range. With index
        // 2, earned is 3 and Take(1..3) picks rewards 1 and 2, as reward 0 has been claimed above.
        var earned = mission.GetStarIndex(3 * (mission.LevelReferences.Length + lateRuns)) + 1;
        var rewards = mission.Rewards.Zip(mission.RewardAmounts).Take(1..earned).ToList();
        Assert.NotEmpty(rewards);
        Assert.Equal(rewards, await FetchUnclaimed());
        // A further rotation must neither add a second letter nor remove the first.
        Clock.Now += TimeSpan.FromDays(7 * Weeks);
        Assert.Equal(rewards, await FetchUnclaimed());
    }

    private static JObject Reward(EpisodeData mission, int index) => new() { ["episode"] = mission.ID, ["rewardIndex"] = index };

    private static bool FirstReward(JObject response) =>
        response["irewards"].AsObject().ContainsKey($"{InventoryChangeType.FirstLevelReward}");

    /// <summary>
    /// Logs the player in as a side effect, so calling it after moving the clock also sets off what
    /// a login does. Single fails unless exactly one spy mission is open.
    /// </summary>
    private async Task<EpisodeData> FindOpenMission() =>
        (await Player.LoadBalance(await Player.Login())).Episodes.SortedData.Single(row =>
            row.IsSpyMission() && row.IsAvailableInTime(Clock.Now)
        );

    /// <summary>
    /// Starts from the standard request and replaces only its episode, level and difficulty.
    /// </summary>
    private Task<JObject> Complete(EpisodeData mission, uint level, LevelDifficulty difficulty = LevelDifficulty.Normal)
    {
        var run = RequestBodies.CompleteLevel();
        (run["episode"], run["level"], run["difficulty"]) = (mission.ID, level, (int)difficulty);
        return Player.Send("episode/complete_level", run);
    }

    private Task Claim(EpisodeData mission, int index) => Player.Send("episode/claim_reward", Reward(mission, index));

    private async Task<IEnumerable<uint>> FindPlayedEpisodes() =>
        (await Progress())["p"].AsArray().Select(level => (uint)level["episodeID"]).Distinct();
}
