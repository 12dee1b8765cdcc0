using Talvo.Data;

namespace Talvo.Pools;

/// <summary>The pools of a run, one per prefab, keyed by <see cref="AssetData.PrefabID"/>. Each consumer gets its own accessor.</summary>
public interface SharedPool
{
    PoolGroup DefaultGroup { get; }

    /// <summary>Returns false if the pool already exists or the prefab is missing.</summary>
    bool AddPool<T>(AssetData asset, int minInstance, int maxInstance, PoolGroup group)
        where T : IPoolable;

    /// <inheritdoc cref="AddPool{T}(AssetData, int, int, PoolGroup)"/>
    bool AddPool<T>(string guid, IReadOnlyList<T> templates, int minInstance, int maxInstance, PoolGroup group)
        where T : IPoolable;
    bool HasPoolForAsset(AssetData asset);

    /// <summary>Returns a new accessor on each call, or null if there is no such pool.</summary>
    SharedPoolAccessor<T>? GetAccessor<T>(AssetData asset)
        where T : IPoolable;

    /// <inheritdoc cref="GetAccessor{T}(AssetData)"/>
    SharedPoolAccessor<T>? GetAccessor<T>(string guid)
        where T : IPoolable;
    PoolGroup CreateGroup(string name);
    PoolGroup GetOrCreateGroup(string name);

    /// <summary>Moves the group's pools to the default group.</summary>
    void DestroyGroup(PoolGroup group);
    bool DestroyAccessor(SharedPoolAccessor accessor);

    /// <summary>Creates the initial instances of all pools added since the last call.</summary>
    void SpawnMissingPools();

    /// <summary>Destroys all pools. Remaining accessors then only log an error.</summary>
    void Destroy();
}
