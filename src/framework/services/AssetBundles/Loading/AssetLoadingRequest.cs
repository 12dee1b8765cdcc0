namespace Korvat.ResourceManagement;

/// <summary>Names an asset of a bundle, or a part of it.</summary>
public sealed class AssetLoadingRequest(string assetName, string assetBundleName, string? subAssetName)
{
    public string AssetName = assetName;
    public string AssetBundleName = assetBundleName;
    public string? SubAssetName = subAssetName;
}
