namespace Stage;

/// <summary>
/// Base class for everything that can be destroyed: scene objects, components and assets. Test references with <see
/// cref="Existence.Exists"/>, not against null.
/// </summary>
public abstract class StageObject
{
    private static int _lastId;

    public virtual string Name
    {
        get;
        set
        {
            if (!IsDestroyed)
                field = value;
        }
    } = "";

    /// <summary>Unique in the process and never reused.</summary>
    public int ObjectId { get; } = Interlocked.Increment(ref _lastId);

    /// <summary>True from the destroy call on, even before the final callbacks have run.</summary>
    internal bool IsDestroyed { get; set; }

    /// <summary>True once the final callbacks have begun.</summary>
    internal bool IsReleased { get; set; }

    /// <summary>Frees resources. Called last during destruction, even for a component that was never activated.</summary>
    internal virtual void OnReleased() { }
}
