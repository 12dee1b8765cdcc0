namespace Stage.Tests.Drawing;

public class DrawOrderTests : DrawingTest
{
    [Fact]
    public void Solid_things_are_drawn_near_first_then_blended_ones_far_first()
    {
        Add(Paint("near glass", Blending.Alpha), new(0, 0, 5));
        Add(Paint("far glass", Blending.Alpha), new(0, 0, 50));
        Add(Paint("far wall"), new(0, 0, 60));
        Add(Paint("near wall"), new(0, 0, 3));

        Assert.Equal(["near wall", "far wall", "far glass", "near glass"], Draw());
    }

    [Fact]
    public void Blended_things_at_one_depth_are_drawn_in_the_order_of_the_tree()
    {
        var last = Add(Paint("last", Blending.Alpha), new(0, 0, 5));
        Add(Paint("first", Blending.Alpha), new(0, 0, 5));
        Assert.Equal(["last", "first"], Draw());

        last.Transform.SiblingIndex = 10;

        Assert.Equal(["first", "last"], Draw());
    }

    [Fact]
    public void Shaders_with_a_lower_order_are_drawn_first_whatever_their_depth()
    {
        var water = Paint("water", Blending.Alpha);
        water.Shader.Order = -1;
        Add(water, new(0, 0, 2));
        Add(Paint("shadow", Blending.Alpha), new(0, 0, 9));

        Assert.Equal(["water", "shadow"], Draw());
    }
}
