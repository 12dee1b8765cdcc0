using SkiaSharp;
using Talvo.Art.Painting;

namespace Talvo.Art.Screen.Icons;

/// <summary>
/// The shared icon style: a dark outline, one gradient per shape, a highlight along the top and shading along the bottom.
/// </summary>
internal static class IconStyle
{
    public static readonly Color Ink = Color.Hex("0F1B42");

    /// <summary>A hand whose index finger points up.</summary>
    public const string PointingHand =
        "M34 52 V11 A7.5 7.5 0 0 1 49 11 V36 Q55 30 62 38 Q69 33 75 42 Q87 39 87 52 V62 Q87 77 76 86 H39 Q29 76 15 60 Q10 52 16 48 Q22 45 34 58 Z";
    public const string KnuckleLines = "M49 36 V50 M62 38 V51 M75 42 V53";

    public static SKPath Shape(string path) => SKPath.ParseSvgPathData(path);

    public static SKPath Union(params SKPath[] shapes) => shapes.Aggregate((all, next) => all.Op(next, SKPathOp.Union));

    public static void Body(this Painter painter, SKPath shape, string top, string bottom, float edge = 6) =>
        painter.Bevelled(shape, top, bottom, edge, highlight: shape.Bounds.Height * 0.07f + 2, shade: shape.Bounds.Height * 0.08f + 2);

    /// <summary>Like <see cref="Body"/>, but with the finer outline and bevel of large illustrations.</summary>
    public static void Solid(this Painter painter, SKPath shape, string top, string bottom, float edge = 2.2f) =>
        painter.Bevelled(shape, top, bottom, edge, highlight: edge * 0.7f, shade: edge);

    /// <summary>A four-pointed glint.</summary>
    public static void Sparkle(this Painter painter, float x, float y, float radius, Color color)
    {
        using var _ = painter.Placed(x - radius, y - radius, 2 * radius);
        painter.Fill(Shape("M50 0 Q55 45 100 50 Q55 55 50 100 Q45 55 0 50 Q45 45 50 0 Z"), color);
    }

    /// <summary>Rays that widen away from a point. The first one points up, unless all are turned clockwise by an angle in degrees.</summary>
    public static void Rays(this Painter painter, float x, float y, int count, float length, float halfWidth, Brush brush, float turn = 0)
    {
        using var shape = Paths.Polygon(x, y, x - halfWidth, y - length, x + halfWidth, y - length);
        for (var ray = 0; ray < count; ray++)
            using (painter.Rotated(turn + ray * 360f / count, x, y))
                painter.Fill(shape, brush);
    }

    public static void Sunglasses(this Painter painter, float centerX, float centerY, float width)
    {
        using var _ = painter.Placed(centerX - width / 2, centerY - width / 2, width);
        painter.Fill(Shape("M0 33 H100 V50 Q99 68 80 68 Q58 68 55 46 H45 Q42 68 20 68 Q1 68 0 50 Z"), Ink);
        painter.Fill(Shape("M10 59 L25 39 H35 L20 59 Z M65 59 L80 39 H90 L75 59 Z"), Color.Hex("7FD0FF"));
    }

    /// <summary>An outlined stroke, for handles and hooks.</summary>
    public static void Rod(this Painter painter, SKPath line, string color, float width, float edge = 6)
    {
        painter.Stroke(line, Ink, width + 2 * edge);
        painter.Stroke(line, Color.Hex(color), width);
    }

    public static void Stroke(this Painter painter, SKPath line, Color color, float width, params float[] dashes)
    {
        using var effect = dashes.Length > 0 ? SKPathEffect.CreateDash(dashes, 0) : null;
        using var paint = new SKPaint
        {
            IsAntialias = true,
            Color = color.ToSkia(),
            Style = SKPaintStyle.Stroke,
            StrokeWidth = width,
            StrokeCap = SKStrokeCap.Round,
            StrokeJoin = SKStrokeJoin.Round,
            PathEffect = effect,
        };
        painter.Canvas.DrawPath(line, paint);
    }

    private static void Bevelled(this Painter painter, SKPath shape, string top, string bottom, float edge, float highlight, float shade)
    {
        painter.Outline(shape, Ink, edge * 2);
        painter.Fill(shape, Brush.Vertical(Color.Hex(top), Color.Hex(bottom)));
        using var _ = painter.Clip(shape);
        painter.FillOutside(shape, highlight, Color.White.Fade(0.45f));
        painter.FillOutside(shape, -shade, Color.Hex(bottom).Darker(0.45f).Fade(0.55f));
    }

    /// <summary>Fills the area that the vertically shifted shape does not cover, which gives a rim along its outline.</summary>
    private static void FillOutside(this Painter painter, SKPath shape, float down, Color color)
    {
        using var around = Paths.Box(-100, -100, 500, 500);
        using var rim = around.Op(shape, SKPathOp.Difference);
        using var _ = painter.Placed(0, down);
        painter.Fill(rim, color);
    }
}
