using System.Collections.Concurrent;

namespace Stage;

/// <summary>
/// Network and file I/O that a test clock waits for before it advances. Results are delivered in start order, so that tests are
/// deterministic.
/// </summary>
internal static class TrackedWork
{
    private static readonly TimeSpan WorkTimeout = TimeSpan.FromSeconds(30);
    private static readonly ConcurrentQueue<(Task Work, Action Deliver)> Pending = new();

    /// <summary>
    /// Drops the work that the previous frame loop left unfinished. Its failures would otherwise be logged as unobserved.
    /// </summary>
    public static void Start()
    {
        while (Pending.TryDequeue(out var dropped))
            dropped.Work.ContinueWith(static work => work.Exception, TaskScheduler.Default);
    }

    public static Task<T> Add<T>(Task<T> work)
    {
        var result = new TaskCompletionSource<T>(TaskCreationOptions.RunContinuationsAsynchronously);
        Pending.Enqueue((work, () => result.SetFromTask(work)));
        return result.Task;
    }

    public static Task Add(Task work)
    {
        var result = new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
        Pending.Enqueue((work, () => result.SetFromTask(work)));
        return result.Task;
    }

    /// <summary>Blocks until all tracked work has finished.</summary>
    public static void Await()
    {
        while (Pending.TryDequeue(out var begun))
        {
            if (Task.WaitAny([begun.Work], WorkTimeout) < 0)
                throw new TimeoutException("Tracked work timed out. It must not depend on the main thread, which is blocked on it.");
            begun.Deliver();
        }
    }
}
