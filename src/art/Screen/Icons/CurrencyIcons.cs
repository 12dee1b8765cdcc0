/*
 * Draws the icons of currencies, stars, hearts, tickets and agent cards. Most methods paint
 * straight into the 100 by 100 box they are given, while Bolt returns a painting method for a pair
 * of colours. AgentCard reuses the portrait from MenuIcons, so a change there also alters the
 * card.
 */
using Talvo.Art.Painting;
using static Talvo.Art.Screen.Icons.IconStyle;

namespace Talvo.Art.Screen.Icons;

/// <summary>Icons of currencies and other collected values.</summary>
internal static class CurrencyIcons
{
    public static void Coin(Painter painter)
    {
        painter.Body(Paths.Disc(50, 50, 42), "FFE27A", "F59A0E");
        painter.Circle(50, 50, 32, Color.Hex("E88A08"));
        // One unit smaller and one lower than the disc below. That leaves a dark crescent, 2 wide
        // at the top and gone at the bottom, which makes the face look sunken.
        painter.Circle(50, 51, 31, Brush.Vertical(Color.Hex("FFC93A"), Color.Hex("FFDF6B")));
        painter.Fill(Paths.Star(50, 54, 22, 10.5f), Color.Hex("D97F06"));
        painter.Outline(Paths.Star(50, 51, 22, 10.5f), Color.Hex("FFF6C4"), 3);
        painter.Fill(Paths.Star(50, 51, 22, 10.5f), Brush.Vertical(Color.Hex("FFFBE0"), Color.Hex("FFE88A")));
    }

    public static void Gem(Painter painter)
    {
        painter.Body(Paths.Polygon(24, 16, 76, 16, 96, 42, 50, 92, 4, 42), "7FF3FF", "1E7BF0");
        // The six facets share their corners with the body and tile it completely, three above y
        // 42 and three below. Move a corner in all the polygons that use it.
        painter.Fill(Paths.Polygon(24, 16, 36, 42, 4, 42), Color.Hex("B8FAFF").Fade(0.9f));
        painter.Fill(Paths.Polygon(76, 16, 64, 42, 96, 42), Color.Hex("3CB6FF").Fade(0.9f));
        painter.Fill(Paths.Polygon(24, 16, 76, 16, 64, 42, 36, 42), Color.Hex("E4FEFF").Fade(0.95f));
        painter.Fill(Paths.Polygon(4, 42, 36, 42, 50, 92), Color.Hex("46D2FF"));
        painter.Fill(Paths.Polygon(36, 42, 64, 42, 50, 92), Color.Hex("7DE9FF"));
        painter.Fill(Paths.Polygon(64, 42, 96, 42, 50, 92), Color.Hex("1E74EA"));
    }

    /// <summary>
    /// The atlas calls this twice with different colours, for Bolt and SpyBolt. The colours are
    /// kept in the returned method and parsed when it paints.
    /// </summary>
    public static Action<Painter> Bolt(string top, string bottom) =>
        painter => painter.Body(Paths.Polygon(42, 4, 76, 4, 60, 37, 84, 37, 36, 97, 44, 57, 18, 57), top, bottom);

    public static void Heart(Painter painter) =>
        painter.Body(Shape("M50 90 C18 66 6 52 6 35 C6 10 40 4 50 28 C60 4 94 10 94 35 C94 52 82 66 50 90 Z"), "FF8078", "E5324A");

    public static void Star(Painter painter) => painter.Body(Paths.Star(50, 53, 46, 22), "FFF08A", "FFAE16");

    public static void EmptyStar(Painter painter)
    {
        // Same star as in Star, and 12 is twice the default edge of Body, so both have equal
        // outlines and can take each other's place.
        painter.Outline(Paths.Star(50, 53, 46, 22), Ink, 12);
        painter.Fill(Paths.Star(50, 53, 46, 22), Color.Hex("3A4F92"));
    }

    public static void Ticket(Painter painter)
    {
        // The arcs of radius 8 span 16 units, from y 44 to 60, so they are half circles. Sweep
        // flag 0 bends them inwards as notches.
        painter.Body(Shape("M6 30 H94 V44 A8 8 0 0 0 94 60 V74 H6 V60 A8 8 0 0 0 6 44 Z"), "FF9AC0", "E8407E");
        painter.Fill(Paths.Star(50, 52, 15, 7), Color.White);
    }

    public static void AgentCard(Painter painter)
    {
        painter.Body(Paths.RoundedBox(18, 8, 64, 84, 10), "D9B8FF", "7B3DF0");
        var picture = Paths.RoundedBox(25, 16, 50, 60, 5);
        using (painter.Clip(picture))
        {
            painter.Fill(picture, Brush.Vertical(Color.Hex("F2E4FF"), Color.Hex("B48CF5")));
            // Maps the portrait's box to x 21 to 79 and y 20 to 78. The clip cuts what passes the
            // picture, and its end also undoes this move and scale, so the frame below is drawn in
            // card coordinates.
            painter.Canvas.Translate(21, 20);
            painter.Canvas.Scale(0.58f);
            MenuIcons.Agent(painter);
        }
        painter.Outline(picture, Color.White.Fade(0.8f), 3);
        painter.Box(32, 80, 36, 6, Color.White.Fade(0.85f), 3);
    }
}
