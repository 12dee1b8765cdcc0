using Korvat.Json;

namespace Korvat.Social;

/// <summary>Adapter for a social network.</summary>
public interface ISocialNetwork
{
    /// <summary>Called by the code that registers the adapter.</summary>
    void Init();

    /// <param name="OnResult">Receives a success flag and a message.</param>
    void Login(Action<bool, string>? OnResult);

    void Logout();

    bool IsLoggedIn();

    void Post(JObject postData);

    void GetProfileInfo(Action<JObject> OnResult);

    void GetFriends(Action<List<JObject>> OnResult);

    string GetID();

    void GetProfilePicture(Action<byte[]> OnResult);

    string GetName();
}
