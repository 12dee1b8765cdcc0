using Stage;

namespace Korvat.ResourceManagement;

public sealed class AssetLoader : IAssetLoader
{
    public object? Load<T>(AssetBundle bundle, string assetName)
        where T : StageObject => bundle.Load<T>(assetName);

    public AssetRequest LoadAsync<T>(AssetBundle bundle, string assetName)
        where T : StageObject => bundle.LoadAsync<T>(assetName);
}
