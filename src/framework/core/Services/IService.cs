namespace Korvat.Core;

/// <summary>A service that the <see cref="ServiceLocator"/> can hold.</summary>
public interface IService
{
    /// <summary>Called once, right after the service entered the registry; the place to find other services.</summary>
    void Initialize();
}
