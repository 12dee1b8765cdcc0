namespace Korvat.GUIEngine.Components;

/// <summary>
/// Scales its object up by the factor by which a <see cref="GUIWidening"/> on a parent widens that parent. The anchors must stretch the
/// object over its direct parent. Its size is reduced accordingly, so that the scaled object still fills the parent.
/// </summary>
public sealed class GUIZoom : GUILayoutComponent, IFluidLayout
{
    /// <summary>Maximum scale. If it is lower than the factor of the widening, the object has a margin on the left and right.</summary>
    public float MaxScale = float.MaxValue;

    public override void OnGUILayoutChanged()
    {
        var widening = GUIWidening.ScaleIn(Manager);
        var scale = MathF.Min(widening, MaxScale);
        var frame = ((RectTransform)Transform.Parent!).Rect.Size;
        Transform.LocalScale = new(scale, scale, 1);
        RectTransform.SizeDelta = frame / new Vector2(widening, scale) - frame;
    }

    public Vector2 ToCurrentLayout(Vector2 point)
    {
        var frame = (RectTransform)Transform.Parent!;
        var top = frame.ToWorldPoint(new(0, frame.Rect.Height / 2, 0)).AsVector2();
        return top + (point - top) * Transform.LocalScale.X;
    }
}
