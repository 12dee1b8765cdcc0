/*
 * Steers the runner sideways into a long obstacle on the left lane and checks whether he bounces
 * back, dies or passes through. The constructor starts the run and places the obstacle, and xUnit
 * builds a new instance for each test and each data row, so hits never add up between tests. An
 * empty _raised means that he survived.
 */
using Talvo.Character;
using Talvo.Track;
using ObstacleType = Talvo.Track.LaneObjectObstacle.ObstacleObjectType;

namespace Talvo.Tests.Run;

public class SideHitTests : RunnerTest
{
    public SideHitTests()
    {
        StartRun();
        // The length of 60 is spread around 50, so the obstacle is already beside the runner at
        // 30, where the tests press the key.
        PutObstacle(ObstacleType.Avoid, Lane.Left1, 50, length: 60);
    }

    [Fact]
    public void A_side_hit_bounces_the_runner_back_and_slows_time()
    {
        RunTo(30);
        Press(KeyCode.Left);
        RunFor(0.5f);
        Assert.Equal(Lane.Middle, _runner.PathTransform.Lane);
        Assert.Equal(0, Position.X, 0.001);
        // Half a second after the hit time is still slowed. Two seconds later it must be back at
        // 1.
        Assert.InRange(Clock.TimeScale, 0.7f, 0.9f);
        RunFor(2);
        Assert.Equal(1, Clock.TimeScale, 0.01);
        Assert.Empty(_raised);
    }

    [Theory]
    [InlineData(144)]
    [InlineData(60)]
    [InlineData(30)]
    public void At_full_speed_a_side_hit_is_survived_at_any_frame_rate(int frameRate)
    {
        _time.SetDefaultTimeScale(1.5f);
        RunTo(30);
        _device.Press(KeyCode.Left);
        // Each case covers half a second: 72, 30 or 15 frames. At 30 frames a second and a time
        // scale of 1.5, one frame spans 0.05 seconds of game time, the coarsest step tested.
        Run(frameRate / 2, 1f / frameRate);
        Assert.Equal(Lane.Middle, _runner.PathTransform.Lane);
        Assert.Empty(_raised);
    }

    [Fact]
    public void A_second_side_hit_in_a_row_kills()
    {
        RunTo(30);
        Press(KeyCode.Left);
        RunFor(0.5f);
        // The second press follows after half a second, while the effect of the first hit still
        // lasts.
        Press(KeyCode.Left);
        RunFor(0.5f);
        Assert.Equal(["dies"], _raised);
    }

    [Fact]
    public void A_side_hit_kills_when_the_return_lane_is_blocked()
    {
        // This obstacle stands in the lane he would bounce back to, just ahead of him, so there is
        // no free place to return to.
        PutObstacle(ObstacleType.Avoid, Lane.Middle, 32);
        RunTo(30.5f);
        Press(KeyCode.Left);
        RunFor(0.3f);
        Assert.Equal(["dies"], _raised);
    }

    [Fact]
    public void A_protected_runner_passes_through()
    {
        _runner.SetCharacterProtection(true);
        RunTo(30);
        Press(KeyCode.Left);
        RunFor(0.5f);
        Assert.Equal(Lane.Left1, _runner.PathTransform.Lane);
        Assert.Empty(_raised);
    }

    [Fact]
    public void With_a_shield_only_ramps_bounce_the_runner_back()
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
        Assert.Empty(_raised);
    }
}
