using Korvat.Json;
using Talvo.Definitions;

namespace Talvo.Balance;

/// <summary>A balance table while it is edited.</summary>
public class BalanceSheet
{
    public BalanceSheet() { }

    /// <summary>A copy that shares nothing with the original, and has no changes yet.</summary>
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
