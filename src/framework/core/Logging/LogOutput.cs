using Korvat.Json;

namespace Korvat.Logging;

/// <summary>A destination for log lines.</summary>
public abstract class LogOutput : IDisposable
{
    /// <summary>Reads the output's settings. Returns false if the output cannot be set up.</summary>
    public abstract bool Configure(JObject data);

    public abstract void OutputMessage(LogData data);

    public virtual void Dispose() { }
}
