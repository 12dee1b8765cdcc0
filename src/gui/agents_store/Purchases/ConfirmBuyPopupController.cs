/*
 * Asks the player to confirm a purchase. InitializeEx wires the buttons, reports the start of the
 * purchase to analytics, and shows the price, title and contents. The popup buys nothing itself:
 * OnBuy answers true and OnClose false, and the caller acts on the answer.
 */
using Korvat.GUIEngine;
using Talvo.Balance;
using Talvo.Balance.Data;
using Talvo.Balance.Utils;
using Talvo.Definitions;
using Talvo.Player;

namespace Talvo.GUI;

public sealed record ConfirmBuyPopupModel(UserData UserData, BuyableBalanceData BuyableBalanceData, int Amount = 1) : IGUIModel;

/// <summary>Shows what an item contains and what it costs. It responds with true if the player wants to buy it.</summary>
public class ConfirmBuyPopupController(ConfirmBuyPopupModel model)
    : GUIBaseScreenController<ConfirmBuyPopupModel, GUIConfirmBuyPopup>(model)
{
    private BuyableBalanceData Item => _model.BuyableBalanceData;

    /// <summary>
    /// Worked out on each read from the user data, the item and the amount, so the price shown and
    /// the price tracked follow the same choice.
    /// </summary>
    private int PriceIndex => GUIService.GetPriceIndex(_model.UserData, Item, _model.Amount);

    public void TrackStorePurchaseStarted(GameDataKind kind) => PurchaseAnalytics.TrackStart(kind, Item, Item.GetPrice(PriceIndex));

    public Task OnBuy(object? sender) => Respond(true);

    public override Task OnClose(object? sender) => Respond(false);

    protected override void InitializeEx()
    {
        var fields = _gui.Fields.DataRow;
        fields.OnBuy.SetOnClickTask(OnBuy);
        fields.OnClose.SetOnClickTask(OnClose);

        // Items whose chosen price is an in-app purchase are not tracked as started here.
        if (!Item.HasPriceCurrency(CurrencyKeys.IAP, PriceIndex))
            TrackStorePurchaseStarted(BalanceUtils.GetGameDataKind(Item.ID));
        _guiService.SetPrice(fields.PriceValue, fields.PriceIcon, Item, PriceIndex, _model.Amount);

        // A daily deal holds its single reward itself and gets a general title. Other items are
        // titled by their own name and look up their contents by id.
        if (Item is DailyDealData deal)
        {
            fields.Title.Set(_localizationService.Localize(LocalizationKeys.STORE_DAILYDEAL));
            _guiService.SetRewardList(new Dictionary<uint, int> { [deal.RewardID] = deal.RewardValue }, _gui.ItemList);
        }
        else
        {
            fields.Title.Set(_localizationService.GetLocalizationName(Item.ID));
            if (Item is MysteryBoxData)
                _guiService.SetRewardList(new Dictionary<uint, int> { [Item.ID] = _model.Amount }, _gui.ItemList);
            _guiService.SetRewardList(_balanceService.BundleContents.GetDataByReference(Item.ID), _gui.ItemList, excludeSC: false);
        }
        // Comes last, once the reward list has its rows.
        _gui.Container.UpdateMask();
    }
}
