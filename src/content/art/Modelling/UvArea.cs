namespace Talvo.Art.Modelling;

/// <summary>A part of a picture, as fractions of its size from the bottom left.</summary>
public readonly record struct UvArea(float Left, float Bottom, float Right, float Top)
{
    /// <summary>Every atlas is white here, so that plain colours and pictures share one material.</summary>
    public static readonly UvArea Plain = new(1 / 32f, 1 / 32f, 1 / 32f, 1 / 32f);

    /// <summary>An area in pixels from the top left, as it was painted, one pixel smaller all round so that neighbours do not shine through.</summary>
    public static UvArea OfPixels(float x, float y, float width, float height, float pictureSize) =>
        new((x + 1) / pictureSize, 1 - (y + height - 1) / pictureSize, (x + width - 1) / pictureSize, 1 - (y + 1) / pictureSize);

    public Vector2 At(float right, float up) => new(Left + (Right - Left) * right, Bottom + (Top - Bottom) * up);

    /// <summary>A part of this area, again as fractions.</summary>
    public UvArea Part(float left, float bottom, float right, float top)
    {
        var (low, high) = (At(left, bottom), At(right, top));
        return new(low.X, low.Y, high.X, high.Y);
    }
}
