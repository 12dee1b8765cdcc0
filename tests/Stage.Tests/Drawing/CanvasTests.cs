/*
 * Checks that a canvas draws its children over the finished world and scales to the window.
 */
using System.Numerics;

namespace Stage.Tests.Drawing;

public class CanvasTests : DrawingTest
{
    private readonly Canvas _canvas;

    public CanvasTests() => _canvas = new SceneObject("canvas", isLayout: true).Add<Canvas>();

    [Fact]
    public void Canvas_children_are_drawn_last_in_tree_order_and_by_no_camera()
    {
        // A z of -5 lies behind the camera, and sorting by depth would put "front" first; tree
        // order alone decides here.
        Put("back", new(0, 0, -5));
        Put("front", new(0, 0, 5));
        Add(CreateMaterial("world"), new(0, 0, 5));

        Assert.Equal(["world", "back", "front"], Draw());
        Assert.Equal(["screen", "world", "screen", "back", "front"], Device.Calls);
    }

    [Fact]
    public void A_canvas_scales_to_fit_its_reference_size_into_the_window()
    {
        _canvas.ReferenceSize = new(1080, 1080);

        Draw();

        var rect = ((RectTransform)_canvas.Transform).Rect;
        Assert.Equal((1080, 1920), (rect.Width, rect.Height));
        // The origin is the centre, so half the width of 1080 must reach the window's right edge.
        Assert.Equal(Screen.Width, _canvas.WorldToScreen(new(540, 0, 0)).X, 0.01f);
    }

    private void Put(string name, Vector3 position)
    {
        var sprite = AddSprite(CreateMaterial(name, Blending.Alpha), default);
        sprite.Transform.SetParent(_canvas.Transform);
        sprite.Transform.LocalPosition = position;
    }
}
