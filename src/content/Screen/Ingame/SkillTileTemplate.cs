/*
 * Builds the HUD tile of one skill by stacking layers, where later ones cover earlier ones: the
 * tile, the charge, the icon, the spent fill, the lock, the level, the upgrade arrow, the effects
 * and the tap area. The view's fields switch the layers, and their order in Build decides what
 * each may hide.
 */
using Talvo.Art;
using Talvo.Art.Screen;
using Talvo.GUI;
using static Talvo.Content.Screen.Placement;

namespace Talvo.Content.Screen.Ingame;

internal sealed class SkillTileTemplate : ViewTemplate<GUISkillDisplay>
{
    protected override Vector2? Size => new(Places.SkillTileSize);

    protected override void Build()
    {
        var fields = Row(view => view.Fields);
        Root.Sprite(ScreenSprite.SkillTile, Root.Area);
        var charge = Root.Sprite(ScreenSprite.Gadget, Root.Area).ShownBy(fields.Progress).Hidden();
        charge.Sprite(ScreenSprite.GadgetCharge, Root.Area);
        Root.Image(fields.Icon, Center(0, 0, 102, 102));
        // The fill is mirrored, so that the charge under it is revealed clockwise.
        Root.RadialFill(ScreenSprite.GadgetSpent, fields.Progress, Root.Area).Hidden().Rect.LocalScale = new(-1, 1, 1);

        var locked = Root.Group(Root.Area).ShownBy(fields.Locked).Hidden();
        locked.Sprite(ScreenSprite.SkillTile, Root.Area).Tinted(ScreenColors.Ink9.Fade(0.55f));
        locked.Image(ScreenIcon.Lock, Center(0, 0, 84, 84));

        // Two nested groups, because each is switched by one field: the level is visible only when
        // both Active and LevelComponent show it.
        var level = Root.Group(Root.Area).ShownBy(fields.Active).Group(BottomRight(-10, -10, 72, 58)).ShownBy(fields.LevelComponent);
        level.Sprite(ScreenSprite.Pill, level.Area);
        level.Value(fields.Level, level.Area, HorizontalAlign.Center).Sized(45).Tinted(ScreenColors.Gold);

        var upgradable = Root.Group(TopRight(-12, -12, 64, 64)).ShownBy(fields.Upgradable).Hidden();
        upgradable.Image(ScreenIcon.Up, upgradable.Area).Pulsing(scale: 1.18f, seconds: 0.9f);
        View.VFXParent = Root.Group(Root.Area).Named("Effects").Rect;
        // Comes last and covers the whole tile, so that no badge or effect lies over the tap area.
        Root.Group(Root.Area).Tappable(fields.OnBackground);
    }
}
