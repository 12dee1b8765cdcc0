using Korvat.Json;
using Talvo.Definitions;

namespace Talvo.Balance;

/// <summary>An editable balance table.</summary>
public class BalanceSheet
{
    public BalanceSheet() { }

    /// <summary>Creates a deep copy with an unmodified status.</summary>
    public BalanceSheet(BalanceSheet other)
    {
        Name = other.Name;
        Version = other.Version;
        JsonContent = new JObject(other.JsonContent, deepCopy: true);
    }

    public int Version { get; set; }
    public string Name { get; set; } = "";
    public JObject JsonContent { get; set; } = [];
    public ContentStatus Status { get; set; } = ContentStatus.Actual;
}
