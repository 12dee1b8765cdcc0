using Korvat.Analytics;
using Korvat.Core;
using Korvat.Definitions;
using Talvo.Balance;
using Talvo.Balance.Data;
using Talvo.Definitions;
using Talvo.Player;

namespace Talvo.GUI;

/// <content>The entry points for purchases, and the popups of the test store and the placeholder video.</content>
public partial class GUIService
{
    /// <summary>Returns the price that a purchase pays: the second (1) if the player can afford it, otherwise the first (0).</summary>
    public static int GetPriceIndex(UserData user, BuyableBalanceData data, int amount) =>
        data.HasPrice2() && user.Inventory.GetItemAmount(data.Price2Types[0]) >= (long)data.Price2Values[0] * amount ? 1 : 0;

    /// <summary>Buys a row through the service that sells it, for the price that <see cref="GetPriceIndex"/> chooses.</summary>
    /// <param name="amount">Ignored for special offers and daily deals, which are bought once.</param>
    public async Task<InventoryResponse> BuyItem(BuyableBalanceData data, int amount, bool needRewardPopup, bool needConfirm)
    {
        var me = ServiceLocator.Get<UserService>().Me;
        if (me.UserLevel < data.UserLevelRequirement)
        {
            await PopupText(LocalizationKeys.BUYITEM_CONTENTLOCKED, data.UserLevelRequirement);
            return new(false);
        }
        var priceIndex = GetPriceIndex(me, data, amount);
        if (needConfirm && !data.IsFree() && !data.HasPriceCurrency(CurrencyKeys.Video, 0) && !await ShowConfirmPopup(me, data, amount))
            return new(false);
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

    public virtual Task<bool> ShowConfirmPopup(UserData user, BuyableBalanceData data, int amount = 1) =>
        Ask(new ConfirmBuyPopupController(new(user, data, amount)));

    /// <summary>If only coins or only diamonds are missing, the task completes when the player has had the chance to buy them.</summary>
    public virtual Task ShowNotEnoughMoneyOrBuyMore(BuyableBalanceData balanceData, int priceType, int amount)
    {
        var missing = ServiceLocator.Get<UserService>().Me.Inventory.GetBuyableItemNotEnounghResources(balanceData, priceType, amount);
        return missing.Keys.ToArray() is [(uint)CurrencyType.HardCurrency or (uint)CurrencyType.SoftCurrency]
            ? Ask(new BuyMoreController(new(missing, balanceData, priceType)))
            : new NotEnoughMoneyController(new(missing, balanceData, priceType)).ShowAsync(alignZpos: true);
    }

    /// <param name="isFree">The box is opened with keys, its second price.</param>
    /// <param name="maxPieces">How many free boxes can be opened at once.</param>
    public Task ShowMysteryBoxOpen(UserData user, uint id, bool isFree, int maxPieces)
    {
        var box = _balanceService.MysteryBoxes.Get(id);
        MysteryBoxOpenModel model = isFree
            ? new(user, id, box.Price2Types, box.Price2Values, maxPieces, isFree)
            : new(user, id, box.Price1Types, box.Price1Values, _balanceService.General[General.PurchaseMultiplier].IntValue, isFree);
        return MainNavigator.ChangeNavigatorTab<MysteryBoxOpenController>(model);
    }

    public Task HandleStoreResponseError(StoreResponse response) =>
        response switch
        {
            StoreResponse.Canceled => Task.CompletedTask,
            StoreResponse.PurchasePending or StoreResponse.ValidationFailed => PopupText(LocalizationKeys.PURCHASEFAILEDNEXTTIMEDELIVERY),
            _ => PopupText(LocalizationKeys.PURCHASEFAILED),
        };

    /// <summary>The test store's payment dialog. Returns true if the player pays.</summary>
    public virtual Task<bool> ShowTestPayment(uint id, string price)
    {
        var question = Localization.Format(LocalizationKeys.TESTSTORE_QUESTION, Localization.GetLocalizationName(id), price);
        return Ask(new TestPaymentController(new(LoadSpriteAsset(id), question)));
    }

    /// <summary>Plays the stand-in for an ad. Returns true if it ran to its end.</summary>
    public virtual Task<bool> ShowPlaceholderVideo(int seconds, bool hasReward) =>
        Ask(new PlaceholderVideoController(new(seconds, hasReward)));
}
