using Talvo.GameLogic;

namespace Talvo.Tests.RunLogic;

public class GameSpeedManagerTests : StageTest
{
    private readonly GameSpeedManager _speed;

    public GameSpeedManagerTests()
    {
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
    public void The_game_gets_faster_in_steps_and_real_time_does_not()
    {
        var steps = new List<float>();
        _speed.OnSpeedChanged += steps.Add;
        Pass(40);
        Assert.Equal(1.1f, Clock.TimeScale, 0.001f);

        _speed.StartTimer();
        Pass(29);
        Assert.Equal(1, _speed.GameSpeed);
        Pass(2);
        Assert.Equal(1.3f, Clock.TimeScale, 0.001f);
        Assert.Equal(1.5f, _speed.GetNextSpeedModifier(), 0.001f);
        Pass(40);

        Assert.Equal([1.3f, 1.5f], steps.Select(step => MathF.Round(step, 3)));
        Assert.Equal(1.5f, _speed.GetNextSpeedModifier(), 0.001f);
        Assert.Equal(0.1f, GameSpeedManager.RealDeltatime, 0.001f);
    }

    [Fact]
    public void Time_that_stands_brings_no_step()
    {
        _speed.StartTimer();
        Clock.TimeScale = 0;
        Pass(40);
        Assert.Equal(1, _speed.GameSpeed);
        Assert.Equal(0, GameSpeedManager.RealDeltatime);
    }

    private void Pass(int seconds)
    {
        for (var i = 0; i < seconds * 10; i++)
        {
            Run(1, 0.1f);
            _speed.OnUpdate(Clock.Delta);
        }
    }
}
