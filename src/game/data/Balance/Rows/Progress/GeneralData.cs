using Korvat.Json;

namespace Talvo.Balance.Data;

/// <summary>A single setting. Each setting uses only one of the value fields.</summary>
public class GeneralData(JObject row) : BalanceData(row)
{
    public string Name { get; } = row["name"];
    public float Value { get; } = row["value"];
    public string StringValue { get; } = row["stringvalue"];
    public int IntValue { get; } = row["intvalue"];
}
