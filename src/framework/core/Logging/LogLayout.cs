using Korvat.Json;

namespace Korvat.Logging;

/// <summary>Turns a message into a line of text.</summary>
public abstract class LogLayout
{
    /// <summary>Reads the layout's own settings; false when they do not serve.</summary>
    public abstract bool Configure(JObject data);

    public abstract string PrepareMessage(LogData data);
}
