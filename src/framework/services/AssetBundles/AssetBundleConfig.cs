using Korvat.Assets;
using Korvat.Json;
using Korvat.Logging;

namespace Korvat.ResourceManagement;

/// <summary>The bundles for one download, with only the highest version of each name.</summary>
public sealed class AssetBundleConfig
{
    /// <summary>Parses the server's bundle list. Entries that point outside the asset server are logged and skipped.</summary>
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
        : this(
            [.. assetBundles.Select(data => Read(data, assetServerURL, keys)).Where(bundle => IsAllowed(bundle, assetServerURL))],
            needTestBundles,
            forceReload,
            useLocalAssetBundles
        ) { }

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

    /// <summary>Paths that are not URLs pass; the downloader restricts those to the packed folder.</summary>
    private static bool IsAllowed(AssetBundleData bundle, string? assetServerURL)
    {
        var isAllowed =
            !bundle.FilePath.Contains("://")
            || Uri.TryCreate($"{assetServerURL?.TrimEnd('/')}/", UriKind.Absolute, out var server)
                && Uri.TryCreate(bundle.FilePath, UriKind.Absolute, out var url)
                && !url.IsFile
                && url.AbsoluteUri.StartsWith(server.AbsoluteUri, StringComparison.Ordinal);
        if (!isAllowed)
            Log.Warn("The asset bundle '{0}' is skipped, because '{1}' is not on the asset server.", bundle.Name, bundle.FilePath);
        return isAllowed;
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
