using Korvat.Assets;
using Korvat.Json;

namespace Korvat.ResourceManagement;

/// <summary>The bundles that one run of the downloader fetches, each name once and in its highest version.</summary>
public sealed class AssetBundleConfig
{
    /// <summary>The server's list.</summary>
    /// <param name="assetServerURL">Comes before the paths of the list.</param>
    /// <param name="keys">Null: the usual ones.</param>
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

    /// <summary>Load everything afresh, whatever is loaded or stored already.</summary>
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
