using Korvat.Core;

namespace Talvo;

/// <summary>
/// The desktop has no platform services: no push message or link ever arrives, links are not shortened, and sign-in fails.
/// </summary>
public class LocalBackendSuite : IBackendSuite
{
    public Dispatch<object, string> DynamicLinkReceived { get; } = new();
    public Dispatch<object, IReadOnlyDictionary<string, string>> MessageReceived { get; } = new();
    public Dispatch<object, string> TokenReceived { get; } = new();

    public void Initialize() { }

    public virtual Task<DependencyStatus> CheckAndFixDependenciesAsync() => Task.FromResult(DependencyStatus.Available);

    public void EnableTokenRegistration() { }

    public Task RequestPermissionAsync() => Task.CompletedTask;

    public virtual Task SubscribeAsync(string topic) => Task.CompletedTask;

    public Task UnsubscribeAsync(string topic) => Task.CompletedTask;

    public virtual Task<(string Url, string[] Warnings)> GetShortLinkAsync(string link) => Task.FromResult<(string, string[])>((link, []));

    public virtual Task<AuthUser?> SignInWithCredentialAsync(string credential) => Task.FromResult<AuthUser?>(null);
}
