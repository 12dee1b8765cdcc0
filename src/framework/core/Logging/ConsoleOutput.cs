/*
 * Maps log levels to the engine log's error, warning and plain calls. Configure sets stack capture
 * through static engine calls, not in this instance, so an output that is used without being
 * configured leaves the engine's current capture settings as they are.
 */
using Korvat.Json;
using Stage;

namespace Korvat.Logging;

/// <summary>Writes to the engine log; errors include their stack traces.</summary>
public sealed class ConsoleOutput : LogOutput
{
    public override bool Configure(JObject data)
    {
        foreach (var kind in Enum.GetValues<EngineLogKind>())
            EngineLog.CaptureStack(kind, full: kind == EngineLogKind.Error);
        return true;
    }

    public override void OutputMessage(LogData data)
    {
        switch (data.Level)
        {
            case LogLevel.Fatal or LogLevel.Error:
                EngineLog.Error(data.FormattedMessage);
                break;
            case LogLevel.Warn:
                EngineLog.Warn(data.FormattedMessage);
                break;
            default:
                EngineLog.Write(data.FormattedMessage);
                break;
        }
    }
}
