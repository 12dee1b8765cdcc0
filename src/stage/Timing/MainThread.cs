using System.Collections.Concurrent;

namespace Stage;

/// <summary>The thread that runs the frames. Await continuations return to it in the order in which they were posted.</summary>
public static class MainThread
{
    private const int MaxPerFrame = 10_000;

    private static readonly ConcurrentQueue<(MainThreadContext? Context, SendOrPostCallback Work, object? State)> Queue = new();

    /// <summary>Context of the code that calls the frame loop, for example a test, which may start async methods between frames.</summary>
    private static MainThreadContext _betweenFrames = new();
    private static MainThreadContext _inFrames = new();
    private static SynchronizationContext? _contextBefore;
    private static Thread? _thread;
    private static int _doneInFrame;

    public static bool IsCurrent => Thread.CurrentThread == _thread;

    /// <summary>Schedules tasks on the main thread.</summary>
    public static TaskScheduler Scheduler { get; private set; } = TaskScheduler.Default;

    /// <summary>Queues an action for step 4 of a frame. Thread-safe.</summary>
    public static void Post(Action action) => Post(null, static action => ((Action)action!)(), action);

    /// <summary>Registers network or file I/O, so that a test clock does not advance until it has finished.</summary>
    public static Task<T> Track<T>(Task<T> work) => Clock.IsTest ? TrackedWork.Add(work) : work;

    /// <inheritdoc cref="Track{T}"/>
    public static Task Track(Task work) => Clock.IsTest ? TrackedWork.Add(work) : work;

    /// <summary>
    /// Abandons all suspended async methods that were started within a frame: they never resume. Coroutines are not affected; they stop when
    /// their owner is destroyed.
    /// </summary>
    public static void DropAwaits()
    {
        _inFrames.IsDropped = true;
        _inFrames = new();
    }

    /// <param name="context">The context to run the work in, or null for the current frame's context.</param>
    internal static void Post(MainThreadContext? context, SendOrPostCallback work, object? state) => Queue.Enqueue((context, work, state));

    internal static void Start()
    {
        TaskScheduler.UnobservedTaskException -= Report;
        TaskScheduler.UnobservedTaskException += Report;
        _thread = Thread.CurrentThread;
        _contextBefore = SynchronizationContext.Current;
        Queue.Clear();
        (_betweenFrames, _inFrames) = (new(), new());
        LeaveFrame();
        Scheduler = TaskScheduler.FromCurrentSynchronizationContext();
    }

    internal static void EnterFrame()
    {
        SynchronizationContext.SetSynchronizationContext(_inFrames);
        _doneInFrame = 0;
    }

    internal static void LeaveFrame() => SynchronizationContext.SetSynchronizationContext(_betweenFrames);

    internal static void Stop()
    {
        TaskScheduler.UnobservedTaskException -= Report;
        Queue.Clear();
        _betweenFrames.IsDropped = _inFrames.IsDropped = true;
        SynchronizationContext.SetSynchronizationContext(_contextBefore);
    }

    /// <summary>Runs the queued continuations and returns whether there were any.</summary>
    internal static bool Resume()
    {
        var isAny = false;
        while (_doneInFrame < MaxPerFrame && Queue.TryDequeue(out var due))
        {
            isAny = true;
            Run(due.Context, due.Work, due.State);
            if (++_doneInFrame == MaxPerFrame)
                EngineLog.Error($"{MaxPerFrame} continuations ran in one frame; the rest waits for the next one.");
        }
        return isAny;
    }

    /// <inheritdoc cref="Post(MainThreadContext?, SendOrPostCallback, object?)"/>
    internal static void Run(MainThreadContext? context, SendOrPostCallback work, object? state)
    {
        if (context is { IsDropped: true })
            return;
        var frame = SynchronizationContext.Current;
        SynchronizationContext.SetSynchronizationContext(context ?? frame);
        try
        {
            work(state);
        }
        catch (Exception exception)
        {
            EngineLog.Error("A continuation failed", exception);
        }
        SynchronizationContext.SetSynchronizationContext(frame);
    }

    private static void Report(object? sender, UnobservedTaskExceptionEventArgs unobserved)
    {
        unobserved.SetObserved();
        EngineLog.Error("Unobserved task exception", unobserved.Exception.InnerException ?? unobserved.Exception);
    }
}
