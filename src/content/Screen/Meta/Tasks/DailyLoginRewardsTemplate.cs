/*
 * Builds the calendar page: a poster with the time until the next gift above a list of days.
 * AddDay lays out one leaf per entry and stacks two states on it, a golden frame for the next
 * reward and a dark veil with a tick for a claimed one. Both start hidden and follow fields of the
 * row.
 */
using Talvo.Art;
using Talvo.Art.Screen;
using Talvo.GUI;
using static Talvo.Content.Screen.Placement;

namespace Talvo.Content.Screen.Meta.Tasks;

internal sealed class DailyLoginRewardsTemplate : TaskPageTemplate<GUIDailyLoginRewards>
{
    protected override void Build()
    {
        var (head, list) = HeadAndList(Model(view => view.RewardsDataList));
        AddPoster(head, ScreenIllustration.Calendar, "Tasks_NextGift", Row(view => view.TimerInfo).TimeLabel, "Tasks_GiftHint");
        // An entry is taller than its calendar leaf, so that the leaf's rings are not clipped when the list scrolls to it.
        list.Entry(246, 348, AddDay).Container.StartMargin = -Places.Gap;
        (View.Container, View.ScrollList) = (list.Container, list.Scroll);
    }

    private static void AddDay(Widget entry, DailyLoginRewardsData row)
    {
        var leaf = entry.Sprite(ScreenSprite.CalendarLeaf, Bottom(0, 0, 246, 336));

        // Added before the day and the item, so the golden copy of the leaf stays behind them.
        var next = leaf.Group(leaf.Area).ShownBy(row.NextRewardFrame).Hidden();
        next.Glow(ScreenColors.Gold, leaf.Area).Shimmering(from: 1, to: 0.4f, seconds: 1.6f);
        next.Sprite(ScreenSprite.CalendarLeaf, leaf.Area).Tinted(ScreenColors.Gold);
        next.Rays(Color.White, Center(0, -40, 300, 300));

        leaf.Outlined(row.Day, Top(0, 12, 168, 60));
        leaf.ItemSlot(row.Slot, Bottom(0, 26, 170, 204));

        // InFrontOfSlots lifts the veil above the item, which it is meant to dim as well.
        var claimed = leaf.Sprite(ScreenSprite.CalendarLeaf, leaf.Area).Tinted(ScreenColors.Ink6.Fade(0.66f)).InFrontOfSlots();
        claimed.ShownBy(row.Claimed).Hidden().Sprite(ScreenSprite.TickMark, Center(0, -18, 132, 132));
    }
}
