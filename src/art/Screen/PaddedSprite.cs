namespace Talvo.Art.Screen;

/// <summary>A sprite that is larger than its layout rectangle by the overhang on each side.</summary>
public sealed record PaddedSprite(Sprite Sprite, Vector2 Overhang)
{
    /// <summary>The size at which to draw the sprite for a layout size. The overhang is not scaled along a sliced axis.</summary>
    public Vector2 SizeFor(Vector2 part)
    {
        var painted = Sprite.Size - 2 * Overhang;
        return new(
            part.X + 2 * Overhang.X * (Sprite.Border.X > 0 ? 1 : part.X / painted.X),
            part.Y + 2 * Overhang.Y * (Sprite.Border.Y > 0 ? 1 : part.Y / painted.Y)
        );
    }
}
