/*
 * Opens the reward popups and the level-up screen one after another and takes a picture of each
 * state. Each controller call returns a task that completes when its popup is done, and Run waits
 * for that task before it opens the next popup, so that two rewards never share the screen. The
 * items come from the front of one fixed list, so a larger popup repeats the smaller one's items
 * and adds more.
 */
using System.Numerics;
using Talvo.Definitions;
using Talvo.GUI;

namespace Talvo.Automation.Tours;

/// <summary>The flying reward, the reward popup and the level-up, over the hub.</summary>
internal sealed class RewardTour : ScreenTour
{
    private const float PopSeconds = 0.5f;

    /// <summary>
    /// Items takes the first entries, so the order decides what each popup shows, and a count above
    /// the list's eight entries throws.
    /// </summary>
    private static readonly (CurrencyType Item, int Amount)[] Loot =
    [
        (CurrencyType.SoftCurrency, 2500),
        (CurrencyType.HardCurrency, 25),
        (CurrencyType.CharacterCardCurrencyYarlaCharacterSkin1, 4),
        (CurrencyType.LootboxKeyLegendaryCurrency, 1),
        (CurrencyType.Material24Currency, 12),
        (CurrencyType.XPCurrency, 1_250_000),
        (CurrencyType.PlayerIcon1Currency, 1),
        (CurrencyType.LootboxKeySpecialCurrency, 2),
    ];

    protected override async Task Run()
    {
        var doubling = Gui.ShowRewardAnim(RewardPopupType.Popup, Items(1), Vector3.Zero, Vector3.Zero, lastTransactionLogId: 1, null);
        await Show<GUIRewardAnim>("single", PopSeconds);
        await Show<GUIRewardAnim>("flying", 0.65f);
        await Show<GUIRewardAnim>("double", 1.4f);
        await Dismiss(doubling, "OnCancelVideo");

        foreach (var count in new[] { 3, 6, 8 })
        {
            var popup = Gui.ShowRewardAsync(0, Items(count), forceShowPopup: false);
            // The wait grows with the number of items: 0.86 seconds for 3, 1.22 for 6 and 1.46 for
            // 8.
            await Show<GUIRewardAnim>($"{count}-items", PopSeconds + count * 0.12f);
            await Dismiss(popup, "OnOk");
        }

        var gift = Gui.ShowRewardAsync(0, Items(1), Localize(LocalizationKeys.DEEPLINKINVITEREWARD));
        await Show<GUIRewardAnim>("1-item-with-message", 0.8f);
        await Dismiss(gift, "OnOk");

        var noAds = Gui.ShowRewardAsync(0, new Dictionary<uint, int> { [(uint)BundleType.RemoveAdsBundle] = 1 }, forceShowPopup: false);
        await Show<GUIRewardAnim>("title-alone", PopSeconds);
        // Nothing is tapped here: this popup has to finish by itself, or Until times out.
        await Until(() => noAds.IsCompleted);

        var levelUp = Gui.OnShowLevelUp(25);
        await Show<GUILevelUp>("rewards", 0.9f);
        await Dismiss(levelUp, "OnOk");

        var firstLevel = Gui.OnShowLevelUp(1);
        await Show<GUILevelUp>("no-rewards", 0.7f);
        // Plain Tap instead of Dismiss, because the task stays open until the info popup that
        // follows has been confirmed too.
        await Tap("OnOk");
        await Show<GUIInfoPopup>("mode-unlocked", 0.3f);
        await Dismiss(firstLevel, "OnOk");
    }

    private static Dictionary<uint, int> Items(int count) => Loot[..count].ToDictionary(loot => (uint)loot.Item, loot => loot.Amount);

    private async Task Dismiss(Task popup, string button)
    {
        await Tap(button);
        await Until(() => popup.IsCompleted);
    }
}
