/*
 * Checks the screen area that ColorGradingPass hands to the outline material as _Area. The
 * constructor puts a camera with the pass on the stage and keeps the material. DrawnArea requests
 * the outlines, runs one frame and reads the area back, so requests must come before the frame
 * that draws them.
 */
using System.Numerics;
using Talvo.Rendering;

namespace Talvo.Tests.Presentation;

public sealed class ColorGradingTests : StageTest
{
    private readonly Camera _camera;
    private readonly Material _outline;

    public ColorGradingTests()
    {
        _camera = new SceneObject("Camera").Add<Camera>();
        _outline = new(new());
        _camera.SceneObject.Add<ColorGradingPass>().OutlineMaterial = _outline;
    }

    [Fact]
    public void Outlines_are_drawn_only_around_the_figures_that_have_one()
    {
        Bounds figure = new(new(-0.7f, 0, 6), new(0.5f, 1, 0.5f));
        Assert.Equal(Vector4.Zero, DrawnArea());

        var area = DrawnArea(figure);
        Assert.True(area is { X: > 0.1f, Y: > 0.1f, Z: < 0.4f, W: < 0.5f });
        foreach (var side in (float[])[-1, 1])
        {
            // Opposite corners of the box must fall inside the area, where share runs from 0 to 1,
            // with 0.001 of slack for rounding.
            var pixel = _camera.WorldToScreen(figure.Center + side * figure.Extents);
            var share = (_camera.ScreenToViewport(new(pixel.X, pixel.Y)) - new Vector2(area.X, area.Y)) / new Vector2(area.Z, area.W);
            Assert.True(share is { X: > -0.001f and < 1.001f, Y: > -0.001f and < 1.001f });
        }

        // The second figure mirrors the first about the view's centre, so the left edge, bottom
        // and height stay while the right edge lands at 1 - area.X.
        var both = DrawnArea(figure, figure with { Center = new(0.7f, 0, 6) });
        Assert.Equal((area.X, area.Y, area.W), (both.X, both.Y, both.W));
        Assert.Equal(1 - area.X, both.X + both.Z, 1e-4f);

        // Part of the figure is behind the camera.
        Assert.Equal(new(0, 0, 1, 1), DrawnArea(figure with { Center = Vector3.Zero }));
        // A request does not carry over to the next frame.
        Assert.Equal(Vector4.Zero, DrawnArea());
    }

    /// <summary>Returns the lower left corner and the size of the area, or zero without an outline.</summary>
    private Vector4 DrawnArea(params Bounds[] figures)
    {
        foreach (var figure in figures)
            ColorGradingPass.ShowOutline(figure);
        Run();
        return Graphics.PostProcessOverlay == null ? default : _outline.Values.GetVector("_Area");
    }
}
