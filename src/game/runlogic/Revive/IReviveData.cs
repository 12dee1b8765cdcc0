namespace Talvo.Revive;

/// <summary>The revive limits of a run.</summary>
public interface IReviveData
{
    int MaxRevive { get; }
    int MaxVideoReviveCount { get; }

    /// <summary>The zero-based price level at which revives are no longer sold.</summary>
    int MaxPaidReviveLevel { get; }
}
