/*
 * Shows the given bundles that are in the shop as rows of name, description and price, and buys
 * one on a click. Fill stores each bundle in its row, and OnBuyBundle reads it back from the row
 * of the clicked button, so no separate lookup is needed.
 */
using Korvat.Core;
using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;
using Korvat.Localization;
using Talvo.Balance.Data;
using Talvo.Definitions;

namespace Talvo.GUI;

/// <summary>A plain list of the shop's bundles, for debugging. No page shows it.</summary>
public class BundleContainer : PackContainer
{
    public DataModel<StoreBundleFields> BundleFields = new();

    protected override string TitleId => LocalizationKeys.STORE_COINS;

    /// <summary>
    /// The sender must be a button inside a StoreBundleFields row, because the cast and the row
    /// lookup rely on it.
    /// </summary>
    public Task OnBuyBundle(object sender) =>
        ServiceLocator
            .Get<GUIService>()
            .BuyItem(((GUIButtonBase)sender).GetRow<StoreBundleFields>().Data, 1, needRewardPopup: true, needConfirm: false);

    protected override void Fill(IEnumerable<BundleData> bundles)
    {
        var texts = ServiceLocator.Get<LocalizationService>();
        // Keeps a repeated Fill from adding the same bundles twice.
        BundleFields.Clear();
        foreach (var bundle in bundles.Where(bundle => bundle.IsInShop()))
        {
            var row = BundleFields.Append();
            row.Data = bundle;
            row.Title.Set(texts.GetLocalizationNameId(bundle.ID));
            row.Description.Set(texts.GetLocalizationDescriptionId(bundle.ID));
            ServiceLocator.Get<GUIService>().SetPrice(row.PriceValue, row.PriceIcon, bundle, priceIndex: 0);
            row.OnBuy.SetOnClickTask(OnBuyBundle);
        }
        HasContent = bundles.Any();
    }
}

public class StoreBundleFields : DataRow
{
    /// <summary>
    /// Set by Fill, and the only link from a click to the bundle being bought.
    /// </summary>
    public BundleData Data = null!;
    public DataField Title = null!;
    public DataField Description = null!;
    public DataField Icon = null!;
    public DataField PriceIcon = null!;
    public DataField PriceValue = null!;
    public EventField OnBuy = null!;
}
