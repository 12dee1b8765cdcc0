using System.Numerics;
using Stage;

namespace Talvo.Pools;

/// <summary>A pool of scene objects, whatever their class.</summary>
public interface Pool
{
    string Name { get; }
    bool IsAlive { get; }
    bool AreInstancesInited { get; }

    /// <summary>Makes the instances that wait from the start. Without a parent the pool makes a node of its own for them.</summary>
    void InitInstances(Transform? parent);
    void Reparent(Transform? newParent);
    void DeSpawn(IPoolable instance);

    /// <summary>Takes back everything.</summary>
    void Reset();
    void Destroy();
    bool CanSpawn();
}

/// <inheritdoc cref="Pool"/>
public interface Pool<T> : Pool
    where T : IPoolable
{
    T? Spawn(Vector3 position, Quaternion rotation);

    /// <summary>Does nothing with what is not handed out.</summary>
    void DeSpawn(T instance);
    void DeSpawnAll(IReadOnlyList<T> instances);
}
