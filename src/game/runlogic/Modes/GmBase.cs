using Korvat.Core;
using Korvat.Localization;
using Korvat.Utils;
using Talvo.Abilities;
using Talvo.Balance;
using Talvo.Balance.Data;
using Talvo.Definitions;
using Talvo.Player;

namespace Talvo.GameMode;

/// <summary>Base class of game modes. It provides everything that menus show about a mission or an event, with neutral defaults.</summary>
public partial class GmBase
{
    protected readonly BalanceService _balanceService = ServiceLocator.Find<BalanceService>()!;
    protected readonly UserService _userService = ServiceLocator.Find<UserService>()!;
    protected readonly LocalizationService _localizationService = ServiceLocator.Find<LocalizationService>()!;
    protected readonly TimeService _timeService = ServiceLocator.Find<TimeService>()!;

    public GmBase(LevelData? level, LevelDifficulty difficulty)
    {
        LevelDifficulty = difficulty;
        if (level is not null)
            SelectLevel(level);
    }

    /// <summary>The level to be played. Unlike <see cref="SelectLevel"/>, setting it changes nothing else.</summary>
    public LevelData? LevelData { get; set; }
    public LevelDifficulty LevelDifficulty { get; set; }
    public EpisodeData? EpisodeData { get; protected init; }
    public EnvironmentData? EnvironmentData { get; protected set; }
    public GameModeData? GameModeData { get; protected init; }

    /// <summary>Used for analytics only.</summary>
    public bool IsReviveAlwaysEnabled { get; protected init; }

    /// <summary>The ability that the event grants in every run.</summary>
    public Ability? Ability { get; set; }
    public float StartDifficulty { get; set; }
    public float EndDifficulty { get; set; }
    public float DifficultyPerMinute { get; set; }
    public int RewardingSchemeFrequency { get; set; }

    /// <summary>The run's suitcase drops; null if there are none.</summary>
    public ItemDrop? ItemDrop { get; set; }

    /// <summary>Shown by menus; null until a run has earned new stars.</summary>
    public JustCompletedLevel? JustCompletedLevelData { get; set; }

    /// <summary>The number of revives that can be bought in a run.</summary>
    public int PaidReviveMaxLvl =>
        _balanceService.GameMode[GameModeData?.ID ?? 0]?.MaxPaidRevive is >= 0 and var max
            ? max
            : _balanceService.ReviveItems.SortedData.Count - 1;

    protected DateTime Now => _timeService.GetServerTime();
    protected UserInventory Inventory => _userService.Me.Inventory;

    /// <summary>Selects the level to play, and applies its environment and difficulty values.</summary>
    public void SelectLevel(LevelData level)
    {
        LevelData = level;
        EnvironmentData = _balanceService.Environments[level.EnvironmentReference];
        StartDifficulty = level.StartDifficulty;
        EndDifficulty = level.EndDifficulty;
        DifficultyPerMinute = level.DifficultyPerMinute;
        RewardingSchemeFrequency = level.RewardingSchemeFrequency;
    }

    public bool IsStory() => EpisodeData?.IsStory() == true;

    public bool IsCampaign() => EpisodeData?.IsCampaign() == true;

    public virtual bool IsEndless() => false;

    public virtual string GetTitle() => "";

    /// <summary>The only agent allowed; 0 for any.</summary>
    public virtual uint GetCharacterId() => 0;

    /// <summary>The agent of the mode's runs: the one that the level requires, or else the selected one.</summary>
    public CharacterSkin Runner =>
        Inventory.GetCharaterSkin(LevelData?.CharacterRestrictionReference ?? 0) ?? _userService.Me.Settings.SelectedCharacter;

    /// <summary>From 0 to 1.</summary>
    public virtual float GetProgress() => 0;

    public virtual Task RefreshLeaderboard() => Task.CompletedTask;

    /// <summary>The target of the first star.</summary>
    public virtual float GetFirstObjectiveValue() => LevelData?.Objectives[0, 0]?.Value ?? 0;

    /// <summary>The best score so far.</summary>
    public virtual float GetLastScore() => 0;

    /// <summary>The balance row that provides the mode's image.</summary>
    public virtual BalanceData? GetMainTextureBalanceData() => null;

    public virtual BalanceData? GetLeagueBalanceData() => null;

    public virtual bool IsAbilityActive() => true;

    /// <summary>The reward for a level's first star.</summary>
    public static (uint Reference, int Amount) GetFirstReward(LevelData level, LevelDifficulty difficulty) =>
        difficulty == LevelDifficulty.Hard
            ? (level.FirstRewardHardReference, level.FirstRewardHardAmount)
            : (level.FirstRewardReference, level.FirstRewardAmount);

    /// <summary>A setting of 0 means disabled.</summary>
    protected bool IsOn(General setting) => MathF.Abs(_balanceService.General[setting].Value) >= MathUtils.Epsilon;
}
