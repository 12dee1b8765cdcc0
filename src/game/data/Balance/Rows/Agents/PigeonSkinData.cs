using Korvat.Json;

namespace Talvo.Balance.Data;

/// <summary>A support pigeon.</summary>
public class PigeonSkinData(JObject row) : BalanceData(row)
{
    /// <summary>The lane object type of the pigeon's pickup.</summary>
    public uint RefLaneObjectType { get; } = row["reflaneobjecttype"];
    public float AbilityValue { get; } = row["abilityvalue"];
    public uint RefAbility { get; } = row["refability"];
    public bool SpawnInGame { get; } = row["spawningame"].AsInt(0) != 0;
}
