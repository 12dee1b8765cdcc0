using Talvo.Character;
using Talvo.Track;
using ObstacleType = Talvo.Track.LaneObjectObstacle.ObstacleObjectType;

namespace Talvo.Tests.Run;

public class SideHitTests : RunnerTest
{
    public SideHitTests()
    {
        StartRun();
        PutObstacle(ObstacleType.Avoid, Lane.Left1, 50, length: 60);
    }

    [Fact]
    public void Whoever_runs_into_a_side_is_thrown_back_and_slow_for_a_while()
    {
        RunTo(30);
        Press(KeyCode.Left);
        RunFor(0.5f);
        Assert.Equal(Lane.Middle, _runner.PathTransform.Lane);
        Assert.Equal(0, Place.X, 0.001);
        Assert.InRange(Clock.TimeScale, 0.7f, 0.9f);
        RunFor(2);
        Assert.Equal(1, Clock.TimeScale, 0.01);
        Assert.Empty(_heard);
    }

    [Fact]
    public void The_second_time_in_a_row_kills()
    {
        RunTo(30);
        Press(KeyCode.Left);
        RunFor(0.5f);
        Press(KeyCode.Left);
        RunFor(0.5f);
        Assert.Equal(["dies"], _heard);
    }

    [Fact]
    public void So_does_the_first_where_the_way_back_is_blocked_or_closed()
    {
        PutObstacle(ObstacleType.Avoid, Lane.Middle, 32);
        RunTo(30.5f);
        Press(KeyCode.Left);
        RunFor(0.3f);
        Assert.Equal(["dies"], _heard);
    }

    [Fact]
    public void A_protected_runner_passes_through()
    {
        _runner.SetCharacterProtection(true);
        RunTo(30);
        Press(KeyCode.Left);
        RunFor(0.5f);
        Assert.Equal(Lane.Left1, _runner.PathTransform.Lane);
        Assert.Empty(_heard);
    }

    [Fact]
    public void With_a_shield_only_ramps_throw_him_back()
    {
        var control = _runner.CharacterControl!;
        (control.Invulnerable, control.SideCollision) = (true, SideCollisionType.UndestroyableRamps);
        PutObstacle(ObstacleType.RampUp, Lane.Right1, 50, length: 60);
        RunTo(30);
        Press(KeyCode.Right);
        RunFor(0.5f);
        Assert.Equal(Lane.Middle, _runner.PathTransform.Lane);
        Press(KeyCode.Left);
        RunFor(0.5f);
        Assert.Equal(Lane.Left1, _runner.PathTransform.Lane);
        Assert.Empty(_heard);
    }
}
