using SkiaSharp;

namespace Stage;

/// <summary>
/// Rasterizes glyphs into a signed distance field atlas: 0.5 is on the outline, 1 is <see cref="Spread"/> texels inside. Each colour
/// channel is packed separately.
/// </summary>
internal sealed class GlyphAtlas(Texture texture)
{
    /// <summary>Size of an em in the atlas, in texels.</summary>
    public const int Em = 48;

    /// <summary>Range of the distance field in texels; it limits the width of outlines and shadows.</summary>
    public const int Spread = 10;

    private readonly Shelf[] _shelves = new Shelf[4];

    /// <summary>Returns null if the channel is full. Adding tall glyphs first packs best.</summary>
    public Glyph? Draw(SKTypeface typeface, int code, GlyphChannel channel)
    {
        using var font = new SKFont(typeface, Em) { Hinting = SKFontHinting.None, Subpixel = true };
        var glyph = font.GetGlyph(code);
        using var path = font.GetGlyphPath(glyph);
        return Draw(path, code, font.GetGlyphWidths([glyph])[0] / Em, channel);
    }

    /// <summary>Draws the placeholder box for missing characters.</summary>
    public Glyph? DrawBox(int code, GlyphChannel channel)
    {
        using var box = new SKPathBuilder { FillType = SKPathFillType.EvenOdd };
        box.AddRect(new(Em * 0.08f, -Em * 0.73f, Em * 0.52f, 0));
        box.AddRect(new(Em * 0.14f, -Em * 0.67f, Em * 0.46f, -Em * 0.06f));
        using var path = box.Detach();
        return Draw(path, code, 0.6f, channel);
    }

    private Glyph? Draw(SKPath? path, int code, float advance, GlyphChannel channel)
    {
        if (path == null || path.IsEmpty)
            return new Glyph(code, channel, advance, 0, 0, 0, 0, 0, 0);

        var bounds = path.TightBounds;
        var left = (int)MathF.Floor(bounds.Left) - Spread;
        var bottom = (int)MathF.Floor(-bounds.Bottom) - Spread;
        var width = (int)MathF.Ceiling(bounds.Right) + Spread - left;
        var height = (int)MathF.Ceiling(-bounds.Top) + Spread - bottom;
        if (!_shelves[(int)channel].TryAllocate(width, height, texture, out var x, out var y))
            return null;

        var outline = new GlyphOutline(path);
        var pixels = texture.ChangeRows(y, height);
        Parallel.For(
            0,
            height,
            row =>
            {
                for (var column = 0; column < width; column++)
                {
                    var distance = outline.DistanceFrom(new(left + column + 0.5f, bottom + row + 0.5f));
                    var value = (byte)(Math.Clamp(0.5f + distance / (2 * Spread), 0, 1) * 255 + 0.5f);
                    ref var pixel = ref pixels[(y + row) * texture.Width + x + column];
                    pixel = channel switch
                    {
                        GlyphChannel.Normal => pixel with { R = value },
                        GlyphChannel.Bold => pixel with { G = value },
                        GlyphChannel.Fallback => pixel with { B = value },
                        // The atlas is stored opaque, so that its colour channels survive image coding. Alpha is therefore inverted.
                        _ => pixel with { A = (byte)(255 - value) },
                    };
                }
            }
        );
        return new Glyph(code, channel, advance, (short)x, (short)y, (short)width, (short)height, (short)left, (short)bottom);
    }

    /// <summary>Shelf packer for one channel: rows from the bottom up, each as high as its tallest glyph.</summary>
    private struct Shelf
    {
        private int _x;
        private int _y;
        private int _height;

        public bool TryAllocate(int width, int height, Texture atlas, out int x, out int y)
        {
            if (_x + width > atlas.Width)
                (_x, _y, _height) = (0, _y + _height, 0);
            (x, y) = (_x, _y);
            if (_y + height > atlas.Height)
                return false;
            _x += width;
            _height = Math.Max(_height, height);
            return true;
        }
    }
}
