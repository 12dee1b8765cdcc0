namespace Stage;

/// <summary>
/// Assets in one file. Opening reads the index only; an asset is made when it is first asked for and shared from then on.
/// What cannot be read is logged with the name of the file and counts as missing.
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

    /// <summary>The asset itself first, then what was stored under it.</summary>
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

    /// <summary>Has pool threads read an asset with all that it needs, so that little is left to do when it is loaded.</summary>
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

    /// <summary>Opens a bundle that is not listed among the loaded ones. Any thread.</summary>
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

    /// <summary>Forgets an asset, so that the next load reads it again.</summary>
    internal bool Release(StageObject asset)
    {
        foreach (var (name, made) in _made)
            if (made == asset)
                return _made.Remove(name);
        return false;
    }

    /// <summary>Asked for a component, a template gives that of its root.</summary>
    private static T? As<T>(StageObject? found)
        where T : StageObject => found as T ?? (found as SceneObject)?.Get<T>();

    private string[] PartsOf(string asset) => _entries.GetValueOrDefault(asset)?.Parts ?? [];
}
