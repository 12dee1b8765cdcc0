/*
 * Checks how a CameraRig drives the output camera from the virtual cameras in the scene: which one
 * is current, how views blend, and how following, aiming, damping and noise shape the pose. Each
 * test adds virtual cameras, advances time with Run and then reads the output camera. Expected
 * positions follow from the number and length of the frames.
 */
using System.Numerics;

namespace Stage.Tests.Cameras;

public sealed class VirtualCameraTests : StageTest
{
    private readonly Camera _camera;
    private readonly CameraRig _rig;

    public VirtualCameraTests()
    {
        _camera = new SceneObject("camera").Add<Camera>();
        _rig = _camera.SceneObject.Add<CameraRig>();
    }

    [Fact]
    public void The_highest_priority_wins_and_of_equals_the_one_shown_last()
    {
        var run = AddCamera("run", 1, default);
        var boss = AddCamera("boss", 1, default);
        var action = AddCamera("action", 10, default);
        action.SceneObject.IsActive = false;
        Run();
        Assert.Equal(boss, _rig.Current);

        // Switching run off and on makes it the one shown last, which now decides its tie with
        // boss at priority 1.
        run.SceneObject.IsActive = false;
        run.SceneObject.IsActive = true;
        Run();
        Assert.Equal(run, _rig.Current);

        action.SceneObject.IsActive = true;
        Run();
        Assert.Equal(action, _rig.Current);
        action.Priority = 0;
        Run();
        Assert.Equal(run, _rig.Current);
    }

    [Fact]
    public void The_first_camera_cuts_and_a_new_one_takes_over_in_a_blend_of_its_own_style()
    {
        _rig.DefaultBlend = BlendStyle.EaseInOut;
        _rig.DefaultBlendTime = 0.4f;
        AddCamera("run", 1, default).FieldOfView = 60;
        Run(1, 0.1f);
        AssertPosition(default);

        AddCamera("fly", 2, new(8, 0, 0)).FieldOfView = 80;
        Run(1, 0.1f);
        // A running blend keeps the style it started with: after 0.2 of 0.4 seconds it is halfway,
        // at x = 4 and a field of view of (60 + 80) / 2 = 70. Cut applies only to the next camera,
        // action.
        _rig.DefaultBlend = BlendStyle.Cut;
        AssertPosition(new(8 * Geometry.SmoothStep(0.25f), 0, 0));
        Run(1, 0.1f);
        AssertPosition(new(4, 0, 0));
        Assert.Equal(70, _camera.FieldOfView, 0.01f);

        AddCamera("action", 3, new(0, 5, 0));
        Run(1, 0.1f);
        AssertPosition(new(0, 5, 0));
    }

    [Theory]
    [InlineData(BlendStyle.EaseIn, 0.25f)]
    [InlineData(BlendStyle.EaseOut, 0.75f)]
    [InlineData(BlendStyle.Linear, 0.5f)]
    [InlineData(BlendStyle.Cut, 1)]
    public void An_interrupted_blend_continues_from_the_current_view(BlendStyle style, float half)
    {
        _rig.DefaultBlend = style;
        _rig.DefaultBlendTime = 0.2f;
        AddCamera("a", 1, default);
        Run(1, 0.1f);
        var b = AddCamera("b", 2, new(8, 0, 0));
        Run(1, 0.1f);
        AssertPosition(new(8 * half, 0, 0));

        // The way back starts from the blended view, not from b. With EaseIn the view is at 8 *
        // 0.25 = 2, and half of the return time covers a quarter of that, leaving 1.5.
        b.SceneObject.IsActive = false;
        Run(1, 0.1f);
        AssertPosition(new(8 * half * (1 - half), 0, 0));
        Run(1, 0.1f);
        AssertPosition(default);
    }

    [Fact]
    public void A_blend_keeps_up_with_a_target_that_runs()
    {
        _rig.DefaultBlend = BlendStyle.Linear;
        _rig.DefaultBlendTime = 1;
        var runner = new SceneObject("runner").Transform;
        foreach (var height in new[] { 1, 3 })
        {
            var camera = AddCamera("camera", height, default);
            camera.Follow = runner;
            camera.FollowOffset = new(0, height, 0);
            Run(1, 0.1f);
        }
        // The second camera has already blended for one frame, a tenth of the way, so i starts at
        // 2 with a height of 1 + (3 - 1) * 0.2 = 1.4. The blend must not lag behind the runner's
        // 1.2 per frame.
        for (var i = 2; i <= 5; i++)
        {
            runner.Position += new Vector3(0, 0, 1.2f);
            Run(1, 0.1f);
            AssertPosition(runner.Position + new Vector3(0, 1 + 0.2f * i, 0));
        }
    }

    [Fact]
    public void It_follows_behind_by_yaw_alone_and_looks_at_its_target()
    {
        var runner = new SceneObject("runner").Transform;
        var camera = AddCamera("run", 1, default);
        camera.Follow = camera.LookAt = runner;
        camera.FollowOffset = new(0, 3, -5);
        camera.TrackedObjectOffset = new(0, 3, 0);
        runner.SetPose(new(1, 0, 0), Geometry.FromEuler(new(0, 90, 0)));

        // At a yaw of 90 degrees, 5 behind the runner means x = 1 - 5 = -4. The view is level
        // because camera and aim point are both 3 high.
        Run();
        AssertPosition(new(-4, 3, 0));
        Assert.True(Vector3.Distance(Vector3.UnitX, _camera.Transform.Forward) < 0.001f);

        camera.Follow = camera.LookAt = null;
        runner.Position = default;
        Run();
        AssertPosition(new(-4, 3, 0));
    }

    [Fact]
    public void Damping_closes_most_of_a_gap_in_its_time_and_skips_the_first_frame()
    {
        var runner = new SceneObject("runner").Transform;
        var camera = AddCamera("run", 1, new(50, 0, 0));
        camera.Follow = runner;
        camera.Damping = new(0.5f, 0, 0);
        Run();
        AssertPosition(default);

        runner.Position = new(10, 10, 0);
        // Five frames of 0.1 seconds equal the damping time, after which 1% of the gap of 10 is
        // left, so x = 9.9. The undamped y arrives in full.
        Run(5, 0.1f);
        AssertPosition(new(9.9f, 10, 0));
    }

    [Fact]
    public void Equal_aim_and_position_damping_keep_the_rotation_constant()
    {
        var runner = new SceneObject("runner").Transform;
        var camera = AddCamera("run", 1, default);
        camera.Follow = camera.LookAt = runner;
        camera.FollowOffset = new(0, 3, -5);
        camera.Damping = camera.AimDamping = new(0.5f, 0.3f, 0);
        Run();
        var view = _camera.Transform.Rotation;
        for (var i = 0; i < 20; i++)
        {
            runner.Position += new Vector3(0.2f, 0.1f, 1);
            Run();
            Assert.True(Geometry.Angle(view, _camera.Transform.Rotation) < 0.01f);
        }
        // The runner has moved 4 along x. Trailing behind that proves that damping was at work,
        // since an undamped camera would keep its rotation too.
        Assert.InRange(_camera.Transform.Position.X, 0.5f, 3.5f);
    }

    [Fact]
    public void Looking_ahead_aims_at_where_the_target_will_be()
    {
        var runner = new SceneObject("runner").Transform;
        var camera = AddCamera("run", 1, new(0, 0, -1));
        camera.LookAt = runner;
        camera.LookAheadTime = 0.5f;
        Run(1, 0.1f);
        runner.Position = new(0.2f, 0, 0);
        Run(1, 0.1f);
        // The target moved 0.2 in 0.1 seconds, a speed of 2, so half a second ahead it is at x =
        // 1.2. Seen from 1 behind, that gives a ratio of 1.2.
        Assert.Equal(1.2f, _camera.Transform.Forward.X / _camera.Transform.Forward.Z, 0.001f);
    }

    [Fact]
    public void Noise_shakes_only_the_output_camera_and_fades_out()
    {
        var camera = AddCamera("run", 1, default);
        camera.Noise = new() { Position = { new(10, Vector3.One) }, Direction = { new(10, Vector3.One) } };
        var farthest = 0f;
        for (var i = 0; i < 20; i++)
        {
            Run(1, 0.03f);
            farthest = MathF.Max(farthest, _camera.Transform.Position.Length());
            // The shake must stay out of the virtual camera's own transform, where it could add up
            // from frame to frame.
            Assert.Equal(default, camera.Transform.Position);
        }
        Assert.InRange(farthest, 0.3f, 1.8f);

        var last = _camera.Transform.Position;
        camera.Noise = null;
        Run(1, 0.01f);
        // Removing the noise must not snap the camera back: one short frame may take away at most
        // half of the offset.
        Assert.InRange(Vector3.Distance(last, _camera.Transform.Position), 0, last.Length() * 0.5f);
        Run(20);
        AssertPosition(default);
    }

    private static VirtualCamera AddCamera(string name, int priority, Vector3 position)
    {
        var camera = new SceneObject(name).Add<VirtualCamera>();
        camera.Priority = priority;
        camera.Transform.Position = position;
        return camera;
    }

    private void AssertPosition(Vector3 expected)
    {
        var position = _camera.Transform.Position;
        Assert.True(Vector3.Distance(expected, position) < 0.001f, $"Expected {expected}, got {position}.");
    }
}
