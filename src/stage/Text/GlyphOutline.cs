/*
 * Turns a SkiaSharp path into line segments and measures how far points lie from them. The
 * constructor walks the path once, while LineTo and CurveTo append segments and move the shared
 * pen. Afterwards DistanceFrom only reads the list, so GlyphAtlas can call it from parallel rows.
 */
using System.Numerics;
using SkiaSharp;

namespace Stage;

/// <summary>A glyph outline flattened to line segments, y up, for distance queries.</summary>
internal sealed class GlyphOutline
{
    private const int SegmentsPerCurve = 6;
    private readonly List<(Vector2 From, Vector2 To)> _segments = [];
    private Vector2 _pen;

    /// <param name="path">A SkiaSharp path, y down.</param>
    public GlyphOutline(SKPath path)
    {
        // Overlapping contours are merged, so that interior segments do not count as edges.
        using var merged = new SKPath();
        using var steps = (path.Simplify(merged) ? merged : path).CreateRawIterator();
        var points = new SKPoint[4];
        var start = Vector2.Zero;
        while (steps.Next(points) is var step and not SKPathVerb.Done)
        {
            // Each verb fills only some points, so a branch must use just its own. The last branch
            // raises a quadratic curve to a cubic, its control points two thirds of the way from
            // either end to b.
            var (b, c, d) = (Up(points[1]), Up(points[2]), Up(points[3]));
            if (step == SKPathVerb.Move)
                _pen = start = Up(points[0]);
            else if (step == SKPathVerb.Line)
                LineTo(b);
            else if (step == SKPathVerb.Close)
                LineTo(start);
            else if (step == SKPathVerb.Cubic)
                CurveTo(b, c, d);
            else
                CurveTo(Vector2.Lerp(_pen, b, 2 / 3f), Vector2.Lerp(c, b, 2 / 3f), c);
        }
    }

    /// <summary>Signed distance: positive inside, negative outside.</summary>
    public float DistanceFrom(Vector2 point)
    {
        var nearest = float.MaxValue;
        var isInside = false;
        foreach (var (from, to) in _segments)
        {
            var direction = to - from;
            var along = Math.Clamp(Vector2.Dot(point - from, direction) / direction.LengthSquared(), 0, 1);
            nearest = Math.Min(nearest, Vector2.DistanceSquared(point, from + direction * along));
            // Each edge crossed to the right of the point flips the result. The half-open
            // comparison counts a shared vertex once and skips horizontal edges, which would
            // divide by zero.
            if (from.Y <= point.Y != to.Y <= point.Y && from.X + direction.X * (point.Y - from.Y) / direction.Y > point.X)
                isInside = !isInside;
        }
        return isInside ? MathF.Sqrt(nearest) : -MathF.Sqrt(nearest);
    }

    private void LineTo(Vector2 end)
    {
        // A segment without length would make DistanceFrom compute 0 / 0.
        if (end != _pen)
            _segments.Add((_pen, end));
        _pen = end;
    }

    private void CurveTo(Vector2 b, Vector2 c, Vector2 d)
    {
        var a = _pen;
        for (var segment = 1; segment <= SegmentsPerCurve; segment++)
        {
            // The last step has t = 1 and u = 0, so the curve ends exactly on d.
            var t = segment / (float)SegmentsPerCurve;
            var u = 1 - t;
            LineTo(u * u * u * a + 3 * u * u * t * b + 3 * u * t * t * c + t * t * t * d);
        }
    }

    private static Vector2 Up(SKPoint point) => new(point.X, -point.Y);
}
