/*
 * Draws the agents' round tokens, the hexagonal class badges and the supplies pouch, all in a 100
 * by 100 box. A token method only picks colours, hair outlines and a features callback, and Token
 * paints the shared chip, bust and face around them. The callbacks run last and inside Token's
 * round clip, so they use the same coordinates as the face and cover what lies below. Class icons
 * start with ClassBadge and put a white symbol on it.
 */
using SkiaSharp;
using Talvo.Art.Painting;
using static Talvo.Art.Screen.Icons.IconStyle;

namespace Talvo.Art.Screen.Icons;

/// <summary>Icons of the agents' tokens, classes and talents.</summary>
internal static class AgentIcons
{
    private const string SweptHair = "M30 44 Q26 14 52 15 Q76 13 70 44 Q67 34 60 31 Q46 35 35 31 Q31 36 30 44 Z";
    private const string SpikedHair =
        "M30 44 L27 24 L35 27 L37 13 L46 22 L53 10 L58 22 L68 14 L67 27 L74 25 L70 44 Q66 32 50 32 Q34 32 30 44 Z";
    /// <summary>
    /// Two closed side pieces in one path. They leave the forehead bare, which the hat then covers.
    /// </summary>
    private const string Whiskers = "M29 36 H36 V58 Q28 56 29 36 Z M71 36 H64 V58 Q72 56 71 36 Z";
    private const string FringeHair = "M30 48 Q26 18 50 18 Q74 18 70 48 Q60 40 44 30 Q34 35 30 48 Z";
    /// <summary>
    /// Passed as back hair, so the head is painted over its left part and only the tail to the
    /// right of the face shows.
    /// </summary>
    private const string Ponytail = "M58 22 Q74 8 82 26 Q88 46 79 66 Q76 46 66 36 Z";
    /// <summary>
    /// Back hair too. It spans x 24 to 76 at its lower end and so shows on both sides of the head,
    /// which spans 31 to 69.
    /// </summary>
    private const string Bob = "M24 68 Q18 16 50 16 Q82 16 76 68 Q50 76 24 68 Z";

    public static void TokenRennik1(Painter painter) =>
        Token(painter, rim: "FF5A4E", suit: "2F4A9A", hair: "8A4526", Sunglasses, SweptHair);

    public static void TokenRennik2(Painter painter) => Token(painter, rim: "FFC21E", suit: "B8324A", hair: "8A4526", Goggles, SpikedHair);

    public static void TokenDravel1(Painter painter) =>
        Token(painter, rim: "17C3A4", suit: "515B7E", hair: "E4E8F4", HatAndMoustache, Whiskers);

    public static void TokenYarla1(Painter painter) =>
        Token(painter, rim: "FF4F9A", suit: "3A3060", hair: "E8622A", Mask, FringeHair, Ponytail);

    public static void TokenYarla2(Painter painter) =>
        Token(painter, rim: "9A5CFF", suit: "6636A4", hair: "E8622A", Headset, FringeHair, Bob);

    /// <summary>A pouch with a gear sticking out.</summary>
    public static void Supplies(Painter painter)
    {
        // The gear comes first because the pouch, whose top edge is at y 38, has to hide its lower
        // part. The gear reaches down to 27 + 25 = 52.
        painter.Body(Paths.Star(56, 27, 25, 17, points: 8), "C9F4FF", "3FA8F0", 5);
        painter.Circle(56, 27, 7, Ink);
        painter.Body(Shape("M12 38 H88 V72 Q88 84 76 88 L50 96 L24 88 Q12 84 12 72 Z"), "FFC98A", "C8703A");
        // Stitches: round caps add half the stroke width at both ends, so each dash of 4 looks 7
        // long and the gap of 6 shrinks to 3.
        painter.Stroke(Shape("M22 51 H78 V70 Q78 77 71 79 L50 86 L29 79 Q22 77 22 70 Z"), Color.Hex("7A3A1A"), 3, 4, 6);
    }

    public static void ClassFast(Painter painter)
    {
        ClassBadge(painter, "FF9A82", "E8303E");
        // Both chevrons are one path. The second is the first moved right by 24.
        painter.Stroke(Shape("M30 34 L46 50 L30 66 M54 34 L70 50 L54 66"), Color.White, 11);
    }

    public static void ClassNormal(Painter painter)
    {
        ClassBadge(painter, "FFDE5C", "F08A0E");
        painter.Fill(Shape("M50 20 L58 42 L80 50 L58 58 L50 80 L42 58 L20 50 L42 42 Z"), Color.White);
        painter.Circle(50, 50, 6, Color.Hex("F0920E"));
    }

    public static void ClassSlow(Painter painter)
    {
        ClassBadge(painter, "5CE4F5", "1580D8");
        // The ring's stroke reaches down to 34 + 8 + 3 = 45, past the top of the weight at 42, so
        // the two join without a gap.
        painter.Outline(Paths.Disc(50, 34, 8), Color.White, 6);
        painter.Fill(Shape("M36 42 H64 L73 68 Q74 73 68 73 H32 Q26 73 27 68 Z"), Color.White);
    }

    /// <summary>
    /// Resolves to the extension method in IconStyle. The dark lenses cover the place of the eyes,
    /// so Eyes isn't called here.
    /// </summary>
    private static void Sunglasses(Painter painter) => painter.Sunglasses(50, 49, width: 39);

    private static void Goggles(Painter painter)
    {
        Eyes(painter);
        // The goggles are pushed up to the forehead: they share the x of the eyes but sit at y 32
        // instead of 49.
        foreach (var x in (ReadOnlySpan<float>)[42, 58])
        {
            painter.Body(Paths.Disc(x, 32, 7), "FFE27A", "F5A91E", edge: 2);
            painter.Circle(x, 32, 4.2f, Color.Hex("7FD0FF"));
        }
    }

    private static void HatAndMoustache(Painter painter)
    {
        Eyes(painter);
        // A monocle, centred on the left eye that Eyes draws at 42, 49.
        painter.Outline(Paths.Disc(42, 49, 7), Color.Hex("F5A91E"), 2.4f);
        painter.Body(Shape("M50 57 Q60 54 70 60 Q62 68 50 62 Q38 68 30 60 Q40 54 50 57 Z"), "FFFFFF", "D5DCF0", edge: 1.6f);
        painter.Body(Shape("M22 33 H32 Q32 14 50 14 Q68 14 68 33 H78 Q76 39 68 39 H32 Q24 39 22 33 Z"), "4A4464", "2A2438", edge: 2);
        // The hat band repeats the rim colour of TokenDravel1 as a literal, so a change of that
        // rim has to be made here as well.
        painter.Box(33, 28, 34, 5, Color.Hex("17C3A4"));
    }

    private static void Mask(Painter painter)
    {
        // The mask must come before the eyes, because its solid ink would cover them.
        painter.Fill(Shape("M29 41 Q40 40 50 45 Q60 40 71 41 Q70 58 58 56 L50 52 L42 56 Q30 58 29 41 Z"), Ink);
        Eyes(painter);
    }

    private static void Headset(Painter painter)
    {
        Eyes(painter);
        painter.Rod(Shape("M25 50 Q24 17 50 17 Q76 17 75 50"), "3CE0B0", 3, edge: 1.5f);
        // The ear cups follow the band so that they hide its ends at y 50.
        foreach (var x in (ReadOnlySpan<float>)[25, 75])
            painter.Body(Paths.Oval(x, 51, 5, 9), "8CFFDC", "1FB88C", edge: 2);
    }

    private static void Eyes(Painter painter)
    {
        foreach (var x in (ReadOnlySpan<float>)[42, 58])
        {
            painter.Oval(x, 49, 5, 4.2f, Color.White);
            painter.Circle(x, 49, 3, Ink);
        }
    }

    private static void ClassBadge(Painter painter, string top, string bottom) =>
        painter.Body(Paths.Polygon(50, 3, 91, 26, 91, 74, 50, 97, 9, 74, 9, 26), top, bottom);

    /// <summary>A gaming chip in the agent's signal colour with the agent's face.</summary>
    private static void Token(
        Painter painter,
        string rim,
        string suit,
        string hair,
        Action<Painter> features,
        string frontHair,
        string? backHair = null
    )
    {
        var rimColor = Color.Hex(rim);
        // The ink disc is 5 larger than the rim and passes the 100 wide box by 2 on each side,
        // which the atlas allows for with its overhang.
        painter.Circle(50, 50, 52, Ink);
        painter.Circle(50, 50, 47, Brush.Vertical(rimColor.Lighter(0.3f), rimColor.Darker(0.12f)));
        // Eight notches 45 degrees apart, starting at 22.5 so that none points straight up. They
        // reach inwards to about 37.6 from the centre, and the ink disc of radius 39.5 then trims
        // their inner ends.
        for (var notch = 0; notch < 8; notch++)
            using (painter.Rotated(notch * 45 + 22.5f, 50, 50))
                painter.Box(44, 3.4f, 12, 9, Color.White.Fade(0.9f));
        painter.Circle(50, 50, 39.5f, Ink);
        // The clip lasts until the method returns, so the bust, hair and features all stay inside
        // radius 37. That keeps an ink ring of 2.5 free around the portrait.
        using var _ = painter.Clip(Paths.Disc(50, 50, 37));
        painter.Circle(50, 50, 38, Brush.Vertical(rimColor.Lighter(0.8f), rimColor.Lighter(0.35f)));
        // Back hair goes below the suit and head, front hair above them.
        if (backHair != null)
            Hair(Shape(backHair));
        painter.Body(Shape("M16 96 Q18 74 38 72 H62 Q82 74 84 96 Z"), suit, suit, edge: 2.5f);
        painter.Fill(Paths.Polygon(40, 71, 60, 71, 50, 92), Color.White);
        painter.Body(Shape("M31 44 Q31 22 50 22 Q69 22 69 44 Q69 72 50 75 Q31 72 31 44 Z"), "FFD9B0", "F5B080", edge: 2.5f);
        Hair(Shape(frontHair));
        painter.Stroke(Shape("M43 64 Q51 68 58 62"), Color.Hex("B0403C"), 2.8f);
        features(painter);

        void Hair(SKPath shape)
        {
            // The fill covers the inner half of the outline, so about 2 of its 4 units stay
            // visible.
            painter.Outline(shape, Ink, 4);
            painter.Fill(shape, Brush.Vertical(Color.Hex(hair).Lighter(0.2f), Color.Hex(hair).Darker(0.15f)));
        }
    }
}
