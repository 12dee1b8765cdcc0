using Korvat.Core;
using Korvat.Util;
using Stage;
using Talvo.Balance.Data;
using Talvo.Definitions;
using Talvo.Objectives;
using Talvo.Score;

namespace Talvo.GameMode;

/// <summary>An endless event. The balance describes no level for it, so it makes its own, with one of the event's moods.</summary>
public class GmEndlessEvent : GmBase
{
    private readonly EndlessLeaderboardService _leaderboardService = ServiceLocator.Find<EndlessLeaderboardService>()!;
    private EndlessLeaderboard? _leaderboard;

    /// <param name="leaderboard">Null until <see cref="RefreshLeaderboard"/> has brought it.</param>
    public GmEndlessEvent(LiveOpsEndlessData liveOpsEndlessData, EndlessLeaderboard? leaderboard = null)
        : base(null, LevelDifficulty.Normal)
    {
        ArgumentNullException.ThrowIfNull(liveOpsEndlessData);
        LiveOpsEndlessData = liveOpsEndlessData;
        _leaderboard = leaderboard;
        GameModeData = _balanceService.GameMode[(uint)GameModeType.FieldTraining];
        IsReviveAlwaysEnabled = true;
        LevelData = MakeLevel(liveOpsEndlessData);
        EnvironmentData = _balanceService.Environments[liveOpsEndlessData.EnvironmentReference];
        StartDifficulty = liveOpsEndlessData.StartDifficulty;
        EndDifficulty = liveOpsEndlessData.EndDifficulty;
        DifficultyPerMinute = liveOpsEndlessData.DifficultyPerMinute;
        RewardingSchemeFrequency = liveOpsEndlessData.RewardingSchemeFrequency;
        if (liveOpsEndlessData.Ability != 0)
            Ability = new(
                _balanceService.Abilities[liveOpsEndlessData.Ability],
                liveOpsEndlessData.AbilityReference,
                liveOpsEndlessData.AbilityValue,
                environment: 0
            );
    }

    public LiveOpsEndlessData LiveOpsEndlessData { get; set; }

    public override bool IsEndless() => true;

    public override string GetTitle() => _localizationService.GetLocalizationName((uint)GameModeType.FieldTraining);

    public override DateTime GetStartDate() => LiveOpsEndlessData.StartDate;

    public override DateTime GetEndDate() => LiveOpsEndlessData.EndDate;

    public override bool IsTimerMode() => true;

    /// <summary>Of the event's time.</summary>
    public override float GetProgress() => LiveOpsEndlessData.GetProgress(Now);

    public override int GetUnlockLevel() => LevelOf(General.UnlockLevel_FieldTraining);

    public override bool IsAvailable() => IsOn(General.GamemodeFieldtrainingEnable);

    public override bool IsEnabledToPlay() => LiveOpsEndlessData.IsAvailableInTime(Now);

    /// <summary>What leads into the next league.</summary>
    public override float GetFirstObjectiveValue() => GetLeague()?.PromoteScore ?? 0;

    public override float GetLastScore() => GetLeaderboardRecord(_userService.Me.ID)?.Score ?? 0;

    public override BalanceData? GetMainTextureBalanceData() => GameModeData;

    public override BalanceData? GetLeagueBalanceData() => GetLeague();

    public EndlessLeaderboard? GetLeaderboard() => _leaderboard;

    public EndlessLeagueData? GetLeague() => _leaderboard?.League;

    public EndlessLeaderboardRecord? GetLeaderboardRecord(long userId) => _leaderboard?.GetRecord(userId);

    /// <summary>May go over to another event, when the player plays in that one.</summary>
    public override async Task RefreshLeaderboard()
    {
        _leaderboard = await _leaderboardService.GetLeaderboard();
        if (_leaderboard is not null)
            LiveOpsEndlessData = _leaderboard.LiveopsEndlessData;
    }

    public Task SendScore(ObjectiveStats stats, int score) =>
        _leaderboardService.SendScore(score, ScoreController.GetDistanceScore(stats), this, stats);

    /// <summary>The reward at a place, when the places are gone through from the first on; -1 without a league.</summary>
    /// <param name="lastIndex">The reward at the place before.</param>
    public int GetRewardIndexAtRank(int lastIndex, int rank)
    {
        if (GetLeague() is not { } league)
            return -1;
        return league.RewardPlayerCounts[lastIndex + 1] <= rank ? lastIndex + 1 : lastIndex;
    }

    public string? GetAbilityDescription() =>
        LiveOpsEndlessData.Ability == 0
            ? null
            : FormatUtil.FormatText(
                _localizationService.GetLocalizationDescription(LiveOpsEndlessData.Ability),
                LiveOpsEndlessData.AbilityValue,
                _localizationService.GetLocalizationName(LiveOpsEndlessData.AbilityReference)
            );

    private static LevelData MakeLevel(LiveOpsEndlessData row)
    {
        var objectives = new Objective?[2, 3];
        objectives[0, 0] = row.Objective;
        var mood = row.Moods[SharedRandom.Range(0, row.Moods.Length)];
        return new(0, 0, 0, 0, "", 0, 0, objectives, new Objective?[2, 3], 0, row.EnvironmentReference, mood, 1, SetType.Common);
    }
}
