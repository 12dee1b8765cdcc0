using System.Reflection;
using Talvo.Server.Requests;

namespace Talvo.Server.Endpoints;

/// <summary>What the game asks before it has a player, and to see whether the server is there.</summary>
internal static class Connection
{
    private const string Name = "local";
    private const string EventGroupSize = "25";
    private const string SessionTimeOut = "360";

    private static readonly string Build = Assembly.GetExecutingAssembly().GetName().Version!.ToString(3);

    [Endpoint("get_client_configuration")]
    public static JObject Configure(Request request) =>
        new()
        {
            [ENVIRONMENT_TYPE] = (int)EnvironmentType.PRODUCTION,
            [ENVIRONMENT_ID] = 1,
            [HOST] = Name,
            [BUILD_NUMBER] = Build,
            [BALANCE_INFO] = new JObject { [BALANCE_VERSION] = $"{request.Game.Balance.Version}" },
            [GLOBAL_OPTIONS] = new JArray
            {
                Option(GlobalOptionKeys.ENDLESS_GROUP_SIZE, EventGroupSize),
                Option(GlobalOptionKeys.ANALYTICS_SESSION_TIMEOUT_SEC, SessionTimeOut),
            },
            [ASSET_URL] = request.AssetAddress,
            [LOCALIZATION_INFO] = request.Game.Downloads.Languages,
            [ASSETBUNDLE_INFO] = request.Game.Downloads.Bundles,
        };

    /// <summary>Every answer tells the time.</summary>
    [Endpoint("get_server_time")]
    [Endpoint("health_check")]
    public static JObject Greet(Request request) => new();

    /// <summary>What players do stays on their machine.</summary>
    [Endpoint("analytics/track")]
    public static JObject DropEvents(Request request) => new();

    private static JObject Option(string key, string value) => new() { [KEY] = key, [VALUE] = value };
}
