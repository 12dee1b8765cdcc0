namespace Stage;

/// <summary>
/// An archive of assets. Opening it reads only the index; each asset is deserialized on first use and then shared. An unreadable asset is
/// logged with the file name and treated as missing.
/// </summary>
public sealed partial class AssetBundle : StageObject
{
    private static readonly List<AssetBundle> Opened = [];

    public static IReadOnlyList<AssetBundle> Loaded => Opened;

    public static AssetBundle? Open(string file) => Enlist(Read(file));

    public static BundleRequest OpenAsync(string file)
    {
        var request = new BundleRequest();
        request.Run(() => Task.FromResult(Read(file)));
        return request;
    }

    public T? Load<T>(string asset)
        where T : StageObject => As<T>(Find(asset));

    /// <summary>Returns the main asset followed by its sub-assets.</summary>
    public IReadOnlyList<StageObject> LoadWithParts(string asset)
    {
        if (Find(asset) is not { } main)
            return [];
        return [main, .. PartsOf(asset).Select(Find).OfType<StageObject>()];
    }

    public AssetRequest LoadAsync<T>(string asset)
        where T : StageObject => AssetLoads.Begin(FilesOf([asset]), () => Load<T>(asset) is { } found ? [found] : []);

    public AssetRequest LoadWithPartsAsync(string asset) =>
        AssetLoads.Begin(FilesOf([asset, .. PartsOf(asset)]), () => LoadWithParts(asset));

    /// <summary>Reads an asset and its dependencies on the thread pool, so that a later load is fast.</summary>
    public void ReadAhead(string asset)
    {
        foreach (var file in FilesOf([asset, .. PartsOf(asset)]))
            Task.Run(file.Read);
    }

    public void Unload(bool withObjects)
    {
        Opened.Remove(this);
        lock (_archive)
            _archive.Dispose();
        _entries.Clear();
        _onTheirWay.Clear();
        if (withObjects)
            foreach (var asset in _made.Values)
                Objects.DestroyNow(asset);
        _made.Clear();
    }

    /// <summary>Opens a bundle without adding it to <see cref="Loaded"/>. Thread-safe.</summary>
    internal static AssetBundle? Read(string file)
    {
        try
        {
            return new AssetBundle(file);
        }
        catch (InvalidDataException fault)
        {
            EngineLog.Error(fault.Message);
            return null;
        }
    }

    internal static AssetBundle? Enlist(AssetBundle? bundle)
    {
        if (bundle != null)
            Opened.Add(bundle);
        return bundle;
    }

    /// <summary>Removes an asset from the cache, so that the next load reads it again.</summary>
    internal bool Release(StageObject asset)
    {
        foreach (var (name, made) in _made)
            if (made == asset)
                return _made.Remove(name);
        return false;
    }

    /// <summary>If a component type is requested from a template, returns that component of its root.</summary>
    private static T? As<T>(StageObject? found)
        where T : StageObject => found as T ?? (found as SceneObject)?.Get<T>();

    private string[] PartsOf(string asset) => _entries.GetValueOrDefault(asset)?.Parts ?? [];
}
