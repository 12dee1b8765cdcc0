/*
 * Carries out one queued scene load or unload when Scenes.Advance calls Perform, and finishes the
 * operation even when no such scene is found.
 */
namespace Stage;

/// <summary>A scene on its way in or out.</summary>
internal sealed class SceneChange(string name, bool isLoad) : Operation
{
    public void Perform()
    {
        if (!isLoad)
            Unload();
        else if (FindAsset() is { } asset)
            Load(asset);
        else
            EngineLog.Error($"There is no scene \"{name}\".");
        Finish();
    }

    private void Unload()
    {
        if (Scenes.Get(name) is { } scene)
            Scenes.Remove(scene);
    }

    private SceneAsset? FindAsset()
    {
        // A read that throws is logged and becomes null, which Perform treats like a missing
        // asset.
        try
        {
            return PackedResources.Load<SceneAsset>($"scenes/{name}");
        }
        catch (Exception fault)
        {
            EngineLog.Error($"The scene \"{name}\" cannot be read", fault);
            return null;
        }
    }

    /// <summary>The scene takes the templates themselves; the next load makes new ones.</summary>
    private void Load(SceneAsset asset)
    {
        var scene = new Scene(name);
        Scenes.Add(scene);
        // The roots are copied out before the asset is released, and all join the scene before
        // Activation.Show runs.
        var roots = asset.Roots.ToArray();
        PackedResources.Release(asset);
        foreach (var root in roots)
        {
            PackedResources.Release(root);
            scene.Add(root);
        }
        Activation.Show(roots);
    }
}
