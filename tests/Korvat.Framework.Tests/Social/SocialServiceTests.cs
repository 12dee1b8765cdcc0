/*
 * Checks that the social service forwards login and logout to the network registered for the given
 * kind. The nested Network keeps a login flag and answers at once through the callback, so the
 * test can see which object was reached.
 */
using Korvat.Definitions;
using Korvat.Json;
using Korvat.Social;

namespace Korvat.Tests;

public sealed class SocialServiceTests
{
    [Fact]
    public void Signing_in_and_out_goes_to_the_network_of_that_kind()
    {
        var social = new SocialService();
        var network = new Network();
        var results = new List<string>();
        social.AddNetworks(new() { [eSocialNetwork.Editor] = network });
        // A kind can be registered once. The login below still reaches the first network, so the
        // refused one did not replace it.
        Assert.Throws<ArgumentException>(() => social.AddNetwork(eSocialNetwork.Editor, new Network()));

        social.Login(eSocialNetwork.Editor, (success, message) => results.Add($"{success} {message}"));
        Assert.True(network.IsLoggedIn());
        social.Logout(eSocialNetwork.Editor);
        Assert.False(network.IsLoggedIn());
        social.Login(eSocialNetwork.Twitter, (success, message) => results.Add($"{success} {message}"));
        // For a kind without a network the callback gets a failure; a missing callback and a
        // logout are accepted silently.
        social.Login(eSocialNetwork.Twitter, null);
        social.Logout(eSocialNetwork.Twitter);

        Assert.Equal(["True hello", "False network not available"], results);
    }

    private sealed class Network : ISocialNetwork
    {
        private bool _isLoggedIn;

        public void Init() { }

        public void Login(Action<bool, string>? OnResult)
        {
            _isLoggedIn = true;
            OnResult?.Invoke(true, "hello");
        }

        public void Logout() => _isLoggedIn = false;

        public bool IsLoggedIn() => _isLoggedIn;

        public void Post(JObject postData) { }

        public void GetProfileInfo(Action<JObject> OnResult) { }

        public void GetFriends(Action<List<JObject>> OnResult) { }

        public string GetID() => "";

        public void GetProfilePicture(Action<byte[]> OnResult) { }

        public string GetName() => "";
    }
}
