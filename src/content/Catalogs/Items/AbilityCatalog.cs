/*
 * Gives abilities their item entries and decides which icon stands for each kind. Entries walks
 * the enum rather than a written list, and IconOf picks the picture, so a new kind gets an entry
 * without a change here.
 */
using Talvo.Art.Screen;
using Talvo.Data;
using Talvo.Definitions;

namespace Talvo.Content.Catalogs;

internal sealed class AbilityCatalog : ItemCatalog<AbilityDataBase, AbilityData, AbilityKind>
{
    /// <summary>
    /// General_None is filtered out because it would otherwise become an entry with the fallback
    /// star.
    /// </summary>
    protected override AbilityData[] Entries =>
        [.. Enum.GetValues<AbilityKind>().Where(kind => kind != AbilityKind.General_None).Select(kind => Item(kind, IconOf(kind)))];

    /// <summary>
    /// The ranges compare the numeric values of the enum, so moving a member can change its icon.
    /// The pigeon range has no upper end, and "and" binds tighter than "or" in the vehicle arm. A
    /// kind that no arm matches gets the star.
    /// </summary>
    public static ScreenIcon IconOf(AbilityKind kind) =>
        kind switch
        {
            AbilityKind.General_AddSoftCurrencyMultiplierPercent => ScreenIcon.Coin,
            AbilityKind.General_AddDistanceMultiplierPercent => ScreenIcon.Shoe,
            AbilityKind.General_AddFreeReviveChance or AbilityKind.General_AddRevive => ScreenIcon.Heart,
            AbilityKind.General_AddXPMultiplierPercent => ScreenIcon.Experience,
            AbilityKind.General_AddSlideKickScore => ScreenIcon.Slide,
            AbilityKind.General_AddJumpScore or AbilityKind.General_AddSpringBoardScoreMultiplierPercent => ScreenIcon.Jump,
            AbilityKind.General_AddBonusMaterialDropChance => ScreenIcon.Supplies,
            AbilityKind.General_AddBriefcasePickupScoreMultiplierPercent => ScreenIcon.Suitcase,
            AbilityKind.General_AddEndlessScoreMultiplierPercent => ScreenIcon.Ranking,
            AbilityKind.General_AddActionScoreMultiplierPercent => ScreenIcon.ScoreBooster,
            AbilityKind.General_AddPigeonPickupScoreMultiplierPercent
            or AbilityKind.General_AddPigeonDurationBonus
            or >= AbilityKind.Pigeon_AddDropchance => ScreenIcon.Pigeon,
            AbilityKind.General_AddVehicleDistanceScoreMultiplierPercent
            or >= AbilityKind.Vehicle_AddTime
            and <= AbilityKind.Vehicle_Unlock => ScreenIcon.Car,
            >= AbilityKind.Gadget_AddTime and <= AbilityKind.Gadget_Unlock => ScreenIcon.Umbrella,
            _ => ScreenIcon.Star,
        };
}
