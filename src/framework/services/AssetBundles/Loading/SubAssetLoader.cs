using Stage;

namespace Korvat.ResourceManagement;

public class SubAssetLoader : IAssetLoader
{
    public object Load<T>(AssetBundle bundle, string assetName)
        where T : StageObject => bundle.LoadWithParts(assetName);

    public AssetRequest LoadAsync<T>(AssetBundle bundle, string assetName)
        where T : StageObject => bundle.LoadWithPartsAsync(assetName);
}
