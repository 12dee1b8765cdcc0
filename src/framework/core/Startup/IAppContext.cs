namespace Korvat.Core;

/// <summary>The application's lifecycle callbacks.</summary>
public interface IAppContext
{
    /// <summary>Called by the application after the framework is initialized.</summary>
    void OnStartup();

    /// <summary>Called by the framework when the application quits.</summary>
    void OnShutdown();
}
