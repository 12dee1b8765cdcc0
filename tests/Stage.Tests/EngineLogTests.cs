/*
 * Checks which log entries carry a stack trace and how an exception is appended to its message, by
 * listening to EngineLog.Written while three kinds are logged.
 */
namespace Stage.Tests;

public class EngineLogTests : StageTest
{
    [Fact]
    public void Only_errors_capture_a_stack_trace_by_default()
    {
        var entries = new List<EngineLogEntry>();
        EngineLog.Written += entries.Add;
        EngineLog.CaptureStack(EngineLogKind.Warning, full: true);
        try
        {
            EngineLog.Write("plain");
            EngineLog.Warn("warning");
            EngineLog.Error("error", new InvalidOperationException("why"));
        }
        finally
        {
            // The setting and the event are static and would leak into other tests. Removing
            // entries.Add works because delegates of equal target and method are equal.
            EngineLog.CaptureStack(EngineLogKind.Warning, full: false);
            EngineLog.Written -= entries.Add;
        }

        Assert.Equal(["plain", "warning", "error: InvalidOperationException: why"], entries.Select(entry => entry.Text));
        Assert.Equal([false, true, true], entries.Select(entry => entry.Stack != null));
        Assert.Equal(2, TakeErrors().Length);
    }
}
