namespace Korvat.UI;

/// <summary>Base class for controls that follow the pointer from a press on them until its release, also outside their rectangle.</summary>
public abstract class UIDraggable : UIControl
{
    /// <summary>The pointer in local space, measured from the lower left corner of the rectangle.</summary>
    private protected Vector2 LocalPointer =>
        Transform.ToLocalPoint(SceneObject.GetInParent<Canvas>()!.ScreenToWorld(Pointer.Position)).AsVector2()
        + RectTransform.Rect.Size * RectTransform.Pivot;

    internal virtual void OnBeginDrag() { }

    /// <summary>Called in every frame of a press, the first included.</summary>
    internal abstract void OnDrag();
}
