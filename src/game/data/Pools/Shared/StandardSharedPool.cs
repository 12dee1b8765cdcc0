/*
 * Keeps pools keyed by prefab id or guid, each wrapped together with the group that parents its
 * instances. AddPool only registers a pool; SpawnMissingPools later creates the instances of those
 * that have none yet, below the scene object of their group. Taking a pool down destroys it first
 * and then invalidates its accessors.
 */
using Korvat.Core;
using Stage;
using Talvo.Data;

namespace Talvo.Pools;

/// <inheritdoc cref="SharedPool"/>
public partial class StandardSharedPool : SharedPool
{
    private readonly StandardPoolGroup _defaultGroup;
    private readonly Dictionary<string, PoolWrapper> _pools = [];
    private readonly Dictionary<string, StandardPoolGroup> _namesToGroups = [];
    private readonly BasePoolIdGenerator idGenerator = new();
    private SceneObject? _parent;

    /// <summary>
    /// Field initializers run before this body, so _namesToGroups already exists when AddGroup
    /// stores the default group in it.
    /// </summary>
    public StandardSharedPool() => _defaultGroup = AddGroup("Default");

    public PoolGroup DefaultGroup => _defaultGroup;

    public bool HasPoolForAsset(AssetData asset) => _pools.ContainsKey(asset.PrefabID);

    public bool AddPool<T>(AssetData asset, int minInstance, int maxInstance, PoolGroup group)
        where T : IPoolable
    {
        // Tested before loading, so that a duplicate does not cost an asset load.
        if (HasPoolForAsset(asset))
            return false;
        if (ServiceLocator.Get<AssetManager>().LoadAsset<T>(asset) is { } template)
            return AddPool(asset.PrefabID, [template], minInstance, maxInstance, group);
        EngineLog.Error($"[SharedPool] There is no {typeof(T).Name} to pool. {asset}");
        return false;
    }

    public bool AddPool<T>(string guid, IReadOnlyList<T> templates, int minInstance, int maxInstance, PoolGroup group)
        where T : IPoolable
    {
        if (_pools.ContainsKey(guid))
            return false;
        var options = new PoolOptions
        {
            MinInstanceCount = minInstance,
            MaxInstanceCount = maxInstance,
            AssetInstantiate = EAssetInstantiateBehaviour.Random,
            PoolLimit = EPoolLimitBehaviour.ThrowException,
        };
        // ResolveGroup swaps a group that this pool does not own for the default one, so the pool
        // is still added. The pools share idGenerator.
        _pools.Add(guid, new(new StandardPool<T>(templates, options, idGenerator), ResolveGroup(group)));
        return true;
    }

    public void SpawnMissingPools()
    {
        foreach (var wrapper in _pools.Values)
            if (!wrapper.Pool.AreInstancesInited)
                wrapper.Pool.InitInstances(GetOrCreateParent(wrapper.Group));
    }

    public bool DestroyPool(AssetData asset) => DestroyPool(asset.PrefabID);

    public bool DestroyPool(string guid)
    {
        // Removed before it is destroyed, so lookups by guid no longer find the pool while its
        // instances go away.
        if (!_pools.Remove(guid, out var wrapper))
            return false;
        wrapper.Pool.Destroy();
        wrapper.InvalidateAccessors();
        return true;
    }

    public void Destroy()
    {
        // Accessors stay valid until all pools are gone, because an instance may despawn others while it is destroyed.
        foreach (var wrapper in _pools.Values)
            wrapper.Pool.Destroy();
        foreach (var wrapper in _pools.Values)
            wrapper.InvalidateAccessors();
        _pools.Clear();
        _namesToGroups.Clear();
        // Group nodes are created beneath this root, so they are not destroyed one by one here.
        Objects.Destroy(_parent);
    }
}
