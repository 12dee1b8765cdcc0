using Korvat.Core;

namespace Talvo;

/// <summary>The platform's online services: push messaging, dynamic links and authentication. Events carry their sender first.</summary>
public interface IBackendSuite : IService
{
    /// <summary>Carries the link that was opened on the device.</summary>
    Dispatch<object, string> DynamicLinkReceived { get; }

    /// <summary>Carries the data of a push message.</summary>
    Dispatch<object, IReadOnlyDictionary<string, string>> MessageReceived { get; }

    /// <summary>Carries the device's push registration token.</summary>
    Dispatch<object, string> TokenReceived { get; }

    Task<DependencyStatus> CheckAndFixDependenciesAsync();
    void EnableTokenRegistration();
    Task RequestPermissionAsync();
    Task SubscribeAsync(string topic);
    Task UnsubscribeAsync(string topic);
    Task<(string Url, string[] Warnings)> GetShortLinkAsync(string link);

    /// <summary>Exchanges a platform credential for a user. Returns null if the sign-in fails or is cancelled.</summary>
    Task<AuthUser?> SignInWithCredentialAsync(string credential);
}

public enum DependencyStatus
{
    UnavailableOther,
    Available,
}

/// <param name="IdToken">Authenticates the user to the game server.</param>
public sealed record AuthUser(string UserId, string DisplayName, string IdToken);
