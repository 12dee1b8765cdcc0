namespace Korvat.UI;

/// <summary>Selects a value in a range by the pointer's horizontal position. Its parts are anchored in the slider's rectangle.</summary>
public sealed class UISlider : UIDraggable
{
    public float MinValue { get; set; }
    public float MaxValue { get; set; } = 1;

    /// <summary>Reaches from the left edge to the value.</summary>
    public RectTransform? Fill { get; set; }
    public RectTransform? Handle { get; set; }
    public Dispatch<float> OnValueChanged { get; } = new();

    public float Value
    {
        get => Math.Clamp(field, MinValue, MaxValue);
        set
        {
            var previous = Value;
            field = value;
            if (Value != previous)
                OnValueChanged.Raise(Value);
        }
    }

    internal override void OnDrag() => Value = float.Lerp(MinValue, MaxValue, LocalPointer.X / RectTransform.Rect.Width);

    protected override void OnLateFrame()
    {
        var share = MaxValue > MinValue ? (Value - MinValue) / (MaxValue - MinValue) : 0;
        if (Fill != null)
            (Fill.AnchorMin, Fill.AnchorMax) = (Vector2.Zero, new(share, 1));
        if (Handle != null)
            (Handle.AnchorMin, Handle.AnchorMax) = (new(share, 0), new(share, 1));
    }
}
