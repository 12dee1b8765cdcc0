/*
 * Moves the run through a list of timed speed steps by changing the default time scale. Init sorts
 * the steps, OnUpdate advances a timer and calls SpeedUp when the next step is due, and the static
 * RealDeltatime lets other code undo the speed-up. Pause halts all of OnUpdate, while StopTimer
 * halts only the timer and the steps.
 */
using Korvat.Core.Modular;
using Korvat.Utils;
using Stage;
using Talvo.Timing;

namespace Talvo.GameLogic;

/// <summary>Raises the game speed in steps during a run. Timers that must not speed up use <see cref="RealDeltatime"/>.</summary>
public class GameSpeedManager : IGameSpeedManager, IUpdateableModule
{
    /// <summary>
    /// The reciprocal of GameSpeed, such as 0.8 at speed 1.25.
    /// </summary>
    private static float _slowDown = 1;

    [Inject]
    internal InGameData _gameData = null!;

    [Inject]
    internal IngameStatistics _statistics = null!;

    [Inject]
    internal TimeManager _timeManager = null!;

    private TimeSpeedPair[] _speedChangeTimes = [];
    private int _nextSpeedIndex;
    private float _timer;
    private bool _timerRunning;
    private bool _isPaused;

    /// <summary>The frame time without the speed-up; slow motion and pauses still apply.</summary>
    public static float RealDeltatime => Clock.Delta * _slowDown;

    /// <summary>1 until the first speed step.</summary>
    public float GameSpeed { get; private set; } = 1;

    public Action<float>? OnSpeedChanged { get; set; }

    private float Modifier => _gameData.CharacterData.CharacterClassSpeedModifier;

    public void Init()
    {
        // Sorted because the index only moves forward; an early step behind a later one would be
        // delayed.
        _speedChangeTimes = [.. _gameData.SpeedChanges.OrderBy(change => change.Time)];
        Reset();
    }

    public void OnUpdate(float deltatime)
    {
        if (_isPaused)
            return;
        if (_timerRunning && !MathUtils.Approximately(Clock.TimeScale, 0, MathUtils.Epsilon))
        {
            // Dividing by the time scale turns scaled time into real seconds: 0.02 at scale 2 adds
            // 0.01. The check above keeps a stopped clock from dividing by zero.
            _timer += deltatime / Clock.TimeScale;
            if (_nextSpeedIndex < _speedChangeTimes.Length && _timer > _speedChangeTimes[_nextSpeedIndex].Time)
                SpeedUp();
            _statistics.PlayTime = _timer;
        }
        _slowDown = GameSpeed == 0 ? 0 : 1 / GameSpeed;
    }

    /// <summary>
    /// After the last step the index stays on the last entry, so its speed is returned again. Needs
    /// at least one step.
    /// </summary>
    public float GetNextSpeedModifier() => Modifier + _speedChangeTimes[Math.Min(_nextSpeedIndex, _speedChangeTimes.Length - 1)].Speed;

    public void StartTimer() => _timerRunning = true;

    public void StopTimer() => _timerRunning = false;

    public void Pause() => _isPaused = true;

    public void Start() => _isPaused = false;

    /// <summary>Restarts at the lowest speed.</summary>
    public void Reset()
    {
        ResetTimer();
        _timeManager.SetDefaultTimeScale(1 + Modifier);
        _isPaused = false;
    }

    public void ResetTimer()
    {
        _timer = 0;
        _nextSpeedIndex = 0;
    }

    public void Destroy()
    {
        _timeManager.SetDefaultTimeScale(1);
        // The field is static and outlives this manager, so a leftover value would distort
        // RealDeltatime afterwards.
        _slowDown = 1;
    }

    private void SpeedUp()
    {
        // Read before the index moves on, or the step that is due would be skipped.
        GameSpeed = GetNextSpeedModifier();
        _nextSpeedIndex++;
        _timeManager.SetDefaultTimeScale(GameSpeed);
        OnSpeedChanged?.Invoke(GameSpeed);
    }
}
