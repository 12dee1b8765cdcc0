using System.Collections.Concurrent;

namespace Stage.Tests;

/// <summary>
/// The base of tests that need a stage. Each begins with an empty one whose clock moves only with <see cref="Run"/>,
/// and fails if an error was logged that it did not ask for. Such tests are plain methods: nobody may await in them.
/// Make objects in the constructor or the test, for fields with a value are made before the stage begins.
/// </summary>
public abstract class StageTest : IDisposable
{
    private readonly ConcurrentQueue<EngineLogEntry> _errors = [];

    protected StageTest(StageOptions? options = null)
    {
        EngineLog.Written += Collect;
        FrameLoop.Start(options ?? new() { TestClock = DateTime.UnixEpoch });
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

    /// <summary>Runs frames until the work has ended, and gives its result or throws its fault.</summary>
    protected static T Finish<T>(Task<T> work)
    {
        Finish((Task)work);
        return work.GetAwaiter().GetResult();
    }

    /// <inheritdoc cref="Finish{T}"/>
    protected static void Finish(Task work)
    {
        Assert.True(SpinWait.SpinUntil(() => RunUntil(work), TimeSpan.FromSeconds(20)), "The work does not end.");
        work.GetAwaiter().GetResult();
    }

    /// <summary>The errors logged since the last call.</summary>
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
