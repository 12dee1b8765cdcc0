/*
 * Builds closed Skia paths from plain numbers, in picture coordinates where y grows downwards.
 * Each method fills a builder, detaches the path and disposes the builder, so the returned path
 * belongs to the caller. Disc is an Oval with equal radii; the other shapes are built on their
 * own.
 */
using SkiaSharp;

namespace Talvo.Art.Painting;

/// <summary>Factory methods for common paths.</summary>
public static class Outlines
{
    public static SKPath Box(float x, float y, float width, float height)
    {
        using var path = new SKPathBuilder();
        path.AddRect(SKRect.Create(x, y, width, height));
        return path.Detach();
    }

    public static SKPath RoundedBox(float x, float y, float width, float height, float rounding)
    {
        using var path = new SKPathBuilder();
        path.AddRoundRect(SKRect.Create(x, y, width, height), rounding, rounding);
        return path.Detach();
    }

    public static SKPath Disc(float x, float y, float radius) => Oval(x, y, radius, radius);

    public static SKPath Oval(float x, float y, float across, float down)
    {
        using var path = new SKPathBuilder();
        path.AddOval(new SKRect(x - across, y - down, x + across, y + down));
        return path.Detach();
    }

    /// <summary>A five-pointed star, pointing up.</summary>
    public static SKPath Star(float x, float y, float outer, float inner)
    {
        using var path = new SKPathBuilder();
        for (var corner = 0; corner < 10; corner++)
        {
            // Ten corners lie 36 degrees apart. Corner 0 is at -90 degrees, which is straight up
            // because y grows downwards; even corners take the outer radius and odd ones the
            // inner.
            var (sin, cos) = MathF.SinCos((corner / 5f - 0.5f) * MathF.PI);
            var radius = corner % 2 == 0 ? outer : inner;
            if (corner == 0)
                path.MoveTo(x + radius * cos, y + radius * sin);
            else
                path.LineTo(x + radius * cos, y + radius * sin);
        }
        path.Close();
        return path.Detach();
    }

    /// <summary>Coordinates are x, y pairs.</summary>
    public static SKPath Polygon(params ReadOnlySpan<float> coordinates)
    {
        using var path = new SKPathBuilder();
        // Needs at least one pair and an even count: with five numbers the last step would read a
        // sixth and throw.
        path.MoveTo(coordinates[0], coordinates[1]);
        for (var i = 2; i < coordinates.Length; i += 2)
            path.LineTo(coordinates[i], coordinates[i + 1]);
        path.Close();
        return path.Detach();
    }

    /// <summary>The outline of a window or door opening.</summary>
    public static SKPath Opening(OpeningKind kind, float middle, float top, float width, float height)
    {
        var (left, right, foot) = (middle - width / 2, middle + width / 2, top + height);
        using var path = new SKPathBuilder();
        path.MoveTo(left, foot);
        switch (kind)
        {
            case OpeningKind.Straight:
                path.LineTo(left, top);
                path.LineTo(right, top);
                break;
            case OpeningKind.Round:
                // The side stops half a width below the top, where the half circle begins. With
                // width 60 and top 10 it stops at 40, and the arc runs clockwise over its peak at
                // 10 to the right side.
                path.LineTo(left, top + width / 2);
                path.ArcTo(new SKRect(left, top, right, top + width), 180, 180, false);
                break;
            case OpeningKind.Ogee:
                // The tip rises a tenth of the width above top, so the shape is taller than
                // height. With width 100 and top 50 the sides end at 112 and the tip is at 40. The
                // second curve mirrors the first.
                var shoulder = top + width * 0.62f;
                var (narrow, neck) = (width * 0.22f, top + width * 0.20f);
                path.LineTo(left, shoulder);
                path.CubicTo(left, shoulder - width * 0.34f, middle - narrow, neck, middle, top - width * 0.10f);
                path.CubicTo(middle + narrow, neck, right, shoulder - width * 0.34f, right, shoulder);
                break;
        }
        path.LineTo(right, foot);
        path.Close();
        return path.Detach();
    }
}
