using Stage;

namespace Talvo.Pools;

/// <summary>
/// A pooled component. Life cycle: <see cref="Init"/> and <see cref="Deactivate"/> on creation, then <see cref="Activate"/> on each spawn
/// and <see cref="Deactivate"/> on each despawn, and <see cref="Destroy"/> with the pool.
/// </summary>
public abstract class IPoolable : Script
{
    /// <summary>Unique among the pools that share an id generator; 0 if the pool has none.</summary>
    public uint InstanceId { get; internal set; }

    /// <summary>True while the instance is spawned.</summary>
    public bool IsAlive { get; internal set; }

    public abstract void Init();

    /// <summary>Called after the instance has been positioned and enabled.</summary>
    public abstract void Activate();

    /// <summary>Called before the instance is disabled.</summary>
    public abstract void Deactivate();

    /// <summary>Called before the scene object is destroyed.</summary>
    public abstract void Destroy();
}
