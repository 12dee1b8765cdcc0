/*
 * Answers whether the game server responds by posting an empty JSON object to its health check
 * endpoint. Every failure inside the request ends as false, so callers need no exception handling
 * for it.
 */
using Korvat.Client.Network;
using Korvat.Core;
using Korvat.Json;
using Korvat.Logging;
using Korvat.Network;
using Stage;
using Talvo.Definitions;

namespace Talvo;

/// <summary>Checks that the game server is reachable before an operation that must not be interrupted.</summary>
public class ConnectionChecker : IService
{
    private static readonly ILog _log = LogSystem.GetLogger<ConnectionChecker>();
    private IHttpService _httpService = null!;

    /// <summary>
    /// Must run before IsConnected; without the service the request throws inside the try block and
    /// the result is false.
    /// </summary>
    public void Initialize() => _httpService = ServiceLocator.Get<IHttpService>();

    public async Task<bool> IsConnected()
    {
        // Without a network the answer is known, so no request is sent and nothing is logged.
        if (!Device.HasNetwork)
            return false;
        try
        {
            var response = await _httpService.PostAsync(
                new(ServerEndpoints.HEALTH_CHECK, new JObject(), HttpContentType.Json),
                sendDefaultParams: false,
                sendDefaultHostHeader: true,
                throwException: false,
                HttpContentType.None
            );
            return response.Success;
        }
        catch (Exception exception)
        {
            _log.Error("The health check failed: {0}", exception);
            return false;
        }
    }
}
