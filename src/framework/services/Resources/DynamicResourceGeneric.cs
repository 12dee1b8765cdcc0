using Korvat.Core;
using Stage;

namespace Korvat.Utils.DynamicResource;

/// <summary>A reference to an asset of the particle catalogue, which is loaded at its first use.</summary>
[Authored]
public abstract class DynamicResourceGeneric<T>
    where T : StageObject
{
    /// <summary>The name of the catalogue's entry.</summary>
    [Authored]
    internal string path = "";

    /// <summary>The file that it was made from.</summary>
    [Authored]
    internal string fullPath = "";

    private T? loaded;

    /// <summary>Takes the path behind the first "/Bundle/", without the extension.</summary>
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
        if (ServiceLocator.Find<IParticleAssets>()!.TryLoadParticle(path, out var asset))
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
