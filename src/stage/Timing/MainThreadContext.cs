namespace Stage;

/// <summary>Synchronization context that resumes async methods on the main thread.</summary>
internal sealed class MainThreadContext : SynchronizationContext
{
    /// <summary>If true, async methods that are suspended in this context never resume.</summary>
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
