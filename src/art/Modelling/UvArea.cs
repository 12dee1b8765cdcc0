namespace Talvo.Art.Modelling;

/// <summary>A rectangle of a texture in UV coordinates, with the origin at the bottom left.</summary>
public readonly record struct UvArea(float Left, float Bottom, float Right, float Top)
{
    /// <summary>Every atlas is white here, so that untextured and textured faces can share one material.</summary>
    public static readonly UvArea Plain = new(1 / 32f, 1 / 32f, 1 / 32f, 1 / 32f);

    /// <summary>Converts a pixel rectangle (origin at the top left), inset by one pixel to avoid bleeding.</summary>
    public static UvArea OfPixels(float x, float y, float width, float height, float textureSize) =>
        OfPixels(x, y, width, height, new Vector2(textureSize));

    /// <inheritdoc cref="OfPixels(float, float, float, float, float)"/>
    public static UvArea OfPixels(float x, float y, float width, float height, Vector2 textureSize) =>
        new((x + 1) / textureSize.X, 1 - (y + height - 1) / textureSize.Y, (x + width - 1) / textureSize.X, 1 - (y + 1) / textureSize.Y);

    public Vector2 At(float right, float up) => new(Left + (Right - Left) * right, Bottom + (Top - Bottom) * up);

    /// <summary>Returns a sub-rectangle, given as fractions of this one.</summary>
    public UvArea Part(float left, float bottom, float right, float top)
    {
        var (low, high) = (At(left, bottom), At(right, top));
        return new(low.X, low.Y, high.X, high.Y);
    }
}
