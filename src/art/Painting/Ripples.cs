/*
 * Builds a 256 by 256 PNG once per cache entry. Two patterns are drawn in turn from one seeded
 * generator, so they differ from each other but come out the same on each run. Each pattern
 * scatters cell centres and turns every pixel's distance to the nearest cell border into
 * brightness.
 */
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Talvo.Art.Painting;

/// <summary>The tiling water texture: two Voronoi patterns with bright cell borders, in the red and green channels.</summary>
public static class Ripples
{
    private const int Size = 256;
    private const int Cells = 26;
    private const float BorderWidth = 15;

    public static byte[] GetPng() => ArtCache.Get("painting/ripples", Paint);

    private static byte[] Paint()
    {
        var random = new Random(6);
        var (red, green) = (Pattern(random), Pattern(random));
        using var bitmap = new SKBitmap(new SKImageInfo(Size, Size, SKColorType.Rgba8888, SKAlphaType.Opaque));
        var pixels = MemoryMarshal.Cast<byte, uint>(bitmap.GetPixelSpan());
        // The lowest byte of each pixel is red on little-endian machines; blue stays 0 and alpha
        // is full.
        for (var i = 0; i < pixels.Length; i++)
            pixels[i] = 0xFF000000 | (uint)green[i] << 8 | red[i];
        using var file = bitmap.Encode(SKEncodedImageFormat.Png, 100);
        return file.ToArray();
    }

    private static byte[] Pattern(Random random)
    {
        var centers = new Vector2[Cells];
        for (var i = 0; i < Cells; i++)
            centers[i] = new(random.Between(0, Size), random.Between(0, Size));
        var pattern = new byte[Size * Size];
        // The centres are drawn beforehand because Random is not thread-safe; each iteration
        // writes only its own element.
        Parallel.For(
            0,
            pattern.Length,
            i =>
            {
                // A difference of 7.5 gives a border of 0.5 and the byte 117; from 15 on, the byte
                // stays at 71.
                var border = Math.Clamp(1 - DistanceToBorder(centers, new(i % Size, i / Size)) / BorderWidth, 0, 1);
                pattern[i] = (byte)((0.28f + 0.72f * border * border) * 255);
            }
        );
        return pattern;
    }

    /// <summary>Distance to the second nearest cell centre minus distance to the nearest.</summary>
    private static float DistanceToBorder(Vector2[] centers, Vector2 position)
    {
        var (nearest, second) = (float.MaxValue, float.MaxValue);
        foreach (var center in centers)
        {
            var offset = Vector2.Abs(center - position);
            // Distances wrap around the edges, so that the texture tiles: an offset of 250 counts
            // as 6.
            var distance = Vector2.Min(offset, new Vector2(Size) - offset).Length();
            // This must precede the update of nearest, whose old value may become second: 5 and 9
            // with a new 3 give 3 and 5.
            second = MathF.Min(second, MathF.Max(nearest, distance));
            nearest = MathF.Min(nearest, distance);
        }
        return second - nearest;
    }
}
