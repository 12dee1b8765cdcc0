namespace Korvat.Logging;

/// <summary>A log message passed from a logger to its appenders.</summary>
public sealed class LogData
{
    public required DiagnosticContext Context { get; init; }

    public required string Message { get; init; }

    /// <summary>The message as formatted by the current appender.</summary>
    public string FormattedMessage { get; set; } = "";

    public required LogLevel Level { get; init; }

    /// <summary>The name the logger was requested with, usually the full name of a class.</summary>
    public required string LogName { get; init; }

    /// <summary>The name of the logger configuration that handles the message.</summary>
    public required string LoggerName { get; init; }
}
