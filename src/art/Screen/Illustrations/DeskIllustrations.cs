/*
 * Paints larger, more detailed pictures of office items. Each method stands alone and builds its
 * picture from back to front, with Rotated and Clip scopes for parts that are tilted or must stay
 * inside an outline. Ticks, bars and calendar days are placed by loop index, and Pass borrows the
 * agent from AgencyIllustrations for its photo.
 */
using Talvo.Art.Painting;
using static Talvo.Art.Screen.Icons.IconStyle;

namespace Talvo.Art.Screen.Illustrations;

/// <summary>Illustrations of office items, each in a 100 by 100 box.</summary>
internal static class DeskIllustrations
{
    private static readonly Color Ruling = Color.Hex("B4C2E6");

    public static void Clipboard(Painter painter)
    {
        // The tilt is limited to this block, so the pencil below can lean the other way by its own
        // angle.
        using (painter.Rotated(-6, 50, 50))
        {
            painter.Solid(Paths.RoundedBox(13, 10, 68, 85, 7), "F5B860", "C8742A");
            painter.Box(20, 20, 56, 70, Ink.Fade(0.25f), 2);
            // The lower right corner is cut from (75, 76) to (64, 88), and the next shape fills it
            // as a folded flap. Both must change together.
            painter.Solid(Shape("M19 17 H75 V76 L64 88 H19 Z"), "FFFFFF", "DCE5FA", edge: 1);
            painter.Solid(Shape("M75 76 H66 Q64 76 64 78 V88 Z"), "C9D8FA", "9DB4E6", edge: 1);
            for (var row = 0; row < 3; row++)
            {
                // Rows start at y 31, 48 and 65. The bars get shorter by row, from 28 to 24 to 20
                // for the upper ones, and the third box stays without a tick.
                var y = 31 + row * 17;
                painter.Outline(Paths.RoundedBox(25, y, 11, 11, 2.5f), Color.Hex("6F8ACD"), 1.6f);
                painter.Box(41, y + 1, 28 - row * 4, 3.6f, Color.Hex("6F8ACD"), 1.8f);
                painter.Box(41, y + 7, 19 - row * 2, 2.6f, Ruling, 1.3f);
                if (row < 2)
                    painter.Stroke(Shape($"M27 {y + 5} l4 4 l7 -11"), Color.Hex("1EB858"), 3.4f);
            }
            painter.Solid(Shape("M31 22 V15 Q31 11 35 11 H39 A8 8 0 0 1 55 11 H59 Q63 11 63 15 V22 Z"), "F4F8FF", "8197D6");
            painter.Circle(47, 10, 2.8f, Ink);
        }
        using var _ = painter.Rotated(24, 84, 62);
        painter.Solid(Shape("M79 80 L84 94 L89 80 Z"), "FFF0D0", "E8B880");
        painter.Fill(Shape("M82.2 89 L84 94 L85.8 89 Z"), Ink);
        painter.Solid(Paths.RoundedBox(79, 30, 10, 10, 3), "FF9A9A", "E5506A");
        painter.Solid(Paths.Box(79, 38, 10, 42), "FFE45C", "FFAE1C");
        // A translucent strip over the right 4 of the pencil's 10 gives it a shaded side.
        painter.Box(85, 39, 4, 41, Color.Hex("C46A00").Fade(0.35f));
    }

    public static void Calendar(Painter painter)
    {
        painter.Solid(Paths.RoundedBox(10, 22, 80, 72, 8), "C9D8FA", "8197D6");
        var page = Paths.RoundedBox(8, 14, 84, 73, 8);
        painter.Solid(page, "FFFFFF", "DCE5FA");
        painter.Solid(Shape("M8 36 V22 Q8 14 16 14 H84 Q92 14 92 22 V36 Z"), "FF8070", "E02C48");
        // The dark hole goes under the ring, whose lower end at y 25 stops inside it, so the ring
        // seems to enter the page.
        foreach (var x in (ReadOnlySpan<float>)[28, 50, 72])
        {
            painter.Circle(x, 24, 4.6f, Color.Hex("7A1030"));
            painter.Solid(Paths.RoundedBox(x - 2.8f, 5, 5.6f, 20, 2.8f), "FFFFFF", "9DB4E6", edge: 1.6f);
        }
        for (var day = 0; day < 12; day++)
        {
            // Four columns 18 apart and three rows 14 apart; the integer division picks the row.
            // Day 5 gives column 1 and row 1, so (33, 56).
            var (x, y) = (15 + day % 4 * 18, 42 + day / 4 * 14);
            painter.Box(x, y, 16, 12, day < 6 ? Color.Hex("C4F2CC") : Color.Hex("C6D3F2"), 2.5f);
            if (day < 6)
                painter.Stroke(Shape($"M{x + 4} {y + 6} l3 3 l5 -6"), Color.Hex("1EA850"), 2.2f);
        }
        // Centred on day 6, the first without a tick, whose box starts at (51, 56). If the number
        // of ticked days changes, the star has to move as well.
        painter.Solid(Paths.Star(60, 63, 15, 7.5f), "FFF08A", "FFA416", edge: 1.8f);
    }

    public static void Trophy(Painter painter)
    {
        painter.Rod(Shape("M26 18 H12 Q8 44 34 50 M74 18 H88 Q92 44 66 50"), "FFC02A", 5, 2.2f);
        painter.Solid(Shape("M44 56 H56 Q55 70 66 77 H34 Q45 70 44 56 Z"), "F5A21E", "FFD24A");
        var cup = Shape("M23 11 H77 Q78 58 50 62 Q22 58 23 11 Z");
        painter.Solid(cup, "FFE872", "F59A0E");
        // Shade and gleam reach past the cup's edge, and the clip keeps them on it.
        using (painter.Clip(cup))
        {
            painter.Fill(Shape("M66 8 Q68 50 48 64 H84 V8 Z"), Color.Hex("D8700A").Fade(0.35f));
            painter.Fill(Shape("M29 16 H35 Q35 40 41 52 Q29 44 29 16 Z"), Color.White.Fade(0.6f));
        }
        painter.Solid(Paths.RoundedBox(19, 6, 62, 8, 4), "FFF6B8", "FFC02A");
        // The darker star lies 1.5 below the light one and shows beneath it as a shadow.
        painter.Fill(Paths.Star(51, 36, 14, 6.6f), Color.Hex("D97F06"));
        painter.Fill(Paths.Star(51, 34.5f, 14, 6.6f), Color.Hex("FFFBE0"));
        // The base starts at y 76, just above the foot of the stem at y 77, and covers the joint.
        painter.Solid(Shape("M30 76 H70 Q73 76 74 80 L77 95 H23 L26 80 Q27 76 30 76 Z"), "4A6AD0", "22357E");
        painter.Solid(Paths.RoundedBox(38, 82, 24, 7.5f, 1.5f), "FFF0A0", "FFB828", edge: 0.9f);
        painter.Sparkle(78, 8, 9, Color.White);
        painter.Sparkle(13, 62, 6, Color.Hex("FFF0A0"));
    }

    public static void Pass(Painter painter)
    {
        // The tilt covers the whole picture, so the coordinates below can be read as if the pass
        // hung straight.
        using var _ = painter.Rotated(-7, 50, 55);
        painter.Solid(Shape("M34 3 H45 L50 12 L55 3 H66 L56 22 H44 Z"), "FF8070", "D82A44");
        var card = Paths.RoundedBox(5, 28, 90, 62, 7);
        painter.Solid(card, "FFFFFF", "D3DEF8");
        using (painter.Clip(card))
            painter.Box(5, 28, 90, 14, Brush.Vertical(Color.Hex("5C8CFF"), Color.Hex("2A4FC4")));
        painter.Box(40, 32, 20, 4.5f, Ink, 2.2f);
        // Painted after strap, card and slot, so the clip joins them in front: it spans y 19 to
        // 35, and the slot starts at y 32.
        painter.Solid(Paths.RoundedBox(44.5f, 19, 11, 16, 2.5f), "F4F8FF", "8197D6", edge: 1.6f);
        var photo = Paths.RoundedBox(11, 47, 32, 37, 3.5f);
        painter.Solid(photo, "BDF0FF", "5FB4FF", edge: 1);
        // The clip must enclose the placing, because photo is given in the card's coordinates. It
        // trims the coat, which would reach y 49 + 0.36 * 104 = 86.4, below the photo's edge at
        // 84.
        using (painter.Clip(photo))
        using (painter.Placed(x: 9, y: 49, size: 36))
            AgencyIllustrations.Spy(painter);
        painter.Box(49, 49, 34, 5, Color.Hex("2C468F"), 2.5f);
        painter.Box(49, 58, 38, 3, Ruling, 1.5f);
        painter.Box(49, 64, 24, 3, Ruling, 1.5f);
        for (var bar = 0; bar < 11; bar++)
            painter.Box(49 + bar * 2.2f, 73, bar * 7 % 3 == 0 ? 1.6f : 0.8f, 11, Ink);
        painter.Solid(Paths.Star(83, 77, 7.5f, 6.2f, points: 10), "FFE872", "F59A0E", edge: 0.9f);
    }

    public static void Stopwatch(Painter painter)
    {
        // The side button is turned about the centre of the dial and painted before the case,
        // which hides its inner end.
        using (painter.Rotated(42, 50, 57))
            painter.Solid(Paths.RoundedBox(44, 10, 12, 12, 2.5f), "FF8070", "D82A44");
        painter.Solid(Paths.Box(45.5f, 9, 9, 12), "9DB4E6", "6F8ACD");
        painter.Solid(Paths.RoundedBox(39, 3, 22, 9, 3.5f), "FFF0A0", "FFAE1C");
        painter.Solid(Paths.Disc(50, 57, 39), "F4F8FF", "7F97D2");
        painter.Circle(50, 57, 33, Ink);
        painter.Circle(50, 57, 31.5f, Brush.Vertical(Color.Hex("DCE5FA"), Color.White, Color.White));
        // The wedge runs clockwise from the top to (74.2, 71), which is 120 degrees on radius 28.
        // The hand below is turned by the same 120, so both have to change together.
        painter.Fill(Shape("M50 57 V29 A28 28 0 0 1 74.2 71 Z"), Brush.Vertical(Color.Hex("FFD9A0"), Color.Hex("FF7A66")));
        // 12 marks at 30 degrees each; marks 0, 3, 6 and 9 are 7 long, the others 4.
        for (var tick = 0; tick < 12; tick++)
            using (painter.Rotated(tick * 30, 50, 57))
                painter.Box(49.1f, 28, 1.8f, tick % 3 == 0 ? 7 : 4, Color.Hex("2C468F"), 0.9f);
        using (painter.Rotated(120, 50, 57))
            painter.Fill(Shape("M50 30 L53 62 H47 Z"), Color.Hex("C81E3C"));
        // The hub is painted last to cover the pivot of the hand.
        painter.Solid(Paths.Disc(50, 57, 3.6f), "FFF0A0", "FFAE1C", edge: 1.3f);
    }
}
