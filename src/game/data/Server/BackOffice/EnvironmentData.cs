/*
 * Describes a server environment and the balance sheet that belongs to it, read from JSON or
 * filled by hand.
 */
using Korvat.Json;
using Talvo.Definitions;

namespace Talvo.Model;

/// <summary>A server environment. Sorts by descending version.</summary>
public class EnvironmentData : IComparable<EnvironmentData>
{
    public EnvironmentData() { }

    public EnvironmentData(JObject json)
    {
        Id = json["id"];
        Version = json["version"];
        // The type may come as a number or as text: 3 is cast to PRODUCTION, while anything that
        // is not a number goes through the name lookup.
        EnvironmentType = json["environmentType"] is JNumber number
            ? (EnvironmentType)(int)number
            : json["environmentType"].AsString().EnvironmentTypeFromString();
        BalanceSheetId = json["balanceSheetId"];
        BalanceSheetUrl = json["balanceSheetUrl"];
    }

    public int Id { get; set; }
    public int Version { get; set; }
    public EnvironmentType EnvironmentType { get; set; }
    public string BalanceSheetId { get; set; } = "";
    public string BalanceSheetUrl { get; set; } = "";

    public string Key => Id.ToString();

    /// <summary>
    /// The operands are swapped to reverse the order: comparing version 7 with 5 evaluates
    /// 5.CompareTo(7), which is negative, so 7 comes first.
    /// </summary>
    public int CompareTo(EnvironmentData? other) => other is null ? 1 : other.Version.CompareTo(Version);
}
