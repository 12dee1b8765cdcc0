/*
 * Checks how shader order, transparency, depth and place in the tree decide the order of draw
 * calls.
 */
namespace Stage.Tests.Drawing;

public class DrawOrderTests : DrawingTest
{
    [Fact]
    public void Opaque_objects_are_drawn_front_to_back_then_transparent_ones_back_to_front()
    {
        // Added in exactly the reverse of the expected order, so tree order cannot give the
        // result.
        Add(CreateMaterial("near glass", Blending.Alpha), new(0, 0, 5));
        Add(CreateMaterial("far glass", Blending.Alpha), new(0, 0, 50));
        Add(CreateMaterial("far wall"), new(0, 0, 60));
        Add(CreateMaterial("near wall"), new(0, 0, 3));

        Assert.Equal(["near wall", "far wall", "far glass", "near glass"], Draw());
    }

    [Fact]
    public void Transparent_objects_at_equal_depth_are_drawn_in_tree_order()
    {
        var last = Add(CreateMaterial("last", Blending.Alpha), new(0, 0, 5));
        Add(CreateMaterial("first", Blending.Alpha), new(0, 0, 5));
        Assert.Equal(["last", "first"], Draw());

        // An index past the end moves the object behind its sibling, which reverses the tie.
        last.Transform.SiblingIndex = 10;

        Assert.Equal(["first", "last"], Draw());
    }

    [Fact]
    public void Shaders_with_a_lower_order_are_drawn_first_whatever_their_depth()
    {
        var water = CreateMaterial("water", Blending.Alpha);
        // By depth alone, the water at 2 would come after the shadow at 9, as transparent objects
        // are drawn back to front.
        water.Shader.Order = -1;
        Add(water, new(0, 0, 2));
        Add(CreateMaterial("shadow", Blending.Alpha), new(0, 0, 9));

        Assert.Equal(["water", "shadow"], Draw());
    }
}
