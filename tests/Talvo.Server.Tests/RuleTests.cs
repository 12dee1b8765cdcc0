/*
 * Calls the rules directly, without a server or a database. The constructor fills a balance with
 * just the rows that the tests need, and xUnit creates the class anew for each test case, so no
 * case sees the changes of another. The tests then hand this balance to AbilityValues, Ledger and
 * MysteryBoxDraw, with a fixed time and fixed seeds where the result depends on them.
 */
using Talvo.Balance;
using Talvo.Balance.Utils;
using Talvo.Server.Players;
using Talvo.Server.Rules;

namespace Talvo.Server.Tests;

/// <summary>Server rules that are hard to reach by playing, tested on a balance with round numbers.</summary>
public class RuleTests
{
    private const uint Box = (uint)MysteryBoxType.CommonBox;
    private const uint Energy = (uint)CurrencyType.EpisodeEnergy1Currency;
    private static readonly DateTime Now = new(2025, 1, 1, 12, 30, 0, DateTimeKind.Utc);

    private readonly BalanceService _balance = new();

    /// <summary>
    /// The rows refer to each other by id, so a changed id has to be changed in its references too.
    /// The ids are written without quotes, which plain JSON does not allow; BalanceDocuments.Read
    /// accepts them.
    /// </summary>
    public RuleTests() =>
        _balance.InitBalance(
            BalanceDocuments.Read(
                """
                {
                    "General": {"kind": 27, "prototypes": [{"id": 27.11.1.1, "intvalue": 3600}]},
                    "Currency": {"kind": 12, "prototypes": [{"id": 12.8.1.1}]},
                    "Episode": {"kind": 41, "prototypes": [{"id": 41.3.1.1, "refenergy": 12.8.1.1, "maxenergy": 5}]},
                    "XPSystem": {"kind": 45, "prototypes": [
                        {"id": 45.1.1.1, "xplevel": 1, "refability": 11.1.1.4, "abilityvalue": 1},
                        {"id": 45.1.1.2, "xplevel": 2, "xp": 100, "refability": 11.1.1.4, "abilityvalue": 100}]},
                    "CharacterSkinAbility": {"kind": 15, "prototypes": [{"id": 15.3.1.1, "ref": 3.3.1.1, "refability": 1.1.1.1}]},
                    "PassiveAbility": {"kind": 1, "prototypes": [{"id": 1.1.1.1, "defaultvalue": 5, "refupgradeableability": 11.1.1.4}]},
                    "PassiveAbilityUpgrade": {"kind": 2, "prototypes": [
                        {"id": 2.1.1.1, "ref": 1.1.1.1, "upgradelevel": 0},
                        {"id": 2.1.1.2, "ref": 1.1.1.1, "upgradelevel": 1, "abilityvalue": 2},
                        {"id": 2.1.1.3, "ref": 1.1.1.1, "upgradelevel": 2, "abilityvalue": 100}]},
                    "MysteryBoxContent": {"kind": 33, "prototypes": [
                        {"id": 33.1.1.1, "ref": 32.1.1.1, "mincount": 2, "maxcount": 3},
                        {"id": 33.1.1.2, "ref": 32.1.1.1, "mincount": 1, "maxcount": 1, "weight": 1},
                        {"id": 33.1.1.3, "ref": 32.1.1.1, "mincount": 1, "maxcount": 1, "weight": 3}]},
                    "MysteryBoxReward": {"kind": 48, "prototypes": [
                        {"id": 48.1.1.1, "ref": 33.1.1.1, "refreward1": 1},
                        {"id": 48.1.1.2, "ref": 33.1.1.2, "refreward1": 2, "rewardamount1": 10},
                        {"id": 48.1.1.3, "ref": 33.1.1.3, "refreward1": 3, "rewardamount1": 10}]}
                }
                """
            )
        );

    [Fact]
    public void An_ability_grows_with_the_levels_of_the_skill_and_the_claimed_levels_of_the_player()
    {
        var agent = (uint)CharacterSkinType.Rennik1;
        // The 100 experience points already suffice for level 2, but the level is not claimed yet.
        var player = new PlayerState
        {
            Agents = { [agent] = new() { Skills = { [BalanceUtils.GetID(15, 3, 1, 1)] = 1 } } },
            Items = { [(uint)CurrencyType.XPCurrency] = 100 },
        };

        // 5 is the default value, 2 comes from level 1 of the skill and 1 from level 1 of the
        // player. The 100 of the next skill level and of the unclaimed player level must not be
        // included.
        Assert.Equal(5 + 2 + 1, AbilityValues.Of(AbilityKind.General_AddXPMultiplierPercent, agent, player, _balance));
        Assert.Equal(0, AbilityValues.Of(AbilityKind.General_AddJumpScore, agent, player, _balance));
        player.Level = 2;
        // The values of the player's levels add up: 1 + 100 = 101.
        Assert.Equal(5 + 2 + 101, AbilityValues.Of(AbilityKind.General_AddXPMultiplierPercent, agent, player, _balance));
    }

    /// <summary>
    /// One refill is due. A gift of 1 leads to 4, below the maximum of 5, and the refill can follow
    /// later. A gift of 2 would reach the maximum and leave no room for it, so it is booked first:
    /// 3 + 1 + 2 = 6.
    /// </summary>
    [Theory]
    [InlineData(1, 3 + 1, 5)]
    [InlineData(2, 4 + 2, 6)]
    public void A_gift_of_energy_takes_away_no_refill_that_is_due(int gift, int now, int afterRefill)
    {
        // From 11:00 to 12:30 are 5400 seconds, which is one full refill of 3600 seconds and half
        // of another.
        var player = new PlayerState { Items = { [Energy] = 3 }, EnergyTimes = { [Energy] = Now.Date.AddHours(11) } };
        var ledger = new Ledger(player, _balance, Now, new Random());

        ledger.Give(InventoryChangeType.RewardItems, Energy, gift);
        Assert.Equal(now, player.AmountOf(Energy));

        ledger.Energy.Refill(player, Energy);
        Assert.Equal(afterRefill, player.AmountOf(Energy));
    }

    [Fact]
    public void A_box_gives_of_each_part_without_a_weight_and_of_one_other()
    {
        // Fixed seeds give the same thousand boxes in each run, so the test cannot fail by chance.
        var boxes = Enumerable
            .Range(0, 1000)
            .Select(seed => MysteryBoxDraw.Open(Box, _balance, new Random(seed)).ToLookup(gain => gain.Item, gain => gain.Amount))
            .ToList();

        Assert.All(boxes, box => Assert.InRange(box[1].Sum(), 2, 3));
        // A lookup gives an empty sequence for a missing item, so the sum is 10 with either item
        // and would be 20 with both.
        Assert.All(boxes, box => Assert.Equal(10, box[2].Sum() + box[3].Sum()));
        // Weights of 1 and 3 give item 3 a chance of 3/4, about 750 of 1000 boxes.
        Assert.InRange(boxes.Count(box => box.Contains(3)), 700, 800);
    }
}
