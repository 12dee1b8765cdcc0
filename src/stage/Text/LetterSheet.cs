using SkiaSharp;

namespace Stage;

/// <summary>
/// Rasterizes glyphs into a signed distance field atlas: 0.5 is on the outline, 1 is <see cref="Spread"/> texels inside. Each colour
/// channel is packed separately.
/// </summary>
internal sealed class LetterSheet(Texture texture)
{
    /// <summary>Size of an em in the atlas, in texels.</summary>
    public const int Em = 48;

    /// <summary>Range of the distance field in texels; it limits the width of outlines and shadows.</summary>
    public const int Reach = 10;

    private readonly Shelf[] _shelves = new Shelf[3];

    /// <summary>Returns null if the channel is full. Adding tall glyphs first packs best.</summary>
    public Letter? Draw(SKTypeface typeface, int code, LetterPlane plane)
    {
        using var font = new SKFont(typeface, Em) { Hinting = SKFontHinting.None, Subpixel = true };
        var glyph = font.GetGlyph(code);
        using var path = font.GetGlyphPath(glyph);
        return Draw(path, code, font.GetGlyphWidths([glyph])[0] / Em, plane);
    }

    /// <summary>Draws the placeholder box for missing characters.</summary>
    public Letter? DrawBox(int code, LetterPlane plane)
    {
        using var box = new SKPathBuilder { FillType = SKPathFillType.EvenOdd };
        box.AddRect(new(Em * 0.08f, -Em * 0.73f, Em * 0.52f, 0));
        box.AddRect(new(Em * 0.14f, -Em * 0.67f, Em * 0.46f, -Em * 0.06f));
        using var path = box.Detach();
        return Draw(path, code, 0.6f, plane);
    }

    private Letter? Draw(SKPath? path, int code, float advance, LetterPlane plane)
    {
        if (path == null || path.IsEmpty)
            return new Letter(code, plane, advance, 0, 0, 0, 0, 0, 0);

        var bounds = path.TightBounds;
        var left = (int)MathF.Floor(bounds.Left) - Reach;
        var bottom = (int)MathF.Floor(-bounds.Bottom) - Reach;
        var width = (int)MathF.Ceiling(bounds.Right) + Reach - left;
        var height = (int)MathF.Ceiling(-bounds.Top) + Reach - bottom;
        if (!_shelves[(int)plane].Take(width, height, texture, out var x, out var y))
            return null;

        var outline = new LetterOutline(path);
        var pixels = texture.ChangePixels();
        Parallel.For(
            0,
            height,
            row =>
            {
                for (var column = 0; column < width; column++)
                {
                    var distance = outline.DistanceFrom(new(left + column + 0.5f, bottom + row + 0.5f));
                    var value = (byte)(Math.Clamp(0.5f + distance / (2 * Reach), 0, 1) * 255 + 0.5f);
                    ref var pixel = ref pixels[(y + row) * texture.Width + x + column];
                    pixel = plane switch
                    {
                        LetterPlane.Normal => pixel with { R = value },
                        LetterPlane.Bold => pixel with { G = value },
                        _ => pixel with { B = value },
                    };
                }
            }
        );
        return new Letter(code, plane, advance, (short)x, (short)y, (short)width, (short)height, (short)left, (short)bottom);
    }

    /// <summary>Shelf packer for one channel: rows from the bottom up, each as high as its tallest glyph.</summary>
    private struct Shelf
    {
        private int _x;
        private int _y;
        private int _height;

        public bool Take(int width, int height, Texture sheet, out int x, out int y)
        {
            if (_x + width > sheet.Width)
                (_x, _y, _height) = (0, _y + _height, 0);
            (x, y) = (_x, _y);
            if (_y + height > sheet.Height)
                return false;
            _x += width;
            _height = Math.Max(_height, height);
            return true;
        }
    }
}
