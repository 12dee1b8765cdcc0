/*
 * Answers the requests a client can make before it has a player: its configuration, and a ping
 * that serves both as clock and as health check. The configuration is built anew from the running
 * game's balance version and downloads, plus a few fixed options.
 */
using System.Reflection;
using Talvo.Server.Requests;

namespace Talvo.Server.Endpoints;

/// <summary>Endpoints that need no login: the handshake, the server time and the health check.</summary>
internal static class Connection
{
    private const string Name = "local";
    /// <summary>
    /// Numeric options are kept as text because Option writes its values as strings.
    /// </summary>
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
            [ASSET_URL] = request.AssetUrl,
            [LOCALIZATION_INFO] = request.Game.Downloads.Languages,
            [ASSETBUNDLE_INFO] = request.Game.Downloads.Bundles,
        };

    /// <summary>The body can be empty because the server time is added to every response.</summary>
    [Endpoint("get_server_time")]
    [Endpoint("health_check")]
    public static JObject Ping(Request request) => new();

    private static JObject Option(string key, string value) => new() { [KEY] = key, [VALUE] = value };
}
