/*
 * Plays the run intro and the cinematics for entering and leaving the car, and checks how each
 * hands control back to the run. StartRun, EnterCar and LeaveCar trigger them, and have to be
 * called in this order, since a car can only be left after it was entered. Watch plays a cinematic
 * to its end, while Begin stops half a second into the chosen one so that a test can skip or
 * interrupt it.
 */
using Korvat.Security;
using Korvat.Utils;
using Talvo.Cinematics;
using Talvo.Player;

namespace Talvo.Game.Tests.Runs;

/// <summary>The intros and the car's cinematics in real runs, and their interruptions.</summary>
public sealed class CinematicTests : CinematicTest
{
    private const GameEnvironmentType Environment = GameEnvironmentType.Washington;

    public CinematicTests()
        : base(new GameDriver())
    {
        WaitUntilIdle();
        // The tests need the cinematics to play, so the driver must not skip them.
        Driver.AutoPlay.SkipsCinematics = false;
    }

    /// <summary>The first visit to an environment has the long intro, and later ones have the short intro.</summary>
    public static TheoryData<TimelineType, bool> Cinematics =>
        new()
        {
            { TimelineType.Intro, true },
            { TimelineType.Intro, false },
            { TimelineType.VehicleIntro, false },
            { TimelineType.VehicleOutro, false },
        };

    [Fact]
    public void Each_cinematic_hands_over_to_the_run_without_a_jump_also_when_it_is_played_again()
    {
        // The first start makes the environment known, so the second one gets the short intro.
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
    public void A_cinematic_refuses_a_pause_survives_a_loss_of_focus_and_can_be_skipped(TimelineType type, bool isFirstVisit) =>
        AssertSurvivesInterruptions(() => Begin(type, isFirstVisit));

    [Fact]
    public void A_double_click_on_the_skip_button_does_not_use_the_gadget()
    {
        Begin(TimelineType.Intro, isFirstVisit: false);
        // Read while the button is shown. Later taps at this spot reach the gadget, as the last
        // step of the test proves.
        var skipButton = GuiActions.PositionOf("OnSkipIntro");

        Driver.Input.Tap(skipButton);
        Run(15);
        // Comes 15 frames, or 0.3 s, after the skip and must be swallowed. The third tap, 45
        // frames after the skip, must work again, so the block is temporary.
        Driver.Input.Tap(skipButton);
        Run(10);

        Assert.Equal((false, false), (IsPlaying, Logic._abilityManager.Gadget!.IsActive()));
        Run(20);
        Driver.Input.Tap(skipButton);
        Run(10);
        Assert.True(Logic._abilityManager.Gadget.IsActive());
    }

    [Fact]
    public void A_click_on_the_skip_button_that_comes_too_late_does_not_use_the_gadget()
    {
        Begin(TimelineType.Intro, isFirstVisit: false);
        var skipButton = GuiActions.PositionOf("OnSkipIntro");
        WaitFor(() => !IsPlaying);
        Run(6);

        Driver.Input.Tap(skipButton);
        Run(10);

        Assert.False(Logic._abilityManager.Gadget!.IsActive());
    }

    [Theory]
    [MemberData(nameof(Cinematics))]
    public void After_a_client_restart_during_a_cinematic_the_next_run_plays_normally(TimelineType type, bool isFirstVisit)
    {
        Begin(type, isFirstVisit);
        var oldGame = ServiceLocator.Get<GameService>();

        Bootstrapper.RestartGame();
        // The service can be absent during the restart. Null also differs from the old game, so
        // the hub check is needed as well.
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
        // The runner must still advance, rather than wait for a fight that cannot come.
        Assert.True(run._character.transform.Position.Z > position.Z);
        EndFreeRun(run);
    }

    private static void StartRun() => TaskRunner.Run(FreeRuns.Start(Environment, mood: 0, CharacterSkinType.Rennik1));

    private static void EnterCar() => Logic._character.VehicleMode!();

    private static void LeaveCar() => Logic._character.VehicleModeEnded!();

    /// <summary>Starts a new run, and returns half a second into one of its cinematics.</summary>
    private static void Begin(TimelineType type, bool isFirstVisit)
    {
        // Written at each call, because a played intro changes it and the interruption test calls
        // Begin twice.
        SecuredPlayerPrefs.SetInt(MyUserData.PlayerPrefKeys.GetEnvironmentIntroducedKey(Environment), isFirstVisit ? 0 : 1);
        Action[] steps = [StartRun, EnterCar, LeaveCar];
        // Relies on the order Intro, VehicleIntro, VehicleOutro in TimelineType, starting at 0:
        // VehicleOutro is 2, so the slice [..3] takes all three steps.
        foreach (var step in steps[..((int)type + 1)])
        {
            // Ends the cinematic of the step before, so that the wait below sees the new one.
            // There may be none yet at the first step.
            GameState.Cinematics?.SkipCinematic();
            Run(2);
            step();
            WaitFor(() => IsPlaying);
        }
        // Confirms that the stored visit led to the intended intro, with 4 s as the border between
        // long and short.
        Assert.Equal(isFirstVisit, Logic._gameData.Cinematics.IntroAsset!.Duration > 4);
        Run(25);
    }
}
