/*
 * Paints the icons for option rows. Each method stands alone and layers its shapes from back to
 * front. Shapes that should share one edge are merged before painting, and details that would run
 * over a body are clipped to it.
 */
using Talvo.Art.Painting;
using static Talvo.Art.Screen.Icons.IconStyle;

namespace Talvo.Art.Screen.Icons;

/// <summary>Icons of the rows in the options.</summary>
internal static class SettingIcons
{
    public static void Bell(Painter painter)
    {
        // Clapper and knob come first because the bell covers their inner halves: of the clapper,
        // which spans y 71 to 95, the part below y 80 stays visible.
        painter.Body(Paths.Disc(50, 83, 12), "FF9A5A", "D8541E", edge: 5);
        painter.Body(Paths.Disc(50, 12, 7), "FFE27A", "F59A0E", edge: 5);
        painter.Body(Shape("M10 80 Q8 72 16 66 Q22 60 22 44 Q22 14 50 14 Q78 14 78 44 Q78 60 84 66 Q92 72 90 80 Z"), "FFE88A", "F59A0E");
        painter.Stroke(Shape("M33 48 Q33 30 44 26"), Color.White.Fade(0.75f), 5);
    }

    public static void Music(Painter painter) =>
        painter.Body(
            Union(Shape("M30 18 L90 5 V70 H79 V30 L41 38 V80 H30 Z"), Paths.Oval(24, 80, 17, 14), Paths.Oval(73, 70, 17, 14)),
            "E9B0FF",
            "8A44F0"
        );

    public static void Sound(Painter painter)
    {
        painter.Body(Shape("M10 36 H26 L50 14 Q55 12 55 18 V82 Q55 88 50 86 L26 64 H10 Q5 64 5 58 V42 Q5 36 10 36 Z"), "F4F8FF", "9DB4E6");
        painter.Rod(Shape("M68 37 Q75 50 68 63 M81 23 Q99 50 81 77"), "5CE4F5", 7, 4.5f);
    }

    public static void Language(Painter painter)
    {
        var globe = Paths.Disc(50, 50, 44);
        painter.Body(globe, "7CD4FF", "2468E8");
        // The grid lines run from 4 to 96 but the globe only from 6 to 94, so the clip cuts their
        // ends at its rim.
        using var _ = painter.Clip(globe);
        painter.Outline(Paths.Oval(50, 50, 21, 45), Color.White.Fade(0.9f), 5);
        painter.Stroke(Shape("M50 4 V96 M4 50 H96 M14 24 Q50 36 86 24 M14 76 Q50 64 86 76"), Color.White.Fade(0.9f), 5);
    }

    public static void Hand(Painter painter)
    {
        painter.Body(Shape(PointingHand), "FFFFFF", "C9D8FA", edge: 5);
        painter.Stroke(Shape(KnuckleLines), Ink, 3);
        // The cuff is painted last, over the lower end of the hand.
        painter.Body(Paths.RoundedBox(34, 84, 46, 13, 4), "6BB2FF", "2C6DF2", edge: 4);
    }

    public static void Code(Painter painter)
    {
        painter.Body(Paths.RoundedBox(3, 22, 94, 56, 11), "7CF0C0", "129A74");
        painter.Box(11, 34, 78, 30, Ink, 6);
        foreach (var x in (ReadOnlySpan<float>)[26, 50, 74])
            painter.Stroke(Shape($"M{x} 41 v16 M{x - 7} 45 l14 8 M{x + 7} 45 l-14 8"), Color.White, 4);
    }
}
