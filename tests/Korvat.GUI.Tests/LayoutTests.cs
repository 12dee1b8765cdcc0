/*
 * Tests how the layout turns window pixels into GUI units: the size of the root and safe area,
 * hits in a window corner, and the placement of tooltips. Each test resizes the window or keeps
 * the default of 540 by 960, then reads the manager's rectangles or counts clicks.
 */
namespace Korvat.GUIEngine.Tests;

public sealed class LayoutTests : GuiTest
{
    /// <summary>
    /// The insets begin at a ratio of 1.8, which 1080 by 1944 just reaches. There 108 pixels are
    /// cut off, so 2436 units span 1836 pixels; the full height becomes 2579.29 and the 32 pixels
    /// at the bottom 42.46.
    /// </summary>
    [Theory]
    [InlineData(1125, 2436, 1179.72f, 2554.5f, 34.61f)]
    [InlineData(1080, 2400, 1147.85f, 2550.79f, 34.01f)]
    [InlineData(1080, 1944, 1432.94f, 2579.29f, 42.46f)]
    [InlineData(1080, 1943, 1354.03f, 2436, 0)]
    [InlineData(1080, 1920, 1370.25f, 2436, 0)]
    [InlineData(1280, 720, 4330.67f, 2436, 0)]
    [InlineData(1920, 1040, 4497.23f, 2436, 0)]
    [InlineData(300, 960, 1126.04f, 3603.33f, 349.07f)]
    public void The_safe_area_is_always_2436_units_high(int width, int height, float rootWidth, float rootHeight, float bottomInset)
    {
        Resize(500, 1500);
        // An empty window in between must not spoil the layout that follows.
        Resize(0, 0);
        Resize(width, height);

        var root = Manager.GetRootTransform(safeArea: false).Rect;
        Assert.Equal(rootWidth, root.Width, 0.02f);
        Assert.Equal(rootHeight, root.Height, 0.02f);
        Assert.Equal(rootHeight / 2, Manager.GUICamera.OrthographicSize, 0.02f);
        Assert.Equal(2436, Manager.SafeArea.Rect.Height, 0.02f);
        Assert.Equal(bottomInset, Manager.SafeArea.OffsetMin.Y, 0.02f);
        Assert.True(Vector2.GreaterThanOrEqualAll(Manager.FullscreenBg!.Get<SpriteRenderer>()!.Size, root.Size));
    }

    [Fact]
    public void A_button_in_a_corner_is_hit_there_after_every_resize()
    {
        var corner = Box(Template<Page>().SceneObject, "Corner", width: 200, height: 200);
        // Anchors and pivot at (1, 0) pin the button to the bottom right corner.
        RectOf(corner).AnchorMin = RectOf(corner).AnchorMax = RectOf(corner).Pivot = Vector2.UnitX;
        Bind(Tappable<GUIButton>(corner), nameof(TestRow.OnOk));
        var clicks = 0;
        Open<Page>().Row.OnOk.SetOnClick(_ => clicks++);

        foreach (var (width, height) in new[] { (360, 640), (540, 960), (1080, 1920), (1280, 720), (540, 960) })
        {
            Resize(width, height);
            // At 960 pixels the 200 units are about 78.8 pixels. The first two points lie one
            // pixel inside the button and the last two one pixel outside, hence two clicks.
            var side = 200f * height / 2436;
            clicks = 0;
            foreach (
                var pixel in new Vector2[]
                {
                    new(width - 1, 1),
                    new(width - side + 1, side - 1),
                    new(width - side - 1, 1),
                    new(width - 1, side + 1),
                }
            )
            {
                Input = Input with { Pointer = pixel };
                Once(input => input with { Primary = true });
            }
            Assert.Equal(2, clicks);
        }
    }

    /// <summary>
    /// The tooltip sits 50 + 100 + 20 = 170 above the tapped box. From 947 its top reaches 1217,
    /// but from 948 it would reach 1218, half the height, so it goes below. Sideways it stops at
    /// 562.5 - 200 = 362.5.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0, 170)]
    [InlineData(500, 947, 362.5f, 1117)]
    [InlineData(-500, 948, -362.5f, 778)]
    public void A_tooltip_stays_on_the_screen(float x, float y, float expectedX, float expectedY)
    {
        var tapped = RectOf(Box(Manager.SafeArea.SceneObject, "Tapped", 100, 100, x, y));
        var tooltip = RectOf(Box(Manager.SafeArea.SceneObject, "Tooltip", 400, 200));

        Assert.Equal(new(expectedX, expectedY, 0), Manager.GetTooltipFittedWorldPosition(tapped, tooltip));
    }
}
