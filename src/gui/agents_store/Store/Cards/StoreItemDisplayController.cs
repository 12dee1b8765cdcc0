/*
 * Fills a store card from its model and runs what its buttons start. Refresh hides the card if the
 * model has no buyable row, sets the parts common to all cards, and then branches to ShowDeal for
 * a daily deal or ShowItem for anything else. Each branch binds its own click task, so the same
 * buy button can lead to OnBuyDailyTask, OnBuyMysteryBox or OnBuy. The sale badge is redrawn by
 * ShowItem and whenever new sale data arrives.
 */
using Korvat.Core;
using Korvat.Util;
using Stage;
using Talvo.Ads;
using Talvo.Ads.Networks;
using Talvo.Balance;
using Talvo.Balance.Data;
using Talvo.Definitions;
using Talvo.Events;
using Talvo.Notifications;

namespace Talvo.GUI;

public class StoreItemDisplayController(StoreItemDisplayModel model)
    : GUIDisplayController<StoreItemDisplayModel, GUIStoreItemDisplay>(model)
{
    private readonly SaleService _saleService = ServiceLocator.Get<SaleService>();
    private readonly SaleEvents _saleEvents = EventLocator.Find<SaleEvents>();
    private SceneObject? _vfxObject;

    private StoreItemDisplayField Row => _gui.Fields.DataRow;

    /// <summary>How many briefcases the player can open with keys; 0 unless the card offers that.</summary>
    private int KeyCount => _model.IsFree ? _userService.Me.Inventory.GetItemAmount(Row.Data.Price2Types[0]) : 0;

    public override void Refresh(StoreItemDisplayModel model)
    {
        base.Refresh(model);
        SetActive(model.BalanceData is BuyableBalanceData);
        if (model.BalanceData is not BuyableBalanceData data)
            return;

        var deal = model.DailyDealServerInfo;
        // Must be set before the branches below, because KeyCount and the click tasks read the row
        // from here and not from the model.
        Row.Data = data;
        Row.BuyPerDayValue.SetVisible(false);
        // An ordinary item has no deal that could be completed, so this part is shown for it.
        Row.NotCompletedComponent.SetVisible(deal?.NeedNotCompletedComponent ?? true);
        Row.CompletedComponent.SetVisible(deal is { IsBought: true });
        Row.OfferwallComponent.SetVisible(deal is { IsOfferwall: true });
        _gui.SetButtonLook(data.HasPriceCurrency(CurrencyKeys.Video, priceIndex: 0), deal is { NeedCustomizeComponentsForLocalNoti: true });
        if (deal != null)
            ShowDeal(deal);
        else
            ShowItem(data);
    }

    public async Task OnBuy(object? sender)
    {
        await _guiService.BuyItem(Row.Data, 1, needRewardPopup: !_model.DisableRewardPopup, needConfirm: !_model.DisableConfirm);
        _gui.OnBuy();
    }

    /// <summary>
    /// KeyCount is read at the click, so keys gained or spent since the card was filled are taken
    /// into account.
    /// </summary>
    public Task OnBuyMysteryBox(object? sender) => _guiService.ShowMysteryBoxOpen(_userService.Me, Row.Data.ID, _model.IsFree, KeyCount);

    /// <summary>
    /// Buying is tested first, so a deal that is buyable never asks about notifications. A deal in
    /// neither state ignores the click.
    /// </summary>
    public async Task OnBuyDailyTask(object? sender)
    {
        if (_model.DailyDealServerInfo is { IsBuyable: true })
            await OnBuy(sender);
        else if (_model.DailyDealServerInfo is { NeedCustomizeComponentsForLocalNoti: true })
            await AskForNotifications();
    }

    public Task OnOfferwall(object? sender) => new TalvoAdProvider().ShowAd<OfferwallAdNetwork>(AdType.Offerwall);

    protected override void InitializeEx()
    {
        base.InitializeEx();
        Listen(_saleEvents.DataArrived, RefreshSale);
        // ShowDeal does not touch the badge, so it has to start hidden.
        Row.SaleComponent.SetVisible(false);
    }

    private static ItemDisplayModel Goods(BalanceData? item, int amount) => new(item, amount, isButtonColliderVisible: false);

    private void ShowDeal(DailyDealServerInfo deal)
    {
        var data = deal.DailyDealData;
        var reward = _balanceService.GetBalanceData(data.RewardID);
        Row.Title.Set(_localizationService.GetLocalizationNameId(_guiService.GetNamesakeId(data.RewardID)));
        _gui.SetPanelColor(StoreItemPanelTypeHelper.GetType(reward as CurrencyData));
        // An offerwall deal leaves the item slot empty and writes its price to a label of its own.
        Row.ItemSlot.SetSingleValue(deal.IsOfferwall ? null : Goods(reward, data.RewardValue));
        // A deal that can be neither bought nor opened as an offerwall leaves the price fields as
        // they are.
        if (deal.IsOfferwall || deal.IsBuyable)
            _guiService.SetPrice(deal.IsOfferwall ? Row.OfferwallPriceValue : Row.PriceValue, Row.PriceIcon, data, priceIndex: 0);
        Row.OnBuy.SetOnClickTask(OnBuyDailyTask);
        Row.OnOfferwall.SetOnClickTask(OnOfferwall);
    }

    private void ShowItem(BuyableBalanceData data)
    {
        var isBox = data is MysteryBoxData;
        var isPack = data is BundleData bundle && (bundle.IsSoftCurrencyPack() || bundle.IsHardCurrencyPack());
        Row.Title.Set(_localizationService.GetLocalizationNameId(data.ID));
        Row.Description.Set(_localizationService.GetLocalizationDescriptionId(data.ID));
        _gui.SetPanelColor(isPack ? StoreItemPanelType.MainCurrencies : StoreItemPanelType.General);

        // A box shows the number of keys and other single items show 0. A bundle shows the amount
        // of its first content row: if that row grants 500, the card says 500. A bundle with no
        // content rows leaves its slot unfilled.
        if (data is not BundleData)
            Row.ItemSlot.Set(Goods(data, isBox ? KeyCount : 0));
        else if (_balanceService.BundleContents.GetDataByReference(data.ID) is [var first, ..])
            (isPack ? Row.ItemPackSlot : Row.ItemSlot).Set(Goods(data, first.RewardValue));

        Row.OnBuy.SetOnClickTask(isBox ? OnBuyMysteryBox : OnBuy);
        // IsFree replaces the price with a text, and a box has a text of its own.
        if (_model.IsFree)
            Row.PriceValue.Set(isBox ? LocalizationKeys.FREEBRIEFCASE : LocalizationKeys.FREE);
        else
            _guiService.SetPrice(Row.PriceValue, Row.PriceIcon, data, priceIndex: 0);

        if (_model.vfxData != null)
            _guiService.LoadAsset(_model.vfxData, ref _vfxObject, _gui.vfxParent);
        RefreshSale();
    }

    private void RefreshSale()
    {
        // Price entries with an amount of 0 are skipped. The others look up a sale by their
        // currency's SKU, and the last match wins: with sales of 10 and 20 percent on two entries
        // the badge is given -20. Without a buyable row or a match the result is null and the
        // badge is hidden.
        var sale = (_model.BalanceData as BuyableBalanceData)
            ?.GetPrice(priceIndex: 0)
            .Where(price => price.Amount != 0)
            .Select(price =>
                _balanceService.Currencies[price.Currency] is { } currency ? _saleService.Infos.GetValueOrDefault(currency.SKU) : null
            )
            .LastOrDefault(sale => sale != null);
        Row.SaleComponent.SetVisible(sale != null);
        if (sale != null)
            Row.SaleValue.Set(FormatUtil.FormatPercent(-(int)sale.Percent));
    }

    /// <summary>
    /// Notifications are enabled only after a yes; any other answer changes nothing.
    /// </summary>
    private async Task AskForNotifications()
    {
        if (await _guiService.ShowYesNoPopup(_localizationService.Localize(LocalizationKeys.NOTIFICATIONQUESTION)))
            ServiceLocator.Get<TalvoNotificationLogic>().EnableAllNotifications();
    }
}
