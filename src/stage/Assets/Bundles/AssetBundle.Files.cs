/*
 * Reads a bundle's zip archive and turns its entries into live objects. Read does the work that
 * may run on any thread; Deserialize completes an asset and shares it through _loaded. References
 * lead from Finish through Resolve and Find back into Deserialize, in this bundle or another
 * opened one, so loading one asset can load a whole graph. FilesOf walks the same dependencies
 * ahead of time, so that their files can be read in the background.
 */
using System.IO.Compression;
using System.Text.Json;

namespace Stage;

/// <content>Deserializes assets from the archive.</content>
public sealed partial class AssetBundle
{
    internal const string IndexFile = "index.json";
    private readonly string _file;
    private readonly ZipArchive _archive;
    /// <summary>
    /// Unload empties this index, and Deserialize takes an empty index as the sign that nothing can
    /// be loaded any more.
    /// </summary>
    private readonly Dictionary<string, BundleEntry> _entries;
    private readonly Dictionary<string, StageObject> _loaded = [];
    /// <summary>
    /// Reads that were requested but not yet deserialized. Like _loaded, this has no lock, so
    /// thread-pool code must keep to Read and Extract, which leave both alone.
    /// </summary>
    private readonly Dictionary<string, PendingAsset> _pending = [];

    /// <exception cref="InvalidDataException">The file is missing or damaged; the message names it.</exception>
    private AssetBundle(string file)
    {
        _file = file;
        FileStream? stream = null;
        try
        {
            // Without this flag, Windows would not let the cache delete a bundle that is open.
            stream = new(file, FileMode.Open, FileAccess.Read, FileShare.Read | FileShare.Delete);
            _archive = new(stream);
            var index = JsonSerializer.Deserialize<BundleIndex>(Extract(IndexFile), JsonSerializerOptions.Web)!;
            Name = index.Name;
            // Asset names must be unique: a duplicate makes ToDictionary throw, and the whole
            // bundle is then rejected as unreadable.
            _entries = index.Assets.ToDictionary(entry => entry.Name);
        }
        catch (Exception exception)
        {
            // The caller gets no object to dispose when the constructor throws, so the file handle
            // has to be released here.
            stream?.Dispose();
            throw new InvalidDataException($"The bundle '{file}' cannot be read: {exception.Message}", exception);
        }
    }

    /// <summary>Reads an asset's files; thread-safe. A binary asset without references is fully deserialized here.</summary>
    internal AssetContent Read(BundleEntry entry)
    {
        var content = new AssetContent(entry.Fields ?? JsonElement.Parse(Extract(entry.File!)));
        // Only an entry with bulk data and no needs is built here. Having no references, it never
        // calls the resolver, so one that returns null is enough and the shared dictionaries stay
        // untouched.
        if (entry is not { Bulk: not null, Needs: null })
            return content;
        return content with { Asset = Fill(Create(entry), entry, content, new AssetDeserializer(_ => null)) };
    }

    /// <summary>Returns null if the asset is corrupt or the bundle was unloaded.</summary>
    internal StageObject? Deserialize(BundleEntry entry)
    {
        // An asset that was destroyed while still listed fails Exists and is read again.
        if (_loaded.TryGetValue(entry.Name, out var loaded) && loaded.Exists())
            return loaded;
        if (_entries.Count == 0)
            return null;
        _pending.Remove(entry.Name, out var file);
        try
        {
            // Uses the background read if there is one. Without one, or if it failed and returned
            // null, the asset is read now, so that an error surfaces here and is logged.
            return Finish(entry, file?.Read() ?? ReadAndUnpackLater(entry));
        }
        catch (Exception exception)
        {
            // Finish registers the asset before filling it, so a failure would otherwise leave a
            // half-filled object for later loads.
            _loaded.Remove(entry.Name);
            EngineLog.Error($"The asset '{entry.Name}' of '{_file}' cannot be read", exception);
            return null;
        }
    }

    private AssetContent ReadAndUnpackLater(BundleEntry entry)
    {
        var content = Read(entry);
        if (content.Asset is IBinaryAsset binary)
            Task.Run(binary.Unpack);
        return content;
    }

    private static StageObject Create(BundleEntry entry) => (StageObject)SerializedType.Of(TypeNames.Find(entry.Class)).Create();

    private StageObject? Find(string asset) => _entries.TryGetValue(asset, out var entry) ? Deserialize(entry) : null;

    /// <summary>Registers the asset before reading its fields, because they may refer back to it.</summary>
    private StageObject Finish(BundleEntry entry, AssetContent content)
    {
        if (content.Asset != null)
            return _loaded[entry.Name] = content.Asset;
        var reader = new AssetDeserializer(Resolve);
        // A scene object is a tree, so the reader creates it and hands over the root for
        // registration while it is still reading.
        if (entry.Class == nameof(SceneObject))
            return reader.ReadTree(content.Fields, root => _loaded[entry.Name] = root);
        return Fill(_loaded[entry.Name] = Create(entry), entry, content, reader);
    }

    private StageObject Fill(StageObject asset, BundleEntry entry, AssetContent content, AssetDeserializer reader)
    {
        reader.Fill(asset, content.Fields);
        // Passes a function instead of the bytes, so the data can be extracted again later. This
        // needs the archive to stay open as long as the asset is in use.
        if (entry.Bulk != null)
            ((IBinaryAsset)asset).ReadFrom(() => Extract(entry.Bulk));
        return asset;
    }

    /// <summary>
    /// An address is "asset", "asset#index" for an object in a template, or "bundle:asset" for an asset in another bundle.
    /// </summary>
    private StageObject? Resolve(string address)
    {
        // For "ui:panel#3", Locate receives "ui:panel" and yields the bundle "ui" and the asset
        // "panel"; HierarchyIds.At then receives "#3", including the hash sign.
        var hashAt = address.IndexOf('#');
        var (bundle, asset) = Locate(hashAt < 0 ? address : address[..hashAt]);
        var found = bundle?.Find(asset);
        if (found == null)
            EngineLog.Error($"The bundle '{Name}' refers to '{address}', which is missing.");
        return found == null || hashAt < 0 ? found : HierarchyIds.At(new HierarchyIds((SceneObject)found).Objects, address.AsSpan(hashAt));
    }

    private (AssetBundle? Bundle, string Asset) Locate(string address)
    {
        var colon = address.IndexOf(':');
        if (colon < 0)
            return (this, address);
        var name = address[..colon];
        // A bundle that is not open gives null here, which Resolve logs as a missing reference and
        // FilesOf skips.
        return (
            name == PackedResources.BundleName ? PackedResources.Bundle : Opened.Find(bundle => bundle.Name == name),
            address[(colon + 1)..]
        );
    }

    /// <summary>Lists the files needed to load the assets, dependencies first.</summary>
    private List<PendingAsset> FilesOf(IEnumerable<string> assets)
    {
        var files = new List<PendingAsset>();
        var seen = new HashSet<BundleEntry>(ReferenceEqualityComparer.Instance);
        foreach (var asset in assets)
            AddFiles(asset, files, seen);
        return files;
    }

    private void AddFiles(string asset, List<PendingAsset> files, HashSet<BundleEntry> seen)
    {
        // The entry is marked as seen before its needs are visited, so cycles end: if A needs B
        // and B needs A, asking for A lists B, then A.
        if (!_entries.TryGetValue(asset, out var entry) || !seen.Add(entry) || _loaded.GetValueOrDefault(asset).Exists())
            return;
        foreach (var need in entry.Needs ?? [])
        {
            var (bundle, needed) = Locate(need);
            bundle?.AddFiles(needed, files, seen);
        }
        // Overlapping requests share one pending read of the same asset.
        if (!_pending.TryGetValue(asset, out var file))
            _pending[asset] = file = new(this, entry);
        files.Add(file);
    }

    private byte[] Extract(string file)
    {
        // ZipArchive does not support concurrent reads, and Unload takes the same lock before
        // disposing it.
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
