using Korvat.Json;

namespace Korvat.Social;

/// <summary>The adapter of a social network.</summary>
public interface ISocialNetwork
{
    /// <summary>Called by whoever registers the adapter.</summary>
    void Init();

    /// <param name="OnResult">Gets whether it worked, and a message.</param>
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
