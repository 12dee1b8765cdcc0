using Korvat.Core;

namespace Korvat.Logging;

/// <summary>Couples an output with the layout of its lines; without a layout a line is the bare message.</summary>
public sealed class AppenderConfig(string name, LogOutput output, LogLayout? layout)
{
    private readonly LogOutput _output = output;
    private readonly LogLayout? _layout = layout;

    public string Name { get; } = name;

    /// <summary>Writes in debug builds only.</summary>
    public bool DebugOnly { get; init; }

    /// <summary>False when the message is none for this appender.</summary>
    internal bool Process(LogData data)
    {
        if (DebugOnly && !Framework.IsDebugBuild)
            return false;
        data.FormattedMessage = _layout?.PrepareMessage(data) ?? data.Message;
        _output.OutputMessage(data);
        return true;
    }

    internal void Close() => _output.Dispose();
}
