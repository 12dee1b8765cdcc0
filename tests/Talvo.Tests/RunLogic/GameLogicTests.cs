using Talvo.Balance.Data;
using Talvo.Events;
using Talvo.GameLogic;
using Talvo.Objectives;
using Talvo.Player;
using Talvo.Tutorials;

namespace Talvo.Tests.RunLogic;

public class GameLogicTests : StreetRunTest
{
    private static readonly int Second = (int)(1 / Clock.FixedDelta);
    private LevelData Walls => Balance.Levels.SortedData[1];

    [Fact]
    public void The_last_star_ends_the_run_and_nothing_holds_it_up()
    {
        StartRun();
        RunTo(299);
        Assert.Empty(Results);
        RunTo(301);
        Leave(true);
        Run(Second);

        var result = Assert.IsType<GameResult>(Assert.Single(Results));
        Assert.Equal((GameEnd.Normal, 3, 0), (result.GameEnd, result.Stars, result.LastStars));
        Assert.InRange(result.Score, 300, 310);
        Assert.Equal(12, result.CollectedCurrency);
        Assert.Equal(0, Clock.TimeScale);
    }

    [Fact]
    public void A_death_ends_the_run_unless_something_revives_the_runner()
    {
        Mode.LevelData = Walls;
        StartRun(data => data.AbilityData.AddFreeReviveChance = 100);
        RunTo(60);
        Assert.Empty(Results);

        Run(20 * Second);
        Assert.Equal(GameEnd.Normal, Assert.Single(Results)!.GameEnd);
    }

    [Fact]
    public void When_the_time_is_over_nobody_is_asked()
    {
        StartRun(data =>
        {
            data.LevelData.Time = 3;
            data.AbilityData.AddFreeReviveChance = 100;
        });
        RunTo(29);
        Assert.Empty(Results);
        RunTo(31);
        Assert.Single(Results);
    }

    [Fact]
    public void Somebody_who_learns_an_ability_dies_for_nothing()
    {
        Mode.LevelData = Walls;
        StartRun();
        Logic.FreeRevive = true;
        RunTo(200);
        Assert.Empty(Results);
    }

    [Fact]
    public void While_the_player_is_away_the_world_stands()
    {
        StartRun();
        RunTo(20);
        Leave(true);
        Leave(true);
        Run(Second);
        var place = Distance;
        Run(5 * Second);
        Assert.Equal((place, 0), (Distance, Clock.TimeScale));

        Leave(false);
        Run(Second);
        Assert.InRange(Distance, place + 8, place + 11);
        Assert.False(Logic._inputManager.BlockInput);
    }

    [Fact]
    public void Who_comes_back_at_once_finds_the_run_going_on()
    {
        StartRun();
        Leave(true);
        Leave(false);
        Run(Second);
        RunTo(20);
    }

    [Fact]
    public void Only_time_that_is_played_counts()
    {
        var seconds = 0f;
        EventLocator.Find<ObjectiveEvents>().IngameTime.AddListener(time => seconds += time);
        StartRun();
        seconds = 0;
        Run(2 * Second);
        Leave(true);
        Run(2 * Second);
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
        Assert.InRange(Logic.ScoreController.GetVehicleDistance(), 80, 160);

        Run(6 * Second);
        Assert.True(Logic._character.IsRunMode());
        Assert.IsType<RunningRun>(Logic._gameplaySessionManager.CurrentInGameRun);
        var place = Distance;
        RunTo(place + 20);
    }

    [Fact]
    public void A_run_that_ends_in_the_car_ends_there()
    {
        Unlock("6.1.1.1");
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
        Run(2);
        Assert.Equal((before, 1), (CountObjects(), Clock.TimeScale));

        Leave(true);
        StartRun();
        RunTo(20);
    }

    [Fact]
    public void In_the_tutorial_somebody_else_decides_about_deaths_and_the_end()
    {
        var teacher = new Teacher(Me.Settings.SelectedCharacter);
        StartRun(tutorial: teacher);
        Run(10 * Second);
        Assert.Equal([IngameTutorialStep.Events.Die], teacher.Told);
        Assert.Equal(0, Clock.TimeScale);

        Logic.TutorialRevive();
        RunTo(60);
        Logic.OnTutorialEnded();
        Assert.Null(Assert.Single(Results));
    }

    private static void Leave(bool isAway) => EventLocator.Find<PauseEvents>().OnAppPausedOrLostFocus.Raise(isAway);

    private static int CountObjects()
    {
        var found = new List<Transform>();
        Objects.FindAll(found, includeInactive: true);
        return found.Count;
    }

    private sealed class Teacher(CharacterSkin agent) : ITutorialServiceIngame
    {
        public List<IngameTutorialStep.Events> Told { get; } = [];

        public CharacterSkin GetTutorialCharacter() => agent;

        public void ShowIngameTutorialStep(IngameTutorialStep.Events tutorialEvent) { }

        public bool OnIngameTutorialEvent(IngameTutorialStep.Events tutorialEvent)
        {
            Told.Add(tutorialEvent);
            return false;
        }
    }
}
