using Korvat.Json;
using Talvo.Definitions;

namespace Talvo.GameMode;

/// <summary>The score of one run in an event.</summary>
public sealed record EndlessLeaderboardScoreResult(float Score)
{
    public EndlessLeaderboardScoreResult(JValue data)
        : this((float)data[ServerFields.SCORE]) { }
}
