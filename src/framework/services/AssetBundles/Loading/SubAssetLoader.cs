/*
 * Loads an asset together with its sub-assets, ignoring T; choosing by type and name is left to
 * the parser.
 */
using Stage;

namespace Korvat.ResourceManagement;

public class SubAssetLoader : IAssetLoader
{
    public object Load<T>(AssetBundle bundle, string assetName)
        where T : StageObject => bundle.LoadWithSubAssets(assetName);

    public AssetRequest LoadAsync<T>(AssetBundle bundle, string assetName)
        where T : StageObject => bundle.LoadWithSubAssetsAsync(assetName);
}
