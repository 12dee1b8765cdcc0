using SkiaSharp;
using Talvo.Art.Painting;

namespace Talvo.Art.Screen.Icons;

/// <summary>
/// The shared icon style: a dark outline, one gradient per shape, a highlight along the top and shading along the bottom.
/// </summary>
internal static class IconStyle
{
    public static readonly Color Ink = Color.Hex("0F1B42");

    public static SKPath Shape(string path) => SKPath.ParseSvgPathData(path);

    public static void Body(this Painter painter, SKPath shape, string top, string bottom, float edge = 6)
    {
        painter.Outline(shape, Ink, edge * 2);
        painter.Fill(shape, Brush.Vertical(Color.Hex(top), Color.Hex(bottom)));
        var height = shape.Bounds.Height;
        using (painter.Clip(shape))
        {
            painter.FillOutside(shape, height * 0.07f + 2, Color.White.Fade(0.45f));
            painter.FillOutside(shape, -height * 0.08f - 2, Color.Hex(bottom).Darker(0.45f).Fade(0.55f));
        }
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

    /// <summary>Fills the area that the vertically shifted shape does not cover, which gives a rim along its outline.</summary>
    private static void FillOutside(this Painter painter, SKPath shape, float down, Color color)
    {
        using var around = Paths.Box(-50, -50, 200, 200);
        using var rim = around.Op(shape, SKPathOp.Difference);
        painter.Canvas.Save();
        painter.Canvas.Translate(0, down);
        painter.Fill(rim, color);
        painter.Canvas.Restore();
    }
}
