using Korvat.Json;

namespace Talvo.Balance.Data;

/// <summary>One draw from a mystery box; its <see cref="MysteryBoxRewardData"/> rows are the possible results.</summary>
public class MysteryBoxContentData(JObject row) : ContentableBalanceData(row)
{
    public int MinCount { get; } = row["mincount"];
    public int MaxCount { get; } = row["maxcount"];
    public int MinDiff { get; } = row["mindiff"];
    public int MaxDiff { get; } = row["maxdiff"];
    public int Rarity { get; } = row["rarity"];
    public int Weight { get; } = row["weight"];
}
