using Korvat.Json;

namespace Talvo.Balance.Data;

/// <summary>A rank of an agent skin.</summary>
public class CharacterSkinLevelData(JObject row) : UpgradeBalanceData(row)
{
    public int Level { get; } = row["level"];
}
