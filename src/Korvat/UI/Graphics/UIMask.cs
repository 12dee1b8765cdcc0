using Korvat.GUIEngine.Components;

namespace Korvat.UI;

/// <summary>Clips the graphics on and below this object to its rectangle, for drawing and for the pointer.</summary>
public sealed class UIMask : UIElement
{
    /// <summary>Returns the intersection of all masks on and above a transform, in world space.</summary>
    internal static Vector4 ClipOf(Transform? node) =>
        node?.SceneObject.GetInParent<UIMask>() is { } mask
            ? ClipRect.Intersect(mask.WorldRect, ClipOf(mask.Transform.Parent))
            : ClipRect.Unbounded;
}
