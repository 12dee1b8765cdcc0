/*
 * Builds the daily gift popup: a large calendar leaf with a title and the item, a hint, and a
 * claim button that triggers OnClose.
 */
using Talvo.Art.Screen;
using Talvo.Art.Sounds;
using Talvo.GUI;
using static Talvo.Content.Screen.Placement;

namespace Talvo.Content.Screen.Meta.Tasks;

internal sealed class DailyLoginRewardPopupTemplate : ViewTemplate<GUIDailyLoginRewardPopup>
{
    protected override void Build()
    {
        var fields = Row(view => view.Fields);
        var (hero, details, buttons) = Celebration("Tasks_DailyGift");
        hero.Sounding(GameSound.Reward);
        var leaf = hero.Group(Center(0, -110, 640, 874));
        // The sprite is laid out at 246 by 336 and scaled by 640 / 246, about 2.6, which gives the
        // group's height of 874.
        leaf.Sprite(ScreenSprite.CalendarLeaf, Center(0, 0, 246, 336)).Scaled(leaf.Width / 246);
        leaf.Headline(fields.Title, Top(0, 36, 420, 132)).UpperCase();
        leaf.ItemSlot(fields.ItemIcon, Bottom(0, 60, 456, 547)).Popping(delay: 0.25f);
        details.Title("Tasks_GiftHint", Center(0, -450, 912, 180)).Wrapped();
        buttons.Button(ButtonColor.Gold, "Button_Claim", fields.OnClose, Places.CelebrationButton);
    }
}
