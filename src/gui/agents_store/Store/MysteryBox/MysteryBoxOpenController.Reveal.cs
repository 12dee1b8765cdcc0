using Korvat.Logging;
using Stage;
using Talvo.Definitions;

namespace Talvo.GUI;

/// <content>Reveals the rewards of a purchase one by one.</content>
public partial class MysteryBoxOpenController
{
    /// <summary>Seconds from the purchase to the first reward.</summary>
    public const float FirstItemDelay = 1.45f;

    /// <summary>Seconds from a tap to the next reward.</summary>
    public const float NextItemDelay = 1;

    /// <summary>Seconds from a reward's appearance to its claim effect.</summary>
    public const float ItemVfxDelay = 0.86f;

    /// <summary>The amounts by item id, in the order of their reveal.</summary>
    private Dictionary<uint, int> _items = [];

    /// <summary>Counts the calls of <see cref="SetItem"/>. A reveal stops when the count changes.</summary>
    private int _step;

    /// <summary>Shows the next reward. During a reveal it only ends that reveal's animation, so that no reward is skipped unseen.</summary>
    public Task OnNext(object? sender)
    {
        if (_gui.ItemInfo.IsActive)
            return SetItem(skip: false);
        _gui.ItemInfo.IsActive = true;
        return Task.CompletedTask;
    }

    public Task OnSkip(object? sender) => SetItem(skip: true);

    /// <summary>Sets the rewards to reveal.</summary>
    public void SafeInventoryItemsBought(InventoryChanges? changes)
    {
        if (changes?.SeparatedChangedItems.TryGetValue(InventoryChangeType.RewardItems, out var items) == true)
            _items = items;
        else
            Log.Error("The purchase of the mystery box {0} has no reward items.", _model.MysteryBoxId);
    }

    /// <summary>Keeps the coins in the box out of the top bar, which is updated after this event, until their card is revealed.</summary>
    private Task HideCoins(InventoryChanges changes)
    {
        if (changes.Id == _model.MysteryBoxId && changes.SeparatedChangedItems.TryGetValue(InventoryChangeType.RewardItems, out var items))
            _guiService.MainNavigator.HiddenCoins = items.GetValueOrDefault((uint)CurrencyType.SoftCurrency);
        return Task.CompletedTask;
    }

    private void ShowCoins() => _guiService.MainNavigator.HiddenCoins = 0;

    private Task PlayInventoryItemsBought()
    {
        Row.OpenComponent.SetVisible(false);
        Row.MysteryBox3D.Set(eMysteryBox3DState.Open);
        return SetItem(skip: false);
    }

    private async Task SetItem(bool skip)
    {
        var index = _step++;
        var remainingCount = _items.Count - _step;
        if (index > 0 && remainingCount >= 0)
            Row.MysteryBox3D.Set(eMysteryBox3DState.Jump);

        var isDone = skip || remainingCount < 0;
        Row.OpenedComponent.SetVisible(isDone);
        Row.OpeningComponent.SetVisible(!isDone);
        if (isDone)
        {
            // A tutorial highlight would keep the model in front of the list.
            Row.MysteryBox3D.SetVisible(false);
            ShowCoins();
            _guiService.SetRewardList(_items, _gui.ItemList);
            return;
        }

        var (id, amount) = _items.ElementAt(index);
        // The card's collider is disabled, so that taps reach the button behind it, which shows the next reward.
        ItemDisplayModel card = new(_balanceService.GetBalanceData(id), amount, isButtonColliderVisible: false, needTokens: true);
        Row.ItemName.Set(_localizationService.GetLocalizationName(_guiService.GetNamesakeId(id)));
        Row.RemainingRewardCount.Set(Format(remainingCount));
        Row.MysteryBoxIcon2.SetVisible(remainingCount > 0);
        Row.ItemSlot.Set(card);
        Row.UserAmount.Set(Format(_model.UserData.Inventory.GetItemAmount(id)));
        await AnimateOpen(card, index == 0 ? FirstItemDelay : NextItemDelay);
        if (id == (uint)CurrencyType.SoftCurrency)
            ShowCoins();
    }

    /// <summary>
    /// Plays the animations that reveal an item. They skip to their end as soon as <see cref="GUIMysteryBoxOpen.ItemInfo"/> is active.
    /// </summary>
    private async Task AnimateOpen(ItemDisplayModel card, float initialDelay)
    {
        var step = _step;
        if (!_gui.Exists())
            return;

        _gui.PopoutAnim.SceneObject.IsActive = _gui.ItemAnim.SceneObject.IsActive = _gui.ItemInfo.IsActive = false;
        Replay(_gui.VfxAnim, GUIAnimationStrings.LOOTBOX_OPEN_FULLSCREEN);
        if (!await IsCurrentAfter(initialDelay))
            return;

        Replay(_gui.PopoutAnim, GUIAnimationStrings.LOOTBOX_POPOUT);
        Replay(_gui.ItemAnim, GUIAnimationStrings.LOOTBOX_ITEM_INFO);
        if (!await IsCurrentAfter(ItemVfxDelay))
            return;

        card.NeedClaimBigVFX = card.GetCharacterId() != 0;
        card.NeedClaimVFX = !card.NeedClaimBigVFX;
        Row.ItemSlot.Set(card);
        if (!await IsCurrentAfter(_gui.PopoutAnim[GUIAnimationStrings.LOOTBOX_POPOUT]!.Clip.Length - ItemVfxDelay))
            return;

        ShowEnd(_gui.PopoutAnim, GUIAnimationStrings.LOOTBOX_POPOUT);
        ShowEnd(_gui.ItemAnim, GUIAnimationStrings.LOOTBOX_ITEM_INFO);
        _gui.ItemInfo.IsActive = true;

        async Task<bool> IsCurrentAfter(float seconds)
        {
            var due = Clock.Time + seconds;
            await Wait.Until(() => !_gui.Exists() || _gui.ItemInfo.IsActive || Clock.Time >= due);
            return step == _step && _gui.Exists();
        }
    }

    /// <summary>Activates the clip player and restarts the clip.</summary>
    private static void Replay(ClipPlayer player, string clip)
    {
        player.SceneObject.IsActive = true;
        player.Stop();
        player.Play(clip);
        player.Sample();
    }

    private static void ShowEnd(ClipPlayer player, string clip)
    {
        player[clip]!.NormalizedTime = 1;
        player.Sample();
    }
}
