namespace Stage;

/// <summary>Base class for custom conditions that a coroutine can yield.</summary>
public abstract class WaitCondition
{
    public abstract bool KeepWaiting { get; }
}
