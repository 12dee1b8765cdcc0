using Korvat.Core;
using Korvat.Logging;
using Korvat.ResourceManagement;
using Stage;

namespace Talvo.Data;

/// <summary>Turns references into assets.</summary>
public class AssetManager : IService, IDisposable
{
    private AssetBundleService? _assetBundleService;

    public void Initialize() => _assetBundleService = ServiceLocator.Find<AssetBundleService>();

    public void Dispose()
    {
        _assetBundleService = null;
        GC.SuppressFinalize(this);
    }

    /// <summary>A component class gives that component of the template. No reference gives nothing.</summary>
    public T? LoadAsset<T>(AssetData? assetData)
        where T : StageObject => RequestFor(assetData) is { } request ? _assetBundleService!.LoadAsset<T>(request) : null;

    /// <inheritdoc cref="LoadAsset"/>
    public async Task<T?> LoadAssetAsync<T>(AssetData? assetData)
        where T : StageObject
    {
        if (assetData == null)
            return null;
        Log.Info("Loading asset asynchronously started: {0}", assetData);
        return RequestFor(assetData) is { } request ? await _assetBundleService!.LoadAssetAsync<T>(request) : null;
    }

    /// <summary>Asks for a part of a file, or for a whole asset where no file is named.</summary>
    private static AssetLoadingRequest? RequestFor(AssetData? assetData)
    {
        if (assetData == null)
            return null;
        if (string.IsNullOrEmpty(assetData.AssetBundleName))
        {
            Log.Error("Asset cannot be loaded: {0}", assetData);
            return null;
        }
        var file = Path.GetFileNameWithoutExtension(assetData.Path);
        return string.IsNullOrWhiteSpace(file)
            ? new(assetData.Name, assetData.AssetBundleName, null)
            : new(file, assetData.AssetBundleName, assetData.Name);
    }
}
