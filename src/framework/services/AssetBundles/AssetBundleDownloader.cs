using System.Collections;
using Korvat.Core;
using Korvat.Json;
using Korvat.Logging;
using Korvat.Model;
using Korvat.Security;
using Stage;

namespace Korvat.ResourceManagement;

/// <summary>
/// Fetches the bundles of a list one after another, from the network, from what was downloaded before, or from the files of the
/// program. The first failure ends a run; running the same list again goes on where it failed. One run at a time.
/// </summary>
/// <param name="coroutineRunner">The transfers are watched on it: when it goes, the run fails.</param>
public sealed class AssetBundleDownloader(Script coroutineRunner)
{
    private const float PollEvery = 0.05f;
    private const string FailureText =
        "An error occured while downloading assets. Please restart the game. If the problem persists, please contact the developers.";

    private readonly Dictionary<string, Hash128> _loadedVersionHashes = [];

    /// <summary>Of this run, and only from the network.</summary>
    private readonly Dictionary<string, Hash128> _downloadedVersionHashes = [];

    /// <summary>Whether the latest run has ended, successfully or not.</summary>
    public bool IsDownloadCompleted { get; private set; }

    /// <summary>Whether the latest run has failed.</summary>
    public bool ExceptionOccured => CatchedException is not null;

    /// <summary>What the latest run failed on.</summary>
    public DataLoaderException? CatchedException { get; private set; }

    /// <summary>The loaded bundles by name.</summary>
    public Dictionary<string, AssetBundle> AssetBundles { get; } = [];

    public Dispatch<DataLoaderException> OnDownloadError { get; } = new();

    /// <summary>Raised with the index of the bundle that comes next and the number of those that are not stored yet.</summary>
    public Dispatch<int, int> DownloadProgressChanged { get; } = new();

    public Dispatch<DownloadProgress> OnDownloadFileProgress { get; } = new();

    /// <summary>Raised when all bundles of a run are loaded.</summary>
    public Dispatch OnDownloadFinished { get; } = new();

    /// <summary>How many bundles of the run are not stored yet.</summary>
    public int FileCount { get; private set; }

    /// <summary>Always 0; <see cref="DownloadProgressChanged"/> tells the index.</summary>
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
            Unload(data.Name);
            AssetBundles.Add(data.Name, bundle);
            _loadedVersionHashes.Add(data.Name, data.VersionHash);
            BundleCache.Clear(data.Name, except: data.VersionHash);
            SaveDownloadedVersionHashes();
        }
        catch (Exception fault)
        {
            CatchedException = fault as DataLoaderException ?? new DataLoaderException(FailureText, fault);
            OnDownloadError.Raise(CatchedException);
            throw;
        }
    }

    private async Task<AssetBundle> Load(AssetBundleData data)
    {
        var isRemote = data.FilePath.Contains("://");
        var request = isRemote ? BundleCache.Request(data.FilePath, data.Name, data.VersionHash) : OpenPacked(data);
        var watch = coroutineRunner.StartRoutine(Watch(request));
        await Wait.Until(() => watch.IsDone);
        if (request.Bundle is not { } bundle)
            throw new DataLoaderException(FailureText, request);
        if (isRemote)
            _downloadedVersionHashes[data.Name] = data.VersionHash;
        return bundle;
    }

    /// <summary>Lists also come from servers, which may not name any other file of this machine.</summary>
    private static BundleRequest OpenPacked(AssetBundleData data)
    {
        var packed = Path.GetFullPath(Folders.Packed) + Path.DirectorySeparatorChar;
        return Path.GetFullPath(data.FilePath).StartsWith(packed, StringComparison.Ordinal)
            ? AssetBundle.OpenAsync(data.FilePath)
            : throw new DataLoaderException($"The asset bundle '{data.Name}' is neither packed nor has it an address: '{data.FilePath}'");
    }

    private IEnumerator Watch(BundleRequest request)
    {
        var progress = new DownloadProgress();
        RaiseFileDownloadProgress(progress, request);
        while (!request.IsDone)
        {
            yield return Wait.RealSeconds(PollEvery);
            RaiseFileDownloadProgress(progress, request);
        }
    }

    private void RaiseFileDownloadProgress(DownloadProgress progress, BundleRequest request)
    {
        progress.DownloadedBytes = request.ReceivedBytes;
        progress.Progress = request.Progress;
        OnDownloadFileProgress.Raise(progress);
    }

    /// <summary>Unloads a bundle and forgets all its downloaded versions.</summary>
    private void Clear(string name)
    {
        Unload(name);
        // A downloader of an earlier start of the game may have left one.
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
