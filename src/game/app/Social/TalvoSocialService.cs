using Korvat.Client.Network;
using Korvat.Core;
using Korvat.Logging;
using Stage;
using Talvo.Definitions;

namespace Talvo;

/// <summary>
/// Signs the player in with a platform identity, by which the account can be restored on other devices. The platform's sign-in yields a
/// credential, which the authentication backend exchanges for a user.
/// </summary>
public class TalvoSocialService : Script, IService
{
    /// <summary>Null when signed out.</summary>
    private AuthUser? authUser;

    /// <summary>Authenticates the identity to the game server; empty when signed out.</summary>
    public string UserAuthToken { get; protected set; } = "";

    /// <summary>True if the account is linked to an identity.</summary>
    public bool IsLoggedIn { get; set; }

    internal BaseSocialAccountManager SocialAccountManager { get; set; } = null!;

    public void Initialize() => ServiceLocator.Get<IHttpService>().OnResponseArrived.AddListener(OnHTTPResponseArrived);

    /// <summary>A failure on the platform keeps the current user; a failure in the backend signs the player out.</summary>
    public virtual async Task<bool> SignIn()
    {
        if (!await SocialAccountManager.SignIn())
        {
            Log.Debug("Social LOGIN error! ");
            return false;
        }
        if (await LoginToAuthBackend())
        {
            UserAuthToken = authUser!.IdToken;
            return true;
        }
        Log.Debug("The login to the authentication backend failed.");
        await SignOut();
        return false;
    }

    public Task SignOut()
    {
        SocialAccountManager.SignOut();
        authUser = null;
        UserAuthToken = "";
        return Task.CompletedTask;
    }

    /// <summary>Empty when signed out.</summary>
    public string GetUserName() => authUser?.DisplayName ?? "";

    public void SetSocialSynchronizedPlayerPref(bool isSynchronized) =>
        Preferences.SetString(PlayerPrefKeys.IS_SOCIAL_SYNCHRONISED, $"{isSynchronized}");

    public bool GetSocialSynchronizedPlayerPref() =>
        bool.TryParse(Preferences.GetString(PlayerPrefKeys.IS_SOCIAL_SYNCHRONISED), out var isSynchronized) && isSynchronized;

    protected override void OnAwake() => SocialAccountManager = SceneObject.Add<GamesSignInAccountManager>();

    private async Task<bool> LoginToAuthBackend()
    {
        if (!SocialAccountManager.CanLogInToAuthBackend)
            return false;
        authUser = await ServiceLocator.Get<IBackendSuite>().SignInWithCredentialAsync(await SocialAccountManager.GetCredentials());
        if (authUser is not null)
            Log.Info("Signed in as {0} ({1}).", authUser.DisplayName, authUser.UserId);
        return authUser is not null;
    }

    private Task OnHTTPResponseArrived(KorvatWebResponse response)
    {
        if (response.GetJson()?.TryGetValue(ServerFields.IS_SOCIAL_SYNCHRONISED, out var isSynchronized) == true)
        {
            IsLoggedIn = isSynchronized;
            SetSocialSynchronizedPlayerPref(IsLoggedIn);
        }
        return Task.CompletedTask;
    }

    public static class PlayerPrefKeys
    {
        public const string IS_SOCIAL_SYNCHRONISED = "iss";
    }
}
