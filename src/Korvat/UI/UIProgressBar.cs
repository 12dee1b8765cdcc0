namespace Korvat.UI;

/// <summary>A canvas progress bar with an optional fill and an optional percentage.</summary>
public sealed class UIProgressBar : UIElement
{
    public UIText? FillText;

    /// <summary>Resized to the filled part of its parent.</summary>
    public UIMask? FillMask;

    /// <summary>The margin at both ends of the parent.</summary>
    public float Inset;

    /// <summary>From 0 to 1.</summary>
    public float Percent
    {
        get;
        set
        {
            field = Math.Clamp(value, 0, 1);
            FillText?.Text = $"{(int)(field * 100)}%";
            if (FillMask?.RectTransform is not { Parent: RectTransform track } fill)
                return;
            (fill.AnchorMin, fill.AnchorMax) = (fill.AnchorMin with { X = 0 }, fill.AnchorMax with { X = 0 });
            fill.OffsetMin = fill.OffsetMin with { X = Inset };
            fill.OffsetMax = fill.OffsetMax with { X = Inset + field * (track.Rect.Width - 2 * Inset) };
        }
    }

    protected override void OnAwake() => Percent = Percent;
}
