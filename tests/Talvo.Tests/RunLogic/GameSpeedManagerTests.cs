/*
 * Checks how the game speed rises at set times and how it is combined with the speed bonus of the
 * character class. The manager writes the result to Clock.TimeScale. Advance feeds it frames of
 * 0.1 real seconds, and nothing rises before StartTimer.
 */
using Talvo.GameLogic;

namespace Talvo.Tests.RunLogic;

public class GameSpeedManagerTests : StageTest
{
    private readonly GameSpeedManager _speed;

    public GameSpeedManagerTests()
    {
        // The later step comes first in the list, so the expected order of 1.2 and then 1.4 also
        // shows that the order given here does not matter.
        var data = new InGameData { SpeedChanges = [new(60, 1.4f), new(30, 1.2f)] };
        data.CharacterData.CharacterClassSpeedModifier = 0.1f;
        _speed = new()
        {
            _gameData = data,
            _statistics = new(),
            _timeManager = new(),
        };
        _speed.Init();
    }

    public override void Dispose()
    {
        _speed.Destroy();
        base.Dispose();
    }

    [Fact]
    public void Game_speed_rises_in_steps_without_affecting_real_delta_time()
    {
        var steps = new List<float>();
        _speed.OnSpeedChanged += steps.Add;
        // These 40 seconds pass before the timer starts, so only the class bonus counts: 1 + 0.1.
        Advance(40);
        Assert.Equal(1.1f, Clock.TimeScale, 0.001f);

        _speed.StartTimer();
        Advance(29);
        // At a time scale of 1.1, 29 real seconds are already 31.9 of game time. The step at 30
        // has not come yet, so it is measured in real time.
        Assert.Equal(1, _speed.GameSpeed);
        Advance(2);
        Assert.Equal(1.3f, Clock.TimeScale, 0.001f);
        Assert.Equal(1.5f, _speed.GetNextSpeedModifier(), 0.001f);
        Advance(40);

        // The steps reported include the bonus: 1.2 + 0.1 and 1.4 + 0.1. Rounding removes the
        // float error of the sums.
        Assert.Equal([1.3f, 1.5f], steps.Select(step => MathF.Round(step, 3)));
        Assert.Equal(1.5f, _speed.GetNextSpeedModifier(), 0.001f);
        // At a speed of 1.5 a frame has a scaled delta of 0.15, and dividing out the speed gives
        // the real 0.1 again.
        Assert.Equal(0.1f, GameSpeedManager.RealDeltatime, 0.001f);
    }

    [Fact]
    public void Paused_time_does_not_advance_the_speed()
    {
        _speed.StartTimer();
        // A time scale of 0 is the hard case for a real delta, which must come out as 0. The 40
        // seconds would otherwise pass the step at 30.
        Clock.TimeScale = 0;
        Advance(40);
        Assert.Equal(1, _speed.GameSpeed);
        Assert.Equal(0, GameSpeedManager.RealDeltatime);
    }

    private void Advance(int seconds)
    {
        for (var i = 0; i < seconds * 10; i++)
        {
            Run(1, 0.1f);
            _speed.OnUpdate(Clock.Delta);
        }
    }
}
