namespace Korvat.Logging;

/// <summary>A logger. Values are put into the numbered places of the format text; without values the text stays as it is.</summary>
public interface ILog
{
    void Fatal(string format, params object?[] values);
    void Error(string format, params object?[] values);
    void Warn(string format, params object?[] values);
    void Info(string format, params object?[] values);
    void Debug(string format, params object?[] values);
}
