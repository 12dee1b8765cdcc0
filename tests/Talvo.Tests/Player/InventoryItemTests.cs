/*
 * Checks the items that the inventory builds from the balance rows of PlayerTest: a gadget with
 * upgrade levels, and an agent whose skills refer to a gadget, a vehicle and a passive ability.
 * Levels are set directly on the items, and the tests then read the values, texts and permissions
 * derived from them. The last test bypasses the inventory and gives ItemFactory a balance of its
 * own, to see how a failure is reported.
 */
using Talvo.Definitions;
using Talvo.Player;
using static Talvo.Testing.BalanceDocuments;

namespace Talvo.Tests.Player;

public sealed class InventoryItemTests : PlayerTest
{
    private UpgradeableItem Gadget => (UpgradeableItem)Inventory.GetItem(Id("9.1.1.1"))!;

    [Theory]
    [InlineData(-1, 5, false, false)]
    [InlineData(0, 5, true, false)]
    [InlineData(1, 5.3f, true, false)]
    [InlineData(2, 5.4f, true, false)]
    [InlineData(3, 5.4f, true, true)]
    public void Upgrades_add_up_to_the_level_of_an_item(int level, float time, bool isUnlocked, bool isFullyUpgraded)
    {
        // Starting from level 2 shows that a lower level takes upgrades back. The default time is
        // 5 and the upgrade rows add 0, 0.3 and 0.1, so level 1 gives 5.3 and level 2 gives 5.4;
        // level 3 has no row and adds nothing.
        Gadget.SetUpgradeLevel(2);
        Gadget.SetUpgradeLevel(level);

        Assert.Equal(time, Gadget.GetAbility()!.GetAbilityValue(AbilityKind.Gadget_AddTime, Gadget.ID, 0), 0.0001f);
        Assert.Equal((isUnlocked, isFullyUpgraded, 2), (Gadget.IsUnlocked(), Gadget.IsFullyUpgraded(), Gadget.GetMaxUpgradeLevel()));
    }

    [Fact]
    public void Descriptions_tell_what_an_item_does_at_its_level()
    {
        Texts.DefaultTexts = Read(
            """
            {"GadgetSkin_description_9.1.1.1": "{0} s, back after {1} s, {2} times", "Ability_description_11.2.1.1": "+{0} s for {1}",
             "GadgetSkin_name_9.1.1.1": "Umbrella", "VehicleSkin_name_6.1.1.1": "Scooter", "Environment_name_22.1.1.1": "Venice",
             "VehicleSkin_description_6.1.1.1": "{0} drives {1} s through {2}",
             "PassiveAbility_description_1.1.1.1": "{0} more {1}", "Currency_name_12.1.1.2": "coins"}
            """
        );
        Gadget.SetUpgradeLevel(2);

        Assert.Equal("5.4 s, back after 20 s, 0 times", Gadget.GetDescription());
        // This text shows the step of the current level alone, 0.1, whereas the description above
        // shows the sum, 5.4.
        Assert.Equal("+0.1 s for Umbrella", Gadget.GetActualLevelAbilityDescription());
        // The skill index is zero-based: 1 is the vehicle and 2 the passive ability. Venice comes
        // from the catalogs, where the vehicle's class, Car, is tied to that environment.
        Assert.Equal("Scooter drives 10 s through Venice", Inventory.GetSkinAbilityDescription(Agent, 1));
        Assert.Equal("2 more coins", Inventory.GetSkinAbilityDescription(Agent, 2));
    }

    [Fact]
    public void No_skill_can_be_upgraded_past_the_rank_of_its_agent()
    {
        Assert.Equal((0, -1, true), (Agent.DisplayCurrentLevelIndex, Agent.Abilities[0].CurrentLevelIndex, Agent.CanLevelUp));
        // Ranks count from 1 and skill levels from 0. Rank 1 therefore allows no more than skill
        // level 0, rank 2 allows level 1, and rank 3 is the last one and allows level 2.
        Agent.SetLevel(1);
        Agent.Abilities[0].SetLevel(0);
        Assert.False(Agent.IsAbilityUpgradeAllowed(0));

        Agent.SetLevel(2);
        Assert.True(Agent.IsAbilityUpgradeAllowed(0));
        Assert.Equal(Id("10.1.1.2"), Agent.Abilities[0].NextUpgradeBalanceReference?.ID);
        Assert.Equal(Id("19.1.1.3"), Agent.NextSkinLevel?.BalanceReference.ID);

        Agent.SetLevel(3);
        Agent.Abilities[0].SetLevel(2);
        Assert.False(Agent.IsAbilityUpgradeAllowed(0));
        Assert.Null(Agent.NextSkinLevel);
    }

    [Fact]
    public void An_agent_knows_its_skills_by_what_they_stand_for()
    {
        // The balance lists the skill rows in the order 3, 1, 2, so this also checks that they are
        // sorted by SubID.
        Assert.Equal([1, 2, 3], Agent.Abilities.Select(ability => ability.BalanceReference.SubID));
        Assert.Equal((1, 2, 3), (Agent.Gadgets.Values.Single(), Agent.Vehicles.Values.Single(), Agent.PassiveAbilities.Values.Single()));
        // An id that is not among the skills gives 0, the same as the first skill, so the result
        // alone doesn't prove a match.
        Assert.Equal([1, 0], new[] { "6.1.1.1", "6.1.1.2" }.Select(id => Agent.GetAbilityIndexById(Id(id))));
        Assert.Null(Inventory.GetCharaterSkin(Id("3.1.1.2"))!.Abilities[0].AbilityReference);
    }

    [Fact]
    public void An_item_that_is_described_badly_is_logged_and_left_out()
    {
        var balance = Load(
            """{"CharacterSkin": {"kind": 3, "prototypes": [{"id": 3.1.1.1}]}, "CharacterSkinVariant": {}, "CharacterSkinLevel": {"kind": 19}}"""
        );

        Assert.Null(new ItemFactory(balance, Texts).TryCreateItem(new(3, 1, 1, 1, 0)));
        Assert.StartsWith("Error when creating item: Kind: 3,SubKind: 1,Type: 1,SubId: 1, Exception:", Assert.Single(TakeErrors()));
    }
}
