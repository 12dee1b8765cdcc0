/*
 * Builds a bundle in memory and packs it as a zip archive. Add registers assets under unique names
 * and queues them; Write drains the queue through Store, where a reference to an asset that no
 * bundle holds registers and queues that asset in turn, so the loop ends once everything reachable
 * is stored. The sorted entries and the file contents are then hashed, and comparing this with the
 * hash kept in the existing archive's comment decides whether the file is replaced. An instance
 * serves for one Write, since that empties the queue.
 */
using System.IO.Compression;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;

namespace Stage;

/// <summary>
/// Collects named assets and writes them as one bundle. Referenced assets that are in no other bundle are included automatically.
/// </summary>
internal sealed class BundleWriter(string name)
{
    private static readonly JsonSerializerOptions IndexOptions = new(JsonSerializerOptions.Web)
    {
        DefaultIgnoreCondition = System.Text.Json.Serialization.JsonIgnoreCondition.WhenWritingNull,
    };
    private readonly Dictionary<string, StageObject> _assets = [];
    /// <summary>
    /// The reverse of _assets, filled together with it in Register. Keys are compared by identity,
    /// so two assets that happen to be equal stay separate.
    /// </summary>
    private readonly Dictionary<StageObject, string> _names = new(ReferenceEqualityComparer.Instance);
    private readonly Dictionary<StageObject, string[]> _parts = new(ReferenceEqualityComparer.Instance);
    /// <summary>
    /// Ids by hierarchy root, built at the first reference into a hierarchy and reused afterwards,
    /// so its shape must not change during Write.
    /// </summary>
    private readonly Dictionary<StageObject, HierarchyIds> _trees = new(ReferenceEqualityComparer.Instance);
    private Queue<StageObject> _waiting = [];

    public string Name { get; } = name;

    /// <summary>Asset names by asset; sub-assets are named "asset/part".</summary>
    public IReadOnlyDictionary<StageObject, string> Assets => _names;

    /// <summary>Adds an asset under its own name.</summary>
    public void Add(StageObject obj, params IEnumerable<StageObject> parts) => Add(obj.Name, obj, parts);

    /// <param name="parts">Sub-assets, such as the sprites of a texture or further templates.</param>
    public void Add(string asset, StageObject obj, params IEnumerable<StageObject> parts)
    {
        // Comes first, so that a reserved or duplicate name throws before the asset or its parts
        // are touched.
        Register(asset, obj);
        if (string.IsNullOrEmpty(obj.Name))
            obj.Name = asset;
        // A part that is already in the bundle keeps its name. Two new parts that are both called
        // "a" under the asset "t" become "t/a" and "t/a 2".
        string[] names =
        [
            .. parts.Select(part => _names.TryGetValue(part, out var known) ? known : Register(UniqueName($"{asset}/{part.Name}"), part)),
        ];
        if (names.Length > 0)
            _parts[obj] = names;
    }

    /// <summary>Writes the bundle and returns true, or returns false if the file is already up to date.</summary>
    /// <param name="elsewhere">Assets of other bundles, with addresses of the form "bundle:asset".</param>
    public bool Write(string file, IReadOnlyDictionary<StageObject, string> elsewhere)
    {
        var files = new List<(string Name, byte[] Content)>();
        var entries = new List<BundleEntry>();
        // Implicit dependencies are named in the order found, which must not depend on the order of the Add calls.
        _waiting = new(_waiting.OrderBy(obj => _names[obj], StringComparer.Ordinal));
        // Store can enqueue more assets while this runs, which an enumeration of the queue would
        // not survive.
        while (_waiting.TryDequeue(out var obj))
            entries.Add(Store(obj, elsewhere, files));
        entries.Sort((a, b) => string.CompareOrdinal(a.Name, b.Name));

        // Taken before the index is added to the files, since the entries go into the hash on
        // their own.
        var hash = HashOf(entries, files);
        if (HashIn(file) == hash)
            return false;
        files.Insert(0, (AssetBundle.IndexFile, JsonSerializer.SerializeToUtf8Bytes(new BundleIndex(Name, [.. entries]), IndexOptions)));
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        // The archive is completed under another name and then moved, so an interrupted write
        // leaves the old bundle and its old hash in place, and the next run writes again.
        var temporary = file + ".draft";
        Pack(temporary, files, hash);
        File.Move(temporary, file, overwrite: true);
        return true;
    }

    /// <summary>
    /// Turns one asset into its index entry and adds whatever is too large for the index to the
    /// files. The fields must be written before the entry is built, because the address callback
    /// fills the needs during that step.
    /// </summary>
    private BundleEntry Store(
        StageObject obj,
        IReadOnlyDictionary<StageObject, string> elsewhere,
        List<(string Name, byte[] Content)> files
    )
    {
        var name = _names[obj];
        var needs = new HashSet<string>();
        var fields = WriteJson(json =>
        {
            var writer = new AssetSerializer(json, used => AddressOf(used, elsewhere, needs));
            if (obj is SceneObject tree)
                writer.WriteTree(tree);
            else
                writer.WriteRecord(obj, obj.GetType());
        });
        var entry = new BundleEntry(
            name,
            TypeNames.Of(obj.GetType()),
            _parts.GetValueOrDefault(obj),
            needs.Count > 0 ? [.. needs] : null,
            null,
            null,
            null
        );
        if (obj is IBinaryAsset bulk)
        {
            // An asset "stone" of a type Foo puts its bytes into "stone.foo".
            entry = entry with { Bulk = $"{name}.{obj.GetType().Name.ToLowerInvariant()}" };
            files.Add((entry.Bulk, bulk.ToBytes()));
        }
        // Parsed back into an element, so that the fields are embedded in the index as JSON and
        // not as an escaped string.
        if (obj is not (SceneObject or DataAsset))
            return entry with { Fields = JsonElement.Parse(fields) };
        files.Add(($"{name}.json", fields));
        return entry with { File = $"{name}.json" };
    }

    private static byte[] WriteJson(Action<Utf8JsonWriter> write)
    {
        using var stream = new MemoryStream();
        // The inner block ends before the stream is read, because disposing the writer flushes
        // what it still buffers.
        using (var json = new Utf8JsonWriter(stream))
            write(json);
        return stream.ToArray();
    }

    /// <summary>
    /// Reserves the name in both dictionaries and queues the asset for Store. An address such as
    /// "props:lamp#3" uses ':' after the bundle and '#' before the id within a hierarchy, so a name
    /// may contain neither.
    /// </summary>
    private string Register(string asset, StageObject obj)
    {
        if (asset.AsSpan().ContainsAny(":#"))
            throw new ArgumentException($"The name '{asset}' contains ':' or '#', which are reserved for references.", nameof(asset));
        if (!_assets.TryAdd(asset, obj))
            throw new ArgumentException($"The bundle '{Name}' has an asset '{asset}' already.", nameof(asset));
        if (!_names.TryAdd(obj, asset))
            throw new ArgumentException($"'{asset}' is in the bundle '{Name}' already, as '{_names[obj]}'.", nameof(obj));
        _waiting.Enqueue(obj);
        return asset;
    }

    /// <summary>Adds the asset to this bundle if no bundle contains it yet.</summary>
    private string AddressOf(StageObject used, IReadOnlyDictionary<StageObject, string> elsewhere, HashSet<string> needs)
    {
        // Only whole hierarchies are assets, so a reference to a component or a nested object is
        // resolved through its root.
        var asset = used is Component or SceneObject ? HierarchyIds.RootOf(used) : used;
        if (!_names.TryGetValue(asset, out var address) && !elsewhere.TryGetValue(asset, out address))
            address = Register(UniqueName(string.IsNullOrEmpty(asset.Name) ? asset.GetType().Name : asset.Name), asset);
        // The need is recorded without the id part, so several references into one hierarchy count
        // once.
        needs.Add(address);
        if (asset == used)
            return address;
        if (!_trees.TryGetValue(asset, out var ids))
            _trees[asset] = ids = new HierarchyIds((SceneObject)asset);
        // For example "lamp#0.1" for the second component of the root; the root object itself is
        // just "lamp".
        return address + ids.Of(used);
    }

    /// <summary>
    /// Counts up from 2 until the name is free in this bundle: "stone", "stone 2", "stone 3".
    /// </summary>
    private string UniqueName(string wanted)
    {
        var name = wanted;
        for (var number = 2; _assets.ContainsKey(name); number++)
            name = $"{wanted} {number}";
        return name;
    }

    private static string HashOf(List<BundleEntry> entries, List<(string Name, byte[] Content)> files)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        hash.AppendData(JsonSerializer.SerializeToUtf8Bytes(entries, IndexOptions));
        foreach (var (name, content) in files)
        {
            hash.AppendData(Encoding.UTF8.GetBytes(name));
            hash.AppendData(content);
        }
        // Keeps 32 of the 64 hexadecimal digits, which is 128 bits.
        return Convert.ToHexStringLower(hash.GetCurrentHash())[..32];
    }

    /// <summary>
    /// A missing or unreadable file gives null, which equals no hash, so the bundle is written.
    /// </summary>
    private static string? HashIn(string file)
    {
        try
        {
            using var archive = ZipFile.OpenRead(file);
            return archive.Comment;
        }
        catch (Exception exception) when (exception is IOException or InvalidDataException)
        {
            return null;
        }
    }

    /// <summary>Binary data is stored uncompressed, because each asset type picks its own encoding.</summary>
    private static void Pack(string file, List<(string Name, byte[] Content)> files, string hash)
    {
        // Create mode refuses an existing file, such as one left by an interrupted run.
        File.Delete(file);
        using var archive = ZipFile.Open(file, ZipArchiveMode.Create);
        archive.Comment = hash;
        foreach (var (name, content) in files)
        {
            var level = name.EndsWith(".json", StringComparison.Ordinal) ? CompressionLevel.Optimal : CompressionLevel.NoCompression;
            var entry = archive.CreateEntry(name, level);
            // A fixed time keeps the current date out of the archive. It has to be set before the
            // entry is opened for writing.
            entry.LastWriteTime = new DateTime(2000, 1, 1);
            using var stream = entry.Open();
            stream.Write(content);
        }
    }
}
