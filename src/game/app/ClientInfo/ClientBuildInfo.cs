/*
 * Holds the version fields that ClientInfoService fills in one by one, and joins them on each read
 * into a single id.
 */
using Stage;
using Talvo.Definitions;

namespace Talvo;

/// <summary>Build numbers of the client, the server and the balance.</summary>
public class ClientBuildInfo
{
    public string BuildNumber { get; set; } = "";
    public string BalanceVersion { get; set; } = "";
    public string EnvironmentId { get; set; } = "";
    public string ServerBuildNumber { get; set; } = "";
    public EnvironmentType EnvironmentType { get; set; }

    /// <summary>One-line build id for support requests.</summary>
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
            // Empty fields keep their place, so positions stay fixed: 1.4, 812, no balance
            // version, eu and Android give 1.4_812__eu_A, with a suffix outside production.
            var build = string.Join('_', BuildNumber, ServerBuildNumber, BalanceVersion, EnvironmentId, platform);
            return EnvironmentType == EnvironmentType.PRODUCTION ? build : $"{build}_{EnvironmentType.ToShortString()}";
        }
    }
}
