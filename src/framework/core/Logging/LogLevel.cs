namespace Korvat.Logging;

/// <summary>
/// Severity of a log message. As a threshold, a level passes only more severe messages: All passes Debug, Debug passes Info.
/// </summary>
public enum LogLevel
{
    Off = 0,
    Fatal = 1,
    Error = 2,
    Warn = 3,
    Info = 4,
    Debug = 5,
    All = 6,
}
