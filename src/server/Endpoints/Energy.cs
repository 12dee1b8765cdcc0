using Talvo.Server.Requests;

namespace Talvo.Server.Endpoints;

/// <summary>Charges energy for episode runs.</summary>
internal static class Energy
{
    /// <summary>The response contains only this energy; the client computes the refills of the others.</summary>
    [Endpoint("energy/use_ep")]
    public static JObject UseForEpisode(PlayerRequest request)
    {
        var episode = request.Row(REFERENCE, request.Balance.Episodes);
        var level = request.Row(LEVEL_ID, request.Balance.Levels);
        var isHard = request.EnumValue<LevelDifficulty>(DIFFICULTY) == LevelDifficulty.Hard;
        request.Ledger.Take(episode.EnergyReference, isHard ? level.EnergyHard : level.Energy);
        return new() { [LAST_ENERGY_REFILL] = $"{request.Ledger.Energy.LastRefill:s}" };
    }
}
