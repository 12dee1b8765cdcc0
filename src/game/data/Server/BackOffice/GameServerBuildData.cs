/*
 * Describes one game server build and the machine image that holds it, filled from JSON or
 * property by property.
 */
using System.Globalization;
using Korvat.Json;

namespace Talvo.Model;

public class GameServerBuildData
{
    public GameServerBuildData() { }

    public GameServerBuildData(JObject json)
    {
        Id = json["id"];
        BuildNumber = json["buildNumber"];
        AMI = json["ami"];
        // A date that cannot be parsed becomes DateTime.MinValue instead of throwing, so one bad
        // date does not keep the build from being read.
        Date = DateTime.TryParse(json["date"], CultureInfo.InvariantCulture, out var date) ? date : default;
        Comment = json["comment"];
        Environment = json["environment"];
    }

    public int Id { get; set; }
    public string BuildNumber { get; set; } = "";

    /// <summary>The machine image that contains the build.</summary>
    public string AMI { get; set; } = "";
    public DateTime Date { get; set; }
    public string Comment { get; set; } = "";
    public string Environment { get; set; } = "";
}
