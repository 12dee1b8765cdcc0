namespace Korvat.Core;

/// <summary>The application as the framework knows it.</summary>
public interface IAppContext
{
    /// <summary>Called by the application itself, once the framework has started.</summary>
    void OnStartup();

    /// <summary>Called by the framework when the application ends.</summary>
    void OnShutdown();
}
