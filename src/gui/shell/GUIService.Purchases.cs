using Korvat.Analytics;
using Korvat.Core;
using Korvat.Definitions;
using Korvat.Util;
using Talvo.Balance;
using Talvo.Balance.Data;
using Talvo.Definitions;
using Talvo.GUI.Plain;
using Talvo.Player;

namespace Talvo.GUI;

/// <content>The entry points for purchases, and the popups of the test store and the placeholder video.</content>
public partial class GUIService
{
    /// <summary>Buys a row through the service that sells it. Pays the second price if the player can afford it, otherwise the first.</summary>
    /// <param name="amount">Ignored for special offers and daily deals, which are bought once.</param>
    public async Task<bool> BuyItem(BuyableBalanceData data, int amount, bool needRewardPopup, bool needConfirm)
    {
        var me = ServiceLocator.Get<UserService>().Me;
        if (!me.Inventory.IsUnlockedLevel(data.UserLevelRequirement))
        {
            var locked = FormatUtil.FormatText(Localization.Localize(LocalizationKeys.BUYITEM_CONTENTLOCKED), data.UserLevelRequirement);
            await PopupMessage(locked, needCloseButton: true);
            return false;
        }
        var priceIndex = data.HasPrice2() && me.Inventory.GetItemAmount(data.Price2Types[0]) >= (long)data.Price2Values[0] * amount ? 1 : 0;
        if (needConfirm && !data.IsFree() && !data.HasPriceCurrency(CurrencyKeys.Video, 0) && !await ShowConfirmPopup(me, data))
            return false;
        if (data is CharacterSkinLevelData)
            ServiceLocator.Get<AnalyticsService>().GeneratePurchaseHash();
        return await (
            data switch
            {
                BundleData { SpecialOfferId: not 0 } => ServiceLocator
                    .Get<SpecialOfferService>()
                    .CheckAndBuy(data, priceIndex, 1, needRewardPopup),
                DailyDealData => ServiceLocator.Get<DailyDealService>().CheckAndBuy(data, priceIndex, 1, needRewardPopup),
                _ => ServiceLocator.Get<InventoryService>().CheckAndBuy(data, priceIndex, amount, needRewardPopup),
            }
        );
    }

    public Task<InventoryResponse> UpgradeItem(BuyableBalanceData data, int priceIndex) =>
        ServiceLocator.Get<InventoryService>().CheckAndUpgrade(data, priceIndex);

    public virtual Task<bool> ShowConfirmPopup(UserData user, BuyableBalanceData data) =>
        ShowYesNoPopup(
            data is DailyDealData ? Localization.Localize(LocalizationKeys.STORE_DAILYDEAL) : Localization.GetLocalizationName(data.ID)
        );

    public Task HandleStoreResponseError(StoreResponse response) =>
        response switch
        {
            StoreResponse.Canceled => Task.CompletedTask,
            StoreResponse.PurchasePending or StoreResponse.ValidationFailed or StoreResponse.NoInternet => PopupMessage(
                Localization.Localize(LocalizationKeys.PURCHASEFAILEDNEXTTIMEDELIVERY),
                needCloseButton: true
            ),
            _ => PopupMessage(Localization.Localize(LocalizationKeys.PURCHASEFAILED), needCloseButton: true),
        };

    /// <summary>The test store's payment dialog. Returns true if the player pays.</summary>
    public Task<bool> ShowTestPayment(uint id, string price) =>
        ShowYesNoPopup(
            $"{Localization.Localize(LocalizationKeys.TESTSTORE_NOTICE)}\n\n"
                + FormatUtil.FormatText(
                    Localization.Localize(LocalizationKeys.TESTSTORE_QUESTION),
                    Localization.GetLocalizationName(id),
                    price
                )
        );

    /// <summary>Plays the stand-in for an ad. Returns true if it ran to its end.</summary>
    public virtual Task<bool> ShowPlaceholderVideo(int seconds) =>
        Notice.PlayVideo(
            seconds,
            Localization.Localize(LocalizationKeys.PLACEHOLDERVIDEO),
            Localization.Localize(LocalizationKeys.PLACEHOLDERVIDEO_CLOSE)
        );
}
