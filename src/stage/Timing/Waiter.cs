namespace Stage;

/// <summary>A coroutine or async method that is suspended on a wait.</summary>
internal readonly struct Waiter(Wait wait, object target)
{
    private readonly int _firstFrame = Clock.FrameCount;
    private readonly double _due = wait.GetDue();

    public bool IsAtEndOfFrame => wait == Wait.EndOfFrame;

    /// <summary>A stopped coroutine counts as ready; resuming it does nothing.</summary>
    public bool IsOver => target is Coroutine { IsDone: true } || wait.IsOver(_firstFrame, _due);

    public void Resume()
    {
        if (target is Coroutine routine)
        {
            routine.Advance();
            return;
        }
        try
        {
            ((Action)target)();
        }
        catch (Exception exception)
        {
            EngineLog.Error("A continuation failed", exception);
        }
    }
}
