namespace Stage;

/// <summary>A coroutine or async method that is suspended on a wait.</summary>
internal readonly struct Waiter(Wait wait, object target)
{
    private readonly int _firstFrame = Clock.FrameCount;
    private readonly double _due = wait.GetDue();

    /// <summary>Null for a coroutine.</summary>
    private readonly MainThreadContext? _context = target is Action ? SynchronizationContext.Current as MainThreadContext : null;

    public bool IsAtEndOfFrame => wait == Wait.EndOfFrame;

    /// <summary>Also true for a stopped coroutine and for an abandoned async method; resuming those does nothing.</summary>
    public bool IsOver => target is Coroutine { IsDone: true } || _context is { IsDropped: true } || wait.IsOver(_firstFrame, _due);

    public void Resume()
    {
        if (target is Coroutine routine)
            routine.Advance();
        else
            MainThread.Run(_context, static continuation => ((Action)continuation!)(), target);
    }
}
