namespace Korvat.Logging;

/// <summary>The logger "root", for code that has none of its own.</summary>
public static class Log
{
    private static readonly ILog log = LogSystem.GetLogger("root");

    /// <summary>Hears the message of every error and fatal entry of all loggers, whatever their level lets through.</summary>
    public static Action<string>? ErrorAction { get; set; }

    public static void Fatal(string format, params object?[] values) => log.Fatal(format, values);

    public static void Error(string format, params object?[] values) => log.Error(format, values);

    public static void Warn(string format, params object?[] values) => log.Warn(format, values);

    public static void Info(string format, params object?[] values) => log.Info(format, values);

    public static void Debug(string format, params object?[] values) => log.Debug(format, values);
}
