using System.Diagnostics.CodeAnalysis;

namespace Stage;

/// <summary>Instantiates, destroys and finds objects.</summary>
public static class Objects
{
    /// <summary>
    /// Clones a template, a live hierarchy or an asset, including all serialized fields; references within the hierarchy are remapped to
    /// the clone. For a component, clones its object and returns the cloned component.
    /// </summary>
    public static T Instantiate<T>(T original, Transform? parent = null)
        where T : StageObject
    {
        if (!original.Exists())
            throw new ArgumentException($"'{original?.Name}' is destroyed and cannot be instantiated.");
        var copy = new ObjectCloner();
        StageObject clone = original switch
        {
            SceneObject tree => copy.CopyTree(tree),
            Component part => copy.CopyTree(part.SceneObject),
            _ => copy.CopyAsset(original),
        };
        clone.Name += "(Clone)";
        (clone as SceneObject)?.Place(parent);
        return (T)(original is Component component ? copy.Get(component) : clone);
    }

    /// <summary>Marks the object as destroyed immediately; its final callbacks run at the end of the frame.</summary>
    public static void Destroy(StageObject? obj)
    {
        if (CanDestroy(obj))
            Destruction.AtEndOfFrame(obj);
    }

    /// <summary>Runs the final callbacks and removes the object from its parent before returning.</summary>
    public static void DestroyNow(StageObject? obj)
    {
        if (CanDestroy(obj))
            Destruction.Now(obj);
    }

    /// <summary>Makes the object's whole hierarchy survive scene unloads.</summary>
    public static void KeepAcrossScenes(SceneObject obj)
    {
        var root = obj;
        while (root.Transform.Parent is { } parent)
            root = parent.SceneObject;
        if (root.Exists() && root.RootScene != null)
            Scenes.Keep(root);
    }

    /// <summary>Returns the first match in all scenes, in hierarchy order.</summary>
    public static T? Find<T>(bool includeInactive = false)
        where T : class
    {
        foreach (var scene in Scenes.All)
        {
            foreach (var root in scene.Roots)
            {
                if ((includeInactive || root.IsActive) && root.GetInChildren<T>(includeInactive) is { } found)
                    return found;
            }
        }
        return null;
    }

    public static Component? Find(Type type, bool includeInactive = false)
    {
        var components = new List<Component>();
        FindAll(components, includeInactive);
        return components.Find(type.IsInstanceOfType);
    }

    /// <summary>Clears the list and fills it with the matches from all scenes, in hierarchy order.</summary>
    public static void FindAll<T>(List<T> found, bool includeInactive = false)
        where T : class
    {
        found.Clear();
        foreach (var scene in Scenes.All)
        {
            foreach (var root in scene.Roots)
            {
                if (includeInactive || root.IsActive)
                    root.AddAllInChildren(found, includeInactive);
            }
        }
    }

    private static bool CanDestroy([NotNullWhen(true)] StageObject? obj)
    {
        if (obj is Transform { IsDestroyed: false })
            EngineLog.Error($"{obj.Name} cannot have its transform destroyed; destroy the object instead.");
        return obj != null && obj is not Transform;
    }
}
