/*
 * Checks how a layout rectangle gets its size and position from anchors, pivot, size delta and
 * offsets. The constructor builds a 100 by 60 parent with one child, and each test changes the
 * child or the parent and reads the results back without running a frame.
 */
using System.Numerics;

namespace Stage.Tests;

public class RectTransformTests : StageTest
{
    private readonly RectTransform _parent;
    private readonly RectTransform _child;

    public RectTransformTests()
    {
        _parent = (RectTransform)new SceneObject("parent", isLayout: true).Transform;
        _parent.SetSize(new(100, 60));
        // With the pivot at the lower left corner, the child's local positions count from that
        // corner, so the parent's centre is (50, 30).
        _parent.Pivot = new(0, 0);
        _child = (RectTransform)new SceneObject("child", _parent, isLayout: true).Transform;
    }

    [Theory]
    [InlineData(0.5f, 0.5f, 0.5f, 20, 10, 50, 30)] // centred, fixed size
    [InlineData(1, 1, 1, 20, 10, 100, 60)] // in the upper right corner
    [InlineData(0, 1, 0, -10, -10, 0, 0)] // stretched with a margin
    [InlineData(0, 1, 0.5f, 0, 0, 50, 30)] // stretched
    public void A_rectangle_lies_between_its_anchors(float min, float max, float pivot, float deltaX, float deltaY, float x, float y)
    {
        _child.AnchorMin = new(min);
        _child.AnchorMax = new(max);
        _child.Pivot = new(pivot);
        _child.SizeDelta = new(deltaX, deltaY);

        // The anchors give a share of the parent and the delta is added: anchors 0 to 1 with a
        // delta of -10 give 90 by 50.
        var size = new Vector2(100, 60) * (max - min) + new Vector2(deltaX, deltaY);
        Assert.Equal(new Rect(-pivot * size.X, -pivot * size.Y, size.X, size.Y), _child.Rect);
        Assert.Equal(new(x, y, 0), _child.LocalPosition);
    }

    [Fact]
    public void Children_follow_a_change_of_the_parents_size()
    {
        _child.Stretch();
        _child.Pivot = new(1, 0);
        Assert.Equal(new(100, 0, 0), _child.Position);

        _parent.SetSize(new(200, 60));

        Assert.Equal(200, _child.Rect.Width);
        Assert.Equal(new(200, 0, 0), _child.Position);
    }

    [Fact]
    public void Both_offsets_move_a_stretched_rectangle_without_resizing_it()
    {
        _child.Stretch();

        _child.OffsetMin = new(7, -5);
        _child.OffsetMax = new(7, -5);

        // Equal offsets cancel out in the size, while the centre moves from (50, 30) by (7, -5).
        Assert.Equal(new(-50, -30, 100, 60), _child.Rect);
        Assert.Equal(new(57, 25, 0), _child.Position);
    }

    [Fact]
    public void A_set_position_becomes_the_distance_from_the_anchor()
    {
        _child.LocalPosition = new(60, 20, 5);

        Assert.Equal(new(10, -10), _child.AnchoredPosition);
        Assert.Equal(new(60, 20, 5), _child.LocalPosition);
    }
}
