namespace Stage;

/// <summary>All coroutines and async methods that are suspended on a frame, a time or a condition, oldest first.</summary>
internal static class Waiters
{
    private static readonly List<Waiter> Resting = [];
    private static readonly List<Waiter> RestingToEnd = [];

    public static void Start()
    {
        Resting.Clear();
        RestingToEnd.Clear();
    }

    public static void Add(in Waiter waiter) => (waiter.IsAtEndOfFrame ? RestingToEnd : Resting).Add(waiter);

    /// <summary>Step 4 of a frame: resumes those whose wait is over, and returns whether there were any.</summary>
    public static bool Resume()
    {
        var count = Resting.Count;
        var kept = 0;
        for (var i = 0; i < count; i++)
        {
            var waiter = Resting[i];
            if (waiter.IsOver)
                waiter.GoOn();
            else
                Resting[kept++] = waiter;
        }
        Resting.RemoveRange(kept, count - kept);
        return kept < count;
    }

    /// <summary>Step 9 of a frame. Waits added during this call resume at the end of the next frame.</summary>
    public static void ResumeAtEndOfFrame()
    {
        var count = RestingToEnd.Count;
        for (var i = 0; i < count; i++)
            RestingToEnd[i].GoOn();
        RestingToEnd.RemoveRange(0, count);
    }
}
