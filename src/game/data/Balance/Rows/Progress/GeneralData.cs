using Korvat.Json;

namespace Talvo.Balance.Data;

/// <summary>A single setting. Whoever reads it knows which of the values counts.</summary>
public class GeneralData(JObject row) : BalanceData(row)
{
    public string Name { get; } = row["name"];
    public float Value { get; } = row["value"];
    public string StringValue { get; } = row["stringvalue"];
    public int IntValue { get; } = row["intvalue"];
}
