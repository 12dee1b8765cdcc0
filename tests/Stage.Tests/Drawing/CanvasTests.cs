using System.Numerics;

namespace Stage.Tests.Drawing;

public class CanvasTests : DrawingTest
{
    private readonly Canvas _canvas;

    public CanvasTests() => _canvas = new SceneObject("canvas", isLayout: true).Add<Canvas>();

    [Fact]
    public void Canvas_children_are_drawn_last_in_tree_order_and_by_no_camera()
    {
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
        var corner = Put("corner", new(539, 0, 0));

        Draw();

        var rect = ((RectTransform)_canvas.Transform).Rect;
        Assert.Equal((1080, 1920), (rect.Width, rect.Height));
        Assert.Same(corner, _canvas.FindAt(new(Screen.Width - 0.4f, Screen.Height / 2f)));
        Assert.Null(_canvas.FindAt(new(Screen.Width / 2f, Screen.Height / 2f)));
    }

    private SceneObject Put(string name, Vector3 place)
    {
        var sprite = AddSprite(CreateMaterial(name, Blending.Alpha), default);
        sprite.Transform.SetParent(_canvas.Transform);
        sprite.Transform.LocalPosition = place;
        return sprite.SceneObject;
    }
}
