namespace Stage;

/// <summary>Resumes async methods on the main thread, in the context that they were suspended in.</summary>
internal sealed class MainThreadContext : SynchronizationContext
{
    /// <summary>If true, the suspended methods never resume.</summary>
    public bool IsDropped { get; set; }

    public override void Post(SendOrPostCallback d, object? state) => MainThread.Post(this, d, state);

    public override void Send(SendOrPostCallback d, object? state)
    {
        if (!MainThread.IsCurrent)
            throw new NotSupportedException("Other threads must use Post to run work on the main thread.");
        d(state);
    }

    public override SynchronizationContext CreateCopy() => this;
}
