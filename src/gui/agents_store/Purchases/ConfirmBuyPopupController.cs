using Korvat.Core;
using Korvat.GUIEngine;
using Korvat.Localization;
using Talvo.Balance.Data;
using Talvo.Definitions;
using Talvo.Player;

namespace Talvo.GUI;

public sealed record ConfirmBuyPopupModel(UserData UserData, BuyableBalanceData BuyableBalanceData) : IGUIModel;

/// <summary>Confirms a purchase. It has no view of its own yet, and asks with the item's name.</summary>
public class ConfirmBuyPopupController(ConfirmBuyPopupModel model) : ClosedScreenController<ConfirmBuyPopupModel>(model)
{
    public override Task<bool> WaitForResponse()
    {
        var (item, texts) = (_model.BuyableBalanceData, ServiceLocator.Get<LocalizationService>());
        var name = item is DailyDealData ? texts.Localize(LocalizationKeys.STORE_DAILYDEAL) : texts.GetLocalizationName(item.ID);
        return ServiceLocator.Get<GUIService>().ShowYesNoPopup(name);
    }
}
