/*
 * Maps the six soft and six hard currency packs to their sparkle effects in the general asset
 * data. StoreItemDisplayModel.ForPack stores the result in the model, and the card's controller
 * loads it unless it is null.
 */
using Talvo.Balance.Data;
using Talvo.Definitions;
using AssetData = Talvo.Data.AssetData;

namespace Talvo.GUI;

public static class VFXAssetDataFactory
{
    /// <summary>Returns the sparkle effect of a currency pack, and null for any other row.</summary>
    public static AssetData? GetVFXAssetData(BalanceData row)
    {
        var assets = Data.GeneralAssetData.GetData();
        // Only the ID is compared, not the type of the row. The cast accepts numbers that the enum
        // does not define; they match no pack and end in the default case.
        return (BundleType)row.ID switch
        {
            BundleType.SoftCurrencyPack1 => assets.VFX_SC_pack_1_Twinkle,
            BundleType.SoftCurrencyPack2 => assets.VFX_SC_pack_2_Twinkle,
            BundleType.SoftCurrencyPack3 => assets.VFX_SC_pack_3_Twinkle,
            BundleType.SoftCurrencyPack4 => assets.VFX_SC_pack_4_Twinkle,
            BundleType.SoftCurrencyPack5 => assets.VFX_SC_pack_5_Twinkle,
            BundleType.SoftCurrencyPack6 => assets.VFX_SC_pack_6_Twinkle,
            BundleType.HardCurrencyPack1 => assets.VFX_HC_pack_1_Twinkle,
            BundleType.HardCurrencyPack2 => assets.VFX_HC_pack_2_Twinkle,
            BundleType.HardCurrencyPack3 => assets.VFX_HC_pack_3_Twinkle,
            BundleType.HardCurrencyPack4 => assets.VFX_HC_pack_4_Twinkle,
            BundleType.HardCurrencyPack5 => assets.VFX_HC_pack_5_Twinkle,
            BundleType.HardCurrencyPack6 => assets.VFX_HC_pack_6_Twinkle,
            _ => null,
        };
    }
}
