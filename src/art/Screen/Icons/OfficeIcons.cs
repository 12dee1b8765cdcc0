/*
 * Paints office icons in coordinates that run from about 0 to 100. Each method is independent and
 * stacks its shapes from back to front. Repeated rows are placed by a loop index, and the gear is
 * first merged into one path so that it is painted as a single body.
 */
using SkiaSharp;
using Talvo.Art.Painting;
using static Talvo.Art.Screen.Icons.IconStyle;

namespace Talvo.Art.Screen.Icons;

/// <summary>Icons of office items.</summary>
internal static class OfficeIcons
{
    public static void Tasks(Painter painter)
    {
        painter.Body(Paths.RoundedBox(14, 12, 72, 82, 9), "FFE2A8", "F0A94A");
        painter.Box(22, 24, 56, 62, Color.White, 4);
        // Rows are 17 apart: ticks start at y 38, 55 and 72, and each bar starts 3 higher than its
        // tick.
        for (var row = 0; row < 3; row++)
        {
            painter.Stroke(Shape($"M28 {38 + row * 17} l5 5 l9 -10"), Color.Hex("24B860"), 5);
            painter.Box(47, 35 + row * 17, 25, 6, Color.Hex("9DAAD0"), 3);
        }
        // The clip comes last because it has to cover the upper edge of both board and paper.
        painter.Body(Paths.RoundedBox(34, 4, 32, 18, 6), "C6D3F5", "8197D6", 4);
    }

    public static void Settings(Painter painter)
    {
        var gear = Paths.Disc(50, 50, 34);
        for (var tooth = 0; tooth < 8; tooth++)
        {
            // Each tooth is built at the top and turned about the centre, 8 times 45 degrees. It
            // reaches down to y 28 while the disc starts at y 16, so the union leaves no gap.
            using var shape = Paths.RoundedBox(41, 4, 18, 24, 4);
            shape.Transform(SKMatrix.CreateRotationDegrees(tooth * 45, 50, 50));
            gear = gear.Op(shape, SKPathOp.Union);
        }
        // The hole is subtracted after the teeth are joined, and its radius of 14 stays clear of
        // their inner ends.
        painter.Body(gear.Op(Paths.Disc(50, 50, 14), SKPathOp.Difference), "E6EEFF", "9FB3E6");
    }

    public static void Mail(Painter painter)
    {
        painter.Body(Paths.RoundedBox(6, 20, 88, 62, 9), "FFFFFF", "C9D8FA");
        painter.Stroke(Shape("M10 26 L50 58 L90 26"), Color.Hex("5B78C8"), 7);
    }

    public static void News(Painter painter)
    {
        painter.Body(Paths.RoundedBox(10, 12, 80, 76, 8), "FFFFFF", "D3DEF8");
        painter.Box(20, 22, 60, 13, Color.Hex("E8404E"), 3);
        painter.Box(20, 42, 27, 34, Color.Hex("7FA4F0"), 3);
        for (var row = 0; row < 3; row++)
            painter.Box(53, 43 + row * 12, 27, 6, Color.Hex("8C9CC8"), 3);
    }

    public static void Clock(Painter painter)
    {
        painter.Body(Paths.Disc(50, 52, 40), "FFFFFF", "C9D8FA");
        painter.Stroke(Shape("M50 30 V54 L66 62"), Color.Hex("2C468F"), 8);
    }

    public static void Lock(Painter painter)
    {
        painter.Body(Paths.RoundedBox(18, 44, 64, 48, 10), "FFE27A", "F5A21E");
        // The shackle's ends stop at y 50, which is 6 below the top of the case, so they overlap
        // it.
        painter.Rod(Shape("M30 50 V34 Q30 14 50 14 Q70 14 70 34 V50"), "E0E8FF", 9, 5.5f);
        painter.Circle(50, 64, 8, Ink);
        painter.Box(46.5f, 66, 7, 15, Ink, 3);
    }

    public static void Trophy(Painter painter)
    {
        // The handles end inside the cup's outline, so painting the cup afterwards hides their
        // ends.
        painter.Rod(Shape("M26 19 H9 Q8 46 34 50 M74 19 H91 Q92 46 66 50"), "FFC02A", 6, 4.5f);
        painter.Body(Shape("M23 8 H77 Q78 54 56 61 Q56 74 66 79 H34 Q44 74 44 61 Q22 54 23 8 Z"), "FFE872", "F59A0E", edge: 5);
        painter.Body(Paths.RoundedBox(25, 79, 50, 16, 4), "5B7FE6", "2C468F", edge: 5);
        painter.Fill(Paths.Star(50, 33, 15, 7), Color.Hex("FFFBE0"));
    }
}
