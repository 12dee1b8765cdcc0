using Stage;

namespace Korvat.Utils;

/// <summary>Changes to trees of scene objects.</summary>
public static class TransformUtils
{
    public static void Apply(Transform transform, TransformData data) => data.Apply(transform);

    public static void DestroyChildren(Transform transform)
    {
        foreach (var child in transform.Children)
            Objects.Destroy(child.SceneObject);
    }

    public static void DestroyGrandchildren(Transform transform)
    {
        foreach (var child in transform.Children)
            DestroyChildren(child);
    }

    /// <summary>Whether an object only holds others: it has the tag "Empty", or no component but its transform.</summary>
    public static bool IsEmpty(SceneObject thing, bool byTag) => byTag ? thing.Tag == "Empty" : thing.Components.Count < 2;

    /// <summary>Removes empty objects of a tree. What they hold goes to their parents, in its order and where it is.</summary>
    public static void OptimizeObject(SceneObject thing, bool byTag)
    {
        var children = thing.Transform.Children.ToArray();
        if (thing.Transform.Parent is { } parent && IsEmpty(thing, byTag))
        {
            foreach (var child in children)
                child.SetParent(parent);
            Objects.DestroyNow(thing);
        }
        foreach (var child in children)
            OptimizeObject(child.SceneObject, byTag);
    }
}
