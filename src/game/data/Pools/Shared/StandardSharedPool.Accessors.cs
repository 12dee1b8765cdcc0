/*
 * Hands out accessors to the shared pools and takes them back. Each accessor is recorded in the
 * wrapper of its pool, found by guid, so that InvalidateAccessors can reach those still in use.
 */
using Stage;
using Talvo.Data;

namespace Talvo.Pools;

/// <content>Accessors. They become invalid when their pool is destroyed.</content>
public partial class StandardSharedPool
{
    public SharedPoolAccessor<T>? GetAccessor<T>(AssetData asset)
        where T : IPoolable => GetAccessor<T>(asset.PrefabID);

    public SharedPoolAccessor<T>? GetAccessor<T>(string guid)
        where T : IPoolable
    {
        if (!_pools.TryGetValue(guid, out var wrapper))
        {
            EngineLog.Error("[SharedPool] Cannot get accessor because, pool not found for guid: " + guid);
            return null;
        }
        // Pool<T> is invariant, so T must be the exact type the pool was made for; a base type
        // fails too.
        if (wrapper.Pool is not Pool<T> pool)
        {
            EngineLog.Error("[SharedPool] Cannot get accessor because, poolable object type is not:" + typeof(T).Name);
            return null;
        }
        var accessor = new StandardSharedPoolAccessor<T>(this, guid, pool);
        wrapper.Accessors.Add(accessor);
        return accessor;
    }

    public bool DestroyAccessor(SharedPoolAccessor accessor)
    {
        // Rejects foreign, invalid and unregistered accessors, so destroying one twice returns
        // false the second time.
        if (
            accessor is not StandardSharedPoolAccessor { IsValid: true } own
            || !_pools.TryGetValue(own.Guid, out var wrapper)
            || !wrapper.Accessors.Remove(own)
        )
            return false;
        // Returns the accessor's instances to the pool while it is still valid.
        own.DeSpawnAll();
        own.Invalidate();
        return true;
    }

    /// <summary>A pool and its accessors.</summary>
    private sealed class PoolWrapper(Pool pool, StandardPoolGroup group)
    {
        public Pool Pool => pool;
        public StandardPoolGroup Group { get; set; } = group;
        public List<StandardSharedPoolAccessor> Accessors { get; } = [];

        public void InvalidateAccessors()
        {
            foreach (var accessor in Accessors)
                accessor.Invalidate();
        }
    }
}
