using Korvat.Json;
using Talvo.Definitions;

namespace Talvo.Endless.Model;

/// <summary>The player's best score in the most recently played event, as reported by the server.</summary>
/// <param name="LeagueId">From 1 to 5.</param>
public sealed record EndlessLastScore(double Score, int LeagueId, long EventId)
{
    public EndlessLastScore(JValue data)
        : this(data[ServerFields.SCORE], data[ServerFields.LEAGUE_ID], data[ServerFields.EVENT_ID]) { }

    public JObject ToJObject() =>
        new()
        {
            [ServerFields.SCORE] = Score,
            [ServerFields.LEAGUE_ID] = LeagueId,
            [ServerFields.EVENT_ID] = EventId,
        };
}
