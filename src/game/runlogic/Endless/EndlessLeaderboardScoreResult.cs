using Korvat.Json;
using Talvo.Definitions;

namespace Talvo.GameMode;

/// <summary>What a run has scored in an event.</summary>
public sealed record EndlessLeaderboardScoreResult(float Score)
{
    public EndlessLeaderboardScoreResult(JValue data)
        : this((float)data[ServerFields.SCORE]) { }
}
