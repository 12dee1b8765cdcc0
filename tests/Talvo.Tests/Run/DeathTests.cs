using Talvo.Character;
using Talvo.Effects;
using Talvo.Track;
using ObstacleType = Talvo.Track.LaneObjectObstacle.ObstacleObjectType;

namespace Talvo.Tests.Run;

public class DeathTests : RunnerTest
{
    [Fact]
    public void A_death_is_shown_before_the_run_hears_of_it_and_nothing_moves_the_dead()
    {
        StartRun();
        var wall = PutObstacle(ObstacleType.Avoid, Lane.Middle, 50);
        RunTo(49);
        RunFor(0.2f);
        Assert.Equal(["dies"], _heard);
        var place = Place;

        Press(KeyCode.Left);
        RunFor(1.6f);
        Assert.Equal(["dies"], _heard);
        RunFor(1);
        Assert.Equal(["dies", "dead"], _heard);
        Assert.Equal(place, Place);
        Assert.InRange(place.Z, 49, wall.Transform.Position.Z - 0.5f);
        Assert.True(_run.NeedRevive);
        Assert.Equal([FxEventType.INGAME_LO_CharacterHit, FxEventType.INGAME_CH_ObstacleHit], EffectNotes.Played);
    }

    [Theory]
    [InlineData(50, 20)]
    [InlineData(25, 3)]
    [InlineData(105, 75)]
    public void A_revive_goes_back_and_protects_for_four_seconds(float wall, float back)
    {
        StartRun();
        var obstacle = PutObstacle(ObstacleType.Avoid, Lane.Middle, wall);
        _runner.CharacterDied += _runner.Revive;
        RunFor((wall - 3) / 10 + 2.1f);
        Assert.Equal(["dies", "dead"], _heard);
        Assert.False(_runner.IsCharacterDead());
        Assert.InRange(Distance, back - 1, back + 2);

        RunFor(3.5f);
        Assert.InRange(_runner.transform.Position.Z, obstacle.Transform.Position.Z, 200);
        Assert.Equal(2, _heard.Count);
        PutObstacle(ObstacleType.Avoid, Lane.Middle, Place.Z + 15);
        RunFor(2);
        Assert.Equal(3, _heard.Count);
    }

    [Fact]
    public void Where_the_road_before_forbids_it_he_does_not_go_back_to_it()
    {
        _firstRoad.RoadLogicInstance._onReviveDoNotMoveBackToIt = true;
        StartRun();
        PutObstacle(ObstacleType.Avoid, Lane.Middle, 110);
        _runner.CharacterDied += _runner.Revive;
        RunFor(13);
        Assert.Equal(_secondRoad, _runner.GetCurrentRoad());
        Assert.InRange(Distance, 0, 5);
    }

    [Fact]
    public void A_gap_kills_and_moves_a_protected_runner_to_the_lane_around_it()
    {
        StartRun();
        PutTrigger(RoadTrigger.TriggerType.Death, 20).EscapeLane = Lane.Right1;
        PutTrigger(RoadTrigger.TriggerType.Death, 40).DeathType = LaneObjectObstacle.DeathAnimation.DeathElectric;
        _runner.StartTimedCharacterTimedProtection(2);
        RunTo(30);
        Assert.Equal(Lane.Right1, _runner.PathTransform.Lane);
        Assert.Empty(_heard);
        RunFor(1.5f);
        Assert.Equal(["dies"], _heard);
        Assert.Equal([FxEventType.INGAME_CH_OBSTACLE_HIT_LASER], EffectNotes.Played);
    }

    [Fact]
    public void A_run_may_have_an_end_in_time_which_a_revive_puts_off()
    {
        _data.LevelData.Time = 5;
        var times = new List<float>();
        _events.StaminaChanged.AddListener((time, most) => times.Add(most - time));
        StartRun();
        RunFor(4.5f);
        Assert.Empty(_heard);
        Assert.Equal(0.5f, times[^1], 0.1);

        _run.NeedRevive = true;
        _runner.CharacterDied += _runner.Revive;
        RunFor(1);
        Assert.Equal(["dead"], _heard);
        Assert.False(_run.NeedRevive);
        RunFor(4);
        Assert.Equal(["dead"], _heard);
        RunFor(1);
        Assert.Equal(["dead", "dead"], _heard);
    }
}
