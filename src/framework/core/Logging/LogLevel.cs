namespace Korvat.Logging;

/// <summary>How grave a message is. As a threshold, a level lets only the graver ones pass: All passes Debug, Debug passes Info.</summary>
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
