using Korvat.Core;
using Talvo.Balance.Data;
using Talvo.Objectives;
using Talvo.Score;

namespace Talvo.GameMode;

/// <content>The event's leaderboard.</content>
public partial class GmEndlessEvent
{
    private readonly EndlessLeaderboardService _leaderboardService = ServiceLocator.Get<EndlessLeaderboardService>();
    private EndlessLeaderboard? _leaderboard;

    public GmEndlessEvent(LiveOpsEndlessData liveOpsEndlessData, EndlessLeaderboard leaderboard)
        : this(liveOpsEndlessData) => _leaderboard = leaderboard;

    public EndlessLeaderboard? GetLeaderboard() => _leaderboard;

    public EndlessLeagueData? GetLeague() => _leaderboard?.League;

    public EndlessLeaderboardRecord? GetLeaderboardRecord(long userId) => _leaderboard?.GetRecord(userId);

    public override BalanceData? GetLeagueBalanceData() => GetLeague();

    /// <summary>The score required for promotion.</summary>
    public override float GetFirstObjectiveValue() => GetLeague()?.PromoteScore ?? 0;

    /// <summary>
    /// The score that promotes the player. Null if this run cannot earn a promotion: in the highest league, if this week's best score has
    /// already earned it, or if the run's score is not submitted.
    /// </summary>
    public int? MissingPromoteScore =>
        GetLeague() is { } league && !league.IsLastLeague() && GetLastScore() < league.PromoteScore && _leaderboardService.EnabledSendScore
            ? league.PromoteScore
            : null;

    public override float GetLastScore() => GetLeaderboardRecord(_userService.Me.ID)?.Score ?? 0;

    /// <summary>Keeps the last leaderboard if the request fails or the next event has started.</summary>
    public override async Task RefreshLeaderboard()
    {
        if (await _leaderboardService.GetLeaderboard() is { } leaderboard && leaderboard.LiveopsEndlessData == LiveOpsEndlessData)
            _leaderboard = leaderboard;
    }

    /// <summary>Provides a leaderboard until the first one is loaded.</summary>
    public void SetPlaceholder(EndlessLeaderboard leaderboard) => _leaderboard ??= leaderboard;

    /// <summary>Returns the reward index for a rank, given the index for the previous rank; -1 without a league.</summary>
    public int GetRewardIndexAtRank(int lastIndex, int rank)
    {
        if (GetLeague() is not { } league)
            return -1;
        return league.RewardPlayerCounts[lastIndex + 1] <= rank ? lastIndex + 1 : lastIndex;
    }

    /// <summary>The star arguments are ignored.</summary>
    public Task<InventoryResponse> SendScore(ObjectiveStats stats, int score, int lastStars, int newStars) =>
        _leaderboardService.SendScore(score, ScoreController.GetDistanceScore(stats), this, stats);
}
