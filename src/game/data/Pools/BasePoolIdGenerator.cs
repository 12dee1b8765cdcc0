namespace Talvo.Pools;

/// <summary>Generates consecutive ids from 0.</summary>
public class BasePoolIdGenerator : PoolIdGenerator
{
    private uint _nextId;

    public uint GetNext() => _nextId++;
}
