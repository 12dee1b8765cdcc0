/*
 * Draws the icons of the menu destinations in a 100 by 100 box. Each method stacks its shapes from
 * back to front, and most start from Body, which adds the shared outline and bevel, before flat
 * details go on top. Agent is also painted, scaled down, inside the agent card of CurrencyIcons,
 * so it must not rely on filling a whole cell.
 */
using Talvo.Art.Painting;
using static Talvo.Art.Screen.Icons.IconStyle;

namespace Talvo.Art.Screen.Icons;

/// <summary>Icons of the menu destinations.</summary>
internal static class MenuIcons
{
    public static void Store(Painter painter)
    {
        // The handle ends at y 38, behind the bag that starts at 34, so the bag has to be painted
        // after it.
        painter.Rod(Shape("M32 38 V28 Q32 10 50 10 Q68 10 68 28 V38"), "FFE9C2", 8, 5.5f);
        painter.Body(Shape("M14 34 H86 L92 84 Q92 94 82 94 H18 Q8 94 8 84 Z"), "FF8A6A", "F0433E");
        painter.Fill(Paths.Star(50, 64, 19, 9), Color.Hex("FFF3C4"));
    }

    public static void Agent(Painter painter)
    {
        painter.Body(Shape("M6 98 Q8 68 34 64 H66 Q92 68 94 98 Z"), "5B7FE6", "2C468F");
        painter.Fill(Paths.Polygon(38, 63, 62, 63, 50, 92), Color.White);
        painter.Fill(Paths.Polygon(46, 66, 54, 66, 56, 84, 50, 94, 44, 84), Color.Hex("FF5A4E"));
        // The head follows shirt and tie because the chin, down to y 66, overlaps their upper
        // edges.
        painter.Body(Shape("M28 34 Q28 8 50 8 Q72 8 72 34 Q72 62 50 66 Q28 62 28 34 Z"), "FFD3A6", "F2A878");

        var hair = Shape("M25 38 Q22 2 52 2 Q80 2 75 38 Q70 26 60 22 Q42 26 31 22 Q27 28 25 38 Z");
        painter.Outline(hair, Ink, 4);
        painter.Fill(hair, Brush.Vertical(Color.Hex("A85A34"), Color.Hex("6B3420")));

        painter.Box(29, 31, 20, 14, Ink, 5);
        painter.Box(51, 31, 20, 14, Ink, 5);
        // The bridge overlaps both lenses and closes the gap between x 49 and 51.
        painter.Box(46, 34, 8, 4, Ink);
        painter.Fill(Paths.Polygon(33, 42, 40, 33, 44, 33, 37, 42), Color.Hex("7FD0FF").Fade(0.9f));
        // The same glint as on the left lens, moved by 22 like the lens itself.
        painter.Fill(Paths.Polygon(55, 42, 62, 33, 66, 33, 59, 42), Color.Hex("7FD0FF").Fade(0.9f));
        painter.Stroke(Shape("M42 54 Q51 59 59 52"), Color.Hex("9C3F35"), 3);
    }

    public static void Missions(Painter painter)
    {
        painter.Body(Shape("M6 22 L34 12 L66 22 L94 12 V80 L66 90 L34 80 L6 90 Z"), "FFF3D6", "E8C590");
        // Shades the middle panel between the folds at x 34 and 66. It reuses the corners of the
        // map's outline.
        painter.Fill(Paths.Polygon(34, 12, 66, 22, 66, 90, 34, 80), Color.Hex("D9A86A").Fade(0.38f));
        // Round caps lengthen each dash of 8 to 13 and leave 1 of the gap of 6, so a wider stroke
        // would close the gaps.
        painter.Stroke(Shape("M14 74 Q26 52 40 62 T62 46"), Color.Hex("C8743A"), 5, 8, 6);
        // Painted after the route so that the pin covers its end.
        painter.Body(Shape("M70 58 Q52 38 52 26 A18 18 0 1 1 88 26 Q88 38 70 58 Z"), "FF7A66", "E8303E", 5);
        painter.Circle(70, 26, 7, Color.White);
    }

    public static void Agency(Painter painter)
    {
        var gold = Color.Hex("FFD24A");
        painter.Body(Shape("M50 4 L92 18 V50 Q92 82 50 97 Q8 82 8 50 V18 Z"), "6FA8FF", "2456D8");
        painter.Fill(Shape("M50 15 L81 25 V50 Q81 74 50 86 Q19 74 19 50 V25 Z"), Color.Hex("12296E").Fade(0.55f));
        painter.Outline(Paths.Disc(50, 48, 22), gold, 6);
        painter.Circle(50, 48, 7, gold);
        // The four ticks run from 30 to 16 units away from the centre at 50, 48 and so cross the
        // ring of radius 22. Move them together with the ring.
        painter.Box(47, 18, 6, 14, gold, 2);
        painter.Box(47, 64, 6, 14, gold, 2);
        painter.Box(20, 45, 14, 6, gold, 2);
        painter.Box(66, 45, 14, 6, gold, 2);
    }

    public static void League(Painter painter)
    {
        // The wings reach in to x 30 and the shield starts at 18, so it hides their inner edges.
        // The second wing mirrors the first with 100 - x.
        painter.Body(Shape("M2 26 Q22 24 30 38 V66 Q10 64 2 26 Z"), "F4F8FF", "AFC0EA", 5);
        painter.Body(Shape("M98 26 Q78 24 70 38 V66 Q90 64 98 26 Z"), "F4F8FF", "AFC0EA", 5);
        painter.Body(Shape("M50 6 L82 18 V52 Q82 80 50 96 Q18 80 18 52 V18 Z"), "F2F7FF", "8FA6DC");
        painter.Fill(Shape("M50 18 L71 26 V52 Q71 72 50 83 Q29 72 29 52 V26 Z"), Brush.Vertical(Color.Hex("5E7FD0"), Color.Hex("34509E")));
        painter.Fill(Paths.Star(50, 51, 20, 9.5f), Color.White);
    }

    public static void Ranking(Painter painter)
    {
        painter.Body(Paths.RoundedBox(8, 50, 28, 42, 4), "E8EEFF", "A9B8E0", 5);
        painter.Body(Paths.RoundedBox(64, 60, 28, 32, 4), "F6B98A", "D0804A", 5);
        // The three steps touch at x 36 and 64, where their outlines overlap. The middle one comes
        // last to keep its own outline whole.
        painter.Body(Paths.RoundedBox(36, 32, 28, 60, 4), "FFE27A", "FFAA1E", 5);
        painter.Outline(Paths.Star(50, 18, 15, 7), Ink, 8);
        painter.Fill(Paths.Star(50, 18, 15, 7), Color.Hex("FFE27A"));
    }
}
