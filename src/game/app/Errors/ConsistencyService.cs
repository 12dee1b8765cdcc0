using Korvat.Client.Network;
using Korvat.Core;
using Korvat.Logging;
using Stage;
using Talvo.Definitions;
using Talvo.GUI;

namespace Talvo;

/// <summary>
/// Blocks the screen after a lost response to a request that changes the player, until the server is reachable and has sent the player's
/// current state. The request is then repeated. During a run it is repeated without that, because the run would go on behind the popup.
/// </summary>
public class ConsistencyService : IService
{
    private const float TimeBetweenChecks = 0.5f;

    private static readonly ILog _log = LogSystem.GetLogger<ConsistencyService>();

    private IHttpService _httpService = null!;
    private GUIService _guiService = null!;
    private ConnectionChecker _connectionChecker = null!;

    public void Initialize()
    {
        _guiService = ServiceLocator.Get<GUIService>();
        _httpService = ServiceLocator.Get<IHttpService>();
        _connectionChecker = ServiceLocator.Get<ConnectionChecker>();
        _httpService.NoResponseArrived.AddListener(ResolveInconsistencyAsync);
        _httpService.OnError.AddListener(ResolveNetworkError);
    }

    public bool IsCriticalRequest(HttpRequest request) => request.ChangesPlayer();

    private Task ResolveNetworkError(KorvatWebResponse response) =>
        response is { HttpRequest: { } request } && response.StatusCode.IsNetworkError()
            ? ResolveInconsistencyAsync(request)
            : Task.CompletedTask;

    /// <summary>Shows the connection message until the server is reachable.</summary>
    private async Task WaitForConnection()
    {
        while (!await _connectionChecker.IsConnected())
        {
            await _guiService.PopupMessage(ErrorHandler.CheckNetworkConnectionMessage, needCloseButton: true);
            await Wait.RealSeconds(TimeBetweenChecks);
        }
    }

    /// <summary>
    /// Requests the player's current state and retries until a response arrives. Bypasses the request queue, which is still blocked by the
    /// lost request.
    /// </summary>
    private async Task Refresh()
    {
        KorvatWebResponse response;
        do
        {
            await Wait.RealSeconds(TimeBetweenChecks);
            await WaitForConnection();
            response = await _httpService.SendNow(
                GameRequests.Create(ServerEndpointGroups.ACCOUNT, ServerEndpoints.REFRESH_CRIT_DATA, new())
            );
        } while (response.IsLost());
    }

    private async Task ResolveInconsistencyAsync(HttpRequest request)
    {
        if (!IsCriticalRequest(request) || _guiService.IsRunInForeground)
            return;
        try
        {
            await _guiService.WithWaitingPopup(Refresh);
        }
        catch (Exception exception)
        {
            _log.Error("Error when calling consistency endpoint. Exception: {0}", exception);
        }
    }
}
