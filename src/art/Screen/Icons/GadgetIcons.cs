/*
 * Draws the umbrella, freezer and suitcase in a 100 by 100 box, with the parts at the back painted
 * first.
 */
using Talvo.Art.Painting;
using static Talvo.Art.Screen.Icons.IconStyle;

namespace Talvo.Art.Screen.Icons;

/// <summary>Icons of gadgets used during a run.</summary>
internal static class GadgetIcons
{
    public static void Umbrella(Painter painter)
    {
        // The stick comes before the canopy, which then hides its upper part.
        painter.Rod(Shape("M50 12 L50 78 Q50 90 61 90 Q71 90 71 79"), "FFD24A", 7, 5);
        painter.Body(
            Shape(
                "M6 54 C8 28 28 14 50 14 C72 14 92 28 94 54 Q86 45 79 53 Q71 44 64.5 53 Q57 44 50 53 Q43 44 35.5 53 Q29 44 21 53 Q14 45 6 54 Z"
            ),
            "FFD27A",
            "F58A1E"
        );
        // The white panel follows the canopy's scallops from x 35.5 to 64.5, so both paths have to
        // change together.
        painter.Fill(Shape("M50 14 Q35 28 35.5 53 Q43 44 50 53 Q57 44 64.5 53 Q65 28 50 14 Z"), Color.White.Fade(0.85f));
    }

    public static void Freezer(Painter painter)
    {
        painter.Body(Shape("M6 30 H66 L76 38 H96 V52 H74 L66 60 H46 L42 90 H20 L26 60 H10 Q4 60 4 52 Z"), "C9D8FA", "6F8ACD");
        painter.Body(Paths.RoundedBox(22, 18, 34, 20, 8), "8CF6FF", "1FA8E8", 5);
        painter.Circle(88, 45, 5, Color.Hex("8CF6FF"));
    }

    public static void Suitcase(Painter painter)
    {
        // The handle ends at y 30, below the top of the case at 28, so the case painted next hides
        // its open ends.
        painter.Rod(Shape("M36 30 V22 Q36 12 46 12 H54 Q64 12 64 22 V30"), "C9D8FA", 7);
        painter.Body(Paths.RoundedBox(5, 28, 90, 60, 11), "EAF2FF", "9DB4E6");
        painter.Box(6, 53, 88, 6, Color.Hex("5A74B8"));
        painter.Box(20, 29, 12, 58, Color.Hex("6F8ACD"));
        painter.Box(68, 29, 12, 58, Color.Hex("6F8ACD"));
        // The clasp is centred on the seam: both have their middle at y 56. It is kept as a
        // variable because the outline and the fill need the same path.
        var clasp = Paths.RoundedBox(41, 46, 18, 20, 4);
        painter.Outline(clasp, Ink, 5);
        painter.Fill(clasp, Brush.Vertical(Color.Hex("FFE27A"), Color.Hex("F59A0E")));
    }
}
