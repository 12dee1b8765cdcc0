using Korvat.Logging;

namespace Korvat.Utils;

/// <summary>Lets work run that nobody awaits, and logs its faults.</summary>
public static class TaskRunner
{
    private static readonly ILog logger = LogSystem.GetLogger(typeof(TaskRunner));

    /// <summary>Logs on the given scheduler: <see cref="Stage.MainThread.Scheduler"/> is the main thread's.</summary>
    public static void Run(Task task, TaskScheduler taskScheduler) =>
        task.ContinueWith(Log, CancellationToken.None, TaskContinuationOptions.OnlyOnFaulted, taskScheduler);

    /// <summary>Faults are logged alike whatever the flag says.</summary>
    public static void Run(Task task, bool continueOnCapturedContext) => Run(task, TaskScheduler.Current);

    /// <inheritdoc cref="Run(Task, bool)"/>
    public static void Run(Task task, TaskScheduler taskScheduler, bool continueOnCapturedContext) => Run(task, taskScheduler);

    private static void Log(Task task)
    {
        foreach (var fault in task.Exception!.Flatten().InnerExceptions)
            logger.Fatal("{0}", fault.Message + fault.StackTrace);
    }
}
