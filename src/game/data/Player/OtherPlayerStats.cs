using Korvat.Json;

namespace Talvo.Player;

/// <summary>The statistics of another player.</summary>
public class OtherPlayerStats(JObject statsData) : PlayerStats(statsData);
