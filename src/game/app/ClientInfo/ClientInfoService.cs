/*
 * Keeps one ClientBuildInfo for the lifetime of the service. The constructor fills in the client's
 * own build number, the setters add the server's values, and a listener on the HTTP service picks
 * up further fields from responses. Initialize attaches that listener, so the HTTP service must be
 * registered before it runs.
 */
using Korvat.Client.Network;
using Korvat.Core;
using Korvat.Logging;
using Stage;
using Talvo.Definitions;

namespace Talvo;

/// <summary>The client's build and the server environment that it is connected to. Any response may update some of the fields.</summary>
public class ClientInfoService : IService
{
    private readonly ClientBuildInfo _clientBuildInfo = new();
    /// <summary>
    /// Nullable so that "not set yet" can be told apart from the enum's default value, which the
    /// copy in ClientBuildInfo cannot express.
    /// </summary>
    private EnvironmentType? _environmentType;
    private IHttpService _httpService = null!;

    public ClientInfoService() => _clientBuildInfo.BuildNumber = GetBuildNumber();

    /// <summary>Id of the balance that the server assigned to this player.</summary>
    public int BalanceId { get; set; }
    public bool IsAbTest { get; set; }
    public bool IsTestUser { get; set; }

    /// <summary>The server treats the desktop client as this platform.</summary>
    public Platform Platform => Platform.Android;

    public void Initialize()
    {
        _httpService = ServiceLocator.Get<IHttpService>();
        _httpService.OnResponseArrived.AddListener(OnHTTPResponseArrived);
    }

    public string GetBuildNumber()
    {
        Log.Debug("BUILD VERSION: {0}", Application.Version);
        return Application.Version;
    }

    /// <summary>
    /// Hands out the live instance, not a copy: later setter calls and responses show up in it, and
    /// a caller's changes affect this service.
    /// </summary>
    public ClientBuildInfo GetBuildInfo() => _clientBuildInfo;

    public void SetBalanceVersion(string? version) => _clientBuildInfo.BalanceVersion = version ?? "";

    public void SetServerBuildNumber(string? buildNumber) => _clientBuildInfo.ServerBuildNumber = buildNumber ?? "";

    public void SetEnvironmentId(string? id) => _clientBuildInfo.EnvironmentId = id ?? "";

    public string GetEnvironmentId() => _clientBuildInfo.EnvironmentId;

    public void SetEnvironmentType(EnvironmentType environmentType)
    {
        _environmentType = environmentType;
        _clientBuildInfo.EnvironmentType = environmentType;
    }

    /// <summary>Available after the handshake.</summary>
    public EnvironmentType GetEnvironmentType()
    {
        // The log entry only explains the failure: reading Value on the next line still throws
        // InvalidOperationException while the type is unset.
        if (_environmentType is null)
            Log.Error("Client info service didn't set the _environmentType yet.");
        return _environmentType!.Value;
    }

    private Task OnHTTPResponseArrived(KorvatWebResponse response)
    {
        // A response without a JSON body changes nothing. Below, each field is handled on its own,
        // and a missing key keeps the value from an earlier response.
        if (response.GetJson() is not { } json)
            return Task.CompletedTask;
        if (json.TryGetValue(ServerFields.BUILD_NUMBER, out var buildNumber))
            SetServerBuildNumber($"{buildNumber}");
        if (json.TryGetValue(ServerFields.BALANCE_ID, out var balanceId))
        {
            // The id goes to the HTTP service as a default parameter as well as into the property,
            // so both must change together.
            _httpService.AddDefaultParam(ServerFields.BALANCE_ID, balanceId);
            BalanceId = balanceId;
        }
        if (json.TryGetValue(ServerFields.ACCOUNT_STATE, out var state))
            IsTestUser = (AccountState)(int)state == AccountState.TEST;
        if (json.TryGetValue(ServerFields.IS_AB_TEST, out var isAbTest))
            IsAbTest = isAbTest.AsBool(false);
        return Task.CompletedTask;
    }
}
