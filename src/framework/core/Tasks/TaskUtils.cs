using Korvat.Utils;

namespace Korvat.Client.Util.Async;

/// <summary>Runs tasks for a duration of game time or after a delay.</summary>
public static class TaskUtils
{
    /// <summary>Completes after the duration, whether or not the task has finished. A negative duration awaits the task instead.</summary>
    public static async Task RunWithDuration(Func<Task> task, float duration)
    {
        var work = task();
        if (duration < 0)
            await work;
        else
            await RunAndWait(work, duration);
    }

    /// <summary>Returns <paramref name="rvalue"/> after the duration, or the task's result if the duration is negative.</summary>
    public static async Task<T> RunWithDuration<T>(Func<Task<T>> task, float duration, T rvalue)
    {
        var work = task();
        if (duration < 0)
            return await work;
        await RunAndWait(work, duration);
        return rvalue;
    }

    public static async Task RunDelayed(Func<Task> task, float delay)
    {
        if (delay > 0)
            await Awaiters.Seconds(delay);
        await task();
    }

    public static Task RunTimed(Func<Task> task, float duration, float delay) => RunDelayed(() => RunWithDuration(task, duration), delay);

    private static Task RunAndWait(Task work, float duration)
    {
        TaskRunner.Run(work);
        return Awaiters.Seconds(duration);
    }
}
