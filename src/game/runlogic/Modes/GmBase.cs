using Korvat.Core;
using Talvo.Balance;
using Talvo.Balance.Data;
using Talvo.Definitions;

namespace Talvo.GameMode;

/// <summary>What a run is played for. Menus ask it everything that they show about a mission or an event.</summary>
public class GmBase
{
    protected readonly BalanceService _balanceService = ServiceLocator.Find<BalanceService>()!;

    public GmBase(LevelData? level, LevelDifficulty difficulty)
    {
        LevelData = level;
        LevelDifficulty = difficulty;
        if (level is null)
            return;
        EnvironmentData = _balanceService.Environments[level.EnvironmentReference];
        StartDifficulty = level.StartDifficulty;
        EndDifficulty = level.EndDifficulty;
        DifficultyPerMinute = level.DifficultyPerMinute;
        RewardingSchemeFrequency = level.RewardingSchemeFrequency;
    }

    /// <summary>The level to be played. Place and difficulty of the run stay those of the first one.</summary>
    public LevelData? LevelData { get; set; }
    public LevelDifficulty LevelDifficulty { get; set; }
    public EnvironmentData? EnvironmentData { get; protected init; }
    public float StartDifficulty { get; set; }
    public float EndDifficulty { get; set; }
    public float DifficultyPerMinute { get; set; }
    public int RewardingSchemeFrequency { get; set; }

    /// <summary>The suitcases of the run; null for a run without.</summary>
    public ItemDrop? ItemDrop { get; set; }

    public virtual bool IsEndless() => false;
}
