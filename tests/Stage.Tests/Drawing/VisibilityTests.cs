/*
 * Checks which models pass culling: by frustum, draw distance, world bend, layer, mask, active
 * state or a matrix set on the camera. Tests give every model a material with a telling name, and
 * Draw returns the names of those drawn. The camera looks along positive Z.
 */
using System.Numerics;

namespace Stage.Tests.Drawing;

public class VisibilityTests : DrawingTest
{
    private const string BentShader = "uniform vec4 _QOffset;";

    [Theory]
    [InlineData(0, 0, 10, true)]
    [InlineData(0, 0, -10, false)]
    [InlineData(0, 0, 2000, false)]
    [InlineData(50, 0, 10, false)]
    [InlineData(0, 6.2f, 10, true)]
    [InlineData(0, 6.4f, 10, false)]
    public void Only_objects_in_the_frustum_are_drawn(float x, float y, float z, bool isSeen)
    {
        // At depth 10 the upper limit lies between heights 6.2 and 6.4, the model's own extent
        // included.
        var thing = Add(CreateMaterial("thing"), new(x, y, z));

        Assert.Equal(isSeen ? ["thing"] : [], Draw());
        Assert.Equal(isSeen, thing.IsVisible);
    }

    [Fact]
    public void Objects_stay_visible_while_frames_are_skipped()
    {
        var thing = Add(CreateMaterial("thing"), new(0, 0, 10));
        Draw();

        Graphics.SkipsScreen = true;
        Run(3);
        Assert.True(thing.IsVisible);

        // Visibility is worked out when a frame is drawn, so this move shows in IsVisible after
        // the next drawn frame.
        thing.Transform.Position = new(0, 0, -10);
        Graphics.SkipsScreen = false;
        Run(1);
        Assert.False(thing.IsVisible);
    }

    [Theory]
    [InlineData(19, "near")]
    [InlineData(20, "far")]
    public void Of_two_models_with_adjoining_draw_distances_exactly_one_is_drawn(float z, string drawn)
    {
        // The maximum is exclusive and the minimum inclusive, so at exactly 20 the far model alone
        // is drawn, with neither a gap nor an overlap.
        Add(CreateMaterial("near"), new(0, 0, z)).MaxDrawDistance = 20;
        Add(CreateMaterial("far"), new(0, 0, z)).MinDrawDistance = 20;

        Assert.Equal([drawn], Draw());
    }

    [Fact]
    public void Culling_accounts_for_the_world_bend()
    {
        // At depth 100 this bend shifts a model by about 100 along X: from -100 into view, from 0
        // out of it. A shader that doesn't declare _QOffset isn't bent, so its model stays.
        Shader.Globals.Set("_QOffset", new Vector4(100, 0, 0, 0));
        Shader.Globals.Set("_QOffsetPower", 100);
        Add(CreateMaterial("bent in", source: BentShader), new(-100, 0, 100));
        Add(CreateMaterial("bent away", source: BentShader), new(0, 0, 100));
        Add(CreateMaterial("straight"), new(0, 0, 100));

        Assert.Equal(["bent in", "straight"], Draw().Order());
    }

    [Fact]
    public void Layers_masks_and_inactive_objects_are_culled()
    {
        // The mask has one bit per layer; bit 3 lets layer 3 through.
        Camera.LayerMask = 1 << 3;
        Add(CreateMaterial("other layer"), new(0, 0, 5));
        Add(CreateMaterial("seen"), new(0, 0, 5)).SceneObject.Layer = 3;
        var masked = Add(CreateMaterial("masked"), new(0, 0, 5));
        masked.SceneObject.Layer = 3;
        // A rectangle from (1, 1) to (2, 2) misses the model at the origin.
        masked.Overrides.Set("_Mask", new Vector4(1, 1, 2, 2));
        var hidden = Add(CreateMaterial("hidden"), new(0, 0, 5));
        hidden.SceneObject.Layer = 3;
        hidden.SceneObject.IsActive = false;

        Assert.Equal(["seen"], Draw());
    }

    [Fact]
    public void A_culling_matrix_overrides_the_frustum()
    {
        Add(CreateMaterial("behind"), new(0, 0, -10));

        // The scale takes depth -10 to -0.1, near the middle of the culling volume, whatever way
        // the camera looks.
        Camera.CullingMatrix = Matrix4x4.CreateScale(0.01f);

        Assert.Equal(["behind"], Draw());
    }
}
