/*
 * Checks how UserInventory takes in amounts and levels from the server and answers what the player
 * owns, can pay for and can unlock. Own and Parse turn short strings into the arrays that a server
 * would send, so tests change the inventory through its update methods. The expected numbers come
 * from the prices and levels in the balance of PlayerTest. An amount that is sent again replaces
 * the one before, which lets a test raise or lower it step by step.
 */
using Korvat.Json;
using Talvo.Definitions;
using Talvo.Player;
using static Talvo.Testing.BalanceDocuments;

namespace Talvo.Tests.Player;

public sealed class UserInventoryTests : PlayerTest
{
    [Fact]
    public void Everything_that_can_be_owned_is_there_from_the_start()
    {
        string[] ids = ["3.1.1.1", "9.1.1.1", "36.1.1.1", "36.1.1.2", "12.1.1.2"];

        // A locked agent has the amount -1, while a currency that was never received has no item
        // at all and reads as 0. The gadget counts as 1 even though it is still locked, and of the
        // two variants only the first is owned.
        Assert.Equal([-1, 1, 1, 0, 0], ids.Select(id => Inventory.GetItemAmount(Id(id))));
        Assert.False(((UpgradeableItem)Inventory.GetItem(Id("9.1.1.1"))!).IsUnlocked());
        Assert.Null(Inventory.GetItem(Id("12.1.1.2")));
        Assert.Equal(2, Inventory.GetAllItem<CharacterSkin>()?.Count);
        Assert.Null(Inventory.GetAllItem<Currency>());
    }

    [Fact]
    public void Amounts_of_the_server_replace_the_present_ones()
    {
        Own("12.1.1.2", 150);
        Own("12.1.1.2", 100);
        Own("12.1.1.99", 5); // not in the balance
        Own("27.1.1.2", 5); // not an inventory item

        Assert.Equal(100, Inventory.GetSoftCurrency());
        // Only the known currency is left: the id missing from the balance and the kind that is no
        // inventory item are skipped.
        Assert.Single(Inventory.GetCurrencies());
    }

    [Fact]
    public void A_skills_level_sets_the_level_of_its_item()
    {
        // Only the first entry names an agent; the gadget's id and the empty object have no
        // effect. Level 2 from the server becomes index 1.
        Inventory.UpdateCharacters(Parse("""[{"characterID": 3.1.1.1, "level": 2}, {"characterID": 9.1.1.1, "level": 2}, {}]"""));
        Inventory.UpdateAbilities(
            Parse(
                """
                [{"characterID": 3.1.1.1, "abilityID": 15.1.1.1, "ability_level": 1},
                 {"characterID": 3.1.1.1, "abilityID": 15.1.1.99, "ability_level": 1}, {"characterID": 9.1.1.1, "abilityID": 15.1.1.2}]
                """
            )
        );

        // The gadget skill moves to level 1, which makes its time 5 + 0.3. The entries with an
        // unknown skill or a wrong agent change nothing, so the vehicle skill stays at -1 and its
        // value below is 0, not the default time of 10.
        Assert.Equal((1, 1, -1), (Agent.CurrentLevelIndex, Agent.Abilities[0].CurrentLevelIndex, Agent.Abilities[1].CurrentLevelIndex));
        Assert.Equal(5.3f, Inventory.GetCharacterAbilityValue(Agent, AbilityKind.Gadget_AddTime, Id("9.1.1.1"), 0));
        Assert.Equal(0, Inventory.GetCharacterAbilityValue(Agent, AbilityKind.Vehicle_AddTime, Id("6.1.1.1"), 0));
    }

    /// <summary>
    /// The player has 100 of one currency. Two at 50 can just be paid, two at 51 can't, and a
    /// second currency that isn't owned fails the whole price. A currency without an amount is not
    /// checked. The last case needs 4000000000, too much for an int: wrapped around it would be
    /// negative and seem affordable.
    /// </summary>
    [Theory]
    [InlineData("[12.1.1.2]", "[50]", 2, true)]
    [InlineData("[12.1.1.2]", "[51]", 2, false)]
    [InlineData("[12.1.1.2, 12.1.1.1]", "[1, 1]", 1, false)]
    [InlineData("[12.1.1.2, 12.1.1.1]", "[1]", 1, true)]
    [InlineData("[0, 12.3.1.1, 12.4.1.1]", "[9, 9, 9]", 1, true)] // no currency, a video and real money
    [InlineData("[12.1.1.2]", "[2000000000]", 2, false)]
    public void A_price_can_be_paid_when_there_is_enough_of_everything(string currencies, string amounts, int count, bool canBePaid)
    {
        Own("12.1.1.2", 100);

        Assert.Equal(
            canBePaid,
            Inventory.HasEnoughResource(
                [.. Parse(currencies).Select(id => (uint)id)],
                [.. Parse(amounts).Select(amount => (int)amount)],
                count
            )
        );
    }

    [Fact]
    public void Missing_resources_are_listed_by_currency()
    {
        Own("12.1.1.2", 30);
        var row = Balance.GadgetSkinUpgrades.Get(Id("10.1.1.2"));

        // Two at 50 cost 100, and with 30 in hand 70 are missing. Price index 5 doesn't exist and
        // gives an empty result.
        Assert.Equal(new() { [Id("12.1.1.2")] = 70 }, Inventory.GetBuyableItemNotEnounghResources(row, 0, 2));
        Assert.Empty(Inventory.GetBuyableItemNotEnounghResources(row, 5, 2));
        // The row sets only its first price. Index 1 has nothing to pay and passes, while index 2
        // is refused.
        Assert.Equal([false, true, false], new[] { 0, 1, 2 }.Select(priceIndex => Inventory.HasEnoughResource(row, priceIndex, 2)));
    }

    [Fact]
    public void The_badge_counts_the_ranks_and_skills_that_can_be_bought()
    {
        Own("12.1.1.2", 199);
        // Unlocking the first agent costs 100. The second one costs 5 of a currency that the
        // player doesn't have yet.
        Assert.Equal(1, Inventory.GetAllCharacterUpgradeBadgeCount()); // to unlock the first agent

        Own("3.1.1.1", 1);
        Agent.SetLevel(1);
        foreach (var skill in Agent.Abilities)
            skill.SetLevel(0);
        // The next rank costs 200, one more than the player has, and at rank 1 the skills can't go
        // past level 0.
        Assert.Equal(0, Inventory.GetAllCharacterUpgradeBadgeCount());

        Agent.SetLevel(2);
        Assert.Equal(1, Inventory.GetAllCharacterUpgradeBadgeCount()); // a skill
        Own("12.1.1.2", 300);
        Own("12.1.1.1", 5);
        // The skill costs 50, the rank 300 and the second agent 5 of the other currency. Each is
        // compared with the full balance, so 300 coins are enough for both the skill and the rank.
        Assert.Equal(3, Inventory.GetAllCharacterUpgradeBadgeCount()); // and a rank, and the second agent
    }

    [Fact]
    public void Keys_of_boxes_count_as_free_items()
    {
        Own("12.10.1.2", 2);
        Own("12.10.1.1", 3);
        Own("12.1.1.1", 9);

        Assert.Equal((true, 5), (Inventory.HasFreeItems(), Inventory.FreeItemCount));
        // The ids are joined without a separator, in the order in which the keys arrived, and the
        // 9 of the ordinary currency are left out.
        Assert.Equal($"{Id("12.10.1.2")}{Id("12.10.1.1")}", Inventory.FreeItemString());
    }

    [Fact]
    public void Store_items_open_with_the_level_that_the_experience_reaches()
    {
        // Level 2 needs 100 experience, so 99 is just short and 100 is just enough; level 1 sets
        // no amount and is open.
        Own("12.7.1.1", 99);
        Assert.Equal((true, false), (Inventory.IsUnlockedLevel(1), Inventory.IsUnlockedLevel(2)));
        Own("12.7.1.1", 100);
        Assert.True(Inventory.IsUnlockedLevel(2));
    }

    /// <summary>
    /// Splits the id into the four numbers that the server sends separately. The id must have four
    /// parts, and the amount is the new total, not an addition.
    /// </summary>
    private void Own(string id, int amount)
    {
        var parts = id.Split('.');
        Inventory.UpdateInventory(
            Parse($$"""[{"kind": {{parts[0]}}, "subkind": {{parts[1]}}, "type": {{parts[2]}}, "subid": {{parts[3]}}, "am": {{amount}}}]""")
        );
    }

    /// <summary>
    /// Read returns an object, so the array is wrapped in one under an empty name and taken out
    /// again.
    /// </summary>
    private static JArray Parse(string json) => Read($$"""{"": {{json}}}""")[""].AsArray();
}
