using Korvat.Client.Network;
using Korvat.Core;
using Stage;
using Talvo.Definitions;

namespace Talvo;

/// <summary>
/// Ties the player's account to an identity on the platform, by which it is found on other devices. A desktop has none:
/// nobody can sign in, and the identity stays empty.
/// </summary>
public class TalvoSocialService : Script, IService
{
    /// <summary>Proves the identity to the game server; empty without one.</summary>
    public string UserAuthToken { get; protected set; } = "";

    /// <summary>Whether the account is tied to an identity.</summary>
    public bool IsLoggedIn { get; set; }

    public virtual void Initialize() => ServiceLocator.Find<IHttpService>()!.OnResponseArrived.AddListener(OnHTTPResponseArrived);

    public virtual Task<bool> SignIn() => Task.FromResult(false);

    public virtual Task SignOut()
    {
        UserAuthToken = "";
        return Task.CompletedTask;
    }

    /// <summary>Empty for who is not signed in.</summary>
    public virtual string GetUserName() => "";

    public void SetSocialSynchronizedPlayerPref(bool isSynchronized) =>
        Preferences.SetText(PlayerPrefKeys.IS_SOCIAL_SYNCHRONISED, $"{isSynchronized}");

    public bool GetSocialSynchronizedPlayerPref() =>
        bool.TryParse(Preferences.GetText(PlayerPrefKeys.IS_SOCIAL_SYNCHRONISED), out var isSynchronized) && isSynchronized;

    private Task OnHTTPResponseArrived(KorvatWebResponse response)
    {
        if (response.GetAnswer()?.TryGetValue(ServerFields.IS_SOCIAL_SYNCHRONISED, out var isSynchronized) == true)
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
