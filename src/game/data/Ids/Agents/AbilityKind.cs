/*
 * Identifies ability effects by four-byte ids in the layout that BalanceUtils splits: kind 0x0B,
 * then a sub-kind of 1 for general, 2 for gadget, 3 for vehicle and 4 for pigeon effects.
 */
namespace Talvo.Definitions;

/// <summary>The effect of an ability.</summary>
public enum AbilityKind : uint
{
    /// <summary>
    /// Stands outside the id layout: its kind byte is 0.
    /// </summary>
    General_None = 1,
    /// <summary>
    /// Members without a value count up from here, so General_AddXPMultiplierPercent is
    /// 0x0B_01_01_04; inserting one in the middle renumbers those after it.
    /// </summary>
    General_AddRevive = 0x0B_01_01_01,
    General_AddSoftCurrencyMultiplierPercent,
    General_AddDistanceMultiplierPercent,
    General_AddXPMultiplierPercent,
    General_AddEndlessScoreMultiplierPercent,
    General_AddSlideKickScore,
    General_AddFreeReviveChance,
    General_AddActionScoreMultiplierPercent,
    General_AddBonusMaterialDropChance,
    General_AddJumpScore,
    General_AddPigeonPickupScoreMultiplierPercent,
    General_AddVehicleDistanceScoreMultiplierPercent,
    General_AddSpringBoardScoreMultiplierPercent,
    General_AddBriefcasePickupScoreMultiplierPercent,
    General_AddPigeonDurationBonus,

    Gadget_AddTime = 0x0B_02_01_01,
    Gadget_AddAmount,
    Gadget_AddCooldownTime,
    Gadget_RemoveCooldownTime,
    Gadget_Unlock,

    Vehicle_AddTime = 0x0B_03_01_01,
    Vehicle_AddArmor,
    Vehicle_Unlock,

    Pigeon_AddDropchance = 0x0B_04_01_01,
    Pigeon_AddTime,
    Pigeon_StartWithPigeonDuration,
}
