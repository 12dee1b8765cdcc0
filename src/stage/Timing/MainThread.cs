using System.Collections.Concurrent;

namespace Stage;

/// <summary>The thread that runs the frames. Await continuations return to it in the order in which they were posted.</summary>
public static class MainThread
{
    private const int MaxPerFrame = 10_000;

    private static readonly ConcurrentQueue<(SendOrPostCallback Work, object? State)> Queue = new();
    private static readonly Context Frames = new();
    private static SynchronizationContext? _contextBefore;
    private static Thread? _thread;
    private static int _doneInFrame;

    public static bool IsCurrent => Thread.CurrentThread == _thread;

    /// <summary>Schedules tasks on the main thread.</summary>
    public static TaskScheduler Scheduler { get; private set; } = TaskScheduler.Default;

    /// <summary>Queues an action for step 4 of a frame. Thread-safe.</summary>
    public static void Post(Action action) => Queue.Enqueue((static action => ((Action)action!)(), action));

    /// <summary>Registers network or file I/O, so that a test clock does not advance until it has finished.</summary>
    public static Task<T> Track<T>(Task<T> work) => Clock.IsTest ? TrackedWork.Add(work) : work;

    /// <inheritdoc cref="Track{T}"/>
    public static Task Track(Task work) => Clock.IsTest ? TrackedWork.Add(work) : work;

    internal static void Start()
    {
        TaskScheduler.UnobservedTaskException -= Report;
        TaskScheduler.UnobservedTaskException += Report;
        _thread = Thread.CurrentThread;
        _contextBefore = SynchronizationContext.Current;
        Queue.Clear();
        Enter();
        Scheduler = TaskScheduler.FromCurrentSynchronizationContext();
    }

    /// <summary>Reinstalls the synchronization context, which the caller may have replaced between frames.</summary>
    internal static void Enter()
    {
        SynchronizationContext.SetSynchronizationContext(Frames);
        _doneInFrame = 0;
    }

    internal static void Stop()
    {
        TaskScheduler.UnobservedTaskException -= Report;
        Queue.Clear();
        SynchronizationContext.SetSynchronizationContext(_contextBefore);
    }

    /// <summary>Runs the queued continuations and returns whether there were any.</summary>
    internal static bool Resume()
    {
        var isAny = false;
        while (_doneInFrame < MaxPerFrame && Queue.TryDequeue(out var due))
        {
            isAny = true;
            try
            {
                due.Work(due.State);
            }
            catch (Exception exception)
            {
                EngineLog.Error("A continuation failed", exception);
            }
            if (++_doneInFrame == MaxPerFrame)
                EngineLog.Error($"{MaxPerFrame} continuations ran in one frame; the rest waits for the next one.");
        }
        return isAny;
    }

    private static void Report(object? sender, UnobservedTaskExceptionEventArgs unobserved)
    {
        unobserved.SetObserved();
        EngineLog.Error("Unobserved task exception", unobserved.Exception.InnerException ?? unobserved.Exception);
    }

    private sealed class Context : SynchronizationContext
    {
        public override void Post(SendOrPostCallback d, object? state) => Queue.Enqueue((d, state));

        public override void Send(SendOrPostCallback d, object? state)
        {
            if (!IsCurrent)
                throw new NotSupportedException("Other threads must use Post to run work on the main thread.");
            d(state);
        }

        public override SynchronizationContext CreateCopy() => this;
    }
}
