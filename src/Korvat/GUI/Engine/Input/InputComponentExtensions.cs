namespace Korvat.GUIEngine;

public static class InputComponentExtensions
{
    /// <summary>Whether the tap target is on this object or one of its descendants. False for a missing or destroyed object.</summary>
    public static bool IsInside(this IInputComponent target, SceneObject? root) => target is Component component && component.LiesIn(root);

    /// <inheritdoc cref="IsInside"/>
    public static bool LiesIn(this Component component, SceneObject? root)
    {
        Transform? node = component.Transform;
        while (node != null && node.SceneObject != root)
            node = node.Parent;
        return node.Exists();
    }
}
