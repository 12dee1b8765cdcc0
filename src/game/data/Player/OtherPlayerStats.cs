using Korvat.Json;

namespace Talvo.Player;

/// <summary>The statistics of somebody else.</summary>
public class OtherPlayerStats(JObject statsData) : PlayerStats(statsData);
