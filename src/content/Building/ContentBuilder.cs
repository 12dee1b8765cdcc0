using Talvo.Data;

namespace Talvo.Content.Building;

/// <summary>
/// What authors add to. They all run side by side on the main thread; only what they give to <see cref="Make{TInput, TResult}"/>
/// runs on other threads.
/// </summary>
internal sealed class ContentBuilder
{
    private readonly Dictionary<string, BundleWriter> _bundles = [];
    private readonly Dictionary<Type, Task<IContent>> _contents = [];
    private readonly List<AssetData> _references = [];
    private readonly Dictionary<string, string> _files = [];

    public ContentBuilder() => (Resources, Views) = (Bundle(PackedResources.BundleName), Bundle("views"));

    /// <summary>What the program loads by path, from the first frame on. It stands alone: assets that other bundles hold are packed here again.</summary>
    public BundleWriter Resources { get; }

    /// <summary>Scenes that show content outside the game, which never opens this bundle.</summary>
    public BundleWriter Views { get; }

    /// <summary>
    /// A bundle of the game: "start" is there before the first sound, "common" and "gui" before the first menu,
    /// and each environment has one of its own.
    /// </summary>
    public BundleWriter Bundle(string name)
    {
        if (!_bundles.TryGetValue(name, out var bundle))
            _bundles[name] = bundle = new BundleWriter(name);
        return bundle;
    }

    /// <summary>A text that lies beside the bundles as it is.</summary>
    public void AddFile(string name, string text) => _files.Add(name, text);

    /// <summary>Another author, once everything of it has been added.</summary>
    public async Task<T> Of<T>()
        where T : IContent => (T)await Begin(typeof(T));

    /// <summary>
    /// Makes something expensive of each input, on all cores, and says how far it is: "Painting facades … 3 of 12".
    /// The recipe keeps its results in the art cache.
    /// </summary>
    public async Task<TResult[]> Make<TInput, TResult>(string what, IReadOnlyCollection<TInput> inputs, Func<TInput, TResult> recipe)
    {
        var progress = new Progress(what, inputs.Count);
        return await Task.WhenAll(
            inputs.Select(input =>
                Task.Run(() =>
                {
                    var made = recipe(input);
                    progress.Step();
                    return made;
                })
            )
        );
    }

    public async Task<T> Make<T>(string what, Func<T> recipe) => (await Make(what, [recipe], make => make()))[0];

    /// <summary>
    /// The reference to an asset, or to a part of one, by its name alone, whoever adds it and when.
    /// The build fails when nobody does.
    /// </summary>
    public AssetData Reference(string asset)
    {
        var reference = new AssetData { PrefabID = asset, Name = asset };
        _references.Add(reference);
        return reference;
    }

    /// <summary>Everything that was added to bundles.</summary>
    internal IEnumerable<StageObject> Assets => _bundles.Values.SelectMany(bundle => bundle.Assets.Keys);

    /// <summary>Has the author's things added, if nobody asked for it yet.</summary>
    internal Task<IContent> Begin(Type author)
    {
        if (!_contents.TryGetValue(author, out var content))
            _contents[author] = content = Add((IContent)Activator.CreateInstance(author, nonPublic: true)!);
        return content;

        async Task<IContent> Add(IContent made)
        {
            await Task.Yield();
            await made.AddTo(this);
            return made;
        }
    }

    /// <summary>Writes what changed, after everything has been added, and removes bundles that nobody adds to any more.</summary>
    internal void Pack(string folder)
    {
        CompleteReferences();
        Directory.CreateDirectory(folder);
        foreach (var old in Directory.GetFiles(folder, "*.bundle").Except(_bundles.Values.Select(PathOf)))
            File.Delete(old);

        var shared = Addresses();
        Parallel.ForEach(_bundles.Values.Except([Views]), bundle => Write(bundle, bundle == Resources ? [] : shared));
        // Last, when the others also hold what they have taken along.
        Write(Views, Addresses());
        foreach (var (name, text) in _files)
            File.WriteAllText(Path.Combine(folder, name), text);

        string PathOf(BundleWriter bundle) => Path.Combine(folder, FileOf(bundle));

        void Write(BundleWriter bundle, Dictionary<StageObject, string> elsewhere)
        {
            if (bundle.Write(PathOf(bundle), elsewhere))
                Console.WriteLine($"Packed {bundle.Name}.");
        }
    }

    /// <summary>Where everything lies that the bundles hold by now. Of several places the resources win: they are always open.</summary>
    private Dictionary<StageObject, string> Addresses()
    {
        var addresses = new Dictionary<StageObject, string>(ReferenceEqualityComparer.Instance);
        foreach (var bundle in _bundles.Values.OrderBy(bundle => bundle == Resources ? "" : bundle.Name, StringComparer.Ordinal))
        foreach (var (asset, name) in bundle.Assets)
            addresses.TryAdd(asset, $"{bundle.Name}:{name}");
        return addresses;
    }

    private string FileOf(BundleWriter bundle) =>
        bundle == Resources ? $"{bundle.Name}.bundle" : LocalAssetBundleData.FileNameOf(bundle.Name);

    /// <summary>Parts of an asset are listed as "asset/part" and found by their own name with the path of the asset.</summary>
    private void CompleteReferences()
    {
        var places = _bundles
            .Values.Where(bundle => bundle != Resources)
            .SelectMany(bundle =>
                bundle.Assets.Values.Select(name => (Bundle: bundle.Name, Path: name.Split('/')[0], Name: name.Split('/')[^1]))
            )
            .ToLookup(place => place.Name);
        var faults = new List<string>();
        foreach (var reference in _references)
            switch (places[reference.Name!].ToArray())
            {
                case [var place]:
                    reference.Path = place.Path;
                    reference.AssetBundleName = place.Bundle;
                    break;
                case []:
                    faults.Add($"No bundle has '{reference.Name}', which is referred to.");
                    break;
                case var several:
                    faults.Add(
                        $"'{reference.Name}' is referred to, but stands in {string.Join(" and ", several.Select(place => place.Bundle))}."
                    );
                    break;
            }
        if (faults.Count > 0)
            throw new InvalidDataException(string.Join('\n', faults.Distinct()));
    }
}
