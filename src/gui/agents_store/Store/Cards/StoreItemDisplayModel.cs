using Talvo.Balance.Data;
using AssetData = Talvo.Data.AssetData;

namespace Talvo.GUI;

/// <summary>The model of a store card: a pack, a bundle, a briefcase or a daily deal.</summary>
/// <param name="data">Without a buyable row the card is hidden.</param>
public class StoreItemDisplayModel(BalanceData? data, bool disableConfirm, bool isFree, bool disableRewardPopup) : DisplayModel(data)
{
    /// <summary>An effect that plays on the card, or null.</summary>
    public AssetData? vfxData;

    public StoreItemDisplayModel(DailyDealServerInfo info, bool isFree, bool disableConfirm)
        : this(info.DailyDealData, disableConfirm, isFree: false, disableRewardPopup: false) =>
        (DailyDealServerInfo, IsFreeDailyDeal) = (info, isFree);

    /// <summary>Null unless the card shows a daily deal.</summary>
    public DailyDealServerInfo? DailyDealServerInfo { get; }

    public bool IsFreeDailyDeal { get; }

    public bool DisableConfirm => disableConfirm;

    public bool DisableRewardPopup => disableRewardPopup;

    /// <summary>The card offers a briefcase for a key instead of its price.</summary>
    public bool IsFree { get; set; } = isFree;

    public static StoreItemDisplayModel ForBox(MysteryBoxData box, bool isFree) =>
        new(box, disableConfirm: false, isFree, disableRewardPopup: false);

    /// <summary>A sparkling currency pack.</summary>
    public static StoreItemDisplayModel ForPack(BundleData pack, bool disableConfirm, bool disableRewardPopup) =>
        new(pack, disableConfirm, isFree: false, disableRewardPopup) { vfxData = VFXAssetDataFactory.GetVFXAssetData(pack) };
}
