/*
 * Derives the kind of a thing from its id alone and picks the one balance table for that kind, so
 * callers such as TutorialHelp can pass a skill's ability reference without knowing what it is.
 */
using Talvo.Balance;
using Talvo.Balance.Data;
using Talvo.Balance.Utils;

namespace Talvo.Server.Play;

/// <summary>Finds the upgrade levels of a skill's gadget, vehicle or passive ability.</summary>
internal static class Upgrades
{
    public static IReadOnlyList<UpgradeBalanceData> Of(uint thing, BalanceService balance)
    {
        IReadOnlyList<UpgradeBalanceData>? levels = BalanceUtils.GetGameDataKind(thing) switch
        {
            GameDataKind.GadgetSkin => balance.GadgetSkinUpgrades.GetDataByReference(thing),
            GameDataKind.VehicleSkin => balance.VehicleSkinUpgrades.GetDataByReference(thing),
            GameDataKind.PassiveAbility => balance.PassiveAbilityUpgradeData.GetDataByReference(thing),
            _ => null,
        };
        // Another kind, or a null from the table, becomes an empty list, so callers can chain Take
        // and Skip unchecked.
        return levels ?? [];
    }
}
