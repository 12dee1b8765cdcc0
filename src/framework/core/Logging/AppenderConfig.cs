using Korvat.Core;

namespace Korvat.Logging;

/// <summary>Pairs a log output with a layout. Without a layout, the message is written as it is.</summary>
public sealed class AppenderConfig(string name, LogOutput output, LogLayout? layout)
{
    private readonly LogOutput _output = output;
    private readonly LogLayout? _layout = layout;

    public string Name { get; } = name;

    /// <summary>If true, the appender writes only in debug builds.</summary>
    public bool DebugOnly { get; init; }

    /// <summary>Returns false if this appender skipped the message.</summary>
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
