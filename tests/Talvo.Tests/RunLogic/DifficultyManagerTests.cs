/*
 * Checks how difficulty grows from the start value of a level towards its maximum. The manager
 * reads the shared _data, so the level has to be set before Init. Advance then runs the clock and
 * the manager frame by frame.
 */
using Talvo.GameLogic;

namespace Talvo.Tests.RunLogic;

public class DifficultyManagerTests : StageTest
{
    private readonly InGameData _data = new();
    private readonly TalvoDifficultyManager _difficulty;

    public DifficultyManagerTests() => _difficulty = new() { _gameData = _data };

    /// <summary>
    /// Half a minute at 3 per minute adds 1.5, giving 6.5, or 5.5 where the maximum cuts it off.
    /// Zeros for maximum and rate still give growth, from 5 to 6. A maximum below the start does
    /// not pull the value down.
    /// </summary>
    [Theory]
    [InlineData(5, 6.5f, 3, 5 + 3 / 2f)]
    [InlineData(5, 5.5f, 3, 5.5f)]
    [InlineData(5, 0, 0, 6)]
    [InlineData(5, 3, 3, 5)]
    public void Difficulty_grows_in_unscaled_time_up_to_the_level_maximum_unless_the_world_is_paused(
        float start,
        float maximum,
        float perMinute,
        float afterHalfAMinute
    )
    {
        _data.LevelData = new()
        {
            StartDifficulty = start,
            MaxDifficulty = maximum,
            DifficultyPerMinute = perMinute,
        };
        _difficulty.Init();
        Assert.Equal(start, _difficulty.Difficulty);

        Clock.TimeScale = 0;
        Advance(30);
        Assert.Equal(start, _difficulty.Difficulty);

        // At half speed 30 real seconds are only 15 of game time, yet the growth expected is that
        // of the full 30.
        Clock.TimeScale = 0.5f;
        Advance(30);
        Assert.Equal(afterHalfAMinute, _difficulty.Difficulty, 0.001f);

        _difficulty.Reset();
        _difficulty.Pause();
        Advance(30);
        Assert.Equal(start, _difficulty.Difficulty);
    }

    private void Advance(int seconds)
    {
        // Ten frames of 0.1 seconds make one second. The manager receives the scaled delta, as it
        // would in a run.
        for (var i = 0; i < seconds * 10; i++)
        {
            Run(1, 0.1f);
            _difficulty.OnUpdate(Clock.Delta);
        }
    }
}
