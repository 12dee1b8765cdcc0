using Korvat.Json;

namespace Korvat.Logging;

/// <summary>Where lines go.</summary>
public abstract class LogOutput : IDisposable
{
    /// <summary>Reads the output's own settings; false when it cannot work with them.</summary>
    public abstract bool Configure(JObject data);

    public abstract void OutputMessage(LogData data);

    public virtual void Dispose() { }
}
