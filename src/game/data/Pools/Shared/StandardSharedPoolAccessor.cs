/*
 * Gives callers access to one pool and records which instances they spawned through it, so that an
 * accessor despawns only its own. Spawning and despawning first pass CanUse, which logs an error
 * once Invalidate has run; the call then has no effect on the pool.
 */
using System.Numerics;
using Stage;

namespace Talvo.Pools;

/// <summary>Non-generic base class through which the shared pool manages its accessors.</summary>
internal abstract class StandardSharedPoolAccessor : SharedPoolAccessor
{
    public bool IsValid { get; private set; } = true;
    public abstract string Guid { get; }
    public abstract string Name { get; }

    public abstract bool DeSpawn(IPoolable instance);
    public abstract void DeSpawnAll();
    public abstract void Destroy();

    /// <summary>Called after the instances have been despawned or the pool has been destroyed.</summary>
    public virtual void Invalidate() => IsValid = false;
}

/// <inheritdoc cref="SharedPoolAccessor"/>
internal sealed class StandardSharedPoolAccessor<T>(StandardSharedPool sharedPool, string guid, Pool<T> pool)
    : StandardSharedPoolAccessor,
        SharedPoolAccessor<T>
    where T : IPoolable
{
    /// <summary>
    /// Instances spawned here and not yet despawned.
    /// </summary>
    private readonly HashSet<T> _activateObjects = [];

    public override string Guid => guid;
    public override string Name => pool.Name;

    public T? Spawn(Vector3 position, Quaternion rotation)
    {
        if (!CanUse("Spawn") || pool.Spawn(position, rotation) is not { } instance)
            return null;
        _activateObjects.Add(instance);
        return instance;
    }

    public bool DeSpawn(T instance)
    {
        // Remove is both the ownership test and the guard against despawning twice: a second call
        // with the same instance returns false and does not reach the pool.
        if (!CanUse("Despawn") || !_activateObjects.Remove(instance))
            return false;
        pool.DeSpawn(instance);
        return true;
    }

    /// <summary>
    /// An instance of another type gives false without a log entry, even on an invalid accessor.
    /// </summary>
    public override bool DeSpawn(IPoolable instance) => instance is T own && DeSpawn(own);

    public override void DeSpawnAll()
    {
        if (!CanUse("Despawn all"))
            return;
        // Copied because the set is emptied before the pool runs; a DeSpawn call made meanwhile
        // for one of these instances then returns false.
        T[] instances = [.. _activateObjects];
        _activateObjects.Clear();
        pool.DeSpawnAll(instances);
    }

    public override void Invalidate()
    {
        base.Invalidate();
        _activateObjects.Clear();
    }

    public override void Destroy() => sharedPool.DestroyAccessor(this);

    public SharedPoolAccessor<T>? GetAccessorForSamePool() => sharedPool.GetAccessor<T>(guid);

    private bool CanUse(string purpose)
    {
        if (!IsValid)
            EngineLog.Error($"[SharedPoolAccessor] On {purpose}: Accessor is not valid. Probably the pool is destroyed.");
        return IsValid;
    }
}
