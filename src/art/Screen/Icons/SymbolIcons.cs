/*
 * Paints symbols in white or near white, mostly as thick strokes and rounded boxes. Gaps and
 * cut-outs are left unpainted so that the colour of the button shows through. The two arrows that
 * turn back on themselves share ArrowHead, which they call after drawing an arc so that the head
 * covers its end.
 */
using SkiaSharp;
using Talvo.Art.Painting;
using static Talvo.Art.Screen.Icons.IconStyle;

namespace Talvo.Art.Screen.Icons;

/// <summary>Plain white symbols, for use on coloured buttons only.</summary>
internal static class SymbolIcons
{
    public static void Video(Painter painter)
    {
        painter.Box(6, 18, 88, 64, Brush.Vertical(Color.White, Color.Hex("D9E4FF")), 14);
        painter.Fill(Paths.Polygon(40, 34, 66, 50, 40, 66), Color.Hex("2B6BEF"));
    }

    public static void Pause(Painter painter)
    {
        painter.Box(28, 24, 16, 52, Color.White, 5);
        painter.Box(56, 24, 16, 52, Color.White, 5);
    }

    public static void Cross(Painter painter)
    {
        // An upright plus sign becomes a diagonal cross because the canvas is turned first. The
        // turn is made on the canvas itself and still applies after this method returns, until the
        // canvas state is restored.
        painter.Canvas.RotateDegrees(45, 50, 50);
        painter.Box(14, 41, 72, 18, Color.White, 5);
        painter.Box(41, 14, 18, 72, Color.White, 5);
    }

    public static void Tick(Painter painter) => painter.Stroke(Shape("M18 52 L42 76 L84 26"), Color.White, 17);

    public static void Next(Painter painter) => painter.Stroke(Shape("M36 18 L68 50 L36 82"), Color.White, 16);

    public static void Back(Painter painter) => painter.Stroke(Shape("M46 20 L16 50 L46 80 M20 50 H86"), Color.White, 15);

    public static void Again(Painter painter)
    {
        // The arc starts at 240 degrees, near (34, 25), where the arrow head sits. Its sweep of
        // 275 leaves a gap of 85 degrees. Moving the start means moving the head too.
        painter.Arc(50, 53, 32, from: 240, degrees: 275, 14, Color.White);
        ArrowHead(painter, "M14 38 L20 8 L46 40 Z");
    }

    public static void Refresh(Painter painter)
    {
        foreach (var degrees in (ReadOnlySpan<float>)[0, 180])
        {
            // The turn ends with each pass, so the second arrow is turned by 180 degrees from the
            // start position. Each arc ends at 195 + 115 = 310 degrees, near (71, 25), under its
            // arrow head.
            using var _ = painter.Rotated(degrees, 50, 50);
            painter.Arc(50, 50, 33, from: 195, degrees: 115, 13, Color.White);
            ArrowHead(painter, "M88 40 L86 12 L60 38 Z");
        }
    }

    public static void Home(Painter painter)
    {
        painter.Stroke(Shape("M10 49 L50 13 L90 49"), Color.White, 12);
        // The walls' top runs almost parallel to the roof line and leaves a gap of about 8 below
        // it, which keeps the two apart though both are white.
        painter.Fill(Shape("M21 55 L50 29 L79 55 V84 Q79 89 74 89 H59 V65 H41 V89 H26 Q21 89 21 84 Z"), Color.White);
    }

    public static void Info(Painter painter)
    {
        painter.Circle(50, 19, 11, Color.White);
        painter.Stroke(Shape("M38 45 H51 V82 M35 83 H67"), Color.White, 14);
    }

    public static void Sort(Painter painter) =>
        painter.Stroke(Shape("M30 84 V18 M13 34 L30 16 L47 34 M70 16 V82 M53 66 L70 84 L87 66"), Color.White, 12);

    public static void List(Painter painter)
    {
        foreach (var y in (ReadOnlySpan<float>)[23, 50, 77])
        {
            painter.Circle(16, y, 8.5f, Color.White);
            // Half the height of 13 is subtracted so that the bar is centred on its dot, and the
            // same 6.5 as corner radius rounds its ends fully.
            painter.Box(34, y - 6.5f, 58, 13, Color.White, 6.5f);
        }
    }

    public static void Share(Painter painter)
    {
        painter.Stroke(Shape("M74 22 L24 50 L74 78"), Color.White, 9);
        foreach (var (x, y) in (ReadOnlySpan<(float, float)>)[(74, 22), (24, 50), (74, 78)])
            painter.Circle(x, y, 15, Color.White);
    }

    public static void Save(Painter painter) =>
        painter.Stroke(Shape("M50 12 V60 M29 42 L50 63 L71 42 M14 68 V86 H86 V68"), Color.White, 13);

    public static void Bin(Painter painter)
    {
        painter.Stroke(Shape("M17 24 H83 M39 22 V12 H61 V22"), Color.White, 10);
        var slots = Union(Paths.RoundedBox(36, 47, 8, 33, 4), Paths.RoundedBox(56, 47, 8, 33, 4));
        // The slots are subtracted from the bin, not painted over it, so they take the colour of
        // any button.
        painter.Fill(Shape("M21 36 H79 L74 85 Q73 92 66 92 H34 Q27 92 26 85 Z").Op(slots, SKPathOp.Difference), Color.White);
    }

    private static void ArrowHead(Painter painter, string path)
    {
        painter.Fill(Shape(path), Color.White);
        // An outline 6 wide in the same white makes the triangle 3 larger on each side.
        painter.Outline(Shape(path), Color.White, 6);
    }
}
