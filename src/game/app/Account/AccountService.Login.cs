using Korvat.Core;
using Korvat.Json;
using Korvat.Localization;
using Korvat.Logging;
using Korvat.Model;
using Korvat.Security;
using Stage;
using Talvo.Data;
using Talvo.Definitions;
using Talvo.Player;

namespace Talvo;

/// <content>The start-up steps that need an account. The loader retries each step until it succeeds.</content>
public partial class AccountService
{
    /// <summary>True until the server has moved the social identity from its old account to the new one.</summary>
    private bool _needsSwap;

    /// <summary>Registers the player if there is no account yet, then logs in.</summary>
    /// <exception cref="DataLoaderException">The request failed.</exception>
    public async Task LoginAsync()
    {
        Guid = FindSavedAccount();
        UserID = long.TryParse(SecuredPlayerPrefs.GetString(PlayerPrefKeys.LOGIN_ID, ""), out var id) ? id : -1;
        var isRestart = bool.TryParse(Preferences.GetString(PlayerPrefKeys.IS_RESTART), out var stored) && stored;
        Preferences.Delete(PlayerPrefKeys.IS_RESTART);

        if (Guid.Length == 0)
            await FindOrCreateAccount();
        else if (!isRestart && _socialService.GetSocialSynchronizedPlayerPref() && await _socialService.SignIn())
            Guid = await GetGuidFromAuthToken(_socialService.UserAuthToken) ?? Guid;
        await Login(new());
        if (_needsSwap)
            await SwapSocialAccounts(_socialService.UserAuthToken);
        _needsSwap = false;
    }

    /// <summary>Downloads the player's progress. The balance must be loaded first.</summary>
    /// <exception cref="DataLoaderException">The request failed.</exception>
    public async Task LoadUserData()
    {
        Log.Debug("LoadUserData");
        var language = _localizationService.SelectedLanguage.Name;
        if (language == LocalizationService.DEFAULT_LOCALIZATION)
            language = "English";
        UserService.InitInventory();
        var response = await _httpService.Send(
            ServerEndpointGroups.ACCOUNT,
            ServerEndpoints.GET_USER_PROGRESS,
            new() { [ServerFields.LANGUAGE] = language.ToLowerInvariant() }
        );
        var progress = response.GetJson() ?? throw new DataLoaderException("User data downloading failed!\n\nTry Again?", response);
        await UserService.Me.Refresh(progress);
        await RestoreSelectedCharacter(UserService.Me);
        UserService.OnLoggedIn(progress);
        OnUserLoggedIn.Raise();
    }

    /// <summary>
    /// Earlier versions selected the agent that a mission required, and stored the player's choice until the run was over.
    /// </summary>
    private static async Task RestoreSelectedCharacter(MyUserData me)
    {
        var key = EnvironmentPrefixGenerator.AddEnvironmentPrefix("replaced_character");
        if (me.Inventory.GetCharaterSkin((uint)SecuredPlayerPrefs.GetInt(key, 0)) is { } own)
            await me.Settings.SetSelectedCharacter(own);
        SecuredPlayerPrefs.DeleteKey(key);
    }

    /// <summary>
    /// Returns the GUID to log in with, or an empty string for a new player. The local server's accounts take precedence over the
    /// preferences, so losing the preferences or their key never loses the player.
    /// </summary>
    private static string FindSavedAccount()
    {
        var stored = SecuredPlayerPrefs.GetString(PlayerPrefKeys.LOGIN_GUID, "");
        var accounts = Framework.Config?[ServerFields.CONFIGURATION_ACCOUNTS].AsArray() ?? JArray.Empty;
        return accounts.Count == 0 || accounts.Contains(stored) ? stored : accounts[0].AsString();
    }

    /// <summary>
    /// Asks for the player's age. Then offers to load the account that the social identity is linked to, or registers a new one.
    /// </summary>
    private async Task FindOrCreateAccount()
    {
        var age = await GuiService.ShowAgeGate();
        await _socialService.SignIn();
        Guid = await GetGuidFromAuthToken(_socialService.UserAuthToken) ?? "";
        _needsSwap = Guid.Length > 0 && !await LoadOldProfile();
        if (Guid.Length == 0 || _needsSwap)
            await Register(CreateRegistrationBody(age, _needsSwap));
    }

    private Task<bool> LoadOldProfile() => GuiService.ShowYesNoPopup(_localizationService.Localize(LocalizationKeys.LOADOLDPROFILE));

    /// <param name="needSwapAccount">True if the social identity is linked to another account; its token is then left out.</param>
    private JObject CreateRegistrationBody(int age, bool needSwapAccount)
    {
        JObject body = new()
        {
            [ServerFields.NAME] = _socialService.GetUserName(),
            [ServerFields.LANGUAGE] = (int)Device.Language,
            [ServerFields.AGE] = age,
        };
        if (!needSwapAccount)
            body[ServerFields.SOCIAL_TOKEN] = _socialService.UserAuthToken;
        return body;
    }

    private async Task Register(JObject body)
    {
        var response = await _httpService.Send(ServerEndpointGroups.ACCOUNT, ServerEndpoints.REGISTER, body);
        if (!response.Success)
            throw new DataLoaderException("Registration Failed!\n\nTry Again?", response);
        Log.Debug("AccountController, OnRegisterSuccess");
    }

    private async Task Login(JObject body)
    {
        _httpService.AddDefaultParam(ServerFields.GUID, Guid);
        var response = await _httpService.Send(ServerEndpointGroups.ACCOUNT, ServerEndpoints.LOGIN, body);
        UserService.Init(UserID);
        var player = response.GetJson() ?? throw new DataLoaderException("Login Failed!\n\nTry Again?", response);
        await UserService.Me.Refresh(player);
        UserService.Me.SetPlayerStats(player);
        UserService.Me.RestoredFrom = player[ServerFields.RESTORED_FROM].AsDate();
    }
}
