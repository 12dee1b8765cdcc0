/*
 * Builds the level-up celebration by filling the three areas that Celebration returns: the emblem
 * with the new level, the score multiplier with the reward list, and the OK button.
 */
using Talvo.Art.Screen;
using Talvo.Art.Sounds;
using Talvo.GUI;
using static Talvo.Content.Screen.Placement;

namespace Talvo.Content.Screen.Rewards;

internal sealed class LevelUpTemplate : ViewTemplate<GUILevelUp>
{
    protected override void Build()
    {
        var fields = Row(view => view.Fields);
        var (hero, details, buttons) = Celebration("LevelUp_Title");
        hero.Sounding(GameSound.LevelUp);
        hero.Image(ScreenIllustration.Laurels, Center(0, -30, 990, 660)).Popping(delay: 0.12f);
        hero.Image(ScreenIllustration.Shield, hero.Area)
            .Headline(fields.NewLevel, Center(0, 0, 330, 280))
            .Sized(228)
            .Entering(0.22f, scale: 2.6f, delay: 0.2f);

        details.Well(Center(0, -150, 912, 120)).Title(fields.ScoreMultiplier, Center(0, 0, 852, 96)).Tinted(ScreenColors.Gold);
        // The cards wait 0.45 s, so they pop up just after the level number has landed on the
        // shield at 0.2 + 0.22 = 0.42 s.
        View.Container = details
            .HorizontalList(Model(view => view.ItemList), Center(0, -450, Places.ColumnWidth, 336))
            .Entry(280, 336, (entry, row) => entry.ItemSlot(row.Slot, entry.Area).Popping(delay: 0.45f))
            .Container;
        buttons.Button(ButtonColor.Gold, "Button_Ok", fields.OnOk, Places.CelebrationButton);
    }
}
