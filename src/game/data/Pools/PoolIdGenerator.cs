namespace Talvo.Pools;

/// <summary>Generates instance ids. Pools with the same owner share one generator.</summary>
public interface PoolIdGenerator
{
    uint GetNext();
}
