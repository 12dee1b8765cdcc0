/*
 * Draws the envelope and the pigeon that carries it, layered from back to front. CarrierPigeon
 * calls Envelope in a smaller box, so a change to the envelope shows in both pictures. The pigeon
 * also appears in the key art's photos.
 */
using Talvo.Art.Painting;
using static Talvo.Art.Screen.Icons.IconStyle;

namespace Talvo.Art.Screen.Illustrations;

/// <summary>Illustrations of the agency's mail, each in a 100 by 100 box.</summary>
internal static class MailIllustrations
{
    /// <summary>An airmail envelope with a wax seal.</summary>
    public static void Envelope(Painter painter)
    {
        using var _ = painter.Rotated(-7, 50, 50);
        var envelope = Paths.RoundedBox(5, 20, 90, 62, 6);
        painter.Solid(envelope, "FFFFFF", "DCE5FA");
        using (painter.Clip(envelope))
        {
            // Slanted stripes, 8 wide at a step of 13, alternate red and blue along the bottom
            // edge. The last starts at x 92 and would reach 105, so the clip trims it at the
            // envelope's edge.
            for (var stripe = 0; stripe < 8; stripe++)
            {
                var x = 1 + stripe * 13;
                painter.Fill(Paths.Polygon(x, 82, x + 5, 75, x + 13, 75, x + 8, 82), Color.Hex(stripe % 2 == 0 ? "E5324A" : "2C6DF2"));
            }
            painter.Stroke(Shape("M6 74 L40 48 M94 74 L60 48"), Color.Hex("9DB4E6"), 1.6f);
            // Covers the inner ends of the fold lines: at x 40 the flap reaches down to y 51,
            // while the line stops at 48.
            painter.Solid(Shape("M5 19 H95 V23 L55 55 Q50 59 45 55 L5 23 Z"), "FFFFFF", "E6EDFF", edge: 1.3f);
        }
        // Eleven points with nearly equal radii (13 and 11.4) give the wavy rim of pressed wax.
        painter.Solid(Paths.Star(50, 54, 13, 11.4f, points: 11), "FF7A66", "C81E3C", edge: 1.4f);
        painter.Fill(Paths.Star(50, 54.4f, 7.4f, 3.3f), Color.Hex("FFE8C8"));
    }

    /// <summary>A pigeon in sunglasses that flies to the right with a letter.</summary>
    public static void CarrierPigeon(Painter painter)
    {
        var farWing = Shape("M48 44 Q42 22 52 5 Q59 8 59 15 Q65 15 64 23 Q69 26 65 33 L62 46 Z");
        var tail = Shape("M30 54 L4 52 Q2 58 7 60 Q3 66 10 67 Q9 73 16 72 L36 66 Z");
        var body = Shape("M24 57 Q44 50 58 40 Q60 23 74 23 Q88 24 86 39 Q86 72 56 73 Q36 73 24 62 Z");
        var nearWing = Shape("M60 52 Q56 22 14 11 Q10 19 17 24 Q10 30 20 35 Q15 42 26 45 Q24 53 35 53 Q44 64 60 52 Z");
        var beak = Shape("M85 35 L97 41 L84 45 Z");

        painter.Solid(farWing, "9DB4E6", "6F8ACD");
        painter.Solid(tail, "8FA6DC", "4A63A6");
        painter.Rod(Shape("M56 70 L55 78 M66 68 L66 77"), "FF8A6A", 2.6f, 1.6f);
        // Painted between legs and body: it hides the feet, which end near y 78, and the body then
        // overlaps its top edge.
        using (painter.Placed(x: 41, y: 65, size: 42))
            Envelope(painter);
        painter.Solid(body, "E6EDFF", "93A9E0");
        using (painter.Clip(body))
        {
            // The lower edge of this band is the same curve as the upper edge of the next, so the
            // two meet without a gap.
            painter.Fill(Shape("M56 40 Q70 52 90 47 V54 Q68 59 54 46 Z"), Color.Hex("35D0B0"));
            painter.Fill(Shape("M54 46 Q68 59 90 54 V59 Q66 64 52 51 Z"), Color.Hex("9A6AF0"));
        }
        painter.Solid(nearWing, "FFFFFF", "AFC1EE");
        painter.Stroke(Shape("M18 24 Q32 27 41 35 M21 35 Q32 36 40 42 M27 45 Q35 45 41 48"), Color.Hex("6F8ACD"), 1.5f);
        painter.Solid(beak, "FFE45C", "FF9A1C", edge: 1.5f);
        painter.Sunglasses(centerX: 76, centerY: 34, width: 26);
    }
}
