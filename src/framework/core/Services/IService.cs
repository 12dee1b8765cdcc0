namespace Korvat.Core;

/// <summary>A service that can be bound in the <see cref="ServiceLocator"/>.</summary>
public interface IService
{
    /// <summary>Called once, right after the service is registered. Look up other services here.</summary>
    void Initialize();
}
