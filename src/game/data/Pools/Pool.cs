using System.Numerics;
using Stage;

namespace Talvo.Pools;

/// <summary>Non-generic view of a pool of scene objects.</summary>
public interface Pool
{
    string Name { get; }
    bool IsAlive { get; }
    bool AreInstancesInited { get; }

    /// <summary>Creates the initial instances. Without a parent the pool creates its own parent object.</summary>
    void InitInstances(Transform? parent);
    void Reparent(Transform? newParent);
    void DeSpawn(IPoolable instance);

    /// <summary>Despawns all instances.</summary>
    void Reset();
    void Destroy();
    bool CanSpawn();
}

/// <inheritdoc cref="Pool"/>
public interface Pool<T> : Pool
    where T : IPoolable
{
    T? Spawn(Vector3 position, Quaternion rotation);

    /// <summary>Ignores instances that are not spawned.</summary>
    void DeSpawn(T instance);
    void DeSpawnAll(IReadOnlyList<T> instances);
}
