using Korvat.Logging;

namespace Korvat.Utils;

/// <summary>Logs the exceptions of fire-and-forget tasks.</summary>
public static class TaskRunner
{
    private static readonly ILog logger = LogSystem.GetLogger(typeof(TaskRunner));

    /// <summary>Logs on the current scheduler, normally on a pool thread. The flag has no effect; leave it out.</summary>
    public static void Run(Task task, bool continueOnCapturedContext = true) => Run(task, TaskScheduler.Current);

    /// <summary>Logs on the given scheduler; use <see cref="Stage.MainThread.Scheduler"/> for the main thread.</summary>
    public static void Run(Task task, TaskScheduler taskScheduler, bool continueOnCapturedContext = true) =>
        task.ContinueWith(Log, CancellationToken.None, TaskContinuationOptions.OnlyOnFaulted, taskScheduler);

    private static void Log(Task task)
    {
        foreach (var exception in task.Exception!.Flatten().InnerExceptions)
            logger.Fatal("{0}", exception);
    }
}
