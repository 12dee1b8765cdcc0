/*
 * Fills the popup with the missing amounts from its model and binds its two buttons: one closes
 * the popup, the other closes it and then opens a store section chosen from the missing
 * currencies.
 */
using Korvat.GUIEngine;
using Talvo.Balance.Data;
using Talvo.Definitions;

namespace Talvo.GUI;

/// <param name="NotEnoughResources">The missing amounts by currency id.</param>
public sealed record NotEnoughMoneyModel(Dictionary<uint, int> NotEnoughResources, BuyableBalanceData BalanceData, int PriceType)
    : IGUIModel;

/// <summary>Lists what is missing for a purchase, and leads to the store.</summary>
public class NotEnoughMoneyController(NotEnoughMoneyModel model) : GUIBaseScreenController<NotEnoughMoneyModel, GUINotEnoughMoney>(model)
{
    public async Task OnStore(object? sender)
    {
        await CloseAsync();
        // The first key alone decides: soft currency followed by anything opens the soft currency
        // section, hard currency first or an empty dictionary opens hard currency, and another
        // first key opens the mystery boxes.
        var section = _model.NotEnoughResources.Keys.ToArray() switch
        {
            [(uint)CurrencyType.SoftCurrency, ..] => StoreOpenType.SoftCurrency,
            [] or [(uint)CurrencyType.HardCurrency, ..] => StoreOpenType.HardCurrency,
            _ => StoreOpenType.MysteryBox,
        };
        await _guiService.MainNavigator.ChangeNavigatorTab<StoreController>(new StoreModel(section, 0));
    }

    protected override void InitializeEx()
    {
        _guiService.SetRewardList(_model.NotEnoughResources, _gui.ItemList, needTokens: false);
        _gui.Fields.DataRow.OnOk.SetOnClickTask(OnClose);
        _gui.Fields.DataRow.OnStore.SetOnClickTask(OnStore);
    }
}
