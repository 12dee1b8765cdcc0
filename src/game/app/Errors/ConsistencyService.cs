using Korvat.Client.Network;
using Korvat.Core;
using Korvat.Logging;
using Stage;
using Talvo.Definitions;
using Talvo.GUI;

namespace Talvo;

/// <summary>
/// Resynchronizes the player's state after a lost response to a request that changes the inventory. It waits for the connection and
/// refreshes the critical data before the original caller continues.
/// </summary>
public class ConsistencyService : IService
{
    private const float TimeBetweenChecks = 0.5f;

    private static readonly ILog _log = LogSystem.GetLogger<ConsistencyService>();

    /// <summary>Endpoint names without their group prefix, unless the name alone is ambiguous.</summary>
    private readonly List<string> _criticalEndpoints =
    [
        ServerEndpoints.BUY_AND_USE_ITEM,
        ServerEndpoints.BUY_CHARACTER,
        ServerEndpoints.BUY_DAILY_DEAL,
        ServerEndpoints.BUY_ITEM,
        ServerEndpoints.BUY_SPECIAL_OFFER,
        ServerEndpoints.CLAIM_ACHIEVEMENT,
        ServerEndpoints.CLAIM_ATTACHMENTS,
        ServerEndpoints.CLAIM_DAILY_TASK,
        ServerEndpoints.CLAIM_DAILY_TASK_REWARD,
        ServerEndpoints.COMPLETE_LEVEL,
        ServerEndpoints.DEEPLINK_VIEW,
        ServerEndpoints.ENDLESS_EVENT_CLAIM_REWARD,
        ServerEndpoints.ENDLESS_EVENT_SEND_SCORE,
        ServerEndpoints.ENERGY_USE_ENDLESS,
        ServerEndpoints.ENERGY_USE_EPISODE,
        ServerEndpoints.EPISODE_AUTORUN,
        ServerEndpoints.EPISODE_CLAIM_REWARD,
        ServerEndpoints.GET_ADVERTISEMENT_REWARD,
        ServerEndpoints.LEVEL_UP,
        ServerEndpoints.PURCHASE_UPDATE,
        ServerEndpoints.UPGRADE_ITEM,
        ServerEndpoints.USE_ITEM,
        $"{ServerEndpointGroups.DAILY_LOGIN_REWARD}/{ServerEndpoints.GET_DAILY_LOGIN_REWARD}",
    ];
    private IHttpService _httpService = null!;
    private GUIService _guiService = null!;
    private ConnectionChecker _connectionChecker = null!;

    /// <summary>Raised after the refresh with the lost request, which the server may have run. Its caller awaits the listeners.</summary>
    public DispatchAsync<HttpRequest> Resynchronized { get; } = new();

    public void Initialize()
    {
        _guiService = ServiceLocator.Get<GUIService>();
        _httpService = ServiceLocator.Get<IHttpService>();
        _connectionChecker = ServiceLocator.Get<ConnectionChecker>();
        _httpService.NoResponseArrived.AddListener(ResolveInconsistencyAsync);
        _httpService.OnError.AddListener(ResolveNetworkError);
    }

    public bool IsCriticalRequest(HttpRequest request) =>
        request.Endpoint is { } endpoint
        && (_criticalEndpoints.Contains(endpoint) || _criticalEndpoints.Contains(endpoint[(endpoint.IndexOf('/') + 1)..]));

    /// <summary>Shows the connection message until the server is reachable.</summary>
    public async Task WaitForConnection()
    {
        while (!await _connectionChecker.IsConnected())
        {
            await _guiService.PopupMessage(ErrorHandler.CheckNetworkConnectionMessage, needCloseButton: true);
            await Wait.RealSeconds(TimeBetweenChecks);
        }
    }

    private Task ResolveNetworkError(KorvatWebResponse response) =>
        response is { HttpRequest: { } request } && response.StatusCode.IsNetworkError()
            ? ResolveInconsistencyAsync(request)
            : Task.CompletedTask;

    /// <summary>Repeats the refresh while its own response is lost. Otherwise the player would go on with an outdated inventory.</summary>
    private async Task Refresh()
    {
        KorvatWebResponse response;
        do
        {
            await Wait.RealSeconds(TimeBetweenChecks);
            await WaitForConnection();
            response = await _httpService.Send(ServerEndpointGroups.ACCOUNT, ServerEndpoints.REFRESH_CRIT_DATA, new());
        } while (response.IsLost());
    }

    private async Task ResolveInconsistencyAsync(HttpRequest request)
    {
        if (!IsCriticalRequest(request))
            return;
        try
        {
            await _guiService.WithWaitingPopup(async () =>
            {
                await Refresh();
                await Resynchronized.RaiseAsync(request);
            });
        }
        catch (Exception exception)
        {
            _log.Error("Error when calling consistency endpoint. Exception: {0}", exception);
        }
    }
}
