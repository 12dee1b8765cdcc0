/*
 * Sends every level's method to one private Write, which asks the LoggerConfig whether the level
 * passes, builds the message once and hands a LogData to the config. Error and fatal messages also
 * go to Log.ErrorAction, even when the config rejects them. The config object is shared, so later
 * changes to its level or appenders apply here too, but one registered later under a closer name
 * does not.
 */
namespace Korvat.Logging;

/// <summary>A logger bound to the configuration that best matched its name when it was created.</summary>
internal sealed class ConfiguredLog(string name, LoggerConfig config, DiagnosticContext context) : ILog
{
    public string Name { get; } = name;

    public void Fatal(string format, params object?[] values) => Write(LogLevel.Fatal, format, values);

    public void Error(string format, params object?[] values) => Write(LogLevel.Error, format, values);

    public void Warn(string format, params object?[] values) => Write(LogLevel.Warn, format, values);

    public void Info(string format, params object?[] values) => Write(LogLevel.Info, format, values);

    public void Debug(string format, params object?[] values) => Write(LogLevel.Debug, format, values);

    private void Write(LogLevel level, string format, object?[]? values)
    {
        var isWritten = config.Passes(level);
        var isReported = level <= LogLevel.Error;
        // Leaves before formatting, so a rejected message costs no string work.
        if (!isWritten && !isReported)
            return;
        var message = values is { Length: > 0 } ? SafeFormat(format, values) : format;
        if (isWritten)
            config.Write(
                new()
                {
                    Context = context,
                    Message = message,
                    Level = level,
                    LogName = Name,
                    LoggerName = config.Name,
                }
            );
        // Runs after config.Write has released its lock, so the callback does not hold up other
        // threads' log writes.
        if (isReported)
            Log.ErrorAction?.Invoke(message);
    }

    /// <summary>If the format string does not match the values, appends the values instead of throwing.</summary>
    private static string SafeFormat(string format, object?[] values)
    {
        try
        {
            return string.Format(format, values);
        }
        catch (FormatException)
        {
            return $"{format} ({string.Join(", ", values)})";
        }
    }
}
