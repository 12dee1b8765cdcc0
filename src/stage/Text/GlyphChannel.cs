namespace Stage;

/// <summary>The colour channel of the atlas that holds a glyph.</summary>
internal enum GlyphChannel
{
    Normal,
    Bold,

    /// <summary>Fallback glyphs added at run time, used for both weights.</summary>
    Fallback,

    /// <summary>Korean fallback glyphs. One channel holds about 950 glyphs, which is too few for Japanese and Korean together.</summary>
    Hangul,
}
