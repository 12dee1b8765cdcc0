namespace Talvo.Pools;

/// <summary>A group of pools whose instances share one parent object.</summary>
public interface PoolGroup
{
    string Name { get; }
}
