namespace Talvo.Pools;

/// <summary>Pools whose instances lie below one node of the scene.</summary>
public interface PoolGroup
{
    string Name { get; }
}
