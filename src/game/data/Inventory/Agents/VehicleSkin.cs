/*
 * Links a vehicle's balance rows with its catalog entry and class, and supplies its default time
 * to the ability sums of UpgradeableItem.
 */
using Korvat.Localization;
using Talvo.Balance;
using Talvo.Balance.Utils;
using Talvo.Data;
using Talvo.Definitions;

namespace Talvo.Player;

/// <summary>A vehicle that its agent drives in runs.</summary>
public class VehicleSkin : UpgradeableItem
{
    public VehicleSkin(ItemProperties item, BalanceService balanceService, LocalizationService localizationService)
        : base(item, balanceService, localizationService)
    {
        // The cast gives null for an asset of another type as well as for a null result, so both
        // end in the exception.
        VehicleData =
            AssetDataBase.Instance.GetItemAssetData(DataBaseType.Vehicles, ID) as VehicleData
            ?? throw new InvalidDataException($"The catalog of vehicles lacks {BalanceUtils.FormatId(ID)}.");
        // Must follow the assignment of VehicleData, whose class selects the entry.
        VehicleClassData =
            VehicleClassData.GetData(VehicleData.Class)
            ?? throw new InvalidDataException($"The catalog of vehicle classes lacks {VehicleData.Class}.");
        var skin = balanceService.VehicleSkins.Get(ID);
        AddBaseAbility(AbilityKind.Vehicle_AddTime, ID, skin.DefaultTime);
        Init(skin, skin.UpgradeAbility, ID, balanceService.VehicleSkinUpgrades.GetDataByReference(ID));
    }

    public VehicleData VehicleData { get; }
    public VehicleClassData VehicleClassData { get; }

    /// <summary>
    /// The environment comes from the vehicle's class, not from the vehicle, and is cast to an id
    /// to look up its name.
    /// </summary>
    protected override object[] GetDescriptionValues() =>
        [GetName(), ValueOf(AbilityKind.Vehicle_AddTime, ID), _localizationService.GetLocalizationName((uint)VehicleClassData.Environment)];
}
