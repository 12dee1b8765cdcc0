namespace Korvat.GUIEngine;

public static class InputComponentExtensions
{
    /// <summary>Whether the tap target is on this object or one of its descendants. False for a missing or destroyed object.</summary>
    public static bool IsInside(this IInputComponent target, SceneObject? root)
    {
        var node = (target as Component)?.Transform;
        while (node != null && node.SceneObject != root)
            node = node.Parent;
        return node.Exists();
    }
}
