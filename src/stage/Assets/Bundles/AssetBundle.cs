namespace Stage;

/// <summary>
/// An archive of assets. Opening it reads only the index; each asset is deserialized on first use and then shared. An unreadable asset is
/// logged with the file name and treated as missing.
/// </summary>
public sealed partial class AssetBundle : StageObject
{
    private static readonly List<AssetBundle> Opened = [];

    /// <summary>Prefetching leaves half of the cores and of the pool's threads to the work that the game is waiting for.</summary>
    private static readonly TaskFactory Prefetching = new(
        new ConcurrentExclusiveSchedulerPair(TaskScheduler.Default, Math.Max(1, Environment.ProcessorCount / 2)).ConcurrentScheduler
    );

    public static IReadOnlyList<AssetBundle> Loaded => Opened;

    public static AssetBundle? Open(string file) => Register(Read(file));

    public static BundleRequest OpenAsync(string file)
    {
        var request = new BundleRequest();
        request.Run(() => Task.FromResult(Read(file)));
        return request;
    }

    public T? Load<T>(string asset)
        where T : StageObject => As<T>(Find(asset));

    /// <summary>Returns the main asset followed by its sub-assets.</summary>
    public IReadOnlyList<StageObject> LoadWithSubAssets(string asset)
    {
        if (Find(asset) is not { } main)
            return [];
        return [main, .. PartsOf(asset).Select(Find).OfType<StageObject>()];
    }

    public AssetRequest LoadAsync<T>(string asset)
        where T : StageObject => AssetLoadQueue.Begin(FilesOf([asset]), () => Load<T>(asset) is { } found ? [found] : []);

    public AssetRequest LoadWithSubAssetsAsync(string asset) =>
        AssetLoadQueue.Begin(FilesOf([asset, .. PartsOf(asset)]), () => LoadWithSubAssets(asset));

    /// <summary>Reads an asset and its dependencies on the thread pool, so that a later load is fast.</summary>
    public void Prefetch(string asset)
    {
        foreach (var file in FilesOf([asset, .. PartsOf(asset)]))
            Prefetching.StartNew(file.Read);
    }

    public void Unload(bool withObjects)
    {
        Opened.Remove(this);
        _entries.Clear();
        if (withObjects)
            lock (_archive)
                _archive.Dispose();
        else
            // The archive stays open, because the assets are still in use and may read their files again.
            _loaded.Clear();
        UnloadAssets();
    }

    /// <summary>Destroys the loaded and prefetched assets. The bundle stays open, and the next load reads them again.</summary>
    public void UnloadAssets()
    {
        foreach (var file in _pending.Values)
            file.Drop();
        _pending.Clear();
        foreach (var asset in _loaded.Values)
            Objects.DestroyNow(asset);
        _loaded.Clear();
    }

    /// <summary>Opens a bundle without adding it to <see cref="Loaded"/>. Thread-safe.</summary>
    internal static AssetBundle? Read(string file)
    {
        try
        {
            return new AssetBundle(file);
        }
        catch (InvalidDataException exception)
        {
            EngineLog.Error(exception.Message);
            return null;
        }
    }

    internal static AssetBundle? Register(AssetBundle? bundle)
    {
        if (bundle != null)
            Opened.Add(bundle);
        return bundle;
    }

    /// <summary>Removes an asset from the cache, so that the next load reads it again.</summary>
    internal bool Release(StageObject asset)
    {
        foreach (var (name, loaded) in _loaded)
            if (loaded == asset)
                return _loaded.Remove(name);
        return false;
    }

    /// <summary>If a component type is requested from a template, returns that component of its root.</summary>
    private static T? As<T>(StageObject? found)
        where T : StageObject => found as T ?? (found as SceneObject)?.Get<T>();

    private string[] PartsOf(string asset) => _entries.GetValueOrDefault(asset)?.Parts ?? [];
}
