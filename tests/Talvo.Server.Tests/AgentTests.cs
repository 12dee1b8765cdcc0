/*
 * Buys agents, ranks and skills from the server and checks the coins, ranks and skill levels in
 * its answers. Balance rows are written as dotted numbers, which Id converts and Buy wraps into a
 * request body. Refused requests stand between successful ones to show which purchase has to come
 * first, so the order of the calls matters.
 */
using static Talvo.Testing.BalanceDocuments;

namespace Talvo.Server.Tests;

public class AgentTests : SmallBalanceTest
{
    private const uint Agent = (uint)CharacterSkinType.Dravel1;
    private const uint Coins = (uint)CurrencyType.SoftCurrency;

    [Fact]
    public async Task Agents_and_skills_are_bought_step_by_step()
    {
        // Neither the second rank nor a skill can be had before the agent's first rank.
        await AssertRefused(TalvoServerErrorCode.InvalidRankLevel, "inventory/buy_character", Buy("19.2.1.2"));
        await AssertRefused(TalvoServerErrorCode.ItemNotFound, "inventory/upgrade_item", Buy("2.2.3.1"));

        // The first rank costs 100 of 1000 coins and brings two skills at level 0.
        var unlocked = await Player.Send("inventory/buy_character", Buy("19.2.1.1"));
        Assert.Equal((1, 900), (unlocked.AmountOf(Agent), unlocked.AmountOf(Coins)));
        Assert.Equal((Agent, 1), Rank(unlocked));
        Assert.Equal([(Id("15.2.1.1"), 0), (Id("15.2.1.2"), 0)], Skills(unlocked));
        await AssertRefused(TalvoServerErrorCode.InvalidRankLevel, "inventory/buy_character", Buy("19.2.1.1"));
        await AssertRefused(TalvoServerErrorCode.InvalidUpgradeLevel, "inventory/upgrade_item", Buy("2.2.3.2"));

        var skill = await Player.Send("inventory/upgrade_item", Buy("2.2.3.1"));
        // The answer lists only the skill that changed, not the two from the unlocking.
        Assert.Equal((Id("15.2.1.3"), 0), Assert.Single(Skills(skill)));
        Assert.Equal((Agent, 1), Rank(skill));
        // A skill's level is limited by the rank of its agent.
        await AssertRefused(TalvoServerErrorCode.InvalidUpgradeLevel, "inventory/upgrade_item", Buy("2.2.3.2"));

        // With rank 2, the upgrade that was refused just before goes through.
        Assert.Equal((Agent, 2), Rank(await Player.Send("inventory/buy_character", Buy("19.2.1.2"))));
        await Player.Send("inventory/upgrade_item", Buy("2.2.3.2"));
        await AssertRefused(TalvoServerErrorCode.InvalidRankLevel, "inventory/buy_character", Buy("19.2.1.2"));
        var progress = await Progress();
        // Ranks cost 100 and 200, skill levels 10 and 20, which leaves 670. The refused requests
        // in between cost nothing.
        Assert.Equal(1000 - 100 - 10 - 200 - 20, progress.AmountOf(Coins));
        Assert.Equal([(Id("15.2.1.1"), 0), (Id("15.2.1.2"), 0), (Id("15.2.1.3"), 1)], Skills(progress));
    }

    [Fact]
    public async Task A_rank_is_no_skill_and_costs_money()
    {
        await AssertRefused(TalvoServerErrorCode.NotEnoughMoney, "inventory/buy_character", Buy("19.3.1.1"));
        // This row can be bought as a rank, as the test above does, but not through the endpoint
        // for skills.
        await AssertRefused(TalvoServerErrorCode.ParameterError, "inventory/upgrade_item", Buy("19.2.1.1"));
    }

    private static JObject Buy(string row) => RequestBodies.Buy(Id(row));

    /// <summary>
    /// Single makes the test fail if an answer lists no agent or more than one.
    /// </summary>
    private static (uint, int) Rank(JObject response)
    {
        var rank = response["character_levels"].AsArray().Single();
        return (rank["characterID"], rank["level"]);
    }

    private static IEnumerable<(uint, int)> Skills(JObject response) =>
        response["character_ablities"].AsArray().Select(skill => ((uint)skill["abilityID"], (int)skill["ability_level"]));
}
