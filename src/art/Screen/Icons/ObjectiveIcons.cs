/*
 * Paints objective icons from stacked shapes. Later calls cover earlier ones, so the order of the
 * lines decides what is in front.
 */
using Talvo.Art.Painting;
using static Talvo.Art.Screen.Icons.IconStyle;

namespace Talvo.Art.Screen.Icons;

/// <summary>Icons of what the runner meets on the road, for the objectives that count it.</summary>
internal static class ObjectiveIcons
{
    public static void Drone(Painter painter)
    {
        painter.Rod(Shape("M22 28 V46 H78 V28"), "9DB4E6", width: 6, edge: 5);
        painter.Body(Paths.Oval(22, 24, 18, 5), "E4FDFF", "5FD3FF", 5);
        painter.Body(Paths.Oval(78, 24, 18, 5), "E4FDFF", "5FD3FF", 5);
        painter.Body(Paths.Oval(50, 60, 29, 25), "F4F8FF", "8197D6");
        painter.Body(Paths.Disc(50, 61, 11), "FF8A72", "DC2444", 5);
    }

    public static void Guard(Painter painter)
    {
        // The head comes first, then the sunglasses, then the cap and its peak, so the cap covers
        // the top of the head.
        painter.Body(Paths.RoundedBox(25, 40, 50, 54, 23), "FFD8B0", "E89A68");
        painter.Sunglasses(50, 66, 46);
        painter.Body(Shape("M10 26 Q50 -4 90 26 L77 44 H23 Z"), "FF8A72", "DC2444");
        painter.Body(Shape("M22 41 H78 Q72 54 50 54 Q28 54 22 41 Z"), "566AAE", "294187", 4);
        painter.Body(Paths.Disc(50, 27, 6), "FFF08A", "FFA416", 3);
    }

    public static void SmashedCrate(Painter painter)
    {
        painter.Body(Paths.Star(58, 40, outer: 38, inner: 22, points: 8), "FFF08A", "FF8A16", 5);
        var crate = Shape("M8 34 H40 L34 48 L52 52 L50 64 L70 62 V94 H8 Z");
        painter.Body(crate, "FFC98A", "C8742A");
        // The clip lasts to the end of the method and trims the plank lines to the broken outline.
        // The line at y 54 runs to x 70, but the crate ends there near x 52.
        using var _ = painter.Clip(crate);
        painter.Stroke(Shape("M8 54 H70 M8 74 H70"), Color.Hex("8A4A18"), 4);
    }
}
