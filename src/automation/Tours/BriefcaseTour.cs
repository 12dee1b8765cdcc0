using Talvo.GUI;

namespace Talvo.Automation.Tours;

/// <summary>Each briefcase before its purchase, its chances, the reveal and the list of rewards.</summary>
internal sealed class BriefcaseTour : ScreenTour
{
    private const float ShortSettleSeconds = 0.6f;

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
        await Tap("OnSkip");
        await Show<GUIMysteryBoxOpen>("many-rewards", 1.4f);
        await Gui.MainNavigator.OnAgency(this);
    }

    private static async Task Open(Definitions.MysteryBoxType box, int keys)
    {
        await Gui.MainNavigator.OnStore(sender: null);
        await Gui.ShowMysteryBoxOpen(GameState.Me, (uint)box, isFree: keys > 0, keys);
    }

    private async Task ShowReward(string state)
    {
        await Until(() => Find<GUIMysteryBoxOpen>()!.ItemInfo.IsActiveInHierarchy);
        await Show<GUIMysteryBoxOpen>(state, 0.3f);
    }
}
