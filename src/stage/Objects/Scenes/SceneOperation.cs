/*
 * Performs one queued load or unload when Scenes.Advance reaches it. A load moves the asset's root
 * templates into a new scene; an unload does nothing if no scene has the name.
 */
namespace Stage;

/// <summary>A pending scene load or unload.</summary>
internal sealed class SceneOperation(string name, bool isLoad) : Operation
{
    public void Perform()
    {
        // An exception ends here in the log, so Finish still runs and Scenes.Advance continues
        // with the next change.
        try
        {
            if (isLoad)
                Load();
            else if (Scenes.Get(name) is { } scene)
                Scenes.Remove(scene);
        }
        catch (Exception exception)
        {
            EngineLog.Error($"The scene \"{name}\" cannot be {(isLoad ? "loaded" : "unloaded")}", exception);
        }
        Finish();
    }

    /// <summary>
    /// Packed resources come first; bundles are tried lazily, stopping at the first that returns
    /// the asset.
    /// </summary>
    private static SceneAsset? Find(string path) =>
        PackedResources.Load<SceneAsset>(path)
        ?? AssetBundle.Loaded.Select(bundle => bundle.Load<SceneAsset>(path)).FirstOrDefault(found => found != null);

    /// <summary>The scene takes ownership of the templates instead of cloning them; the next load deserializes new ones.</summary>
    private void Load()
    {
        if (Find($"scenes/{name}") is not { } asset)
        {
            EngineLog.Error($"There is no scene \"{name}\".");
            return;
        }
        var scene = new Scene(name);
        Scenes.Add(scene);
        var roots = asset.Roots.ToArray();
        PackedResources.Release(asset);
        foreach (var root in roots)
        {
            PackedResources.Release(root);
            scene.Add(root);
        }
        // Runs after the loop, so each root already has its RootScene.
        Activation.Activate(roots);
    }
}
