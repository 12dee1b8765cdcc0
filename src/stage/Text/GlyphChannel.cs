namespace Stage;

/// <summary>The colour channel of the atlas that holds a glyph.</summary>
internal enum GlyphChannel
{
    Normal,
    Bold,

    /// <summary>Fallback glyphs added at run time, used for both weights.</summary>
    Fallback,
}
