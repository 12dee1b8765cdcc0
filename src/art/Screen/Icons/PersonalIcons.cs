/*
 * Paints cosmetic and collectible icons, each from a few shapes stacked from back to front.
 */
using Talvo.Art.Painting;
using static Talvo.Art.Screen.Icons.IconStyle;

namespace Talvo.Art.Screen.Icons;

/// <summary>Icons of cosmetics and collectibles.</summary>
internal static class PersonalIcons
{
    public static void Hat(Painter painter)
    {
        painter.Body(Shape("M22 62 Q20 20 38 18 Q50 26 62 18 Q80 20 78 62 Z"), "6F8AE0", "34509E");
        painter.Fill(Shape("M22 50 Q50 62 78 50 L78 64 Q50 74 22 64 Z"), Color.Hex("FF5A4E"));
        // The brim is painted last to cover the lower edges of crown and band.
        painter.Body(Shape("M2 62 Q50 80 98 62 Q96 86 50 86 Q4 86 2 62 Z"), "5B7FE6", "2C468F");
    }

    public static void NameTag(Painter painter)
    {
        // The cord ends at y 26, just behind the tag, whose top is at y 24.
        painter.Rod(Shape("M36 26 L50 6 L64 26"), "C9D8FA", 5, 5);
        painter.Body(Paths.RoundedBox(4, 24, 92, 58, 10), "8CB8FF", "2456D8");
        painter.Box(14, 40, 72, 32, Color.White, 5);
        painter.Box(22, 47, 40, 6, Ink, 3);
        painter.Box(22, 59, 56, 5, Color.Hex("9DAAD0"), 2.5f);
    }

    /// <summary>
    /// One closed outline holds two knobs, at the top and right, and two sockets, at the bottom and
    /// left, so the piece gets a single continuous edge.
    /// </summary>
    public static void PuzzlePiece(Painter painter) =>
        painter.Body(
            Shape(
                "M10 30 H34 Q28 8 44 8 Q60 8 54 30 H76 V52 Q96 46 96 62 Q96 78 76 72 V94 H54 Q60 74 44 74 Q28 74 34 94 H10 V72 Q28 76 28 62 Q28 48 10 52 Z"
            ),
            "FFE2A8",
            "F0A94A"
        );
}
