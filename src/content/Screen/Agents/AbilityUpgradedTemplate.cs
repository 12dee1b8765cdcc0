/*
 * Builds the celebration after a skill upgrade from the three areas that Celebration returns: the
 * skill tile in the hero area, title and description in the details, and the OK button below.
 */
using Talvo.Art.Screen;
using Talvo.Art.Sounds;
using Talvo.GUI;
using static Talvo.Content.Screen.Placement;

namespace Talvo.Content.Screen.Agents;

internal sealed class AbilityUpgradedTemplate : ViewTemplate<GUIAbilityUpgraded>
{
    private const float TileSize = 3 * Places.SkillTileSize;

    protected override void Build()
    {
        var fields = Row(view => view.Fields);
        var (hero, details, buttons) = Celebration(LabelText.Localized(fields.Headline));
        hero.Sounding(GameSound.Reward);
        // The slot is not bound to a field here. The view gets its object instead, and so has to
        // fill it.
        View.SkillSlot = hero.SkillSlot(Center(0, 0, TileSize, TileSize)).SceneObject;
        hero.Group(hero.Area).Twinkling(reach: 460, delay: 0.2f);
        details.Headline(fields.Title, Places.CelebrationHeadline).Tinted(ScreenColors.Gold);
        details.Well(Center(0, -384, 912, 300)).Body(fields.Description, Center(0, 0, 828, 264)).Sized(54);
        buttons.Button(ButtonColor.Gold, "Button_Ok", fields.OnOk, Places.CelebrationButton).Named("ButtonOk");
    }
}
