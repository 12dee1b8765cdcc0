using Talvo.Data;

namespace Talvo.Pools;

/// <summary>
/// The pools of a run, one for each template. Whoever needs instances asks for an accessor of his own.
/// Pools are known by their template's <see cref="AssetData.PrefabID"/>.
/// </summary>
public interface SharedPool
{
    PoolGroup DefaultGroup { get; }

    /// <summary>False where nothing was added: there is such a pool already, or the template is missing.</summary>
    bool AddPool<T>(AssetData asset, int minInstance, int maxInstance, PoolGroup group)
        where T : IPoolable;

    /// <inheritdoc cref="AddPool{T}(AssetData, int, int, PoolGroup)"/>
    bool AddPool<T>(string guid, IReadOnlyList<T> templates, int minInstance, int maxInstance, PoolGroup group)
        where T : IPoolable;
    bool HasPoolForAsset(AssetData asset);

    /// <summary>A new accessor with each call; null where there is no such pool.</summary>
    SharedPoolAccessor<T>? GetAccessor<T>(AssetData asset)
        where T : IPoolable;

    /// <inheritdoc cref="GetAccessor{T}(AssetData)"/>
    SharedPoolAccessor<T>? GetAccessor<T>(string guid)
        where T : IPoolable;
    PoolGroup CreateGroup(string name);
    PoolGroup GetOrCreateGroup(string name);

    /// <summary>Its pools go over to the default group.</summary>
    void DestroyGroup(PoolGroup group);
    bool DestroyAccessor(SharedPoolAccessor accessor);

    /// <summary>Makes the waiting instances of all pools that were added since the last call.</summary>
    void SpawnMissingPools();

    /// <summary>Takes all pools with it. Accessors that are still held do nothing from now on but log that.</summary>
    void Destroy();
}
