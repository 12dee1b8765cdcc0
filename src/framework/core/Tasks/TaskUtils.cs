using Korvat.Utils;

namespace Korvat.Client.Util.Async;

/// <summary>Runs work for a length of game time or after a delay.</summary>
public static class TaskUtils
{
    /// <summary>Ends when the time is over, whatever the work does meanwhile. A negative duration awaits the work itself.</summary>
    public static async Task RunWithDuration(Func<Task> task, float duration)
    {
        var work = task();
        if (duration < 0)
            await work;
        else
            await LetRun(work, duration);
    }

    /// <summary>As without a result; gives <paramref name="rvalue"/> unless the work itself was awaited.</summary>
    public static async Task<T> RunWithDuration<T>(Func<Task<T>> task, float duration, T rvalue)
    {
        var work = task();
        if (duration < 0)
            return await work;
        await LetRun(work, duration);
        return rvalue;
    }

    public static async Task RunDelayed(Func<Task> task, float delay)
    {
        if (delay > 0)
            await Awaiters.Seconds(delay);
        await task();
    }

    public static Task RunTimed(Func<Task> task, float duration, float delay) => RunDelayed(() => RunWithDuration(task, duration), delay);

    private static Task LetRun(Task work, float duration)
    {
        TaskRunner.Run(work, continueOnCapturedContext: true);
        return Awaiters.Seconds(duration);
    }
}
