using Korvat.Core;
using Stage;

namespace Korvat.Utils.DynamicResource;

/// <summary>A reference to a particle catalog asset that is loaded on first use.</summary>
[Authored]
public abstract class DynamicResourceGeneric<T>
    where T : StageObject
{
    /// <summary>The name of the catalog entry.</summary>
    [Authored]
    internal string path = "";

    /// <summary>The path of the source file.</summary>
    [Authored]
    internal string fullPath = "";

    private T? loaded;

    /// <summary>Uses the part after the first "/Bundle/", without the extension, as the entry name.</summary>
    public void SetResourceFullPath(string resPath)
    {
        const string Root = "/Bundle/";
        var start = resPath.IndexOf(Root, StringComparison.Ordinal) + Root.Length;
        path = resPath[start..resPath.LastIndexOf('.')];
        fullPath = resPath;
    }

    public string GetResourcePath() => path;

    public string GetResourceFullPath() => fullPath;

    public void LoadIntoMemory()
    {
        if (ServiceLocator.Get<IParticleAssets>().TryLoadParticle(path, out var asset))
            loaded = (T?)asset;
        else
            EngineLog.Error($"Asset can't be loaded! {path} Please drag it the the particle database asset!");
    }

    public T? GetLoaded()
    {
        if (!loaded.Exists())
            LoadIntoMemory();
        return loaded;
    }

    public void FreeResources()
    {
        if (loaded is not null)
            PackedResources.Unload(loaded);
        loaded = null;
    }
}
