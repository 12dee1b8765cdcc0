using Talvo.Cameras;
using Talvo.Rendering;
using Talvo.Tests.RunLogic;
using Talvo.Track;

namespace Talvo.Tests.Presentation;

public class CameraManagerTests : StreetRunTest
{
    private const float LaneWidth = 1.4f;
    private static readonly int Second = (int)(1 / Clock.FixedDelta);

    private CameraManagerBase Cameras => Logic._cameraManager;
    private Transform Target => Cameras.Camera.Transform.Parent!.GetChild("CharacterTarget")!;
    private CameraRig Rig => Cameras.Camera.SceneObject.Get<CameraRig>()!;

    [Fact]
    public void The_target_goes_half_way_with_the_runner_and_in_turns_all_the_way()
    {
        StartRun();
        RunTo(10);
        Logic._character.PathTransform.SwapLane(Lane.Right1);
        Run(2);
        Assert.Equal(LaneWidth / 2, Target.Position.X, 0.01f);
        Assert.Equal(Logic._character.transform.Position.Z, Target.Position.Z, 0.01f);

        Cameras.LerpOffset = true;
        Run(Second / 2);
        Assert.Equal(LaneWidth * 0.75f, Target.Position.X, 0.03f);
        Run(Second);
        Assert.Equal(LaneWidth, Target.Position.X, 0.01f);

        Cameras.LerpOffset = false;
        Run(Second);
        Assert.InRange(Target.Position.X, LaneWidth * 0.6f, LaneWidth * 0.9f);

        Cameras.SetFullCharacterFollow(true);
        Run(2);
        Assert.Equal(LaneWidth, Target.Position.X, 0.01f);
    }

    [Fact]
    public void A_flight_has_a_camera_of_its_own_and_a_blend_to_it_and_back()
    {
        StartRun();
        Run(5);
        var onFoot = Rig.Current;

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
    public void A_mood_that_comes_later_changes_how_far_one_sees()
    {
        StartRun();
        Run(2);
        Service<QualityManager>().SetPreferredFarClipPlane(200);
        Run(2);
        Assert.Equal(200, Cameras.Camera.Far);
    }

    [Fact]
    public void Nothing_is_left_of_the_rig_of_a_run_that_is_over()
    {
        StartRun();
        var (camera, sky) = (Cameras.Camera, Objects.Find<Skydome>());
        Cameras.Destroy();
        Run();
        Assert.False(camera.Exists() || sky.Exists());
    }
}
