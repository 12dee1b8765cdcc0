namespace Talvo.Art.Screen;

/// <summary>A painted part. Its picture is larger than the part by the overhang, on each side.</summary>
public sealed record PartSprite(Sprite Sprite, Vector2 Overhang)
{
    /// <summary>How large the picture must be drawn for a part of a size. Where ends keep their width, so does the overhang.</summary>
    public Vector2 SizeFor(Vector2 part)
    {
        var painted = Sprite.Size - 2 * Overhang;
        return new(
            part.X + 2 * Overhang.X * (Sprite.Border.X > 0 ? 1 : part.X / painted.X),
            part.Y + 2 * Overhang.Y * (Sprite.Border.Y > 0 ? 1 : part.Y / painted.Y)
        );
    }
}
