using System.Numerics;

namespace Stage;

/// <summary>A rectangular region of a texture.</summary>
public sealed class Sprite : StageObject
{
    /// <param name="area">In texels, from the lower left.</param>
    /// <param name="border">Nine-slice border in texels: left, bottom, right, top.</param>
    public Sprite(Texture texture, Rect area, float pixelsPerUnit = 1, Vector4 border = default)
    {
        Texture = texture;
        Area = area;
        PixelsPerUnit = pixelsPerUnit;
        Border = border;
    }

    private Sprite() => Texture = null!;

    [field: Authored]
    public Texture Texture { get; }

    [field: Authored]
    public Rect Area { get; }

    [field: Authored]
    public Vector4 Border { get; }

    [field: Authored]
    public float PixelsPerUnit { get; }

    public Vector2 Size => new Vector2(Area.Width, Area.Height) / PixelsPerUnit;
}
