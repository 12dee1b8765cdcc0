using System.Diagnostics.CodeAnalysis;

namespace Stage;

/// <summary>Copies, destroys and finds things.</summary>
public static class Objects
{
    /// <summary>
    /// Copies the whole tree of a template or a live object, with what is stored of its components; references into the tree
    /// point into the copy. Of a component its object is copied, and the component of the copy is given. Assets are copied too.
    /// </summary>
    public static T Copy<T>(T original, Transform? parent = null)
        where T : StageObject
    {
        if (!original.Exists())
            throw new ArgumentException($"'{original?.Name}' is gone and cannot be copied.");
        var copy = new TreeCopy();
        StageObject made = original switch
        {
            SceneObject tree => copy.CopyTree(tree),
            Component part => copy.CopyTree(part.SceneObject),
            _ => copy.CopyAsset(original),
        };
        made.Name += "(Clone)";
        (made as SceneObject)?.Place(parent);
        return (T)(original is Component component ? copy.Get(component) : made);
    }

    /// <summary>It is gone at once; its last calls come at the end of this frame.</summary>
    public static void Destroy(StageObject? thing)
    {
        if (CanDestroy(thing))
            Destruction.AtEndOfFrame(thing);
    }

    /// <summary>In scaled time; cannot be called off.</summary>
    public static void DestroyAfter(StageObject thing, float seconds)
    {
        if (CanDestroy(thing))
            Destruction.After(thing, seconds);
    }

    /// <summary>Its last calls come before this returns, and it leaves its parent's children.</summary>
    public static void DestroyNow(StageObject? thing)
    {
        if (CanDestroy(thing))
            Destruction.Now(thing);
    }

    /// <summary>The whole tree that the object belongs to outlives the unloading of scenes.</summary>
    public static void KeepAcrossScenes(SceneObject thing)
    {
        var root = thing;
        while (root.Transform.Parent is { } parent)
            root = parent.SceneObject;
        if (root.Exists() && root.RootScene != null)
            Scenes.Keep(root);
    }

    /// <summary>The first in all scenes, in tree order.</summary>
    public static T? Find<T>(bool includeInactive = false)
        where T : class
    {
        foreach (var scene in Scenes.All)
        {
            foreach (var root in scene.Roots)
            {
                if ((includeInactive || root.IsActive) && root.GetBelow<T>(includeInactive) is { } found)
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

    /// <summary>Fills the list anew, from all scenes in tree order.</summary>
    public static void FindAll<T>(List<T> found, bool includeInactive = false)
        where T : class
    {
        found.Clear();
        foreach (var scene in Scenes.All)
        {
            foreach (var root in scene.Roots)
            {
                if (includeInactive || root.IsActive)
                    root.AddAllBelow(found, includeInactive);
            }
        }
    }

    private static bool CanDestroy([NotNullWhen(true)] StageObject? thing)
    {
        if (thing is Transform { IsGone: false })
            EngineLog.Error($"{thing.Name} cannot lose its transform; destroy the object.");
        return thing != null && thing is not Transform;
    }
}
