namespace Korvat.GUIEngine.Components;

/// <summary>Sizes the object's sprite to its layout rectangle, also when the window is resized or the sprite is replaced.</summary>
public sealed class GUISpriteFitter : GUIComponent
{
    public FitMode Mode;

    /// <summary>How much larger than the rectangle the sprite is drawn, for its outline and shadow.</summary>
    public Vector2 Padding;

    private SpriteRenderer? _renderer;

    public enum FitMode
    {
        Stretch,

        /// <summary>Keeps the aspect ratio and shows the whole sprite.</summary>
        Contain,

        /// <summary>Keeps the aspect ratio and fills the whole rectangle.</summary>
        Cover,
    }

    public void Fit()
    {
        _renderer ??= SceneObject.Get<SpriteRenderer>()!;
        if (_renderer.Sprite is not { } sprite)
            return;
        var size = RectTransform.Rect.Size + Padding;
        var ratio = size / sprite.Size;
        _renderer.Size = Mode switch
        {
            FitMode.Contain => sprite.Size * MathF.Min(ratio.X, ratio.Y),
            FitMode.Cover => sprite.Size * MathF.Max(ratio.X, ratio.Y),
            _ => size,
        };
    }

    protected override void OnEnabled() => Fit();

    protected override void OnLateFrame() => Fit();
}
