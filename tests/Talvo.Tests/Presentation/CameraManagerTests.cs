/*
 * Tests the camera of a run: the target it follows, the switch to flight and back, the far clip
 * distance and the clean-up. Each test calls StartRun first and then moves the runner or calls the
 * camera manager, letting some steps pass before it looks. The properties look up the scene
 * objects anew at each read.
 */
using Talvo.Cameras;
using Talvo.Rendering;
using Talvo.Tests.RunLogic;
using Talvo.Track;

namespace Talvo.Tests.Presentation;

public class CameraManagerTests : StreetRunTest
{
    private const float LaneWidth = 1.4f;
    /// <summary>
    /// The number of fixed steps in one second, used as the argument of Run.
    /// </summary>
    private static readonly int Second = (int)(1 / Clock.FixedDelta);

    private CameraManagerBase Cameras => Logic._cameraManager;
    private Transform Target => Cameras.Camera.Transform.Parent!.GetChild("CharacterTarget")!;
    private CameraRig Rig => Cameras.Camera.SceneObject.Get<CameraRig>()!;

    [Fact]
    public void The_target_follows_half_of_the_lane_offset_and_all_of_it_in_bends()
    {
        StartRun();
        RunTo(10);
        // The lane lies 1.4 to the side, so the target moves 0.7 sideways but follows the runner
        // fully along the track.
        Logic._character.PathTransform.SwapLane(Lane.Right1);
        Run(2);
        Assert.Equal(LaneWidth / 2, Target.Position.X, 0.01f);
        Assert.Equal(Logic._character.transform.Position.Z, Target.Position.Z, 0.01f);

        // The share of the offset rises from half to all within a second, so half a second gives
        // 0.75 of it.
        Cameras.LerpOffset = true;
        Run(Second / 2);
        Assert.Equal(LaneWidth * 0.75f, Target.Position.X, 0.03f);
        Run(Second);
        Assert.Equal(LaneWidth, Target.Position.X, 0.01f);

        // The way back is slower: after a second the share is still between 0.6 and 0.9.
        Cameras.LerpOffset = false;
        Run(Second);
        Assert.InRange(Target.Position.X, LaneWidth * 0.6f, LaneWidth * 0.9f);

        // Full follow takes effect within two steps, without the slow blend.
        Cameras.SetFullCharacterFollow(true);
        Run(2);
        Assert.Equal(LaneWidth, Target.Position.X, 0.01f);
    }

    [Fact]
    public void A_bend_that_the_runner_leaves_for_another_track_has_no_effect_there()
    {
        StartRun();
        var runner = Logic._character.PathTransform;
        runner.SwapLane(Lane.Right1);
        Cameras.LerpOffset = true;
        RunTo(40);

        // LerpOffset is still on, but placing the runner anew drops its effect, and the target is
        // back at half the offset.
        runner.SetPosition(runner.Road!, Lane.Right1, 5);
        Run(2);
        Assert.Equal(LaneWidth / 2, Target.Position.X, 0.01f);
    }

    [Fact]
    public void A_flight_blends_to_its_own_camera_and_back()
    {
        StartRun();
        Run(5);
        var onFoot = Rig.Current;

        // The task stays open during the blend. Once it completes, the default blend must be Cut
        // again, or later camera changes would ease in too.
        var going = Cameras.SwitchToFlyMode();
        Run(5);
        Assert.NotSame(onFoot, Rig.Current);
        Assert.Same(Rig.Current!.SceneObject, Cameras.CameraEventNode.SceneObject);
        Assert.False(onFoot!.SceneObject.Get<CameraEventNode>()!.Enabled);
        Assert.Equal((BlendStyle.EaseIn, 2), (Rig.DefaultBlend, Rig.DefaultBlendTime));

        Run(Second);
        Assert.True(going.IsCompletedSuccessfully);
        Assert.Equal(BlendStyle.Cut, Rig.DefaultBlend);

        Cameras.EnadbleDefaultCamera();
        Run();
        Assert.Same(onFoot, Rig.Current);
    }

    [Fact]
    public void A_later_mood_changes_the_far_clip_distance()
    {
        StartRun();
        Run(2);
        // The distance is set after the run has started, so the camera must react to the change
        // and not just read it at the start.
        Service<QualityManager>().SetPreferredFarClipPlane(200);
        Run(2);
        Assert.Equal(200, Cameras.Camera.Far);
    }

    [Fact]
    public void Destroy_removes_the_camera_and_the_sky()
    {
        StartRun();
        // Both are fetched beforehand, as the test needs the references after the manager has
        // removed the objects.
        var (camera, sky) = (Cameras.Camera, Objects.Find<Skydome>());
        Cameras.Destroy();
        Run();
        Assert.False(camera.Exists() || sky.Exists());
    }
}
