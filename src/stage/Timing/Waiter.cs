namespace Stage;

/// <summary>A routine or an async method that rests until a wait is over.</summary>
internal readonly struct Waiter(Wait wait, object target)
{
    private readonly int _firstFrame = Clock.FrameCount;
    private readonly double _due = wait.GetDue();

    public bool IsAtEndOfFrame => wait == Wait.EndOfFrame;

    /// <summary>A routine that was stopped meanwhile waits no longer; going on does nothing then.</summary>
    public bool IsOver => target is Routine { IsDone: true } || wait.IsOver(_firstFrame, _due);

    public void GoOn()
    {
        if (target is Routine routine)
        {
            routine.Advance();
            return;
        }
        try
        {
            ((Action)target)();
        }
        catch (Exception fault)
        {
            EngineLog.Error("A continuation failed", fault);
        }
    }
}
