using Stage;
using Talvo.Definitions;

namespace Talvo;

/// <summary>Which build of the game talks to which build of the server.</summary>
public class ClientBuildInfo
{
    public string BuildNumber { get; set; } = "";
    public string BalanceVersion { get; set; } = "";
    public string EnvironmentId { get; set; } = "";
    public string ServerBuildNumber { get; set; } = "";
    public EnvironmentType EnvironmentType { get; set; }

    /// <summary>All of it in one line, for reports of players.</summary>
    public string buildIdString
    {
        get
        {
            var platform = Application.Platform switch
            {
                "Android" => "A",
                "iPhone" => "I",
                _ => "U",
            };
            var build = string.Join('_', BuildNumber, ServerBuildNumber, BalanceVersion, EnvironmentId, platform);
            return EnvironmentType == EnvironmentType.PRODUCTION ? build : $"{build}_{EnvironmentType.ToShortString()}";
        }
    }
}
