using Korvat.Json;

namespace Talvo.Balance.Data;

/// <summary>A draw from a mystery box; the <see cref="MysteryBoxRewardData"/> rows that belong to it are what may come out.</summary>
public class MysteryBoxContentData(JObject row) : ContentableBalanceData(row)
{
    public int MinCount { get; } = row["mincount"];
    public int MaxCount { get; } = row["maxcount"];
    public int MinDiff { get; } = row["mindiff"];
    public int MaxDiff { get; } = row["maxdiff"];
    public int Rarity { get; } = row["rarity"];
    public int Weight { get; } = row["weight"];
}
