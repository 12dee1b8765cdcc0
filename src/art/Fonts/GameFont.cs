using System.Runtime.InteropServices;
using SkiaSharp;

namespace Talvo.Art.Fonts;

/// <summary>Builds the game font's glyph atlas: Latin, Cyrillic, digits and symbols, in semibold and bold.</summary>
public static class GameFont
{
    private const int AtlasSize = 2048;

    /// <summary>Inclusive code point ranges.</summary>
    private static readonly (int First, int Last)[] CodePointRanges =
    [
        (0x0020, 0x024F), // Latin
        (0x0400, 0x052F), // Cyrillic
        (0x1E00, 0x1EFF), // Latin with diacritics
        (0x2010, 0x205F), // dashes, quotation marks
        (0x20A0, 0x20C0), // currencies
        (0x2116, 0x2122), // numero, trade mark
        (0x2190, 0x2193), // arrows
        (0x2212, 0x2265), // mathematics
        (0x25B2, 0x25CF), // triangles, discs
        (0x2605, 0x2665), // stars, hearts
        (0x2713, 0x2717), // tick, cross
    ];

    /// <param name="material">The material for text without an outline. The atlas is assigned to it.</param>
    public static Font Make(Material material)
    {
        var cached = ArtCache.Get("fonts/game", string.Join(',', CodePointRanges), Draw).AsSpan();
        var size = BitConverter.ToInt32(cached);
        material.MainTexture = Texture.FromFile("text/glyphs", cached[(4 + size)..].ToArray(), hasMipMaps: false);
        return new Font(material, MemoryMarshal.Cast<byte, Glyph>(cached.Slice(4, size))) { Name = "text/font" };
    }

    private static byte[] Draw()
    {
        var texture = new Texture(AtlasSize, AtlasSize);
        texture.Pixels.AsSpan().Fill(new(0, 0, 0, 255));
        var atlas = new GlyphAtlas(texture);
        var glyphs = new List<Glyph>();
        foreach (var (typeface, channel) in new[] { (InterFamily.SemiBold, GlyphChannel.Normal), (InterFamily.Bold, GlyphChannel.Bold) })
        {
            glyphs.Add(Required(atlas.DrawBox(Font.MissingGlyph, channel)));
            foreach (var code in CodesOf(typeface))
                glyphs.Add(Required(atlas.Draw(typeface, code, channel)));
        }
        var table = MemoryMarshal.AsBytes<Glyph>(glyphs.ToArray());
        return [.. BitConverter.GetBytes(table.Length), .. table, .. texture.EncodePng()];
    }

    /// <summary>Sorted tallest first, for tighter packing.</summary>
    private static IEnumerable<int> CodesOf(SKTypeface typeface)
    {
        using var font = new SKFont(typeface, GlyphAtlas.Em);
        return CodePointRanges
            .SelectMany(range => Enumerable.Range(range.First, range.Last - range.First + 1))
            .Where(code => font.ContainsGlyph(code))
            .OrderByDescending(code => HeightOf(font, code))
            .ToArray();
    }

    private static float HeightOf(SKFont font, int code)
    {
        using var path = font.GetGlyphPath(font.GetGlyph(code));
        return path?.TightBounds.Height ?? 0;
    }

    private static Glyph Required(Glyph? glyph) => glyph ?? throw new InvalidOperationException("The glyph atlas is too small.");
}
