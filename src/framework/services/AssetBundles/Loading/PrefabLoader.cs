/*
 * Loads the named prefab as a SceneObject whatever T is; PrefabParser takes the T out of it
 * afterwards.
 */
using Stage;

namespace Korvat.ResourceManagement;

public sealed class PrefabLoader : IAssetLoader
{
    public object? Load<T>(AssetBundle bundle, string assetName)
        where T : StageObject => bundle.Load<SceneObject>(assetName);

    public AssetRequest LoadAsync<T>(AssetBundle bundle, string assetName)
        where T : StageObject => bundle.LoadAsync<SceneObject>(assetName);
}
