/*
 * Paints the bust of a boss from back to front in a 100 by 100 box. The order matters, since each
 * shape hides parts of the earlier ones: ears, head, face, eyes, brow, monocle, mouth and finally
 * the hat.
 */
using static Talvo.Art.Screen.Icons.IconStyle;

namespace Talvo.Art.Screen.Icons;

/// <summary>Busts of the bosses.</summary>
internal static class BossIcons
{
    public static void Drosk(Painter painter)
    {
        foreach (var x in (ReadOnlySpan<int>)[13, 87])
        {
            painter.Circle(x, 56, 12, Ink);
            painter.Circle(x, 56, 7.5f, Color.Hex("E0A48E"));
        }
        painter.Body(
            Shape("M50 22 Q83 22 83 56 Q93 70 85 83 Q74 96 50 96 Q26 96 15 83 Q7 70 17 56 Q17 22 50 22 Z"),
            "7A5CCB",
            "43308A",
            edge: 4
        );
        painter.Body(
            Shape("M50 46 Q76 34 76 56 Q76 62 73 66 Q86 92 50 92 Q14 92 27 66 Q24 62 24 56 Q24 34 50 46 Z"),
            "FBD9C4",
            "E0A48E",
            edge: 0
        );
        // Mirrors eyes and nostrils around x 50. The pupils sit 1 closer to the middle and 1 lower
        // than the whites.
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            painter.Circle(50 + side * 13, 54, 7, Color.White);
            painter.Circle(50 + side * 12, 55, 3.6f, Ink);
            painter.Circle(50 + side * 4, 66, 2.2f, Ink);
        }
        // Comes after the eyes because the slanted brow has to cut off their upper edge.
        painter.Stroke(Shape("M26 42 L50 51 L74 42"), Ink, 6);
        // Two half circles, since an arc that ends where it starts draws nothing.
        painter.Rod(Shape("M54 55 A10 10 0 1 1 74 55 A10 10 0 1 1 54 55"), "FFCB3A", width: 2.6f, edge: 1);
        painter.Fill(Shape("M28 72 Q50 77 72 72 Q68 87 50 87 Q32 87 28 72 Z"), Ink);
        painter.Fill(Shape("M33 76 Q50 80 67 76 L65 80 Q50 83 35 80 Z"), Color.White);

        // The tilt stays active until the method ends, so anything added below would be turned
        // with the hat.
        using var _ = painter.Rotated(-8, 50, 28);
        painter.Body(Shape("M31 5 H69 L66 24 H80 V31 H20 V24 H34 Z"), "4A4F8E", "23264F", edge: 3.5f);
        painter.Box(34, 17, 32, 7, Color.Hex("F62E48"));
    }
}
