using System.Collections;
using Korvat.Core;
using Korvat.Json;
using Korvat.Logging;
using Korvat.Model;
using Korvat.Security;
using Stage;

namespace Korvat.ResourceManagement;

/// <summary>
/// Loads a list of bundles in sequence from the network, the cache or the shipped files. The first failure stops the download; retrying the
/// same list resumes there. Supports one download at a time.
/// </summary>
/// <param name="coroutineRunner">Polls the requests; the download fails if this script is destroyed.</param>
public sealed class AssetBundleDownloader(Script coroutineRunner)
{
    private const float PollInterval = 0.05f;
    private const string FailureText =
        "An error occured while downloading assets. Please restart the game. If the problem persists, please contact the developers.";

    private readonly Dictionary<string, Hash128> _loadedVersionHashes = [];

    /// <summary>Bundles fetched by URL during the current download.</summary>
    private readonly Dictionary<string, Hash128> _downloadedVersionHashes = [];

    /// <summary>True once the latest download has ended, successfully or not.</summary>
    public bool IsDownloadCompleted { get; internal set; }

    /// <summary>True if the latest download failed.</summary>
    public bool ExceptionOccured => CatchedException is not null;

    /// <summary>The exception that ended the latest download.</summary>
    public DataLoaderException? CatchedException { get; private set; }

    /// <summary>The loaded bundles by name.</summary>
    public Dictionary<string, AssetBundle> AssetBundles { get; } = [];

    public Dispatch<DataLoaderException> OnDownloadError { get; } = new();

    /// <summary>Raised with the index of the next bundle and the number of uncached bundles.</summary>
    public Dispatch<int, int> DownloadProgressChanged { get; } = new();

    public Dispatch<DownloadProgress> OnDownloadFileProgress { get; } = new();

    /// <summary>Raised when all bundles are loaded.</summary>
    public Dispatch OnDownloadFinished { get; } = new();

    /// <summary>The number of uncached bundles in the current download.</summary>
    public int FileCount { get; private set; }

    /// <summary>Always 0; use <see cref="DownloadProgressChanged"/> for the index.</summary>
    public int CurrentFileIndex { get; }

    public async Task DownloadAsync(AssetBundleConfig config)
    {
        IsDownloadCompleted = false;
        CatchedException = null;
        try
        {
            await DownloadInternal(config);
        }
        finally
        {
            IsDownloadCompleted = true;
        }
        OnDownloadFinished.Raise();
    }

    private async Task DownloadInternal(AssetBundleConfig config)
    {
        while (!BundleCache.IsReady)
            await Wait.RealSeconds(0.1f);
        if (config.ForceReloadData)
            SecuredPlayerPrefs.DeleteKey(PlayerPrefKeys.VERSION_HASHES);
        var hashes = GetVersionHashObject();
        var bundles = config.AssetBundles.ToLookup(bundle => hashes[bundle.Name].AsString() == bundle.VersionHash.ToString());
        FileCount = bundles[false].Count();
        DownloadProgressChanged.Raise(0, FileCount);
        Log.Debug("AssetBundles to download: {0}", FileCount);

        _downloadedVersionHashes.Clear();
        foreach (var bundle in bundles[true])
            await DownloadFile(config, bundle);
        foreach (var (index, bundle) in bundles[false].Index())
        {
            DownloadProgressChanged.Raise(index, FileCount);
            await DownloadFile(config, bundle);
        }
        Log.Debug("Asset bundle downloads finished.");
    }

    private async Task DownloadFile(AssetBundleConfig config, AssetBundleData data)
    {
        if (config.ForceReloadData)
            Clear(data.Name);
        else if (_loadedVersionHashes.TryGetValue(data.Name, out var loaded) && loaded == data.VersionHash)
            return;

        Log.Debug("Actual asset bundle to download: {0} - Path: {1} - Version: {2}", data.Name, data.FilePath, data.Version);
        try
        {
            var bundle = await Load(data);
            Log.Debug("Asset bundle {0} is not null. Adding it to list.", data.Name);
            Unload(data.Name);
            AssetBundles.Add(data.Name, bundle);
            _loadedVersionHashes.Add(data.Name, data.VersionHash);
            BundleCache.Clear(data.Name, except: data.VersionHash);
            SaveDownloadedVersionHashes();
        }
        catch (Exception exception)
        {
            CatchedException = exception as DataLoaderException ?? new DataLoaderException(FailureText, exception);
            OnDownloadError.Raise(CatchedException);
            throw;
        }
    }

    private async Task<AssetBundle> Load(AssetBundleData data)
    {
        var isRemote = data.FilePath.Contains("://");
        var request = isRemote ? RequestRemote(data) : OpenPacked(data);
        var polling = coroutineRunner.StartCoroutine(
            PollProgress(request, $"Asset bundle {data.Name} {(isRemote ? "download" : "local load")}")
        );
        await Wait.Until(() => polling.IsDone);
        if (request.Bundle is not { } bundle)
        {
            Log.Debug("Asset bundle {0} is NULL.", data.Name);
            throw new DataLoaderException(FailureText, request);
        }
        if (isRemote)
            _downloadedVersionHashes[data.Name] = data.VersionHash;
        return bundle;
    }

    private static BundleRequest RequestRemote(AssetBundleData data)
    {
        Log.Debug("Loading from remote. Name: {0}, path: {1}", data.Name, data.FilePath);
        Log.Debug("Sending web request for bundle.");
        return BundleCache.Request(data.FilePath, data.Name, data.VersionHash);
    }

    /// <summary>Restricts local paths to the packed folder, because bundle lists can come from a server.</summary>
    private static BundleRequest OpenPacked(AssetBundleData data)
    {
        Log.Debug("Loading local AssetBundle. Name: {0}, path: {1}", data.Name, data.FilePath);
        var packed = Path.GetFullPath(Folders.Packed) + Path.DirectorySeparatorChar;
        return Path.GetFullPath(data.FilePath).StartsWith(packed, StringComparison.Ordinal)
            ? AssetBundle.OpenAsync(data.FilePath)
            : throw new DataLoaderException($"The asset bundle '{data.Name}' is neither a packed file nor a URL: '{data.FilePath}'");
    }

    private IEnumerator PollProgress(BundleRequest request, string logPrefix)
    {
        var progress = new DownloadProgress();
        RaiseFileDownloadProgress(progress, request);
        while (!request.IsDone)
        {
            Log.Debug("{0} in progress.", logPrefix);
            yield return Wait.RealSeconds(PollInterval);
            RaiseFileDownloadProgress(progress, request);
        }
        Log.Debug("{0} finished.", logPrefix);
    }

    private void RaiseFileDownloadProgress(DownloadProgress progress, BundleRequest request)
    {
        progress.DownloadedBytes = request.ReceivedBytes;
        progress.Progress = request.Progress;
        OnDownloadFileProgress.Raise(progress);
    }

    /// <summary>Unloads a bundle and deletes all its cached versions.</summary>
    private void Clear(string name)
    {
        Unload(name);
        // A downloader from before a game restart may have left the bundle loaded.
        foreach (var bundle in AssetBundle.Loaded.Where(bundle => bundle.Name == name).ToList())
            bundle.Unload(withObjects: true);
        BundleCache.Clear(name);
    }

    private void Unload(string name)
    {
        if (AssetBundles.Remove(name, out var bundle))
            bundle.Unload(withObjects: true);
        _loadedVersionHashes.Remove(name);
    }

    private static JObject GetVersionHashObject() =>
        SecuredPlayerPrefs.GetString(PlayerPrefKeys.VERSION_HASHES, "") is { Length: > 0 } text ? JsonParser.ParseObject(text) : new();

    private void SaveDownloadedVersionHashes()
    {
        var hashes = GetVersionHashObject();
        foreach (var (name, hash) in _downloadedVersionHashes)
            hashes[name] = hash.ToString();
        SecuredPlayerPrefs.SetString(PlayerPrefKeys.VERSION_HASHES, hashes.ToJson());
    }

    public static class PlayerPrefKeys
    {
        public const string VERSION_HASHES = "assetbundle_versionhashes";
    }
}
