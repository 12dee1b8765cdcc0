using Talvo.Balance;
using Talvo.Balance.Data;
using Talvo.Server.Players;

namespace Talvo.Server.Rules;

/// <summary>Sums the ability bonuses from an agent's skills and the levels that the player has claimed.</summary>
internal static class AbilityValues
{
    public static float Of(AbilityKind ability, uint agent, PlayerState player, BalanceService balance)
    {
        var kind = (uint)ability;
        var skills = player.Agents.GetValueOrDefault(agent)?.Skills ?? [];
        var levels = balance.XPSystem.Rows.Values.Where(row => row.Ability == kind && row.Level <= player.Level);
        return skills.Sum(skill => OfSkill(kind, balance.CharacterSkinAbilities[skill.Key], skill.Value, balance))
            + levels.Sum(row => row.AbilityValue);
    }

    /// <summary>A skill's item has a fixed ability and an upgradeable one that grows with the skill's level.</summary>
    private static float OfSkill(uint ability, CharacterSkinAbilityData? skill, int level, BalanceService balance)
    {
        if (balance.GetBalanceData(skill?.AbilityReference ?? 0) is not UpgradeableBalanceData item)
            return 0;
        (uint Ability, float Value) upgradeable = item switch
        {
            PassiveAbilityData passive => (passive.UpgradeAbility, passive.DefaultValue),
            GadgetSkinData gadget => (gadget.UpgradeAbility, 0),
            VehicleSkinData vehicle => (vehicle.UpgradeAbility, 0),
            _ => default,
        };
        var own = item.Ability == ability ? item.AbilityValue : 0;
        return upgradeable.Ability == ability
            ? own + upgradeable.Value + Upgrades.Of(item.ID, balance).Where(row => row.UpgradeLevel <= level).Sum(row => row.AbilityValue)
            : own;
    }
}
