/*
 * Describes one balance version and where its file is stored, filled either property by property
 * or from a JSON object.
 */
using System.Globalization;
using Korvat.Json;

namespace Talvo.Model;

/// <summary>A balance version of a server environment.</summary>
public class BalancesData
{
    public BalancesData() { }

    public BalancesData(JObject json)
    {
        ID = json["id"];
        EnvironmentId = json["environmentId"];
        Version = json["version"];
        // Parse throws on text that is no date, so such an entry cannot be constructed. The
        // invariant culture keeps the result independent of the machine's regional settings.
        Date = DateTime.Parse(json["date"], CultureInfo.InvariantCulture);
        // False is the fallback here and for isAbTest, so a balance becomes active only when the
        // JSON says so.
        Active = json["active"].AsBool(false);
        Comment = json["comment"];
        Owner = json["owner"];
        FilePath = json["filePath"];
        IsAbTest = json["isAbTest"].AsBool(false);
        Percentage = json["percentage"];
    }

    public int ID { get; set; }
    public int EnvironmentId { get; set; }
    public int Version { get; set; }
    public DateTime Date { get; set; }
    public bool Active { get; set; }
    public string Comment { get; set; } = "";
    public string Owner { get; set; } = "";

    /// <summary>Storage path of the assets.</summary>
    public string FilePath { get; set; } = "";
    public bool IsAbTest { get; set; }

    /// <summary>Percentage of players who get the A/B test balance.</summary>
    public int Percentage { get; set; }
}
