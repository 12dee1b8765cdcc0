namespace Stage;

/// <summary>Whatever can be gone: scene objects, components and assets. <see cref="Existence.Exists"/> tells, never a comparison with null.</summary>
public abstract class StageObject
{
    private static int _lastId;

    public virtual string Name
    {
        get;
        set
        {
            if (!IsGone)
                field = value;
        }
    } = "";

    /// <summary>Unique in the process, never used again.</summary>
    public int ObjectId { get; } = Interlocked.Increment(ref _lastId);

    /// <summary>True from the moment of its destruction on, also while its last calls are still to come.</summary>
    internal bool IsGone { get; set; }

    /// <summary>Its last calls have begun.</summary>
    internal bool IsReleased { get; set; }

    /// <summary>It is destroyed and frees what it holds. Comes last, and for a component also when it was never shown.</summary>
    internal virtual void OnReleased() { }
}
