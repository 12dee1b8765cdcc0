using Korvat.Core;
using Korvat.Definitions;

namespace Korvat.Social;

/// <summary>Logs in to and out of the registered social networks.</summary>
public sealed class SocialService : IService
{
    private readonly Dictionary<eSocialNetwork, ISocialNetwork> _networks = [];

    public void Initialize() { }

    /// <exception cref="ArgumentException">The network already has an adapter.</exception>
    public void AddNetwork(eSocialNetwork networkID, ISocialNetwork network) => _networks.Add(networkID, network);

    public void AddNetworks(Dictionary<eSocialNetwork, ISocialNetwork> networks)
    {
        foreach (var (networkID, network) in networks)
            AddNetwork(networkID, network);
    }

    public bool IsNetworkAvailable(eSocialNetwork network) => _networks.ContainsKey(network);

    public void Login(eSocialNetwork network, Action<bool, string>? OnResult)
    {
        if (_networks.TryGetValue(network, out var adapter))
            adapter.Login(OnResult);
        else
            OnResult?.Invoke(false, "network not available");
    }

    public void Logout(eSocialNetwork network) => _networks.GetValueOrDefault(network)?.Logout();
}
