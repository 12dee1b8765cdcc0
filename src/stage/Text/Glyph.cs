namespace Stage;

/// <summary>
/// A glyph's metrics and its cell in the <see cref="GlyphAtlas"/>. <paramref name="Advance"/> is in ems, the rest in texels; <paramref
/// name="Left"/> and <paramref name="Bottom"/> are the cell's offset from the pen position.
/// </summary>
internal readonly record struct Glyph(
    int Code,
    GlyphChannel Channel,
    float Advance,
    short X,
    short Y,
    short Width,
    short Height,
    short Left,
    short Bottom
)
{
    /// <summary>The glyph's atlas rectangle, with the given margin in texels.</summary>
    public Rect Cell(int margin)
    {
        var trim = GlyphAtlas.Spread - margin;
        return new(X + trim, Y + trim, Width - 2 * trim, Height - 2 * trim);
    }
}
