/*
 * Grows the track difficulty linearly from a start value to a maximum, both taken from the level
 * data by Reset. Init calls Reset, and OnUpdate then adds the growth for each frame.
 */
using Korvat.Core.Modular;
using Stage;

namespace Talvo.GameLogic;

/// <summary>Raises the difficulty in unscaled time, except while the world or this manager is paused.</summary>
public class TalvoDifficultyManager : DifficultyManager, IUpdateableModule
{
    private const float NoMaximum = 1000;
    private const float UsualGrowth = 2;

    [Inject]
    internal InGameData _gameData = null!;

    private float _startDifficulty;
    private float _maxDifficulty;
    private float _difficultyPerMinute;
    private bool _paused;

    public float Difficulty { get; private set; }

    public void Init() => Reset();

    public void OnUpdate(float deltatime)
    {
        // At a growth of 3 per minute, 20 seconds add 1.
        if (!_paused && Clock.TimeScale > 0)
            Difficulty = Math.Clamp(Difficulty + Clock.UnscaledDelta * _difficultyPerMinute / 60, _startDifficulty, _maxDifficulty);
    }

    public void Pause() => _paused = true;

    public void Start() => _paused = false;

    public void Reset()
    {
        var level = _gameData.LevelData;
        _startDifficulty = level.StartDifficulty;
        // A maximum of 0 or less means no limit is set. Never below the start value, because
        // Math.Clamp throws if its minimum exceeds its maximum.
        _maxDifficulty = Math.Max(_startDifficulty, level.MaxDifficulty > 0 ? level.MaxDifficulty : NoMaximum);
        _difficultyPerMinute = level.DifficultyPerMinute > 0 ? level.DifficultyPerMinute : UsualGrowth;
        Difficulty = _startDifficulty;
    }

    public void Destroy() { }
}
