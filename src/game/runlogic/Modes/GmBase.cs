using Korvat.Core;
using Korvat.Localization;
using Korvat.Utils;
using Talvo.Abilities;
using Talvo.Balance;
using Talvo.Balance.Data;
using Talvo.Definitions;
using Talvo.Player;

namespace Talvo.GameMode;

/// <summary>
/// What a run is played for. Menus ask it everything that they show about a mission or an event; here are the answers of a mode that has
/// nothing of its own.
/// </summary>
public partial class GmBase
{
    protected readonly BalanceService _balanceService = ServiceLocator.Find<BalanceService>()!;
    protected readonly UserService _userService = ServiceLocator.Find<UserService>()!;
    protected readonly LocalizationService _localizationService = ServiceLocator.Find<LocalizationService>()!;
    protected readonly TimeService _timeService = ServiceLocator.Find<TimeService>()!;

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
    public EpisodeData? EpisodeData { get; protected init; }
    public EnvironmentData? EnvironmentData { get; protected init; }
    public GameModeData? GameModeData { get; protected init; }

    /// <summary>For the statistics only.</summary>
    public bool IsReviveAlwaysEnabled { get; protected init; }

    /// <summary>What the event adds to every run.</summary>
    public Ability? Ability { get; set; }
    public float StartDifficulty { get; set; }
    public float EndDifficulty { get; set; }
    public float DifficultyPerMinute { get; set; }
    public int RewardingSchemeFrequency { get; set; }

    /// <summary>The suitcases of the run; null for a run without.</summary>
    public ItemDrop? ItemDrop { get; set; }

    /// <summary>For menus to show; null until a run has brought stars.</summary>
    public JustCompletedLevel? JustCompletedLevelData { get; set; }

    /// <summary>How many revives a run sells.</summary>
    public int PaidReviveMaxLvl =>
        _balanceService.GameMode[GameModeData?.ID ?? 0]?.MaxPaidRevive is >= 0 and var max
            ? max
            : _balanceService.ReviveItems.SortedData.Count - 1;

    protected DateTime Now => _timeService.GetServerTime();
    protected UserInventory Inventory => _userService.Me.Inventory;

    public bool IsStory() => EpisodeData?.IsStory() == true;

    public bool IsCampaign() => EpisodeData?.IsCampaign() == true;

    public virtual bool IsEndless() => false;

    public virtual string GetTitle() => "";

    /// <summary>The only agent that may play; 0 for any.</summary>
    public virtual uint GetCharacterId() => 0;

    /// <summary>The share that is done, from 0 to 1.</summary>
    public virtual float GetProgress() => 0;

    public virtual Task RefreshLeaderboard() => Task.CompletedTask;

    /// <summary>What the first star asks for.</summary>
    public virtual float GetFirstObjectiveValue() => LevelData?.Objectives[0, 0]?.Value ?? 0;

    /// <summary>The best score so far.</summary>
    public virtual float GetLastScore() => 0;

    /// <summary>Has the picture of the mode.</summary>
    public virtual BalanceData? GetMainTextureBalanceData() => null;

    public virtual BalanceData? GetLeagueBalanceData() => null;

    public virtual bool IsAbilityActive() => true;

    /// <summary>The reward for a level's first star.</summary>
    public static (uint Reference, int Amount) GetFirstReward(LevelData level, LevelDifficulty difficulty) =>
        difficulty == LevelDifficulty.Hard
            ? (level.FirstRewardHardReference, level.FirstRewardHardAmount)
            : (level.FirstRewardReference, level.FirstRewardAmount);

    /// <summary>A setting that is 0 switches off.</summary>
    protected bool IsOn(General setting) => MathF.Abs(_balanceService.General[setting].Value) >= MathUtils.Epsilon;
}
