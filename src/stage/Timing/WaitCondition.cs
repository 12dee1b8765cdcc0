namespace Stage;

/// <summary>A wait of the game's own, to be yielded in a routine.</summary>
public abstract class WaitCondition
{
    public abstract bool KeepWaiting { get; }
}
