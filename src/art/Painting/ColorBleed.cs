/*
 * Grows colour outwards from the visible pixels, one ring per step, and leaves the alpha of the
 * pixels it fills at zero. Painter must call it before writing emission into the alpha channel,
 * because alpha decides here which pixels are empty.
 */
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Talvo.Art.Painting;

/// <summary>Bleeds colour into transparent pixels, so that texture filtering does not produce dark fringes.</summary>
internal static class ColorBleed
{
    /// <summary>Bleed distance in pixels; enough for the mipmaps.</summary>
    private const int Distance = 8;

    /// <param name="bitmap">Must not have premultiplied alpha.</param>
    public static void Spread(SKBitmap bitmap)
    {
        var pixels = MemoryMarshal.Cast<byte, Pixel>(bitmap.GetPixelSpan());
        // Kept apart from the pixels, since a filled pixel still has alpha 0 and could not be told
        // from an empty one.
        var isEmpty = new bool[pixels.Length];
        for (var at = 0; at < pixels.Length; at++)
            isEmpty[at] = pixels[at].A == 0;
        var filled = new List<int>();
        for (var step = 0; step < Distance; step++)
        {
            filled.Clear();
            for (var at = 0; at < pixels.Length; at++)
                if (isEmpty[at] && AverageNeighbours(pixels, isEmpty, at, bitmap.Width))
                    filled.Add(at);
            // Marked only after the scan; otherwise a pixel filled in this step would feed the
            // next one, and colour would run far along the scan direction in one step.
            foreach (var at in filled)
                isEmpty[at] = false;
        }
    }

    private static bool AverageNeighbours(Span<Pixel> pixels, bool[] isEmpty, int at, int width)
    {
        var (red, green, blue, count) = (0, 0, 0, 0);
        foreach (var neighbour in (ReadOnlySpan<int>)[at - 1, at + 1, at - width, at + width])
        {
            // The cast turns a negative index into a huge number, so one comparison covers both
            // ends of the image.
            if ((uint)neighbour >= (uint)pixels.Length || isEmpty[neighbour])
                continue;
            red += pixels[neighbour].R;
            green += pixels[neighbour].G;
            blue += pixels[neighbour].B;
            count++;
        }
        if (count > 0)
            pixels[at] = new((byte)(red / count), (byte)(green / count), (byte)(blue / count), 0);
        return count > 0;
    }
}
