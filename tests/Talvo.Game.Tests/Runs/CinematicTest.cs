using System.Numerics;
using Talvo.GameLogic;
using Talvo.Track;

namespace Talvo.Game.Tests.Runs;

/// <summary>Base class for tests of a run's cinematics.</summary>
public abstract class CinematicTest : GameTest
{
    private protected CinematicTest(GameDriver driver)
        : base(driver) { }

    protected static GameLogicBase Logic => GameState.Run!;
    protected static bool IsPlaying => GameState.Cinematics?.IsPlaying == true;
    private static Transform Eye => Logic._cameraManager.Camera.Transform;

    /// <summary>Checks that a cinematic refuses a pause, can be skipped and survives a loss of focus.</summary>
    /// <param name="begin">Starts the cinematic and returns while it is playing. It is called twice.</param>
    protected void AssertSurvivesInterruptions(Action begin)
    {
        begin();
        Press(KeyCode.Escape);
        Press(KeyCode.Right);
        Run(20);
        Assert.Equal((true, false), (IsPlaying, GuiActions.IsOpen("GUIPause")));
        Driver.Input.Tap(GuiActions.PositionOf("OnSkipIntro"));
        Run(6);
        Assert.False(IsPlaying);
        AssertRunning();

        begin();
        Driver.Input.HasFocus = false;
        WaitFor(() => GuiActions.IsOpen("GUIPause"));
        Assert.False(IsPlaying);
        Driver.Input.HasFocus = true;
        Run(30);
        Press(KeyCode.Escape);
        WaitFor(() => Clock.TimeScale > 0);
        AssertRunning();
    }

    /// <summary>Plays a cinematic to its end, checks the frames around the end, and returns its length in seconds.</summary>
    protected static float Watch(Action start)
    {
        start();
        WaitFor(() => IsPlaying);
        var frames = 0;
        for (; IsPlaying; frames++)
            Run();
        for (var frame = 0; frame < 3; frame++)
        {
            var (agent, rotation) = (AgentInView(), Eye.Rotation);
            Run();
            Assert.InRange(Vector3.Distance(agent, AgentInView()), 0, 0.15f);
            Assert.InRange(Geometry.Angle(rotation, Eye.Rotation), 0, 1);
        }
        return frames * Clock.FixedDelta;
    }

    /// <summary>The position of the visible agent's hips in the camera's space.</summary>
    private static Vector3 AgentInView()
    {
        List<SkinnedMeshRenderer> models = [];
        Objects.FindAll(models);
        var hips = models.Where(model => model.Bones is [{ Name: "Hips" }, ..] && model.SceneObject.Layer == 0).ToList();
        Assert.NotEmpty(hips);
        return Eye.ToLocalPoint(hips[0].Bones[0].Position);
    }

    protected void AssertRunning()
    {
        Run(5);
        var rig = Eye.SceneObject.Get<CameraRig>()!;
        Assert.Equal((1f, false), (Clock.TimeScale, rig.IgnoresTimeScale));
        Assert.Same(Logic._cameraManager.CameraEventNode.SceneObject, rig.Current!.SceneObject);
        Assert.Equal(Lane.Middle, Logic._character.PathTransform.Lane);
        Press(KeyCode.Left);
        Run(20);
        Assert.Equal(Lane.Left1, Logic._character.PathTransform.Lane);
    }
}
