namespace Korvat.UI;

/// <summary>Fills its rectangle with a sprite or, without one, with its colour.</summary>
public class UIImage : UIGraphic
{
    public Sprite? Sprite { get; set; }

    /// <summary>Fits the sprite into the rectangle instead of stretching it.</summary>
    public bool PreservesAspect { get; set; }

    private static Sprite White
    {
        get
        {
            if (field?.Texture.Exists() == true)
                return field;
            Texture texture = new(1, 1);
            texture.SetPixels([new(1, 1, 1)]);
            return field = new(texture, new(0, 0, 1, 1));
        }
    }

    private SpriteRenderer Renderer => field ??= SceneObject.Get<SpriteRenderer>() ?? SceneObject.Add<SpriteRenderer>();

    protected override Renderer UpdateRenderer(Color color)
    {
        var (sprite, size) = (Sprite ?? White, RectTransform.Rect.Size);
        if (PreservesAspect)
            size = sprite.Size * MathF.Min(size.X / sprite.Size.X, size.Y / sprite.Size.Y);
        // A sprite renderer of size zero would draw the sprite at its native size.
        (Renderer.Sprite, Renderer.Size, Renderer.Color) = (size == Vector2.Zero ? null : sprite, size, color);
        return Renderer;
    }
}
