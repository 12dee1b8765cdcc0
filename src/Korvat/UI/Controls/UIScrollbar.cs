namespace Korvat.UI;

/// <summary>A vertical scroll bar. Its handle is anchored in the bar's rectangle and centres itself on the pointer.</summary>
public sealed class UIScrollbar : UIDraggable
{
    public RectTransform? Handle { get; set; }

    /// <summary>The handle's share of the bar's height.</summary>
    public float Size { get; set; } = 0.2f;
    public Dispatch<float> OnValueChanged { get; } = new();

    /// <summary>From 0 at the top to 1 at the bottom.</summary>
    public float Value
    {
        get;
        set
        {
            value = Math.Clamp(value, 0, 1);
            if (field != value)
                OnValueChanged.Raise(field = value);
        }
    }

    internal override void OnDrag()
    {
        if (Size < 1)
            Value = (1 - LocalPointer.Y / RectTransform.Rect.Height - Size / 2) / (1 - Size);
    }

    protected override void OnLateFrame()
    {
        var top = 1 - Value * (1 - Size);
        if (Handle != null)
            (Handle.AnchorMin, Handle.AnchorMax) = (new(0, top - Size), new(1, top));
    }
}
