namespace Korvat.GUIEngine.Components;

/// <summary>
/// Enlarges its object by as much as a <see cref="GUIWidening"/> above it widens. The object must be stretched over its parent; its own
/// rectangle shrinks, so that it still covers the parent.
/// </summary>
public sealed class GUIZoom : GUILayoutComponent
{
    /// <summary>A smaller limit leaves a margin at both sides.</summary>
    public float MaxScale = float.MaxValue;

    public override void OnGUILayoutChanged()
    {
        var widening = GUIWidening.ScaleIn(Manager);
        var scale = MathF.Min(widening, MaxScale);
        var frame = ((RectTransform)Transform.Parent!).Rect.Size;
        Transform.LocalScale = new(scale, scale, 1);
        RectTransform.SizeDelta = frame / new Vector2(widening, scale) - frame;
    }

    /// <inheritdoc cref="GUIWidening.ToCurrentLayout"/>
    public Vector2 ToCurrentLayout(Vector2 point)
    {
        var frame = (RectTransform)Transform.Parent!;
        var top = frame.ToWorldPoint(new(0, frame.Rect.Height / 2, 0)).AsVector2();
        return top + (point - top) * Transform.LocalScale.X;
    }
}
