using System.Collections.Concurrent;

namespace Stage;

/// <summary>
/// Requests and file work that a test clock waits for before it moves on. Their results come in the order
/// in which they began, so two runs are alike.
/// </summary>
internal static class TrackedWork
{
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(30);
    private static readonly ConcurrentQueue<(Task Work, Action Hand)> Begun = new();

    public static void Start() => Begun.Clear();

    public static Task<T> Add<T>(Task<T> work)
    {
        var result = new TaskCompletionSource<T>(TaskCreationOptions.RunContinuationsAsynchronously);
        Begun.Enqueue((work, () => result.SetFromTask(work)));
        return result.Task;
    }

    public static Task Add(Task work)
    {
        var result = new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
        Begun.Enqueue((work, () => result.SetFromTask(work)));
        return result.Task;
    }

    /// <summary>Waits in real time for all that has begun.</summary>
    public static void Await()
    {
        while (Begun.TryDequeue(out var begun))
        {
            if (Task.WaitAny([begun.Work], Patience) < 0)
                throw new TimeoutException("Tracked work does not end. It must not need the main thread, which waits for it.");
            begun.Hand();
        }
    }
}
