using Korvat.Assets;
using Korvat.Json;

namespace Korvat.ResourceManagement;

/// <summary>The bundles for one download, with only the highest version of each name.</summary>
public sealed class AssetBundleConfig
{
    /// <summary>Parses the server's bundle list.</summary>
    /// <param name="assetServerURL">Prefix for the paths in the list.</param>
    /// <param name="keys">Null uses the default keys.</param>
    public AssetBundleConfig(
        JArray assetBundles,
        string? assetServerURL,
        bool needTestBundles,
        AssetBundleParseKeys? keys,
        bool forceReload,
        bool useLocalAssetBundles
    )
        : this([.. assetBundles.Select(data => Read(data, assetServerURL, keys))], needTestBundles, forceReload, useLocalAssetBundles) { }

    public AssetBundleConfig(AssetBundleData[] assetBundles, bool needTestBundles, bool forceReload, bool useLocalAssetBundles)
    {
        ForceReloadData = forceReload;
        UseLocalAssetBundles = useLocalAssetBundles;
        foreach (var bundle in assetBundles)
            AddToAssetBundles(bundle, needTestBundles);
    }

    public List<AssetBundleData> AssetBundles { get; } = [];

    /// <summary>If true, reloads all bundles, ignoring loaded and cached copies.</summary>
    public bool ForceReloadData { get; }

    public bool UseLocalAssetBundles { get; }

    private static AssetBundleData Read(JValue data, string? assetServerURL, AssetBundleParseKeys? keys)
    {
        var bundle = new AssetBundleData(data, keys ?? AssetBundleParseKeys.GetDefault());
        var isJoined = string.IsNullOrEmpty(assetServerURL) || assetServerURL.EndsWith('/') || bundle.FilePath.StartsWith('/');
        return bundle with { FilePath = $"{assetServerURL}{(isJoined ? "" : "/")}{bundle.FilePath}" };
    }

    private void AddToAssetBundles(AssetBundleData bundle, bool needTestBundles)
    {
        if (bundle.Status == AssetBundleStatus.Inactive || (bundle.Status == AssetBundleStatus.ActiveForTest && !needTestBundles))
            return;
        var listed = AssetBundles.FindIndex(other => other.Name == bundle.Name);
        if (listed >= 0 && AssetBundles[listed].Version >= bundle.Version)
            return;
        if (listed >= 0)
            AssetBundles.RemoveAt(listed);
        AssetBundles.Add(bundle);
    }
}
