/*
 * Picks the upgrade table that matches the kind encoded in an item's id and returns the rows that
 * refer to the item.
 */
using Talvo.Balance;
using Talvo.Balance.Data;
using Talvo.Balance.Utils;

namespace Talvo.Server.Rules;

/// <summary>Finds the upgrade levels of a skill's gadget, vehicle or passive ability.</summary>
internal static class Upgrades
{
    public static IReadOnlyList<UpgradeBalanceData> Of(uint item, BalanceService balance)
    {
        IReadOnlyList<UpgradeBalanceData>? levels = BalanceUtils.GetGameDataKind(item) switch
        {
            GameDataKind.GadgetSkin => balance.GadgetSkinUpgrades.GetDataByReference(item),
            GameDataKind.VehicleSkin => balance.VehicleSkinUpgrades.GetDataByReference(item),
            GameDataKind.PassiveAbility => balance.PassiveAbilityUpgradeData.GetDataByReference(item),
            _ => null,
        };
        // Other kinds and items without rows give an empty list, so callers can chain Take and
        // Skip without a null check.
        return levels ?? [];
    }
}
