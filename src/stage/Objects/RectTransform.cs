using System.Numerics;

namespace Stage;

/// <summary>
/// A transform with a layout rectangle. Its position is the point at <see cref="Pivot"/> between the two anchors in the parent, plus <see
/// cref="AnchoredPosition"/>. Its size is the distance between the anchors, plus <see cref="SizeDelta"/>.
/// </summary>
public sealed class RectTransform : Transform
{
    private static readonly Vector2 Middle = new(0.5f);

    /// <summary>A fraction of the parent's rectangle.</summary>
    public Vector2 AnchorMin
    {
        get;
        set => Write(ref field, value);
    } = Middle;

    /// <summary>A fraction of the parent's rectangle.</summary>
    public Vector2 AnchorMax
    {
        get;
        set => Write(ref field, value);
    } = Middle;
    public Vector2 Pivot
    {
        get;
        set => Write(ref field, value);
    } = Middle;
    public Vector2 SizeDelta
    {
        get;
        set => Write(ref field, value);
    }
    public Vector2 AnchoredPosition
    {
        get;
        set => Write(ref field, value);
    }

    /// <summary>Multiplies the alpha of all sprites and labels on and below this rectangle.</summary>
    public float Opacity { get; set; } = 1;

    /// <summary>The product of <see cref="Opacity"/> and that of the rectangles above.</summary>
    public float EffectiveOpacity => Opacity * ((Parent as RectTransform)?.EffectiveOpacity ?? 1);

    /// <summary>The lower left corner relative to the lower left anchor. Setting it does not move the opposite corner.</summary>
    public Vector2 OffsetMin
    {
        get => AnchoredPosition - SizeDelta * Pivot;
        set
        {
            var step = value - OffsetMin;
            SizeDelta -= step;
            AnchoredPosition += step * (Vector2.One - Pivot);
        }
    }

    /// <summary>The upper right corner relative to the upper right anchor. Setting it does not move the opposite corner.</summary>
    public Vector2 OffsetMax
    {
        get => AnchoredPosition + SizeDelta * (Vector2.One - Pivot);
        set
        {
            var step = value - OffsetMax;
            SizeDelta += step;
            AnchoredPosition += step * Pivot;
        }
    }

    /// <summary>The rectangle in local space, with the pivot at (0, 0).</summary>
    public Rect Rect
    {
        get
        {
            var size = Size;
            var corner = -size * Pivot;
            return new(corner.X, corner.Y, size.X, size.Y);
        }
    }

    /// <summary>Setting x or y changes <see cref="AnchoredPosition"/>; z is independent of the layout.</summary>
    public override Vector3 LocalPosition
    {
        get => new(AnchorPoint + AnchoredPosition, base.LocalPosition.Z);
        set
        {
            AnchoredPosition = new Vector2(value.X, value.Y) - AnchorPoint;
            base.LocalPosition = value;
        }
    }

    private Vector2 Size => AnchorMin == AnchorMax ? SizeDelta : ParentSize * (AnchorMax - AnchorMin) + SizeDelta;
    private Vector2 ParentSize => (Parent as RectTransform)?.Size ?? Vector2.Zero;

    /// <summary>The local position when <see cref="AnchoredPosition"/> is zero.</summary>
    private Vector2 AnchorPoint =>
        Parent is RectTransform parent ? parent.Size * (AnchorMin + (AnchorMax - AnchorMin) * Pivot - parent.Pivot) : Vector2.Zero;

    /// <summary>Sets the size without changing the anchors or the pivot.</summary>
    public void SetSize(Vector2 size) => SizeDelta = size - ParentSize * (AnchorMax - AnchorMin);

    /// <summary>Fills the parent's rectangle.</summary>
    public void Stretch()
    {
        AnchorMin = Vector2.Zero;
        AnchorMax = Vector2.One;
        SizeDelta = Vector2.Zero;
        AnchoredPosition = Vector2.Zero;
    }

    private void Write(ref Vector2 member, Vector2 value)
    {
        if (IsDestroyed || member == value)
            return;
        member = value;
        MarkDirty();
    }
}
