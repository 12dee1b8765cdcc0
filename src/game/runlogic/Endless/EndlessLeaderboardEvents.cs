using Korvat.Core;
using Talvo.GameMode;

namespace Talvo.Events;

/// <summary>What the server says about endless events.</summary>
public sealed class EndlessLeaderboardEvents : EventGroup
{
    /// <summary>The event, and the score that it has booked.</summary>
    public readonly Dispatch<uint, EndlessLeaderboardScoreResult> ScoreSentSuccess = new();
    public readonly Dispatch ScoreSentFailed = new();
    public readonly Dispatch<EndlessLeaderboard> LeaderboardArriveSuccess = new();
    public readonly Dispatch LeaderboardArriveFailed = new();

    /// <summary>The event whose reward was claimed.</summary>
    public readonly Dispatch<uint> ClaimRewardSuccess = new();
    public readonly Dispatch<uint> ClaimRewardFailed = new();
}
