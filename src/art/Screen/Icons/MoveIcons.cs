/*
 * Paints two move icons as a box with a bent arrow around it; each method paints the box first so
 * the arrow lies over it.
 */
using Talvo.Art.Painting;
using static Talvo.Art.Screen.Icons.IconStyle;

namespace Talvo.Art.Screen.Icons;

/// <summary>Icons of the runner's moves.</summary>
internal static class MoveIcons
{
    public static void Jump(Painter painter)
    {
        // The box fills y 58 to 96, and the arrow's arc peaks at y 12, well above it.
        painter.Body(Paths.RoundedBox(36, 58, 28, 38, 5), "FFC98A", "D0804A", 5);
        painter.Body(Shape("M4 76 Q8 12 56 12 Q74 14 80 32 L94 28 L78 64 L52 44 L64 38 Q60 28 50 28 Q24 30 22 78 Z"), "8CFFB0", "18A85A");
    }

    public static void Slide(Painter painter)
    {
        painter.Body(Paths.RoundedBox(36, 4, 28, 40, 5), "FFC98A", "D0804A", 5);
        painter.Body(Shape("M4 30 H22 Q24 64 52 64 H64 V50 L96 74 L64 98 V84 H48 Q4 82 4 30 Z"), "8CF6FF", "1FA8E8");
    }
}
