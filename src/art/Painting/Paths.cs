/*
 * Builds closed outlines for Painter to fill, stroke, blur or clip with. Each method leads to an
 * SKPathBuilder whose detached path belongs to the caller, who must dispose it. Disc goes through
 * Oval, and Star through the point overload of Polygon, which ends in the coordinate overload.
 */
using SkiaSharp;
using Talvo.Art.Modelling;

namespace Talvo.Art.Painting;

/// <summary>Factory methods for common paths.</summary>
public static class Paths
{
    public static SKPath Box(float x, float y, float width, float height)
    {
        using var path = new SKPathBuilder();
        path.AddRect(SKRect.Create(x, y, width, height));
        return path.Detach();
    }

    public static SKPath RoundedBox(float x, float y, float width, float height, float radius)
    {
        using var path = new SKPathBuilder();
        path.AddRoundRect(SKRect.Create(x, y, width, height), radius, radius);
        return path.Detach();
    }

    public static SKPath Disc(float x, float y, float radius) => Oval(x, y, radius, radius);

    public static SKPath Oval(float x, float y, float radiusX, float radiusY)
    {
        using var path = new SKPathBuilder();
        path.AddOval(new SKRect(x - radiusX, y - radiusY, x + radiusX, y + radiusY));
        return path.Detach();
    }

    /// <summary>A star with one point straight up.</summary>
    public static SKPath Star(float x, float y, float outer, float inner, int points = 5) =>
        Polygon(StarShape.Outline(outer, inner, points).Select(point => new Vector2(x, y) - point));

    /// <summary>
    /// Flattens the points to x, y pairs in order, for the overload below.
    /// </summary>
    public static SKPath Polygon(IEnumerable<Vector2> points) => Polygon([.. points.SelectMany(point => new[] { point.X, point.Y })]);

    /// <summary>Coordinates are x, y pairs.</summary>
    public static SKPath Polygon(params ReadOnlySpan<float> coordinates)
    {
        using var path = new SKPathBuilder();
        // Needs at least one pair and an even number of values; an empty list or a missing last y
        // throws an index error.
        path.MoveTo(coordinates[0], coordinates[1]);
        for (var i = 2; i < coordinates.Length; i += 2)
            path.LineTo(coordinates[i], coordinates[i + 1]);
        path.Close();
        return path.Detach();
    }

    /// <summary>The outline of a window or door opening.</summary>
    public static SKPath Opening(OpeningKind kind, float centerX, float top, float width, float height)
    {
        var (left, right, bottom) = (centerX - width / 2, centerX + width / 2, top + height);
        using var path = new SKPathBuilder();
        // Runs from the lower left corner up, over the top and down the right side. Each case must
        // therefore end at the right side, from where the shared last line drops to the bottom.
        path.MoveTo(left, bottom);
        switch (kind)
        {
            case OpeningKind.Straight:
                path.LineTo(left, top);
                path.LineTo(right, top);
                break;
            case OpeningKind.Round:
                // The arch is a half circle, so the straight side ends half a width below the top:
                // at 30 for top 10 and width 40. The height should be at least half the width.
                path.LineTo(left, top + width / 2);
                // Starts at the left (180 degrees) and sweeps clockwise over the top; false
                // continues the current contour instead of starting a new one.
                path.ArcTo(new SKRect(left, top, right, top + width), 180, 180, false);
                break;
            case OpeningKind.Ogee:
                // For width 100 and top 0, the curves leave the sides at 62 and meet in a tip at
                // -10, above the nominal top. Code that covers or clips an ogee must allow for
                // this extra tenth of the width.
                var shoulder = top + width * 0.62f;
                var (narrow, neck) = (width * 0.22f, top + width * 0.20f);
                path.LineTo(left, shoulder);
                // The first control point lies straight above the shoulder, so the curve leaves
                // the side without a kink; the second bends it inwards below the tip. The next
                // curve mirrors this one.
                path.CubicTo(left, shoulder - width * 0.34f, centerX - narrow, neck, centerX, top - width * 0.10f);
                path.CubicTo(centerX + narrow, neck, right, shoulder - width * 0.34f, right, shoulder);
                break;
        }
        path.LineTo(right, bottom);
        path.Close();
        return path.Detach();
    }
}
