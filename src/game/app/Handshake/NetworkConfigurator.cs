/*
 * Connects the client to its server before other requests rely on the configuration.
 * ConfigureAsync points the HTTP service at the address from the application config and repeats
 * the request until it succeeds. ApplyConfiguration then spreads the response over shared
 * services: request defaults and host header, balance version, environment id, server time, global
 * options and the analytics session timeout. Those services must be registered and the application
 * config loaded beforehand.
 */
using Korvat.Analytics;
using Korvat.Client.Network;
using Korvat.Core;
using Korvat.GUIEngine;
using Korvat.Json;
using Korvat.Logging;
using Talvo.Definitions;
using Talvo.GUI;

namespace Talvo;

/// <summary>
/// Performs the handshake: sends the client build, applies the returned configuration and sets the default parameters of later requests.
/// </summary>
public class NetworkConfigurator(NetworkConfiguration configuration)
{
    /// <summary>
    /// In seconds; passed as the fallback for when the server's options hold no timeout.
    /// </summary>
    private const int DefaultSessionTimeOut = 360;

    private readonly NetworkConfiguration _configuration = configuration;

    /// <summary>Read from the application config.</summary>
    public static string ServerAddress
    {
        get
        {
            var connection = Framework.Config![ConfigFields.CONNECTION];
            return $"{connection[ServerFields.CONFIGURATION_SERVER_URL]}:{connection[ServerFields.CONFIGURATION_SERVER_PORT]}";
        }
    }

    /// <summary>Retries until the handshake succeeds. An outdated build stays blocked behind a message.</summary>
    public async Task<KorvatWebResponse> ConfigureAsync()
    {
        var client = ServiceLocator.Get<ClientInfoService>();
        var http = ServiceLocator.Get<IHttpService>();
        var gui = ServiceLocator.Get<GUIService>();
        // Platform and build number are sent explicitly, because they become default parameters
        // only after a successful handshake.
        JObject body = new()
        {
            [ServerFields.PLATFORM] = $"{(int)client.Platform}",
            [ServerFields.BUILD_NUMBER] = client.GetBuildInfo().BuildNumber,
        };
        // Replaces the header that an earlier handshake may have set; the new one is known only
        // from the response.
        http.DefaultHostHeader = "";
        http.HostName = ServerAddress;
        Log.Debug("{0}", http.HostName);

        KorvatWebResponse response;
        while (!(response = await http.Send(group: null, ServerEndpoints.GET_CLIENT_CONFIGURATION, body)).Success)
        {
            // A failure without a JSON object, such as a lost connection, does not count as
            // outdated, so its popup keeps the close button.
            var isOutdated =
                response.Content?.Data is JObject error
                && error[ServerFields.ERROR_CODE].AsInt() == (int)TalvoServerErrorCode.ClientNotActive;
            if (isOutdated)
                ServiceLocator.Get<GUIManager>().SetAllInputEnabled(false);
            // Awaiting the popup holds back the next attempt, so failures do not cause a rapid
            // series of requests.
            await gui.PopupResponseError(response, null, needCloseButton: !isOutdated);
        }
        ApplyConfiguration(response.Content!.Data.AsObject(), client, http);
        return response;
    }

    private static void ApplyConfiguration(JObject json, ClientInfoService client, IHttpService http)
    {
        http.AddDefaultParam(ServerFields.PLATFORM, (int)client.Platform);
        http.AddDefaultParam(ServerFields.ENVIRONMENT_ID, json[ServerFields.ENVIRONMENT_ID]);
        http.AddDefaultParam(ServerFields.BUILD_NUMBER, client.GetBuildInfo().BuildNumber);
        http.DefaultHostHeader = json[ServerFields.HOST].AsString();
        client.SetBalanceVersion($"{json[ServerFields.BALANCE_INFO][ServerFields.BALANCE_VERSION]}");
        client.SetEnvironmentId($"{json[ServerFields.ENVIRONMENT_ID]}");
        ServiceLocator.Get<TimeService>().SetServerTime(json[ServerFields.SERVER_TIME].AsLong(0));
        // The options may be absent. The analytics timeout then keeps its current value, while
        // everything above has already been applied.
        if (!json.TryGetValue(ServerFields.GLOBAL_OPTIONS, out var options))
            return;
        var globalOptions = ServiceLocator.Get<GlobalOptionsService>();
        // Must precede the timeout lookup below, which reads from the parsed options.
        globalOptions.ParseOptions(options.AsArray());
        KorvatAnalytics.SharedInstance.TimeoutSecondsForNewSession = globalOptions.GetIntValue(
            GlobalOptionKeys.ANALYTICS_SESSION_TIMEOUT_SEC,
            DefaultSessionTimeOut
        );
    }
}
