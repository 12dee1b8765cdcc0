using Korvat.Client.Network;
using Korvat.Core;
using Korvat.Localization;
using Korvat.Logging;
using Korvat.Security;
using Talvo.Data;
using Talvo.Definitions;
using Talvo.GUI;

namespace Talvo;

/// <summary>
/// The player's account on the game server. The GUID is the only login credential, so it is stored encrypted and sent nowhere else. Any
/// response may update the account fields.
/// </summary>
public partial class AccountService : IService
{
    private IHttpService _httpService = null!;
    private TalvoSocialService _socialService = null!;
    private ClientInfoService _clientInfoService = null!;
    private LocalizationService _localizationService = null!;

    /// <summary>-1 until the server has sent it.</summary>
    public long UserID { get; private set; } = -1;

    /// <summary>Empty until the player has an account.</summary>
    public string Guid { get; private set; } = "";
    public bool IsTestAccount { get; private set; }

    /// <summary>Path of the player's balance file on the asset server.</summary>
    public string BalanceFilePath { get; private set; } = "";
    public bool IsProduction => _clientInfoService.GetEnvironmentType() == EnvironmentType.PRODUCTION;

    /// <summary>Raised after the player's progress has been loaded.</summary>
    public Dispatch OnUserLoggedIn { get; } = new();

    private UserService UserService => ServiceLocator.Get<UserService>();
    private GUIService GuiService => ServiceLocator.Get<GUIService>();

    public void Initialize()
    {
        _httpService = ServiceLocator.Get<IHttpService>();
        _socialService = ServiceLocator.Get<TalvoSocialService>();
        _clientInfoService = ServiceLocator.Get<ClientInfoService>();
        _localizationService = ServiceLocator.Get<LocalizationService>();
    }

    /// <summary>Call after the handshake, whose response the caller passes to <see cref="OnHTTPResponseArrived"/> directly.</summary>
    public void SetupListenerToHTTPResponse() => _httpService.OnResponseArrived.AddListener(OnHTTPResponseArrived);

    public Task OnHTTPResponseArrived(KorvatWebResponse response)
    {
        if (response.GetJson() is not { } json)
            return Task.CompletedTask;
        if (json[ServerFields.GUID].AsString() is { Length: > 0 } guid)
        {
            Guid = guid;
            SecuredPlayerPrefs.SetString(PlayerPrefKeys.LOGIN_GUID, Guid);
            _httpService.AddDefaultParam(ServerFields.GUID, Guid);
        }
        if (json.TryGetValue(ServerFields.USER_ID, out var userId))
        {
            UserID = userId.AsLong(-1);
            SecuredPlayerPrefs.SetString(PlayerPrefKeys.LOGIN_ID, $"{UserID}");
        }
        if (json.TryGetValue(ServerFields.BALANCE_FILE_PATH, out var balanceFilePath))
            BalanceFilePath = balanceFilePath.AsString();
        if (json.TryGetValue(ServerFields.USER_ACCESSTOKEN, out var token))
            _httpService.AddDefaultParam(ServerFields.USER_ACCESSTOKEN, token);
        if (json.TryGetValue(ServerFields.ACCOUNT_STATE, out var state))
            IsTestAccount = (AccountState)state.AsInt((int)AccountState.NORMAL) == AccountState.TEST;
        return Task.CompletedTask;
    }

    /// <summary>Requests a re-evaluation of the player's special offers.</summary>
    public async Task UpdatSpecialOffers()
    {
        Log.Debug("UpdatSpecialOffers");
        var response = await _httpService.Send(ServerEndpointGroups.SPECIAL_OFFERS, ServerEndpoints.UPDATE_SPECIAL_OFFER, new());
        if (response.GetJson() is { } json)
            UserService.OnRefresh(json);
    }

    public static class PlayerPrefKeys
    {
        public static string IS_RESTART => EnvironmentPrefixGenerator.AddEnvironmentPrefix("is_restart");
        public static string LOGIN_GUID => EnvironmentPrefixGenerator.AddEnvironmentPrefix("Login_GUID");
        public static string LOGIN_ID => EnvironmentPrefixGenerator.AddEnvironmentPrefix("Login_UserID");
    }
}
