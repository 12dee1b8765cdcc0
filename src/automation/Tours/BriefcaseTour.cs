/*
 * Opens briefcases in the store screen, first as free ones with keys, then as paid ones that are
 * really opened. Open returns to the store before each briefcase, so each part starts from the
 * same screen. The legendary box is followed through its chances, two rewards and the final list.
 * The last part buys several at once and swaps the random rewards for fixed ones, so that its list
 * looks the same on each run.
 */
using Korvat.Core;
using Talvo.Balance;
using Talvo.Definitions;
using Talvo.GUI;

namespace Talvo.Automation.Tours;

/// <summary>Each briefcase before its purchase, its chances, the reveal and the list of rewards.</summary>
internal sealed class BriefcaseTour : ScreenTour
{
    protected override async Task Run()
    {
        await Open(Definitions.MysteryBoxType.TutorialBox, keys: 1);
        await Show<GUIMysteryBoxOpen>("one-key", ShortSettleSeconds);
        await Open(Definitions.MysteryBoxType.SpecialBox, keys: 3);
        await Show<GUIMysteryBoxOpen>("three-keys", ShortSettleSeconds);

        await Open(Definitions.MysteryBoxType.LegendaryBox, keys: 0);
        await Show<GUIMysteryBoxOpen>("paid", ShortSettleSeconds);
        await Tap("OnShowChances");
        await Show<GUIMysteryBoxOpen>("chances", 0.3f);
        await Tap("OnCloseChances");
        await Tap("ButtonOk");
        await ShowReward("first-reward");
        await Tap("OnNext");
        await ShowReward("second-reward");
        await Tap("OnSkip");
        await Show<GUIMysteryBoxOpen>("rewards", ShortSettleSeconds);

        await Open(Definitions.MysteryBoxType.CommonBox, keys: 0);
        await Tap("OnBuyMultiple");
        await Show<GUIConfirmBuyPopup>("five-briefcases", ShortSettleSeconds);
        await Tap("GUIConfirmBuyPopup(Clone)/OnBuy");
        // The swap has to wait until the opening is visible, and must happen before OnSkip jumps
        // to the list of rewards.
        await Until(() => Find<GUIMysteryBoxOpen>()!.Fields.DataRow.OpeningComponent.IsVisible());
        ReplaceRewards(count: 12);
        await Tap("OnSkip");
        await Show<GUIMysteryBoxOpen>("12-rewards", 1.4f);
        await Gui.MainNavigator.OnAgency(this);
    }

    /// <summary>
    /// A positive number of keys makes the briefcase free; with 0 it is offered at its price.
    /// </summary>
    private static async Task Open(Definitions.MysteryBoxType box, int keys)
    {
        await Gui.MainNavigator.OnStore(sender: null);
        await Gui.ShowMysteryBoxOpen(GameState.Me, (uint)box, isFree: keys > 0, keys);
    }

    /// <summary>Replaces the server's random rewards with a fixed list.</summary>
    private static void ReplaceRewards(int count)
    {
        var controller = (MysteryBoxOpenController)Find<GUIMysteryBoxOpen>()!.Controller!;
        InventoryChanges changes = new();
        // Distinct comes before Take, so a count of 12 gives twelve different rewards if the table
        // has that many. It also keeps ToDictionary from throwing on a repeated reward. Each
        // reward gets the amount 25.
        changes.SeparatedChangedItems[InventoryChangeType.RewardItems] = ServiceLocator
            .Get<BalanceService>()
            .MysteryBoxReward.Rows.Values.Select(reward => reward.RewardID)
            .Distinct()
            .Take(count)
            .ToDictionary(id => id, _ => 25);
        controller.SafeInventoryItemsBought(changes);
    }

    private async Task ShowReward(string state)
    {
        // The reveal takes a varying time, so this waits for the item's details to be active
        // before the settle time starts.
        await Until(() => Find<GUIMysteryBoxOpen>()!.ItemInfo.IsActiveInHierarchy);
        await Show<GUIMysteryBoxOpen>(state, 0.3f);
    }
}
