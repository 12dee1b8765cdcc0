namespace Korvat.Logging;

/// <summary>One message on its way from its logger through the appenders.</summary>
public sealed class LogData
{
    public required DiagnosticContext Context { get; init; }

    public required string Message { get; init; }

    /// <summary>The line that the appender now at work has made of the message.</summary>
    public string FormattedMessage { get; set; } = "";

    public required LogLevel Level { get; init; }

    /// <summary>The name that the logger was asked for, as a rule a class's full name.</summary>
    public required string LogName { get; init; }

    /// <summary>The name of the logger configuration that serves the message.</summary>
    public required string LoggerName { get; init; }
}
