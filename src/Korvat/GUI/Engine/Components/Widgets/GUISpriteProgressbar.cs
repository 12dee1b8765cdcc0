using Korvat.GUIEngine.Components;

namespace Korvat.GUIEngine.Progressbar;

/// <summary>
/// Shows the field's value, a float from 0 to 1, as the width of a nine-sliced sprite. The bar grows from the left edge of its rectangle;
/// with any progress it is at least as wide as its right end cap.
/// </summary>
public class GUISpriteProgressbar : MaskableBinding<SpriteRenderer>
{
    private float _progress;

    public override bool IsUsingSharedMaterial() => false;

    /// <summary>Fits the bar to the current width of its rectangle and to its current sprite.</summary>
    public void InitBounds() => SetProgress(_progress);

    public void SetProgress(float progress)
    {
        _progress = progress;
        if (Renderer is not { Sprite: { } sprite } renderer)
            return;
        var capWidth = sprite.Border.Z / sprite.PixelsPerUnit;
        renderer.Size = renderer.Size with { X = progress > 0 ? Geometry.Lerp(capWidth, RectTransform.Rect.Width, progress) : 0 };
    }

    protected override void OnAwake()
    {
        InitComponents();
        InitBounds();
    }

    protected override void OnLateFrame() => InitBounds();

    protected override void OnDataChange(object?[]? values)
    {
        if (values is [{ } value, ..])
            SetProgress(value as float? ?? 0);
    }

    /// <summary>Moves the pivot to the left edge without moving the rectangle.</summary>
    private void InitComponents()
    {
        var rect = RectTransform;
        var pivot = new Vector2(0, 0.5f);
        rect.LocalScale = Vector3.One;
        rect.AnchoredPosition += (pivot - rect.Pivot) * rect.SizeDelta;
        rect.Pivot = pivot;
    }
}
