/*
 * Answers each request on the spot from the device's installation id and the machine name. Login
 * and Logout only flip a flag that IsLoggedIn reports; the profile, friends and picture requests
 * don't check it, so they answer the same before and after a login.
 */
using Korvat.Json;
using Stage;

namespace Talvo;

/// <summary>A fake social network for development whose profile is made of device data.</summary>
public sealed class EditorSocialNetwork
{
    private bool _isLoggedIn;

    public EditorSocialNetwork() => Init();

    public void Init() => EngineLog.Write("EditorSocialNetwork: Init");

    /// <summary>Logs in immediately; the callback is not called.</summary>
    public void Login(Action<bool>? callback)
    {
        EngineLog.Write("EditorSocialNetwork: Login");
        _isLoggedIn = true;
    }

    public void Logout()
    {
        EngineLog.Write("EditorSocialNetwork: Logout");
        _isLoggedIn = false;
    }

    public bool IsLoggedIn() => _isLoggedIn;

    public void Post(JObject data) => EngineLog.Write("EditorSocialNetwork: Post");

    public void GetProfileInfo(Action<JObject> callback) =>
        callback(
            new()
            {
                ["name"] = GetName(),
                ["id"] = GetID(),
                ["email"] = $"{GetID()}@talvo.example",
            }
        );

    /// <summary>
    /// Calls back synchronously with an empty list rather than null, so the caller can enumerate
    /// it.
    /// </summary>
    public void GetFriends(Action<List<JObject>> callback) => callback([]);

    public string GetID() => Device.InstallationId;

    public void GetProfilePicture(Action<Texture?> callback) => callback(null);

    public string GetName() => Environment.MachineName;
}
