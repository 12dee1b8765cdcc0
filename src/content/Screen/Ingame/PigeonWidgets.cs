/*
 * Builds two hidden widgets for each pigeon type in the catalog, a countdown clock and a banner,
 * and puts them into the gui bundle. The static name methods give each widget its name, so code
 * that looks one up should call them instead of spelling the name out. The callout's clip and
 * controller are created once, before the loop, and shared by the callouts of all types.
 */
using Talvo.Art.Screen;
using Talvo.Bosses;
using Talvo.Content.Building;
using Talvo.Content.Catalogs;
using Talvo.Definitions;
using Talvo.GUI;
using static Talvo.Content.Screen.Placement;

namespace Talvo.Content.Screen.Ingame;

/// <summary>The timer and the callout of each support pigeon. The HUD instantiates them; both cover it.</summary>
internal sealed class PigeonWidgets : IContentProvider
{
    public static string TimerOf(PigeonType type) => $"Timer {type}";

    public static string CalloutOf(PigeonType type) => $"Callout {type}";

    public async Task AddTo(ContentBuilder content)
    {
        var kit = await content.Of<ScreenKit>();
        var clip = HudLayout.FlyBy(Callout.StateName, seconds: 1.6f);
        var controller = HudLayout.PlayingOnce(clip);
        foreach (var type in PigeonCatalog.Types)
        {
            AddTimer(Begin(TimerOf(type)), PigeonCatalog.IconOf(type), kit.Ring);

            var root = Begin(CalloutOf(type));
            root.Banner(PigeonCatalog.IconOf(type), $"Hud_{type}", HudLayout.Callout);
            root.Animated(controller);
            var callout = root.Add<Callout>();
            // The callout gets the very clip that its controller plays, so both agree on the 1.6
            // seconds.
            callout._clip = callout._defaultClip = clip;
        }

        Widget Begin(string name)
        {
            var root = kit.Begin(name, 0, 0).Hidden();
            // The root is created without a size of its own and takes that of its parent, so the
            // corner placements inside it refer to the whole HUD.
            root.Rect.Stretch();
            content.Bundle("gui").Add(root.Object);
            return root;
        }
    }

    private static void AddTimer(Widget root, ScreenIcon icon, Material radialFill)
    {
        var timer = root.Sprite(ScreenSprite.Clock, TopLeft(48, 372, 116, 116)).Popping();
        var ring = timer.Sprite(ScreenSprite.ClockCharge, timer.Area).Get<SpriteRenderer>();
        ring.SharedMaterial = radialFill;
        timer.Image(icon, Center(0, 0, 80, 80)).Pulsing(scale: 1.1f, seconds: 1);
        var seconds = timer.Title(LabelText.Literal("0"), BottomRight(-48, -24, 96, 60)).Sized(48);
        var progress = root.Add<PigeonProgress>();
        (progress.progress, progress.ring) = (seconds.Get<TextLabel>(), ring);
    }
}
