using Stage;

namespace Talvo.Data;

/// <summary>Loads each prefab once and caches it for the run.</summary>
public class SingleCopyAssetManager(AssetManager assetManager)
{
    private readonly Dictionary<string, SceneObject> _loadedAssets = [];

    /// <summary>Returns null if the prefab cannot be loaded; the next call retries.</summary>
    public SceneObject? GetGameObject(AssetData asset)
    {
        if (!_loadedAssets.TryGetValue(asset.PrefabID, out var found) && assetManager.LoadAsset<SceneObject>(asset) is { } loaded)
            _loadedAssets[asset.PrefabID] = found = loaded;
        return found;
    }
}
