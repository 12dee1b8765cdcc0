using Korvat.Client.Network;
using Korvat.Json;
using Korvat.MicroTransaction;
using Talvo.Balance.Data;
using Talvo.Definitions;
using Talvo.Player;

namespace Talvo;

/// <content>Purchases and upgrades. The response updates the inventory.</content>
public partial class InventoryService
{
    protected override string FailureTextId => LocalizationKeys.FAILEDBUYITEM;

    public override Task<KorvatWebResponse> Buy(
        BuyableBalanceData data,
        int priceIndex,
        DateTime purchaseStartTime,
        int amount,
        PurchaseResult? payment
    ) => data is CharacterSkinLevelData rank ? BuyCharacter(rank, priceIndex, payment) : BuyItem(data, priceIndex, amount, payment);

    public override Task<KorvatWebResponse> Upgrade(BuyableBalanceData data, int priceIndex) => UpgradeItem(data.ID, priceIndex);

    /// <summary>Unlocks or ranks up an agent. The response also selects it, through <see cref="MyUserData.UpdateSelectedCharacter"/>.</summary>
    public async Task<KorvatWebResponse> BuyCharacter(CharacterSkinLevelData data, int priceIndex, PurchaseResult? payment)
    {
        var body = CreateBody(data.ID, priceIndex);
        AddIAPDatas(body, payment);
        var response = await Post(ServerEndpoints.BUY_CHARACTER, body, data.ID);
        if (response.Success && _userService.Me.Inventory.GetCharaterSkin(data.Reference) is { } agent)
            _userEvents.CharacterRankUp.Raise(agent);
        return response;
    }

    public Task<KorvatWebResponse> BuyItem(BuyableBalanceData data, int priceIndex, int amount, PurchaseResult? payment) =>
        Post(ServerEndpoints.BUY_ITEM, CreateBuyBody(data.ID, priceIndex, amount, payment), data.ID);

    public async Task<KorvatWebResponse> UpgradeItem(uint upgradeId, int priceIndex)
    {
        var response = await Post(ServerEndpoints.UPGRADE_ITEM, CreateBody(upgradeId, priceIndex), upgradeId);
        SendUpgradeAnalytics(upgradeId, response.Success);
        return response;
    }

    /// <summary>Buys an item that is consumed immediately. Blocks the screen until the response arrives.</summary>
    public async Task<bool> BuyAndUseItem(uint id, int priceIndex, int amount)
    {
        var body = CreateBuyBody(id, priceIndex, amount, payment: null);
        var response = await _guiService.WithWaitingPopup(() => Post(ServerEndpoints.BUY_AND_USE_ITEM, body, id));
        if (!response.Success)
            await response.ShowFailure(LocalizationKeys.FAILEDBUYITEM);
        return response.Success;
    }

    /// <summary>Offers to buy currency first if the player cannot afford the revive.</summary>
    /// <param name="reviveLvl">Number of revives already used in this run.</param>
    public async Task<bool> BuyAndUseRevive(int reviveLvl)
    {
        var revive = GetReviveItem(reviveLvl);
        if (!HasEnoughMoneyToRevive(reviveLvl))
            await _guiService.ShowNotEnoughMoneyOrBuyMore(revive, 0, 1);
        return HasEnoughMoneyToRevive(reviveLvl) && await BuyAndUseItem(revive.ID, 0, 1);
    }

    /// <summary>Also false if the run has no revives left to buy.</summary>
    public bool HasEnoughMoneyToRevive(int reviveLvl) =>
        reviveLvl < _balanceService.ReviveItems.SortedData.Count
        && _userService.Me.Inventory.HasEnoughResource(GetReviveItem(reviveLvl), 0, 1);

    public ReviveItemData GetReviveItem(int lvl) => _balanceService.ReviveItems.SortedData[lvl];

    private static JObject CreateBody(uint id, int priceIndex) =>
        new() { [ServerFields.REFERENCE] = id, [ServerFields.PRICE_INDEX] = priceIndex };
}
