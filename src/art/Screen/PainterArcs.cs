using SkiaSharp;
using Talvo.Art.Screen.Icons;

namespace Talvo.Art.Screen;

internal static class PainterArcs
{
    /// <summary>The highlight on the upper edge of a round shape.</summary>
    public static void Highlight(this Painter painter, float x, float y, float radius, float width, float strength) =>
        painter.Arc(x, y, radius, 200, 140, width, Color.White.Fade(strength));

    public static void Ring(this Painter painter, float x, float y, float radius, float width, Color color) =>
        painter.Arc(x, y, radius, 0, 360, width, color);

    /// <summary>An arc with round caps. Angles are degrees, clockwise from the right.</summary>
    public static void Arc(this Painter painter, float x, float y, float radius, float from, float degrees, float width, Color color)
    {
        using var arc = new SKPathBuilder();
        arc.AddArc(new(x - radius, y - radius, x + radius, y + radius), from, degrees);
        painter.Stroke(arc.Detach(), color, width);
    }
}
