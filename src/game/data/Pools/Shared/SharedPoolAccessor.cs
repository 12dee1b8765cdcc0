using System.Numerics;

namespace Talvo.Pools;

/// <summary>One consumer's handle to a shared pool. It despawns only the instances that it spawned.</summary>
public interface SharedPoolAccessor
{
    /// <summary>False once the pool or the accessor has been destroyed.</summary>
    bool IsValid { get; }
    string Guid { get; }

    /// <summary>The prefab's name.</summary>
    string Name { get; }
    bool DeSpawn(IPoolable instance);
    void DeSpawnAll();
    void Destroy();
}

/// <inheritdoc cref="SharedPoolAccessor"/>
public interface SharedPoolAccessor<T> : SharedPoolAccessor
    where T : IPoolable
{
    bool DeSpawn(T instance);
    T? Spawn(Vector3 position, Quaternion rotation);
    SharedPoolAccessor<T>? GetAccessorForSamePool();
}
