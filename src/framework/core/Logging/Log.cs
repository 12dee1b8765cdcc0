namespace Korvat.Logging;

/// <summary>The "root" logger, for code that has no logger of its own.</summary>
public static class Log
{
    private static readonly ILog log = LogSystem.GetLogger("root");

    /// <summary>Called with every error and fatal message of every logger, regardless of log level.</summary>
    public static Action<string>? ErrorAction { get; set; }

    public static void Fatal(string format, params object?[] values) => log.Fatal(format, values);

    public static void Error(string format, params object?[] values) => log.Error(format, values);

    public static void Warn(string format, params object?[] values) => log.Warn(format, values);

    public static void Info(string format, params object?[] values) => log.Info(format, values);

    public static void Debug(string format, params object?[] values) => log.Debug(format, values);
}
