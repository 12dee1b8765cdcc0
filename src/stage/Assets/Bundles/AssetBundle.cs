using System.IO.Compression;
using System.Text.Json;

namespace Stage;

/// <summary>
/// Assets in one file. Opening reads the index only; an asset is made when it is first asked for and shared from then on.
/// What cannot be read is logged with the name of the file and counts as missing.
/// </summary>
public sealed class AssetBundle : StageObject
{
    internal const string IndexFile = "index.json";
    private static readonly List<AssetBundle> Opened = [];
    private readonly string _file;
    private readonly ZipArchive _archive;
    private readonly Dictionary<string, BundleEntry> _entries;
    private readonly Dictionary<string, StageObject> _made = [];

    /// <exception cref="InvalidDataException">The file is missing or damaged; the message names it.</exception>
    private AssetBundle(string file)
    {
        _file = file;
        try
        {
            _archive = ZipFile.OpenRead(file);
            var index = JsonSerializer.Deserialize<BundleIndex>(Extract(IndexFile), JsonSerializerOptions.Web)!;
            Name = index.Name;
            _entries = index.Assets.ToDictionary(entry => entry.Name);
        }
        catch (Exception fault)
        {
            _archive?.Dispose();
            throw new InvalidDataException($"The bundle '{file}' cannot be read: {fault.Message}", fault);
        }
    }

    public static IReadOnlyList<AssetBundle> Loaded => Opened;

    public static AssetBundle? Open(string file)
    {
        var bundle = Read(file);
        if (bundle != null)
            Opened.Add(bundle);
        return bundle;
    }

    /// <summary>Opens a bundle that is not listed among the loaded ones.</summary>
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

    public static BundleRequest OpenAsync(string file) => throw new NotImplementedException();

    public T? Load<T>(string asset)
        where T : StageObject => As<T>(Find(asset));

    /// <summary>The asset itself first, then what was stored under it.</summary>
    public IReadOnlyList<StageObject> LoadWithParts(string asset)
    {
        if (Find(asset) is not { } main)
            return [];
        return [main, .. (_entries[asset].Parts ?? []).Select(Find).OfType<StageObject>()];
    }

    public AssetRequest LoadAsync<T>(string asset)
        where T : StageObject => throw new NotImplementedException();

    public AssetRequest LoadWithPartsAsync(string asset) => throw new NotImplementedException();

    public void Unload(bool withObjects)
    {
        Opened.Remove(this);
        _archive.Dispose();
        _entries.Clear();
        if (withObjects)
            foreach (var asset in _made.Values)
                Objects.DestroyNow(asset);
        _made.Clear();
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

    private StageObject? Find(string asset)
    {
        if (_made.TryGetValue(asset, out var made) && made.Exists())
            return made;
        if (!_entries.TryGetValue(asset, out var entry))
            return null;
        try
        {
            return Make(entry);
        }
        catch (Exception fault)
        {
            _made.Remove(asset);
            EngineLog.Error($"The asset '{asset}' of '{_file}' cannot be read", fault);
            return null;
        }
    }

    /// <summary>The asset is known before its fields are read, for they may lead back to it.</summary>
    private StageObject Make(BundleEntry entry)
    {
        var fields = entry.Fields ?? JsonElement.Parse(Extract(entry.File!));
        var reader = new StoredReader(Resolve);
        var type = ClassNames.Find(entry.Class);
        if (type == typeof(SceneObject))
            return reader.ReadTree(fields, root => _made[entry.Name] = root);

        var asset = (StageObject)StoredClass.Of(type).Create();
        _made[entry.Name] = asset;
        reader.Fill(asset, fields);
        if (entry.Bulk != null)
            ((IBulkAsset)asset).ReadFrom(Extract(entry.Bulk));
        return asset;
    }

    /// <summary>Addresses are "asset", "asset#place" for something in a template, and "bundle:asset" for what lies elsewhere.</summary>
    private StageObject? Resolve(string address)
    {
        var place = address.IndexOf('#');
        var asset = place < 0 ? address : address[..place];
        var colon = asset.IndexOf(':');
        var found = colon < 0 ? Find(asset) : Named(asset[..colon])?.Find(asset[(colon + 1)..]);
        if (found == null)
            EngineLog.Error($"'{address}' is missing, to which the bundle '{Name}' refers.");
        return found == null || place < 0 ? found : TreePlaces.At(new TreePlaces((SceneObject)found).Objects, address.AsSpan(place));
    }

    private static AssetBundle? Named(string name) =>
        name == PackedResources.BundleName ? PackedResources.Bundle : Opened.Find(bundle => bundle.Name == name);

    private byte[] Extract(string file)
    {
        lock (_archive)
        {
            var entry = _archive.GetEntry(file) ?? throw new InvalidDataException($"It lacks the file '{file}'.");
            using var stream = entry.Open();
            var bytes = new byte[entry.Length];
            stream.ReadExactly(bytes);
            return bytes;
        }
    }
}
