namespace Korvat.UI;

/// <summary>A canvas progress bar with an optional fill and an optional percentage.</summary>
public sealed class UIProgressBar : Script
{
    public TextLabel? FillText;

    /// <summary>Resized to the filled part of its parent.</summary>
    public RectTransform? FillMask;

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
            if (FillMask?.Parent is not RectTransform track)
                return;
            (FillMask.AnchorMin, FillMask.AnchorMax) = (FillMask.AnchorMin with { X = 0 }, FillMask.AnchorMax with { X = 0 });
            FillMask.OffsetMin = FillMask.OffsetMin with { X = Inset };
            FillMask.OffsetMax = FillMask.OffsetMax with { X = Inset + field * (track.Rect.Width - 2 * Inset) };
        }
    }

    protected override void OnAwake() => Percent = Percent;
}
