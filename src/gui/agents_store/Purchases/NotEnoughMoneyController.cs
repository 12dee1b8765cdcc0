using Korvat.Core;
using Korvat.GUIEngine;
using Talvo.Balance.Data;

namespace Talvo.GUI;

/// <param name="NotEnoughMoneys">The missing amounts by currency id.</param>
public sealed record NotEnoughMoneyModel(Dictionary<uint, int> NotEnoughMoneys, BuyableBalanceData BalanceData, int PriceType) : IGUIModel;

/// <summary>Lists what is missing for a purchase. It has no view of its own yet, and only reports the failed purchase.</summary>
public class NotEnoughMoneyController(NotEnoughMoneyModel model) : ClosedScreenController<NotEnoughMoneyModel>(model)
{
    public override Task ShowAsync(bool alignZpos) => ServiceLocator.Get<GUIService>().PopupPurchaseFailed();
}
