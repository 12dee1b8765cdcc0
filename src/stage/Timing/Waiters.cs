namespace Stage;

/// <summary>All coroutines and async methods that are suspended on a frame, a time or a condition, oldest first.</summary>
internal static class Waiters
{
    private static readonly List<Waiter> Suspended = [];
    private static readonly List<Waiter> SuspendedToEndOfFrame = [];

    public static void Start()
    {
        Suspended.Clear();
        SuspendedToEndOfFrame.Clear();
    }

    public static void Add(in Waiter waiter) => (waiter.IsAtEndOfFrame ? SuspendedToEndOfFrame : Suspended).Add(waiter);

    /// <summary>Step 4 of a frame: resumes those whose wait is over, and returns whether there were any.</summary>
    public static bool Resume()
    {
        var count = Suspended.Count;
        var remaining = 0;
        for (var i = 0; i < count; i++)
        {
            var waiter = Suspended[i];
            if (waiter.IsOver)
                waiter.Resume();
            else
                Suspended[remaining++] = waiter;
        }
        Suspended.RemoveRange(remaining, count - remaining);
        return remaining < count;
    }

    /// <summary>Step 9 of a frame. Waits added during this call resume at the end of the next frame.</summary>
    public static void ResumeAtEndOfFrame()
    {
        var count = SuspendedToEndOfFrame.Count;
        for (var i = 0; i < count; i++)
            SuspendedToEndOfFrame[i].Resume();
        SuspendedToEndOfFrame.RemoveRange(0, count);
    }
}
