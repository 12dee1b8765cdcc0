using System.Numerics;
using Korvat.GUIEngine;
using Stage;
using Talvo.Balance;
using Talvo.Balance.Data;
using Talvo.Balance.Utils;
using Talvo.Definitions;

namespace Talvo.GUI;

/// <content>Presents rewards and level-ups, and fills lists of reward cards.</content>
public partial class GUIService
{
    private const float RewardCameraDistance = 50;

    private Vector3 DefaultRewardPosition => new(0, 0, _guiManager.GUICamera.Transform.Position.Z + RewardCameraDistance);

    /// <summary>Shows a popup with the items and a localized message.</summary>
    public Task ShowRewardAsync(uint id, IReadOnlyDictionary<uint, int>? changedItems, string? message) =>
        ShowRewardAsync(id, changedItems, forceShowPopup: true, DefaultRewardPosition, DefaultRewardPosition, message);

    /// <summary>Shows a popup, or a flight from the centre of the screen.</summary>
    public Task ShowRewardAsync(uint id, IReadOnlyDictionary<uint, int>? changedItems, bool forceShowPopup) =>
        ShowRewardAsync(id, changedItems, forceShowPopup, DefaultRewardPosition, DefaultRewardPosition, message: null);

    /// <summary>Presents the received items, and then a level-up if one is due. Mystery boxes reveal their items themselves.</summary>
    /// <param name="id">The item that the reward belongs to, or 0.</param>
    /// <param name="animEndPosition">Used only for an item that has no place in the navigator.</param>
    public async Task ShowRewardAsync(
        uint id,
        IReadOnlyDictionary<uint, int>? changedItems,
        bool forceShowPopup,
        Vector3 animStartPosition,
        Vector3 animEndPosition,
        string? message
    )
    {
        if (BalanceUtils.GetGameDataKind(id) != GameDataKind.MysteryBox && changedItems is { Count: > 0 })
        {
            var openType = forceShowPopup ? RewardPopupType.Popup : GetRewardPopupOpenTypeById(id, changedItems);
            await ShowRewardAnim(openType, changedItems, animStartPosition, animEndPosition, GetLastTransactionLogId(id), message);
        }

        await HandleLevelUp(showLevelUp: true);
    }

    public RewardPopupType GetRewardPopupOpenTypeById(uint id, IReadOnlyDictionary<uint, int>? changedItems)
    {
        var isCurrencyPack =
            _balanceService.GetBalanceData(id) is BundleData bundle && (bundle.IsSoftCurrencyPack() || bundle.IsHardCurrencyPack());
        return isCurrencyPack || IsDoubleableDeal(id) || changedItems?.Count != 1 ? RewardPopupType.Popup : RewardPopupType.Anim;
    }

    /// <summary>Returns the transaction that a video can double, or 0.</summary>
    public long GetLastTransactionLogId(uint id) => IsDoubleableDeal(id) ? _inventoryService.LastTransactionLogId : 0;

    public Task ShowRewardAnim(
        RewardPopupType openType,
        IReadOnlyDictionary<uint, int> changedItems,
        Vector3 animStartPosition,
        Vector3 animEndPosition,
        long lastTransactionLogId,
        string? message
    ) => Ask(new RewardAnimController(new(openType, changedItems, animStartPosition, animEndPosition, lastTransactionLogId, message)));

    /// <summary>Claims every level that the player has the experience for, and shows a popup for each.</summary>
    /// <param name="showLevelUp">False claims one level and leaves its popup pending in <see cref="LevelInfo"/>.</param>
    public async Task HandleLevelUp(bool showLevelUp)
    {
        while (_userService.CanLevelUp())
        {
            // A popup that a run has held back comes first, because the next level would replace it.
            if (!LevelInfo.ShowLevelUp)
            {
                var claimed = _userService.Me.UserLevel;
                await _xpSystemService.LevelUp();
                if (_userService.Me.UserLevel == claimed)
                    return;
            }
            if (!showLevelUp)
                return;

            // An open hub shows the popup by itself, which clears the pending level-up.
            await Wait.Until(_guiManager.CanShow<GUILevelUp>);
            if (IsRunStarted)
                return;
            if (LevelInfo.Level > 0)
                await OnShowLevelUp(LevelInfo.Level);
        }
    }

    public Task OnShowLevelUp(int level) => GUIController.ShowAndWaitScreen<LevelUpController>(new LevelUpModel(level), alignZpos: true);

    /// <summary>
    /// Returns the world position in the navigator that the item flies to, or the origin if it has none or the navigator is hidden.
    /// </summary>
    public Vector3 GetCurrencyGUIPosition(BalanceData? data)
    {
        if (data is not CurrencyData currency || MainNavigator?.IsActive() != true)
            return Vector3.Zero;

        return ((CurrencyType)currency.ID, (CurrencyKeys)currency.SubKind) switch
        {
            (CurrencyType.SoftCurrency, _) => MainNavigator.SoftCurrencyPosition,
            (CurrencyType.HardCurrency, _) => MainNavigator.HardCurrencyPosition,
            (CurrencyType.XPCurrency, _) => MainNavigator.PlayerProfilePosition,
            (_, CurrencyKeys.CharacterToken or CurrencyKeys.Material) => MainNavigator.AgentsPosition,
            (_, CurrencyKeys.Energy or CurrencyKeys.Autorun) => MainNavigator.MissionsPosition,
            (_, CurrencyKeys.LootboxKey) => MainNavigator.StorePosition,
            _ => Vector3.Zero,
        };
    }

    /// <summary>Returns the id whose name labels a reward: the agent's id for an agent token, otherwise the reward's own id.</summary>
    public uint GetNamesakeId(uint rewardId) =>
        _balanceService.Currencies[rewardId] is { Reference: not 0 and var owner } ? owner : rewardId;

    /// <summary>Replaces the list's cards with one card for each item.</summary>
    /// <param name="items">The amounts by item id.</param>
    public void SetRewardList(IReadOnlyDictionary<uint, int> items, DataModel<RewardItemList> list, bool needTokens = true) =>
        SetRewardList([.. items.Keys], [.. items.Values], list, excludeSC: false, needTokens, needClear: true);

    /// <summary>Replaces the list's cards with a bundle's contents. Without contents, the list stays as it is.</summary>
    public void SetRewardList(IReadOnlyList<BundleContentData>? contents, DataModel<RewardItemList> list, bool excludeSC)
    {
        if (contents is not { Count: > 0 })
            return;

        uint[] ids = [.. contents.Select(content => content.RewardID)];
        int[] amounts = [.. contents.Select(content => content.RewardValue)];
        SetRewardList(ids, amounts, list, excludeSC, needTokens: true, needClear: true);
    }

    /// <summary>Appends a card for each available item with a positive amount.</summary>
    /// <param name="excludeSC">Leaves out the soft currency.</param>
    public void SetRewardList(uint[] ids, int[] amounts, DataModel<RewardItemList> list, bool excludeSC, bool needTokens, bool needClear)
    {
        if (needClear)
            list.Clear();
        foreach (var (id, amount) in ids.Zip(amounts))
        {
            if (amount <= 0 || CreateRewardCard(id, amount, excludeSC, needTokens) is not { } card)
                continue;

            var row = list.Append(0);
            row.ItemModel = card;
            row.Slot.Set(card);
        }
    }

    /// <summary>Shows new items on the existing cards. The arrays need an element for each row.</summary>
    public void RefreshRewardList(uint[] ids, int[] amounts, DataModel<RewardItemList> list, bool excludeSC, bool needTokens)
    {
        for (var i = 0; i < list.Count; i++)
            if (CreateRewardCard(ids[i], amounts[i], excludeSC, needTokens) is { } card)
                list[i].Slot.Set(card);
    }

    private ItemDisplayModel? CreateRewardCard(uint id, int amount, bool excludeSC, bool needTokens) =>
        _balanceService.GetBalanceData(id) is { } item
        && _balanceService.IsAvailable(id)
        && !(excludeSC && id == (uint)CurrencyType.SoftCurrency)
            ? new(item, amount, needTokens: needTokens)
            : null;

    private bool IsDoubleableDeal(uint id) =>
        _balanceService.GetBalanceData(id) is DailyDealData deal
        && (deal.IsFree() || deal.HasPriceCurrency(CurrencyKeys.Video, priceIndex: 0));
}
