/*
 * Paints pigeon icons around one shared bust. Each public method passes its plumage and collar
 * colours to Bust and adds its own sign. Whether the sign is painted before or after Bust decides
 * whether it lies behind or in front of the bird.
 */
using static Talvo.Art.Screen.Icons.IconStyle;

namespace Talvo.Art.Screen.Icons;

/// <summary>Icons of the support pigeons. Each has the plumage of its model and wears a sign of its ability.</summary>
internal static class PigeonIcons
{
    public static void Plain(Painter painter)
    {
        Bust(painter, "F4F8FF", "A9BCE6", collar: "45CDB8");
        painter.Stroke(Shape("M28 31 Q50 22 76 30"), Color.Hex("FF5A4E"), 7);
    }

    public static void Murtle(Painter painter)
    {
        Bust(painter, "D8FFC8", "5CCB7A", collar: "1E9A6A");
        // The turn about (24, 72), the centre of the magnet's bend, lasts to the end of the
        // method, so the white tips turn with the magnet. Bust has to be painted before it to stay
        // upright.
        using var _ = painter.Rotated(35, 24, 72);
        painter.Body(Shape("M4 52 H17 V72 A7 7 0 0 0 31 72 V52 H44 V72 A20 20 0 0 1 4 72 Z"), "FF7A66", "E5324A", edge: 4);
        painter.Box(4, 52, 13, 10, Color.White);
        painter.Box(31, 52, 13, 10, Color.White);
    }

    public static void Skellow(Painter painter)
    {
        // The flames are painted before the bust so that the head hides their lower edge.
        painter.Body(
            Shape("M22 46 Q2 36 4 14 Q12 22 17 20 Q14 8 24 0 Q28 10 36 10 Q38 2 48 0 Q48 10 62 18 Z"),
            "FFE45C",
            "FF4A1E",
            edge: 4.5f
        );
        Bust(painter, "FFE0B8", "F5984A", collar: "D8402E");
        painter.Stroke(Shape("M47 25 L72 32"), Ink, 6);
    }

    public static void Pipsa(Painter painter)
    {
        Bust(painter, "FFE4F2", "F58AC0", collar: "B8408E");
        painter.Body(Shape("M24 96 Q2 80 2 68 A11 11 0 0 1 24 65 A11 11 0 0 1 46 68 Q46 80 24 96 Z"), "FF8A8A", "E5264A", edge: 4);
        painter.Stroke(Shape("M52 30 L47 24 M59 27 L57 20"), Ink, 3);
    }

    private static void Bust(Painter painter, string top, string bottom, string collar)
    {
        var bust = Shape("M10 96 Q10 62 28 54 Q22 16 52 14 Q80 14 80 42 V57 Q84 84 68 96 Z");
        // The beak starts at x 76, inside the body, which then covers its root.
        painter.Body(Shape("M76 39 Q92 42 99 52 Q88 57 76 57 Z"), "FFC45A", "F08A1E", edge: 4.5f);
        painter.Body(bust, top, bottom, edge: 5);
        // The collar's shape is wider than the neck, so the clip trims it to the bust.
        using (painter.Clip(bust))
            painter.Fill(Shape("M10 58 Q46 80 90 60 V74 Q46 96 4 72 Z"), Color.Hex(collar));
        painter.Circle(60, 41, 12.5f, Color.White);
        // The dark disc sits 1 to the right of the white one, leaving a white rim 4 wide on the
        // left and 2 on the right.
        painter.Circle(61, 41, 9.5f, Ink);
        painter.Circle(64, 37, 3.6f, Color.White);
    }
}
