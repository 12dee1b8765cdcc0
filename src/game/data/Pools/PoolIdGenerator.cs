namespace Talvo.Pools;

/// <summary>Gives the ids of instances. Pools of one owner share it.</summary>
public interface PoolIdGenerator
{
    uint GetNext();
}
