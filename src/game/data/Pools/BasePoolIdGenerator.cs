namespace Talvo.Pools;

/// <summary>Counts from 0.</summary>
public class BasePoolIdGenerator : PoolIdGenerator
{
    private uint _nextId;

    public uint GetNext() => _nextId++;
}
