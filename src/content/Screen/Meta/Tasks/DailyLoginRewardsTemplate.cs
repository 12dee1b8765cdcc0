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
        LabelText countdown = new(Field: Row(view => view.TimerInfo).TimeLabel, InitialText: "-");
        AddPoster(head, ScreenIllustration.Calendar, "Tasks_NextGiftIn", countdown, "Tasks_GiftHint");
        list.Entry(246, 336, AddDay).Container.StartMargin = 0;
        (View.Container, View.ScrollList) = (list.Container, list.Scroll);
    }

    private static void AddDay(Widget entry, DailyLoginRewardsData row)
    {
        var leaf = entry.Sprite(ScreenSprite.CalendarLeaf, entry.Area);

        var next = leaf.Group(entry.Area).ShownBy(row.NextRewardFrame).Hidden();
        next.Glow(ScreenColors.Gold, entry.Area).Shimmering(from: 1, to: 0.4f, seconds: 1.6f);
        next.Sprite(ScreenSprite.CalendarLeaf, entry.Area).Tinted(ScreenColors.Gold);
        next.Rays(Color.White, Center(0, -40, 300, 300));

        leaf.Outlined(row.Day, Top(0, 12, 168, 60));
        leaf.ItemSlot(row.Slot, Bottom(0, 26, 170, 204));

        // In front of the card, which its slot places one unit in front of the leaf.
        var claimed = entry
            .Sprite(ScreenSprite.CalendarLeaf, entry.Area)
            .Tinted(ScreenColors.Ink6.Fade(0.72f))
            .ShownBy(row.Claimed)
            .Hidden();
        claimed.Rect.LocalPosition -= 3 * Vector3.UnitZ;
        claimed.Sprite(ScreenSprite.TickMark, BottomRight(6, 18, 120, 120));
    }
}
