using Korvat.Core;
using Korvat.Logging;
using Korvat.Model;
using Stage;

namespace Korvat.ResourceManagement;

/// <summary>Loads asset bundles and their assets.</summary>
/// <param name="coroutineRunner">Polls downloads, so it must stay active.</param>
public sealed class AssetBundleService(Script coroutineRunner) : IService, IDisposable
{
    /// <summary>Keys of the assets being loaded asynchronously.</summary>
    private readonly HashSet<string> loadingAssets = [];

    internal readonly AssetBundleDownloader _downloader = new(coroutineRunner ?? throw new ArgumentNullException(nameof(coroutineRunner)));

    private AssetBundleConfig? _latestConfig;

    public bool IsDownloadCompleted => _downloader.IsDownloadCompleted;
    public bool ExceptionOccured => _downloader.ExceptionOccured;
    public DataLoaderException? CatchedException => _downloader.CatchedException;
    public Dispatch<DataLoaderException> OnDownloadError => _downloader.OnDownloadError;
    public Dispatch<int, int> DownloadProgressChanged => _downloader.DownloadProgressChanged;
    public Dispatch<DownloadProgress> OnDownloadFileProgress => _downloader.OnDownloadFileProgress;
    public Dispatch OnDownloadFinished => _downloader.OnDownloadFinished;
    public int CurrentFileIndex => _downloader.CurrentFileIndex;
    public int FileCount => _downloader.FileCount;

    public void Initialize() { }

    /// <summary>Throws at the first bundle that cannot be loaded; the same list can be retried.</summary>
    public Task DownloadAsync(AssetBundleConfig config) => _downloader.DownloadAsync(_latestConfig = config);

    /// <summary>Resumes the latest download after a failure.</summary>
    public Task RetryDownloadAsync() =>
        DownloadAsync(_latestConfig ?? throw new InvalidOperationException("No download has been started."));

    public List<AssetBundle> GetAssetBundles() => [.. _downloader.AssetBundles.Values];

    public AssetBundle? GetAssetBundle(string name)
    {
        if (_downloader.AssetBundles.TryGetValue(name, out var bundle))
            return bundle;
        Log.Debug("Assetbundle not found: {0}", name);
        return null;
    }

    /// <summary>
    /// Returns null if the bundle or asset is missing. For a component type, returns that component of the named template.
    /// </summary>
    public T? LoadAsset<T>(AssetLoadingRequest request)
        where T : StageObject
    {
        if (!_downloader.AssetBundles.TryGetValue(request.AssetBundleName, out var bundle))
        {
            Log.Error("Can't find assetbundle: {0} type: {1}", request.AssetBundleName, typeof(T).Name);
            return null;
        }
        var type = DetermineLoadingType<T>(request.SubAssetName);
        var asset = LoaderFactory.CreateLoader(type).Load<T>(bundle, request.AssetName);
        return AssetParserFactory.CreateParser(type).Parse<T>(asset, request.SubAssetName);
    }

    /// <summary>Asynchronous form of <see cref="LoadAsset"/>. Loads of the same asset run one after another.</summary>
    public async Task<T?> LoadAssetAsync<T>(AssetLoadingRequest request)
        where T : StageObject
    {
        if (!_downloader.AssetBundles.ContainsKey(request.AssetBundleName))
        {
            Log.Debug("Can't find assetbundle: {0} type: {1}", request.AssetBundleName, typeof(T).Name);
            return null;
        }
        var key = $"{request.AssetName}_{request.AssetBundleName}_{typeof(T).FullName}";
        while (!loadingAssets.Add(key))
            await Wait.RealSeconds(0.1f);
        try
        {
            var type = DetermineLoadingType<T>(request.SubAssetName);
            var loading = LoaderFactory
                .CreateLoader(type)
                .LoadAsync<T>(_downloader.AssetBundles[request.AssetBundleName], request.AssetName);
            await loading;
            return AssetParserFactory.CreateParser(type).Parse<T>(loading, request.SubAssetName);
        }
        finally
        {
            loadingAssets.Remove(key);
        }
    }

    /// <summary>Preloads an asset that will be needed soon. Does nothing if the bundle is not loaded.</summary>
    public void ReadAhead(AssetLoadingRequest request) =>
        _downloader.AssetBundles.GetValueOrDefault(request.AssetBundleName)?.Prefetch(request.AssetName);

    public void Dispose()
    {
        foreach (var bundle in _downloader.AssetBundles.Values)
            bundle.Unload(withObjects: true);
    }

    private static LoadingType DetermineLoadingType<T>(string? subAssetName) =>
        (typeof(T).IsAssignableTo(typeof(Component)), string.IsNullOrEmpty(subAssetName)) switch
        {
            (true, true) => LoadingType.Prefab,
            (true, false) => LoadingType.PrefabSubAsset,
            (false, true) => LoadingType.Asset,
            (false, false) => LoadingType.SubAsset,
        };
}
