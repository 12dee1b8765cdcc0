using Talvo.Art.Painting;
using static Talvo.Art.Screen.Icons.IconStyle;

namespace Talvo.Art.Screen.Icons;

/// <summary>Plain white symbols, for use on coloured buttons only.</summary>
internal static class SymbolIcons
{
    public static void Video(Painter painter)
    {
        painter.Fill(Paths.RoundedBox(6, 18, 88, 64, 14), Brush.Vertical(Color.White, Color.Hex("D9E4FF")));
        painter.Fill(Paths.Polygon(40, 34, 66, 50, 40, 66), Color.Hex("2B6BEF"));
    }

    public static void Pause(Painter painter)
    {
        painter.Fill(Paths.RoundedBox(28, 24, 16, 52, 5), Color.White);
        painter.Fill(Paths.RoundedBox(56, 24, 16, 52, 5), Color.White);
    }

    public static void Plus(Painter painter)
    {
        painter.Fill(Paths.RoundedBox(20, 41, 60, 18, 4), Color.White);
        painter.Fill(Paths.RoundedBox(41, 20, 18, 60, 4), Color.White);
    }

    public static void Cross(Painter painter)
    {
        painter.Canvas.RotateDegrees(45, 50, 50);
        painter.Fill(Paths.RoundedBox(14, 41, 72, 18, 5), Color.White);
        painter.Fill(Paths.RoundedBox(41, 14, 18, 72, 5), Color.White);
    }

    public static void Tick(Painter painter) => painter.Stroke(Shape("M18 52 L42 76 L84 26"), Color.White, 17);

    public static void Next(Painter painter) => painter.Stroke(Shape("M36 18 L68 50 L36 82"), Color.White, 16);
}
