/*
 * Checks two ways of earning from campaign levels: the star rewards of an episode, claimed by
 * index, and auto runs, which pay a share of what the player has earned before. Each test first
 * completes a level to set up stars and scores, then compares the gains or the refusal codes with
 * fixed numbers. Those numbers belong to the small balance of the base class, so a change there
 * has to be followed here.
 */
namespace Talvo.Server.Tests;

public class EpisodeTests : SmallBalanceTest
{
    private const uint Coins = (uint)CurrencyType.SoftCurrency;
    private const uint Diamonds = (uint)CurrencyType.HardCurrency;
    private const uint AutoRuns = (uint)CurrencyType.AutoRunCurrency;
    private const uint Experience = (uint)CurrencyType.XPCurrency;
    private const uint Drop = (uint)CurrencyType.Material11Currency;

    [Fact]
    public async Task The_rewards_for_stars_come_once_and_in_their_order()
    {
        await Player.Send("episode/complete_level", RequestBodies.CompleteLevel());

        // An index below zero and one that skips ahead get the same refusal, because the claims
        // have to go 0, 1, 2.
        await AssertRefused(TalvoServerErrorCode.InvalidReward, "episode/claim_reward", Reward(-1));
        await AssertRefused(TalvoServerErrorCode.InvalidReward, "episode/claim_reward", Reward(1));
        Assert.Equal(20, (await Player.Send("episode/claim_reward", Reward(0))).Gained(InventoryChangeType.ClaimEpisodeReward, Diamonds));
        await AssertRefused(TalvoServerErrorCode.RewardAlreadyClaimed, "episode/claim_reward", Reward(0));
        Assert.Equal(300, (await Player.Send("episode/claim_reward", Reward(1))).Gained(InventoryChangeType.ClaimEpisodeReward, Coins));
        // Index 2 is next in order, so this refusal is about the stars: one run on one difficulty
        // does not bring enough of them.
        await AssertRefused(TalvoServerErrorCode.NotEnoughScore, "episode/claim_reward", Reward(2));

        // The same level on the second difficulty adds the missing stars.
        await Player.Send("episode/complete_level", RequestBodies.CompleteLevel().With("difficulty", "2"));
        await Player.Send("episode/claim_reward", Reward(2));
        await AssertRefused(TalvoServerErrorCode.InvalidReward, "episode/claim_reward", Reward(3));
        // Three claims leave a single entry for the episode, which holds the index of the last
        // one.
        var claimed = (await Progress())["eprewards"].AsArray().Single();
        Assert.Equal((RequestBodies.Campaign, 2), ((uint)claimed["episodeID"], (int)claimed["rewardIndex"]));

        static JObject Reward(int index) => new() { ["episode"] = RequestBodies.Campaign, ["rewardIndex"] = index };
    }

    [Fact]
    public async Task An_auto_run_earns_a_share_of_the_best_run_of_a_level_with_all_stars()
    {
        // This score misses some of the stars, and without all of them the level cannot be run
        // automatically.
        await Player.Send("episode/complete_level", RequestBodies.CompleteLevel().With("obj_score", "200"));
        await AssertRefused(TalvoServerErrorCode.NotEnoughStars, "episode/ar", AutoRun());
        // The auto run below gets half of this run: 500 of its 1000 experience, and coins within
        // 10 of 50.
        await Player.Send("episode/complete_level", RequestBodies.CompleteLevel().With("cc", "100").With("xpscore", "1000"));

        // The level has not been played on hard, so it pays as on normal.
        var run = await Player.Send("episode/ar", AutoRun().With("difficulty", "2"));

        Assert.True((bool)run["autorun"]);
        // That run has used up the currency for auto runs, hence the refusal at the end of the
        // test.
        Assert.Equal(0, run.AmountOf(AutoRuns));
        Assert.InRange(run.Gained(InventoryChangeType.LevelReward, Coins), 40, 60);
        Assert.Equal(500, run.Gained(InventoryChangeType.LevelReward, Experience));
        Assert.Equal(3, run.Gained(InventoryChangeType.LevelReward, Drop));
        await AssertRefused(TalvoServerErrorCode.NotEnoughAmount, "episode/ar", AutoRun());
    }

    [Fact]
    public async Task An_auto_run_earns_with_the_skills_of_the_agent_that_the_level_requires()
    {
        var level = $"{BalanceDocuments.Id("14.1.3.2")}";
        // The level asks for this agent, so the player has to own it before the run.
        await Player.Send("inventory/buy_character", RequestBodies.Buy(BalanceDocuments.Id("19.2.1.1")));
        await Player.Send("episode/complete_level", RequestBodies.CompleteLevel().With("level", level).With("xpscore", "1000"));

        var run = await Player.Send("episode/ar", AutoRun().With("levelID", level));

        // The player's selected agent would earn 500.
        Assert.Equal(600, run.Gained(InventoryChangeType.LevelReward, Experience));
    }

    private static JObject AutoRun() =>
        new()
        {
            ["episodeID"] = RequestBodies.Campaign,
            ["levelID"] = RequestBodies.FirstLevel,
            ["difficulty"] = 1,
        };
}
