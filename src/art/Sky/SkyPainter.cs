/*
 * Renders a SkyStyle to PNG bytes, with ArtCache between the caller and the actual painting. Paint
 * works from back to front: background gradient, sun, optional stars, clouds, then a haze over the
 * horizon. Stars and clouds draw from one generator with a fixed seed, so a style gives the same
 * picture each time, but turning the stars on also changes the shapes of the clouds.
 */
using SkiaSharp;
using Talvo.Art.Painting;

namespace Talvo.Art.Sky;

/// <summary>Paints a sky with cumulus clouds. The texture covers 120 degrees and tiles horizontally.</summary>
public static class SkyPainter
{
    private const int Width = 2048;
    private const int Height = 1024;
    private const int Clouds = 9;

    /// <summary>
    /// The text of a record lists its public properties, which lets it stand for the whole style as
    /// the key.
    /// </summary>
    public static byte[] Image(SkyStyle style) => ArtCache.Get("sky/picture", style.ToString(), () => Paint(style));

    private static byte[] Paint(SkyStyle style)
    {
        using var painter = new Painter(Width, Height);
        // The three bands cover 0.50 + 0.34 + 0.16 of the height and share the colour where they
        // meet, so no seam shows.
        painter.Box(0, 0, Width, Height * 0.50f, Brush.Vertical(style.Top, style.Middle));
        painter.Box(0, Height * 0.50f, Width, Height * 0.34f, Brush.Vertical(style.Middle, style.Horizon));
        painter.Box(0, Height * 0.84f, Width, Height * 0.16f, style.Horizon);
        PaintSun(painter, style);
        var random = new Random(3);
        if (style.HasStars)
            PaintStars(painter, random);
        for (var cloud = 0; cloud < Clouds; cloud++)
        {
            // The golden ratio spreads the clouds evenly; those near the horizon are smaller and fainter.
            var near = 1 - (cloud + 0.5f) / Clouds;
            // The remainder wraps the position into the texture: cloud 2 lands at 0.824 of the
            // width, and cloud 3, at 1.206, lands at 0.206.
            var x = (cloud * 0.381966f + 0.06f) % 1 * Width;
            var y = float.Lerp(Height * 0.78f, Height * 0.38f, near);
            new CloudPainter(painter, style, random).Paint(x, y, float.Lerp(0.75f, 1.55f, near), float.Lerp(0.55f, 1, near), Width);
        }
        // Comes after the clouds so that it veils the low ones. It reaches 0.9 opacity at 93
        // percent of the height, where the next box continues evenly.
        painter.Box(0, Height * 0.70f, Width, Height * 0.23f, Brush.Vertical(style.Horizon.Fade(0), style.Horizon.Fade(0.9f)));
        painter.Box(0, Height * 0.93f, Width, Height * 0.07f, style.Horizon.Fade(0.9f));
        return painter.ToPng();
    }

    private static void PaintSun(Painter painter, SkyStyle style)
    {
        // The glow is drawn once, without wrapped copies, so it has to fit between the side edges
        // for the texture to tile. The defaults give a radius of 624 pixels and a span from about
        // 646 to 1894.
        var (x, y, radius) = (style.SunPosition.X * Width, style.SunPosition.Y * Height, style.SunRadius * 2.4f);
        using var shader = SKShader.CreateRadialGradient(
            new(x, y),
            radius,
            [style.Sun.Fade(0.95f).ToSkia(), style.Sun.Fade(0.45f).ToSkia(), style.Sun.Fade(0).ToSkia()],
            [0, 0.25f, 1],
            SKShaderTileMode.Clamp
        );
        using var paint = new SKPaint { Shader = shader };
        painter.Canvas.DrawCircle(x, y, radius, paint);
    }

    private static void PaintStars(Painter painter, Random random)
    {
        for (var star = 0; star < 220; star++)
            painter.Circle(
                random.Between(0, Width),
                random.Between(0, Height * 0.6f),
                random.Between(0.8f, 2.1f),
                Color.White.Fade(random.Between(0.25f, 0.85f))
            );
    }
}
