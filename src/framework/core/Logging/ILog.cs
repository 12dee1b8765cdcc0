namespace Korvat.Logging;

/// <summary>A logger. Values fill the placeholders of a composite format string; without values the string is logged as it is.</summary>
public interface ILog
{
    void Fatal(string format, params object?[] values);
    void Error(string format, params object?[] values);
    void Warn(string format, params object?[] values);
    void Info(string format, params object?[] values);
    void Debug(string format, params object?[] values);
}
