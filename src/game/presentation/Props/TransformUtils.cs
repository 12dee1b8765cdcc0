using Stage;

namespace Korvat.Utils;

/// <summary>Operations on transform hierarchies.</summary>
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

    /// <summary>Whether an object is only a container: it has the tag "Empty", or no component except its transform.</summary>
    public static bool IsEmpty(SceneObject sceneObject, bool byTag) =>
        byTag ? sceneObject.Tag == "Empty" : sceneObject.Components.Count < 2;

    /// <summary>Removes empty objects from a hierarchy. Their children move up to the parent, keeping order and world pose.</summary>
    public static void OptimizeObject(SceneObject sceneObject, bool byTag)
    {
        var children = sceneObject.Transform.Children.ToArray();
        if (sceneObject.Transform.Parent is { } parent && IsEmpty(sceneObject, byTag))
        {
            foreach (var child in children)
                child.SetParent(parent);
            Objects.DestroyNow(sceneObject);
        }
        foreach (var child in children)
            OptimizeObject(child.SceneObject, byTag);
    }
}
