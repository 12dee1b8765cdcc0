using Korvat.Utils;
using Talvo.Cinematics;

namespace Talvo.Game.Tests.Runs;

/// <summary>The intros and the car's cinematics in real runs, and what can interrupt them.</summary>
public sealed class CinematicTests : CinematicTest
{
    public CinematicTests()
        : base(new GameDriver())
    {
        WaitUntilIdle();
        Driver.AutoPlay.SkipsCinematics = false;
    }

    public static TheoryData<TimelineType> Cinematics => [TimelineType.Intro, TimelineType.VehicleIntro, TimelineType.VehicleOutro];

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
    public void A_cinematic_refuses_a_pause_survives_a_loss_of_focus_and_can_be_skipped(TimelineType type) =>
        AssertSurvivesInterruptions(() => Begin(type));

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

    [Fact]
    public void A_run_without_a_boss_ignores_a_trigger_for_a_boss_fight()
    {
        var run = StartFreeRun(seed: 1);
        Run(60);
        var position = run._character.transform.Position;
        run._character.BossFightActivate!();
        Run(5);
        Assert.True(run._character.transform.Position.Z > position.Z);
        EndFreeRun(run);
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
}
