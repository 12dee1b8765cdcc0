using System.Numerics;
using Korvat.Utils;
using Talvo.Cinematics;
using Talvo.GameLogic;
using Talvo.Track;

namespace Talvo.Game.Tests.Runs;

/// <summary>The intros and the car's cinematics in real runs, and what can interrupt them.</summary>
public sealed class CinematicTests : GameTest
{
    public CinematicTests()
    {
        WaitUntilIdle();
        Driver.AutoPlay.SkipsCinematics = false;
    }

    public static TheoryData<TimelineType> Cinematics => [TimelineType.Intro, TimelineType.VehicleIntro, TimelineType.VehicleOutro];

    private static GameLogicBase Logic => GameState.Run!;
    private static bool IsPlaying => GameState.Cinematics?.IsPlaying == true;
    private static Transform Eye => Logic._cameraManager.Camera.Transform;

    [Fact]
    public void Each_cinematic_hands_over_to_the_run_without_a_jump_also_when_it_is_played_again()
    {
        var longIntro = Watch(StartRun);
        var shortIntro = Watch(StartRun);
        Assert.True(longIntro > 4 && shortIntro is > 1 and < 2.5f, $"The intros took {longIntro} s and {shortIntro} s.");
        for (var ride = 0; ride < 2; ride++)
        {
            // The run camera leans towards the runner's lane, which must not carry over.
            Press(KeyCode.Left);
            Run(30);
            Watch(EnterCar);
            Press(KeyCode.Right);
            Run(30);
            Watch(LeaveCar);
        }
    }

    [Theory]
    [MemberData(nameof(Cinematics))]
    public void A_cinematic_refuses_a_pause_survives_a_loss_of_focus_and_can_be_skipped(TimelineType type)
    {
        Begin(type);
        Press(KeyCode.Escape);
        Press(KeyCode.Right);
        Run(20);
        Assert.Equal((true, false), (IsPlaying, GuiActions.IsOpen("GUIPause")));
        Driver.Input.Tap(GuiActions.PositionOf("OnSkipIntro"));
        Run(6);
        Assert.False(IsPlaying);
        AssertRunning();

        Begin(type);
        Driver.Input.HasFocus = false;
        WaitFor(() => GuiActions.IsOpen("GUIPause"));
        Assert.False(IsPlaying);
        Driver.Input.HasFocus = true;
        Run(30);
        Press(KeyCode.Escape);
        WaitFor(() => Clock.TimeScale > 0);
        AssertRunning();
    }

    [Theory]
    [MemberData(nameof(Cinematics))]
    public void After_a_client_restart_during_a_cinematic_the_next_run_plays_normally(TimelineType type)
    {
        Begin(type);
        var oldGame = ServiceLocator.Get<GameService>();

        Bootstrapper.RestartGame();
        WaitFor(() => ServiceLocator.Find<GameService>() != oldGame && GameState.IsAtHub);

        Assert.Equal((1f, 0, 0), (Clock.TimeScale, Count<Director>(), Count<CameraRig>()));
        PlayCampaign();
        AssertRunning();
    }

    private static void StartRun() =>
        TaskRunner.Run(FreeRuns.Start(GameEnvironmentType.Washington, mood: 0, CharacterSkinType.Rennik1), continueOnCapturedContext: true);

    private static void EnterCar() => Logic._character.VehicleMode!();

    private static void LeaveCar() => Logic._character.VehicleModeEnded!();

    /// <summary>Starts a new run, and returns half a second into one of its cinematics.</summary>
    private static void Begin(TimelineType type)
    {
        Action[] steps = [StartRun, EnterCar, LeaveCar];
        foreach (var step in steps[..((int)type + 1)])
        {
            GameState.Cinematics?.SkipCinematic();
            Run(2);
            step();
            WaitFor(() => IsPlaying);
        }
        Run(25);
    }

    /// <summary>Plays a cinematic to its end, checks the frames around the end, and returns its length in seconds.</summary>
    private static float Watch(Action start)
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

    private void AssertRunning()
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
