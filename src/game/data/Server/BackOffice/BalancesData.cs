using System.Globalization;
using Korvat.Json;

namespace Talvo.Model;

/// <summary>A version of the balance that a server environment has.</summary>
public class BalancesData
{
    public BalancesData() { }

    public BalancesData(JObject json)
    {
        ID = json["id"];
        EnvironmentId = json["environmentId"];
        Version = json["version"];
        Date = DateTime.Parse(json["date"], CultureInfo.InvariantCulture);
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

    /// <summary>Where the assets lie.</summary>
    public string FilePath { get; set; } = "";
    public bool IsAbTest { get; set; }

    /// <summary>The share of players who get a test balance.</summary>
    public int Percentage { get; set; }
}
