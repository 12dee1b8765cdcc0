using System.Text;
using Talvo.Data;

namespace Talvo.Content.Building;

/// <summary>
/// Collects the assets of all content providers. Providers run interleaved on the main thread; only recipes passed to <see
/// cref="Make{TInput, TResult}"/> run on worker threads.
/// </summary>
internal sealed class ContentBuilder
{
    private readonly Dictionary<string, BundleWriter> _bundles = [];
    private readonly Dictionary<Type, Task<IContentProvider>> _contents = [];
    private readonly List<AssetData> _references = [];
    private readonly Dictionary<string, byte[]> _files = [];

    public ContentBuilder() => (Resources, Previews) = (Bundle(PackedResources.BundleName), Bundle("views"));

    /// <summary>
    /// Assets loaded by path, available from the first frame. This bundle is self-contained: its dependencies are duplicated into it.
    /// </summary>
    public BundleWriter Resources { get; }

    /// <summary>Preview scenes for inspecting content. The game never opens this bundle.</summary>
    public BundleWriter Previews { get; }

    /// <summary>
    /// Gets or creates a game bundle: "start" is loaded before the first sound, "common" and "gui" before the first menu, and each
    /// environment has its own.
    /// </summary>
    public BundleWriter Bundle(string name)
    {
        if (!_bundles.TryGetValue(name, out var bundle))
            _bundles[name] = bundle = new BundleWriter(name);
        return bundle;
    }

    /// <summary>Adds a loose text file next to the bundles.</summary>
    public void AddFile(string name, string text) => AddFile(name, Encoding.UTF8.GetBytes(text));

    public void AddFile(string name, byte[] bytes) => _files.Add(name, bytes);

    /// <summary>Returns another provider once it has added all its assets.</summary>
    public async Task<T> Of<T>()
        where T : IContentProvider => (T)await Start(typeof(T));

    /// <summary>Returns every provider that implements a type, once all of them have added their assets.</summary>
    public async Task<T[]> All<T>()
        where T : IContentProvider
    {
        var types = typeof(T)
            .Assembly.GetTypes()
            .Where(type => type is { IsClass: true, IsAbstract: false } && type.IsAssignableTo(typeof(T)));
        return [.. (await Task.WhenAll([.. types.Select(Start)])).Cast<T>()];
    }

    /// <summary>
    /// Runs an expensive recipe for each input on the thread pool and reports progress ("Painting facades … 3 of 12"). Caching the results
    /// in the art cache is up to the recipe.
    /// </summary>
    public async Task<TResult[]> Make<TInput, TResult>(string description, IReadOnlyCollection<TInput> inputs, Func<TInput, TResult> recipe)
    {
        var progress = new ProgressReporter(description, inputs.Count);
        return await Task.WhenAll(
            inputs.Select(input =>
                Task.Run(() =>
                {
                    var result = recipe(input);
                    progress.Step();
                    return result;
                })
            )
        );
    }

    public async Task<T> Make<T>(string description, Func<T> recipe) => (await Make(description, [recipe], make => make()))[0];

    /// <summary>
    /// Creates a reference to an asset or sub-asset by name; it is resolved at pack time. The build fails if no provider adds that asset.
    /// </summary>
    public AssetData Reference(string asset)
    {
        var reference = new AssetData { PrefabID = asset, Name = asset };
        _references.Add(reference);
        return reference;
    }

    /// <summary>All assets added to any bundle.</summary>
    internal IEnumerable<StageObject> Assets => _bundles.Values.SelectMany(bundle => bundle.Assets.Keys);

    /// <summary>Starts the provider unless it has already been started.</summary>
    internal Task<IContentProvider> Start(Type provider)
    {
        if (!_contents.TryGetValue(provider, out var content))
            _contents[provider] = content = Add((IContentProvider)Activator.CreateInstance(provider, nonPublic: true)!);
        return content;

        async Task<IContentProvider> Add(IContentProvider result)
        {
            await Task.Yield();
            await result.AddTo(this);
            return result;
        }
    }

    /// <summary>Writes the changed bundles and deletes obsolete ones. Call after all providers have finished.</summary>
    internal void Pack(string folder)
    {
        ResolveReferences();
        Directory.CreateDirectory(folder);
        foreach (var old in Directory.GetFiles(folder, "*.bundle").Except(_bundles.Values.Select(PathOf)))
            File.Delete(old);

        var shared = Addresses();
        Parallel.ForEach(_bundles.Values.Except([Previews]), bundle => Write(bundle, bundle == Resources ? [] : shared));
        // Written last, when the other bundles also list the dependencies that they pulled in.
        Write(Previews, Addresses());
        foreach (var (name, bytes) in _files)
            File.WriteAllBytes(Path.Combine(folder, name), bytes);

        string PathOf(BundleWriter bundle) => Path.Combine(folder, FileOf(bundle));

        void Write(BundleWriter bundle, Dictionary<StageObject, string> elsewhere)
        {
            if (bundle.Write(PathOf(bundle), elsewhere))
                Console.WriteLine($"Packed {bundle.Name}.");
        }
    }

    /// <summary>
    /// Maps every asset added so far to its "bundle:name" address. The resources bundle takes precedence because it is always open.
    /// </summary>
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

    /// <summary>
    /// Resolves references by name. Sub-assets are listed as "asset/part" and resolve to their own name plus the parent asset's path.
    /// </summary>
    private void ResolveReferences()
    {
        var locations = _bundles
            .Values.Where(bundle => bundle != Resources)
            .SelectMany(bundle =>
                bundle.Assets.Values.Select(name => (Bundle: bundle.Name, Path: name.Split('/')[0], Name: name.Split('/')[^1]))
            )
            .ToLookup(location => location.Name);
        var errors = new List<string>();
        foreach (var reference in _references)
            switch (locations[reference.Name!].ToArray())
            {
                case [var location]:
                    reference.Path = location.Path;
                    reference.AssetBundleName = location.Bundle;
                    break;
                case []:
                    errors.Add($"The referenced asset '{reference.Name}' is in no bundle.");
                    break;
                case var several:
                    errors.Add(
                        $"'{reference.Name}' is an ambiguous reference: it is in {string.Join(" and ", several.Select(location => location.Bundle))}."
                    );
                    break;
            }
        if (errors.Count > 0)
            throw new InvalidDataException(string.Join('\n', errors.Distinct()));
    }
}
