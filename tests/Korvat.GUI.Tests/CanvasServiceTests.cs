/*
 * Checks how UIService stacks panels and HUDs, with a small asset service standing behind it. The
 * nested Assets class is a list and the service in one: Get creates an object for the requested
 * name and records it, and Visible reads from that record what exists and is active. Pushes and
 * pops take effect when a frame is run, so the tests call Frames before they look at the result.
 */
using Korvat.Assets;
using Korvat.Core;
using Korvat.UI;

namespace Korvat.GUIEngine.Tests;

public sealed class CanvasServiceTests : GuiTest
{
    private readonly UIService _service = new();
    private readonly Assets _assets = [];

    public CanvasServiceTests()
    {
        ServiceLocator.Bind(_assets);
        ServiceLocator.Bind(_service);
    }

    /// <summary>
    /// The query is evaluated anew at each use, so it shows the state at that moment.
    /// </summary>
    private IEnumerable<string> Visible => _assets.Where(made => made.Exists() && made.IsActiveInHierarchy).Select(made => made.Name);

    [Fact]
    public void A_hud_hides_the_panels_below_it_until_it_is_popped()
    {
        UIPanel? first = null;
        _service.PushPanel<UIPanel>("panel 1", panel => first = panel);
        _service.PushHUD("hud", null);
        _service.PushPanel("panel 2", null);
        // Nothing may appear before the frame. Afterwards the HUD hides panel 1, which was pushed
        // before it, but not panel 2, which came later.
        Assert.Empty(Visible);
        Frames();
        Assert.Equal(["hud", "panel 2"], Visible);

        _service.PopPanel();
        Frames();
        Assert.Equal(["hud"], Visible);
        _service.PopHUD();
        Frames();
        Assert.Equal(["panel 1"], Visible);

        // The last panel is closed and popped within the same frame. Both together must leave the
        // layer's canvas without children.
        first!.Close();
        _service.PopPanel();
        Frames();
        Assert.Empty(_service.GetLayer("panel")!.Canvas.Transform.Children);
    }

    [Fact]
    public void An_unknown_template_or_one_without_the_component_leaves_nothing_behind()
    {
        // The callbacks fail the test if they are called. The first name yields null, the second
        // an object with a UIHUD where a UIPanel is needed, and the third a panel without a
        // progress bar.
        _service.PushPanel("unknown", _ => Assert.Fail());
        _service.PushPanel("hud", _ => Assert.Fail());
        _service.CreateItem<UIProgressBar>("panel", _ => Assert.Fail());

        Frames();

        Assert.Empty(Visible);
    }

    /// <summary>
    /// The track is 200 less an inset of 10 on both sides, so 180: 0.456 fills 82.08 of it. The
    /// text drops the fraction of 45.6, and values above 1 count as 1.
    /// </summary>
    [Theory]
    [InlineData(0.456f, "45%", 82.08f)]
    [InlineData(1.7f, "100%", 180)]
    public void A_progress_bar_fills_its_track_between_the_insets(float percent, string text, float width)
    {
        var bar = Box(Manager.SceneObject, "Bar", width: 200).Add<UIProgressBar>();
        (bar.FillText, bar.FillMask, bar.Inset) = (bar.SceneObject.Add<UIText>(), Box(bar.SceneObject, "Fill").Add<UIMask>(), 10);

        bar.Percent = percent;

        Assert.Equal(text, bar.FillText.Text);
        Assert.Equal(width, bar.FillMask.RectTransform.Rect.Width, 0.01f);
        // The left edge of the fill stays at -90, which is the bar's edge at -100 plus the inset.
        Assert.Equal(-90, bar.FillMask.Transform.Position.X - width / 2, 0.01f);
    }

    private sealed class Assets : List<SceneObject>, IAssetService
    {
        public void Initialize() { }

        public T? Get<T>(string name)
            where T : StageObject
        {
            if (name == "unknown")
                return null;
            // The object is recorded before the cast, so it counts as made even when the result
            // does not fit T.
            Add(new(name, isLayout: true));
            this[^1].Add(name == "hud" ? typeof(UIHUD) : typeof(UIPanel));
            return this[^1] as T;
        }
    }
}
