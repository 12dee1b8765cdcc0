/*
 * Checks the camera's coordinate conversions and the steps in which a frame reaches the window.
 * The rendering tests set up cameras and materials, draw, and compare what the recording device
 * logged. In that log, "Screen" is the texture that holds the world before the final material,
 * "screen" is the window, and "A > B" is a copy from one to the other.
 */
using System.Numerics;

namespace Stage.Tests.Drawing;

public class CameraTests : DrawingTest
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void World_and_screen_positions_round_trip(bool isOrthographic)
    {
        Camera.IsOrthographic = isOrthographic;
        Camera.Transform.SetPose(new(3, 2, -8), Geometry.FromEuler(new(10, 25, 0)));
        var point = new Vector3(4, 1, 2);

        var pixel = Camera.WorldToScreen(point);

        Assert.True(Vector3.Distance(point, Camera.ScreenToWorld(pixel)) < 1e-4f);
        // The same point is projected by hand: dividing by w gives -1 to 1, and viewport
        // coordinates from 0 to 1 are stretched to match, so 0.75 becomes 0.5.
        var clip = Vector4.Transform(new Vector4(point, 1), Camera.WorldToCamera * Camera.Projection);
        var viewport = Camera.ScreenToViewport(new(pixel.X, pixel.Y));
        Assert.Equal(clip.X / clip.W, viewport.X * 2 - 1, 1e-4f);
        Assert.Equal(clip.Y / clip.W, viewport.Y * 2 - 1, 1e-4f);
    }

    [Fact]
    public void Without_a_camera_the_window_is_cleared()
    {
        Camera.Enabled = false;

        Draw();

        Assert.Equal((null, CameraClear.Color), (Device.Passes.Single().Target, Device.Passes.Single().Clear));
    }

    [Fact]
    public void Screen_x_points_right_and_y_points_up()
    {
        var pixel = Camera.WorldToScreen(new(1, 1, 10));

        Assert.True(pixel.X > Screen.Width / 2f && pixel.Y > Screen.Height / 2f);
        // The z of a screen position is the distance along the view in world units.
        Assert.Equal(10, pixel.Z, 1e-4f);
    }

    [Fact]
    public void The_finished_world_goes_through_the_final_material_before_the_gui_is_drawn()
    {
        Graphics.PostProcessMaterial = CreateMaterial("final");
        Add(CreateMaterial("world"), new(0, 0, 5));
        var screens = AddGuiCamera();
        Add(CreateMaterial("gui"), new(0, 0, 5)).SceneObject.Layer = 5;
        // The main camera is limited to layer 0, so the object on layer 5 is drawn only by the GUI
        // camera, after the final material.
        Camera.LayerMask = 1;

        Draw();

        Assert.Same(Camera, Camera.Main);
        Assert.Equal(["Screen", "world", "Screen > screen", "screen", "gui"], Device.Calls);
        // Clearing only depth keeps the world's picture under the GUI.
        Assert.Equal(CameraClear.Depth, Device.Passes[1].Clear);

        Graphics.PostProcessOverlay = CreateMaterial("overlay");
        Draw();

        Assert.Equal(["Screen", "world", "Screen > screen", "Screen > screen", "screen", "gui"], Device.Calls);
        screens.Enabled = false;
    }

    /// <summary>
    /// Level 1 doubles width and height only if the device can draw 2 * 2 = 4 windows of pixels;
    /// 3.99 falls back to full size. Level 0 stays at 0.8 despite room for 10. Each scale selects
    /// its own pass of the final material.
    /// </summary>
    [Theory]
    [InlineData(0, 10, 0.8f, 2)]
    [InlineData(1, 0, 1, 0)]
    [InlineData(1, 3.99f, 1, 0)]
    [InlineData(1, 4, 2, 1)]
    public void The_resolution_of_the_world_follows_the_quality_level_and_the_pixels_that_the_device_can_draw(
        int level,
        float possibleScreens,
        float scale,
        int pass
    )
    {
        var material = CreateMaterial("final");
        material.Shader.Passes.AddRange([new(), new()]);
        Graphics.PostProcessMaterial = material;
        Graphics.QualityLevel = level;
        Graphics.MaxScenePixels = (int)(possibleScreens * Screen.Width * Screen.Height);

        Draw();

        var scene = Device.Passes[0].Target!;
        Assert.Equal((scale * Screen.Width, scale * Screen.Height), (scene.Width, scene.Height));
        Assert.Equal(pass, Device.BlitPass);
    }

    [Fact]
    public void A_script_can_redirect_the_camera_target_for_one_frame()
    {
        Camera.SceneObject.Add<Detour>();
        Graphics.PostProcessMaterial = CreateMaterial("final");
        Run();

        Draw();

        Assert.Equal(["aside", "aside > Screen", "Screen > screen"], Device.Calls);
    }

    [Fact]
    public void A_manual_render_draws_immediately_and_clears_its_texture()
    {
        var target = new RenderTexture(8, 8) { Name = "target" };
        var screens = AddGuiCamera();
        screens.Enabled = false;
        screens.Target = target;
        screens.LayerMask = 1;
        Add(CreateMaterial("thing"), new(0, 0, 5));

        screens.Render();

        Assert.Equal(["target", "thing"], Device.Calls);
        // The camera is set to clear depth, yet a render into its own texture clears colour.
        Assert.Equal(CameraClear.Color, Device.Passes[0].Clear);
    }

    private static Camera AddGuiCamera()
    {
        var camera = new SceneObject("GUI camera").Add<Camera>();
        camera.IsOrthographic = true;
        camera.Order = 10;
        camera.LayerMask = 1 << 5;
        camera.Clear = CameraClear.Depth;
        return camera;
    }

    private sealed class Detour : Script
    {
        private readonly RenderTexture _aside = new(540, 960) { Name = "aside" };

        protected override void OnBeforeRender() => GetCamera().Target = _aside;

        protected override void OnAfterRender()
        {
            // Resetting the target limits the detour to this frame; the blit to null then lands in
            // the texture that the final material reads, logged as "aside > Screen".
            GetCamera().Target = null;
            Graphics.Blit(_aside, null);
        }

        private Camera GetCamera() => SceneObject.Get<Camera>()!;
    }
}
