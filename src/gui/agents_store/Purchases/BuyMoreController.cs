using Korvat.Core;
using Korvat.GUIEngine;
using Talvo.Balance.Data;

namespace Talvo.GUI;

/// <param name="NotEnoughMoneys">The missing amounts by currency id.</param>
public sealed record BuyMoreModel(Dictionary<uint, int> NotEnoughMoneys, BuyableBalanceData BalanceData, int PriceType) : IGUIModel;

/// <summary>Offers packs of the missing coins or gems. It has no view of its own yet, and only reports the failed purchase.</summary>
public class BuyMoreController(BuyMoreModel model) : ClosedScreenController<BuyMoreModel>(model)
{
    public override async Task<bool> WaitForResponse()
    {
        await ServiceLocator.Get<GUIService>().PopupPurchaseFailed();
        return false;
    }
}
