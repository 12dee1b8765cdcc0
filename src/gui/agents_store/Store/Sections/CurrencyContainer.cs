using Korvat.GUIEngine;
using Talvo.Balance.Data;
using Talvo.Definitions;

namespace Talvo.GUI;

/// <summary>Base class of the sections of coin and diamond packs.</summary>
public abstract class CurrencyContainer : PackContainer
{
    public DataModel<StoreContentItemDisplay> BundleFields = new();

    protected abstract bool Sells(BundleData bundle);

    /// <summary>Packs that cost real money need no confirmation, because the payment dialog asks for it.</summary>
    protected override void Fill(IEnumerable<BundleData> bundles) =>
        SetCards(
            BundleFields,
            bundles
                .Where(Sells)
                .Select(pack => StoreItemDisplayModel.ForPack(pack, disableConfirm: pack.IsHardCurrencyPack(), disableRewardPopup: false))
        );
}

public class SoftCurrencyContainer : CurrencyContainer
{
    protected override string TitleId => LocalizationKeys.STORE_COINS;

    protected override bool Sells(BundleData bundle) => bundle.IsSoftCurrencyPack();
}

public class HardCurrencyContainer : CurrencyContainer
{
    protected override string TitleId => LocalizationKeys.STORE_DIAMONDS;

    protected override bool Sells(BundleData bundle) => bundle.IsHardCurrencyPack();
}
