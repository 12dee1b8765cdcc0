using Korvat.Core;
using Talvo.GameMode;

namespace Talvo.Events;

/// <summary>Events raised for the server's responses about endless events.</summary>
public sealed class EndlessLeaderboardEvents : EventGroup
{
    /// <summary>Arguments: the event id and the accepted score.</summary>
    public readonly Dispatch<uint, EndlessLeaderboardScoreResult> ScoreSentSuccess = new();
    public readonly Dispatch ScoreSentFailed = new();
    public readonly Dispatch<EndlessLeaderboard> LeaderboardArriveSuccess = new();
    public readonly Dispatch LeaderboardArriveFailed = new();

    /// <summary>The argument is the event id.</summary>
    public readonly Dispatch<uint> ClaimRewardSuccess = new();
    public readonly Dispatch<uint> ClaimRewardFailed = new();
}
