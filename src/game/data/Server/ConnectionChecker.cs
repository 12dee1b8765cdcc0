using Korvat.Client.Network;
using Korvat.Core;
using Korvat.Json;
using Korvat.Logging;
using Korvat.Network;
using Stage;
using Talvo.Definitions;

namespace Talvo;

/// <summary>Asks whether the game server answers, before something is begun that must not break off.</summary>
public class ConnectionChecker : IService
{
    private static readonly ILog _log = LogSystem.GetLogger<ConnectionChecker>();
    private IHttpService _httpService = null!;

    public void Initialize() => _httpService = ServiceLocator.Find<IHttpService>()!;

    public async Task<bool> IsConnected()
    {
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
        catch (Exception fault)
        {
            _log.Error("The server cannot be asked for its health: {0}", fault);
            return false;
        }
    }
}
