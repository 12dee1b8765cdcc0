/*
 * Layers the picture from back to front in fixed coordinates around the centre (50, 50), so the
 * order of the calls in Paint decides what covers what. Repeated parts are described once, at the
 * top of the circle, and Around turns the canvas to draw each copy.
 */
using SkiaSharp;
using Talvo.Art.Painting;
using Talvo.Art.Screen.Icons;
using static Talvo.Art.Screen.Icons.IconStyle;

namespace Talvo.Art.Screen.Store;

/// <summary>A round steel door with bolts and a gold wheel, in a 100 by 100 box.</summary>
internal static class VaultDoor
{
    private const float Edge = 0.9f;

    public static void Paint(Painter painter)
    {
        painter.Solid(Paths.Disc(50, 50, 49), "7F9AE0", "2A3F88", edge: 1.2f);
        Around(painter, count: 24, () => painter.Solid(Paths.Disc(50, 4.6f, 1), "DCE6FF", "7F97D2", edge: 0.4f));
        painter.Circle(50, 50, 42.5f, Ink);
        painter.Solid(Paths.Disc(50, 50, 40), "B4C6F4", "4A63B0", Edge);
        Around(painter, count: 8, () => painter.Solid(Paths.RoundedBox(47.2f, 5.5f, 5.6f, 18, 1.4f), "F0F5FF", "8FA6DC", Edge));
        // Must follow the bolts, because it hides their inner ends: they reach down to y = 23.5,
        // while this disc starts at y = 20.
        painter.Solid(Paths.Disc(50, 50, 30), "2F4A9C", "5878CC", Edge);
        Around(painter, count: 48, () => painter.Box(49.75f, 22, 0.5f, 2.2f, ScreenColors.SecondText));
        Around(
            painter,
            count: 6,
            () =>
            {
                painter.Rod(Shape("M50 50 V31"), "FFC93A", 2.4f, Edge);
                painter.Solid(Paths.Disc(50, 29.5f, 2.6f), "FFF09A", "F08A12", Edge);
            }
        );
        painter.Solid(Paths.Disc(50, 50, 16).Op(Paths.Disc(50, 50, 12.5f), SKPathOp.Difference), "FFF09A", "F08A12", Edge);
        painter.Solid(Paths.Disc(50, 50, 7), "FFF09A", "F08A12", Edge);
        painter.Fill(Paths.Star(50, 50.3f, 5, 2.3f), Color.Hex("B85A06"));
    }

    private static void Around(Painter painter, int count, Action paint)
    {
        // The half step keeps copies off the exact top: a count of 6 gives 30, 90, 150 degrees and
        // so on.
        for (var i = 0; i < count; i++)
            using (painter.Rotated((i + 0.5f) * 360 / count, 50, 50))
                paint();
    }
}
