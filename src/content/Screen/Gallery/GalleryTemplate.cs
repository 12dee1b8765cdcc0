/*
 * Builds the frame around the gallery's pages: a dimmed top strip with two pills and a shield, and
 * a tab bar with four tabs. AddTo also registers a preview scene with a launcher object before the
 * base class adds the view. The bars share one group, whose z position sets the depth of them all.
 */
using Korvat.GUIEngine.Components;
using Talvo.Art;
using Talvo.Art.Screen;
using Talvo.Content.Building;
using Talvo.Content.Scenes;
using Talvo.DevTools.Gallery;
using static Talvo.Content.Screen.Placement;

namespace Talvo.Content.Screen.Gallery;

internal sealed class GalleryTemplate : ViewTemplate<GUIGallery>
{
    /// <summary>In front of the pages, and behind the popups.</summary>
    private const float BarsZ = -45;

    public override Task AddTo(ContentBuilder content)
    {
        content.AddPreviewScene("Kit", SceneObject.Template(nameof(GalleryLauncher)).Add<GalleryLauncher>().SceneObject);
        return base.AddTo(content);
    }

    protected override void Build()
    {
        var fields = Row(view => view.Fields);
        View.NeedFullscreenBg = true;
        var bars = Root.Group(Stretch);
        bars.Rect.LocalPosition = new(0, 0, BarsZ);
        // Begins Overscan above the top edge and is taller by the same amount, so its lower edge
        // stays at 156.
        bars.Fill(ScreenColors.Ink9.Fade(0.55f), TopStrip(-Overscan, Overscan + 156));
        var top = bars.Group(Top(0, 0, Places.ColumnWidth, 156));
        top.Pill(ScreenIcon.Coin, fields.Coins, Left(12, 0, 420, 86), onAdd: fields.OnAddCoins);
        top.Pill(ScreenIcon.Gem, LabelText.Literal("1,240"), Left(480, 0, 280, 86));
        top.Shield(LabelText.Literal("27"), Right(0, 0, 98, 124));
        var tabs = bars.TabBar(
            new(ScreenIcon.Tasks, "Menu_Tasks", fields.OnWidgets),
            new(ScreenIcon.Ranking, "Menu_Ranking", fields.OnRanking),
            new(ScreenIcon.Settings, "Menu_Options", fields.OnControls),
            new(ScreenIcon.Agency, "Menu_Agency", fields.OnPatterns)
        );
        // Tabs are addressed by their order above: 1 is the ranking and 0 the tasks, so reordering
        // them moves the badge and the default button.
        tabs[1].Badge(fields.Badge, TopRight(36, 0, 54, 54));
        View.DefaultButton = tabs[0].Get<GUIButton>();
    }
}
