/*
 * Plays whole runs through the game logic and checks how they end, pause, change to a vehicle and
 * clean up. StartRun builds the run, with a callback that can adjust its data beforehand, and
 * RunTo or Run then moves it forward by distance or by frames. Finished runs appear in Results, so
 * an empty list means that the run is still going. Focus changes are sent through the same event
 * locator that the logic listens to.
 */
using Talvo.Balance.Data;
using Talvo.Character;
using Talvo.Events;
using Talvo.GameLogic;
using Talvo.Objectives;
using Talvo.Player;
using Talvo.Tutorials;

namespace Talvo.Tests.RunLogic;

public class GameLogicTests : StreetRunTest
{
    /// <summary>
    /// The number of fixed steps in one second, so Run(5 * Second) plays five seconds.
    /// </summary>
    private static readonly int Second = (int)(1 / Clock.FixedDelta);
    private LevelData Walls => Balance.Levels.SortedData[1];

    [Fact]
    public void The_last_star_ends_the_run_even_without_focus()
    {
        StartRun();
        RunTo(299);
        Assert.Empty(Results);
        RunTo(301);
        // Focus is lost after the last star but before the run has finished ending. The result
        // must still arrive, with time running at 1 instead of being paused.
        SetUnfocused(true);
        Run(Second);

        var result = Assert.IsType<GameResult>(Assert.Single(Results));
        Assert.Equal((GameEnd.Normal, 3, 0), (result.GameEnd, result.Stars, result.LastStars));
        Assert.InRange(result.Score, 300, 310);
        Assert.Equal(12, result.CollectedCurrency);
        Assert.Equal(1, Clock.TimeScale);
    }

    [Fact]
    public void A_death_ends_the_run_unless_something_revives_the_runner()
    {
        Mode.LevelData = Walls;
        // A chance of 100 makes the free revive certain. It carries the runner past the first
        // death on the way to 60, but it does not save him again, so the run ends within the next
        // 20 seconds.
        StartRun(data => data.AbilityData.AddFreeReviveChance = 100);
        RunTo(60);
        Assert.Empty(Results);

        Run(20 * Second);
        Assert.Equal(GameEnd.Normal, Assert.Single(Results)!.GameEnd);
    }

    [Fact]
    public void The_winner_cannot_crash()
    {
        var deaths = 0;
        EventLocator.Find<CharacterEvents>().Die.AddListener(() => deaths++);
        Mode.LevelData = Walls;
        StartRun();
        // The last objective is completed at 44, shortly before a wall, and he has to get to 48
        // without a death being raised.
        RunTo(44);
        EventLocator.Find<ObjectiveEvents>().LastObjectiveCompleted.Raise();
        RunTo(48);
        Assert.Equal(0, deaths);
    }

    [Fact]
    public void A_timeout_ends_the_run_without_a_revive()
    {
        StartRun(data =>
        {
            // At about 10 units a second, 3 seconds end near 30, so the run is open at 29 and over
            // at 31. The certain revive must not be used, because time ran out and nobody died.
            data.LevelData.Time = 3;
            data.AbilityData.AddFreeReviveChance = 100;
        });
        RunTo(29);
        Assert.Empty(Results);
        RunTo(31);
        Assert.Single(Results);
    }

    [Fact]
    public void Free_revive_mode_survives_every_death()
    {
        Mode.LevelData = Walls;
        StartRun();
        // Unlike the chance in the ability data, this switch is not used up, so the runner gets
        // past every wall up to 200.
        Logic.FreeRevive = true;
        RunTo(200);
        Assert.Empty(Results);
    }

    [Fact]
    public void The_run_is_paused_while_the_window_has_no_focus()
    {
        StartRun();
        RunTo(20);
        SetUnfocused(true);
        // The signal is repeated on purpose: a second loss of focus must not need a second return
        // to lift the pause.
        SetUnfocused(true);
        Run(Second);
        // The distance is taken one second after the loss, when the pause is in force, and may not
        // change in the five seconds that follow.
        var distance = Distance;
        Run(5 * Second);
        Assert.Equal((distance, 0), (Distance, Clock.TimeScale));

        SetUnfocused(false);
        Run(Second);
        Assert.InRange(Distance, distance + 8, distance + 11);
        Assert.False(Logic._inputManager.BlockInput);
    }

    [Fact]
    public void The_run_continues_if_focus_returns_immediately()
    {
        StartRun();
        SetUnfocused(true);
        SetUnfocused(false);
        Run(Second);
        // Reaching 20 is itself the check, since a run stuck in the pause would never get there.
        RunTo(20);
    }

    [Fact]
    public void Paused_time_is_not_counted()
    {
        var seconds = 0f;
        EventLocator.Find<ObjectiveEvents>().IngameTime.AddListener(time => seconds += time);
        StartRun();
        // Time reported while the run was starting is dropped, so that only what follows is
        // measured.
        seconds = 0;
        Run(2 * Second);
        SetUnfocused(true);
        Run(2 * Second);
        // Two seconds are played and two are paused. The 0.2 above 2 allows for the short time
        // that is still counted before the pause takes hold.
        Assert.Equal(2.2f, seconds, 0.1f);
    }

    [Fact]
    public void A_ride_has_its_own_track_and_the_run_goes_on_after_it()
    {
        Unlock("6.1.1.1");
        StartRun();
        RunTo(30);
        Logic._character.VehicleMode!();
        Run(5);
        Assert.True(Logic._character.IsVehicleMode());
        Assert.IsType<VehicleRun>(Logic._gameplaySessionManager.CurrentInGameRun);
        Run(5 * Second);
        // Five seconds in the car cover 80 to 160, well above the 50 or so on foot. The ride is
        // over within the next six seconds.
        Assert.InRange(Logic.ScoreController.GetVehicleDistance(), 80, 160);

        Run(6 * Second);
        Assert.True(Logic._character.IsRunMode());
        Assert.IsType<RunningRun>(Logic._gameplaySessionManager.CurrentInGameRun);
        var distance = Distance;
        RunTo(distance + 20);
    }

    [Fact]
    public void A_run_that_ends_in_the_car_ends_there()
    {
        Unlock("6.1.1.1");
        // The time of 5 seconds runs out during the ride, so the result has to come without a
        // change back to running.
        StartRun(data => data.LevelData.Time = 5);
        Logic._character.VehicleMode!();
        Run(6 * Second);
        Assert.Single(Results);
        Assert.True(Logic._character.IsVehicleMode());
    }

    [Fact]
    public void A_run_leaves_nothing_behind()
    {
        var before = CountObjects();
        StartRun();
        RunTo(100);
        Logic.Destroy();
        // Two frames pass before counting, so that objects marked for destruction are gone.
        Run(2);
        Assert.Equal((before, 1), (CountObjects(), Clock.TimeScale));

        // No run exists at this moment. The signal must neither reach the destroyed logic nor
        // leave the next run paused.
        SetUnfocused(true);
        StartRun();
        RunTo(20);
    }

    [Fact]
    public void The_tutorial_controls_deaths_and_the_end_of_its_run()
    {
        var tutorial = new FakeTutorial(Me.Settings.SelectedCharacter);
        StartRun(tutorial: tutorial);
        Run(10 * Second);
        Assert.Equal([IngameTutorialStep.Events.Die], tutorial.Received);
        // Ten seconds are enough for a death. The tutorial is told of it and time stands still
        // until TutorialRevive is called.
        Assert.Equal(0, Clock.TimeScale);

        Logic.TutorialRevive();
        RunTo(60);
        Logic.OnTutorialEnded();
        // A tutorial run reports its end with null in place of a game result.
        Assert.Null(Assert.Single(Results));
    }

    private static void SetUnfocused(bool isUnfocused) => EventLocator.Find<PauseEvents>().OnAppPausedOrLostFocus.Raise(isUnfocused);

    private static int CountObjects()
    {
        var found = new List<Transform>();
        // Inactive objects are included, so one that was merely hidden and not destroyed shows up
        // as a leftover.
        Objects.FindAll(found, includeInactive: true);
        return found.Count;
    }

    /// <summary>
    /// Stands in for the tutorial: it records the events it is sent, answers each with false and
    /// ignores requests to show a step.
    /// </summary>
    private sealed class FakeTutorial(CharacterSkin agent) : ITutorialServiceIngame
    {
        public List<IngameTutorialStep.Events> Received { get; } = [];

        public CharacterSkin GetTutorialCharacter() => agent;

        public void ShowIngameTutorialStep(IngameTutorialStep.Events tutorialEvent) { }

        public bool OnIngameTutorialEvent(IngameTutorialStep.Events tutorialEvent)
        {
            Received.Add(tutorialEvent);
            return false;
        }
    }
}
