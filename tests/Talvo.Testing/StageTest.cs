using System.Collections.Concurrent;
using System.Globalization;

namespace Talvo.Testing;

/// <summary>
/// Base class for tests that need the engine. Each test starts with an empty stage whose clock advances only in <see cref="Run"/>, and
/// fails on unexpected logged errors. Tests must be synchronous. Create objects in the constructor or the test, because field initializers
/// run before the stage starts.
/// </summary>
public abstract class StageTest : IDisposable
{
    private const int MaxFramesToFinish = 20_000;

    private readonly ConcurrentQueue<EngineLogEntry> _errors = [];

    protected StageTest(StageOptions? options = null)
    {
        EngineLog.Written += Collect;
        FrameLoop.Start(options ?? new() { TestClock = DateTime.UnixEpoch });
        // The player's language and formats, whatever those of this machine are.
        CultureInfo.CurrentUICulture = Device.Culture = CultureInfo.InvariantCulture;
    }

    public virtual void Dispose()
    {
        FrameLoop.Stop();
        EngineLog.Written -= Collect;
        Assert.Empty(_errors);
        GC.SuppressFinalize(this);
    }

    protected static void Run(int frames = 1, float seconds = Clock.FixedDelta)
    {
        for (var i = 0; i < frames; i++)
            FrameLoop.Run(seconds);
    }

    /// <summary>Runs frames until the task completes, then returns its result or rethrows its exception.</summary>
    protected static T Finish<T>(Task<T> work)
    {
        Finish((Task)work);
        return work.GetAwaiter().GetResult();
    }

    /// <inheritdoc cref="Finish{T}"/>
    protected static void Finish(Task work)
    {
        // The limit counts frames, so that a busy machine cannot exceed it. SpinUntil sleeps between them, which lets other threads work.
        var frames = 0;
        SpinWait.SpinUntil(() => RunUntil(work) || ++frames > MaxFramesToFinish);
        Assert.True(work.IsCompleted, "The task does not complete.");
        work.GetAwaiter().GetResult();
    }

    /// <summary>Returns and clears the logged errors.</summary>
    protected string[] TakeErrors()
    {
        var texts = _errors.Select(entry => entry.Text).ToArray();
        _errors.Clear();
        return texts;
    }

    private static bool RunUntil(Task work)
    {
        if (!work.IsCompleted)
            Run();
        return work.IsCompleted;
    }

    private void Collect(EngineLogEntry entry)
    {
        if (entry.Kind != EngineLogKind.Plain)
            _errors.Enqueue(entry);
    }
}
