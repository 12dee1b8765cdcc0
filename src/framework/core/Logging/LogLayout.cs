using Korvat.Json;

namespace Korvat.Logging;

/// <summary>Formats a log message as a line of text.</summary>
public abstract class LogLayout
{
    /// <summary>Reads the layout's settings. Returns false if they are invalid.</summary>
    public abstract bool Configure(JObject data);

    public abstract string PrepareMessage(LogData data);
}
