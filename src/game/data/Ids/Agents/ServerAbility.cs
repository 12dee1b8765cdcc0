namespace Talvo.Definitions;

/// <summary>The abilities whose effect the server computes.</summary>
public static class ServerAbility
{
    public const uint ADD_BONUS_MATERIAL_DROP_CHANCE = (uint)AbilityKind.General_AddBonusMaterialDropChance;
    public const uint ADD_XP_MULTIPLIER_PERCENT = (uint)AbilityKind.General_AddXPMultiplierPercent;
}
