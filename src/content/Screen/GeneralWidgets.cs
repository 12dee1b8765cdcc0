/*
 * Builds a progress bar, an input field and a white 1 by 1 sprite, and adds them to the gui
 * bundle. The two widgets are made on a workbench of the screen kit and detached from it before
 * they are added. The public constants are the names given to the assets, so code that loads them
 * must use the same constants.
 */
using Korvat.GUIEngine.Progressbar;
using Talvo.Art;
using Talvo.Art.Screen;
using Talvo.Content.Building;

namespace Talvo.Content.Screen;

/// <summary>The GUI assets that code loads through the general asset catalog.</summary>
internal sealed class GeneralWidgets : IContentProvider
{
    public const string ProgressBar = "GUI_ProgressBar";
    public const string InputField = "GUI_InputField";

    /// <summary>Shown in place of a sprite that is missing.</summary>
    public const string WhiteSprite = "TEX_White1x1";

    public async Task AddTo(ContentBuilder content)
    {
        var kit = await content.Of<ScreenKit>();
        var bundle = content.Bundle("gui");
        var workbench = kit.Begin("Workbench", 0, 0);

        var bar = workbench.Sprite(kit.Sprites.Bar(BarColor.Gold, 38), Placement.Center(0, 0, 480, 38));
        bar.Get<SpriteRenderer>().SharedMaterial = kit.Progress;
        bar.Add<GUIProgressbar>();
        bundle.Add(Detach(bar.Named(ProgressBar)));
        bundle.Add(Detach(workbench.TextField(null, Placement.Center(0, 0, 912, 130)).Named(InputField)));

        var white = new Texture(1, 1) { Name = "screen/white" };
        white.SetPixels([Color.White]);
        bundle.Add(new Sprite(white, new(0, 0, 1, 1)) { Name = WhiteSprite });
    }

    private static SceneObject Detach(Widget widget)
    {
        // Without keeping the world pose, the widget retains its local values, so the workbench's
        // own position does not end up in the asset.
        widget.Rect.SetParent(null, keepWorldPose: false);
        return widget.Object;
    }
}
