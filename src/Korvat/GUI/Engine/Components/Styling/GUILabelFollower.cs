namespace Korvat.GUIEngine.Components;

/// <summary>Keeps an icon and a background fitted to the text of the object's label, whatever the language or the value.</summary>
public sealed class GUILabelFollower : GUIComponent
{
    /// <summary>A child that is kept left of the first character.</summary>
    public RectTransform? Icon;

    /// <summary>A rectangle that widens with the text. It is never narrower than it is high.</summary>
    public RectTransform? Background;

    /// <summary>The gap between the text and the icon, or the background's edge.</summary>
    public float Margin;

    private TextLabel? _label;

    protected override void OnEnabled() => Follow();

    protected override void OnLateFrame() => Follow();

    private void Follow()
    {
        var text = (_label ??= SceneObject.Get<TextLabel>()!).Extent;
        Icon?.LocalPosition = new(text.X - Margin - Icon.Rect.Width / 2, 0, 0);
        Background?.SizeDelta = Background.SizeDelta with { X = MathF.Max(Background.SizeDelta.Y, text.Width + 2 * Margin) };
    }
}
