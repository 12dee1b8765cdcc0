namespace Stage;

/// <summary>
/// An operation that spans frames, such as a scene load, an asset load or a download. It can be polled, awaited or yielded.
/// </summary>
public abstract class Operation
{
    public bool IsDone { get; private set; }

    /// <summary>From 0 to 1.</summary>
    public float Progress { get; protected set; }

    public WaitAwaiter GetAwaiter() => Wait.Until(() => IsDone).GetAwaiter();

    protected void Finish()
    {
        Progress = 1;
        IsDone = true;
    }
}
