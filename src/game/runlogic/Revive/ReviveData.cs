/*
 * Holds the revive limits as settable properties, which the interface exposes read-only.
 */
namespace Talvo.Revive;

/// <inheritdoc cref="IReviveData"/>
public class ReviveData : IReviveData
{
    public int MaxRevive { get; set; }
    public int MaxVideoReviveCount { get; set; }
    public int MaxPaidReviveLevel { get; set; }
}
