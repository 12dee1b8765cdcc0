using Korvat.Client.Network;
using Korvat.Core;
using Stage;
using Talvo.Definitions;

namespace Talvo;

/// <summary>
/// Links the account to a platform identity, so that it can be restored on other devices. The desktop has no sign-in, so the identity stays
/// empty.
/// </summary>
public class TalvoSocialService : Script, IService
{
    /// <summary>Authenticates the identity to the game server; empty when signed out.</summary>
    public string UserAuthToken { get; protected set; } = "";

    /// <summary>True if the account is linked to an identity.</summary>
    public bool IsLoggedIn { get; set; }

    public virtual void Initialize() => ServiceLocator.Get<IHttpService>().OnResponseArrived.AddListener(OnHTTPResponseArrived);

    public virtual Task<bool> SignIn() => Task.FromResult(false);

    public virtual Task SignOut()
    {
        UserAuthToken = "";
        return Task.CompletedTask;
    }

    /// <summary>Empty when signed out.</summary>
    public virtual string GetUserName() => "";

    public void SetSocialSynchronizedPlayerPref(bool isSynchronized) =>
        Preferences.SetString(PlayerPrefKeys.IS_SOCIAL_SYNCHRONISED, $"{isSynchronized}");

    public bool GetSocialSynchronizedPlayerPref() =>
        bool.TryParse(Preferences.GetString(PlayerPrefKeys.IS_SOCIAL_SYNCHRONISED), out var isSynchronized) && isSynchronized;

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
