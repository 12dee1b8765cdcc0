namespace Talvo.Revive;

/// <summary>How often a run may go on after a death.</summary>
public interface IReviveData
{
    int MaxRevive { get; }
    int MaxVideoReviveCount { get; }

    /// <summary>The price after which no more revives are sold, counted from 0.</summary>
    int MaxPaidReviveLevel { get; }
}
