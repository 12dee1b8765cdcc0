using System.Numerics;

namespace Stage;

/// <summary>A part of a texture, to be drawn as a flat picture.</summary>
public sealed class Sprite : StageObject
{
    /// <param name="area">In pixels of the texture, from its lower left.</param>
    /// <param name="border">Left, bottom, right, top: pixels that do not stretch.</param>
    internal Sprite(Texture texture, Rect area, float pixelsPerUnit = 1, Vector4 border = default)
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
