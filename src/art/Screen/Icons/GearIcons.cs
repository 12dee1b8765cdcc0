/*
 * Draws the vacuum, rockets, glide suit, car and shoe in a 100 by 100 box. Each method layers its
 * shapes from back to front, so joints and open ends disappear below a later shape. Repeated parts
 * come from loops over x positions or offsets.
 */
using Talvo.Art.Painting;
using static Talvo.Art.Screen.Icons.IconStyle;

namespace Talvo.Art.Screen.Icons;

/// <summary>Icons of equipment and vehicles.</summary>
internal static class GearIcons
{
    public static void Vacuum(Painter painter)
    {
        painter.Body(Shape("M26 56 H44 L40 88 H22 Z"), "5A6AA8", "323F78");
        painter.Body(Shape("M8 34 Q6 26 14 26 H50 L60 34 L90 12 V80 L60 58 L50 64 H14 Q6 64 8 56 Z"), "E4EEFF", "8CA4DC");
        painter.Body(Paths.RoundedBox(20, 24, 16, 42, 5), "8CF6FF", "1FA8E8", 3);
        // Painted last so that the muzzle covers the wide end of the funnel.
        painter.Body(Paths.RoundedBox(84, 8, 11, 76, 5), "FFE27A", "F59A0E", 4);
    }

    public static void Rockets(Painter painter)
    {
        foreach (var x in (ReadOnlySpan<float>)[0, 46])
        {
            // The move ends with each pass, so the second rocket lies 46 from the origin and the
            // offsets don't add up.
            using var _ = painter.Moved(x, 0);
            // The flame goes first. Its flat top at y 74 vanishes below the rocket's outline,
            // which reaches from 72 to 78.
            painter.Body(Shape("M17 74 L27 98 L37 74 Z"), "FFF08A", "FF6A1E", 4);
            painter.Body(Shape("M10 72 V34 Q10 14 27 6 Q44 14 44 34 V72 Z"), "F4F8FF", "A9BCE6");
            painter.Fill(Shape("M12.5 32 Q14 15 27 8 Q40 15 41.5 32 Z"), Brush.Vertical(Color.Hex("FFE27A"), Color.Hex("F59A0E")));
        }
        // The clamp spans x 37 to 63 and so bridges the gap between the rockets, whose bodies end
        // at 44 and start again at 56.
        painter.Body(Paths.RoundedBox(37, 40, 26, 20, 5), "C8FF7A", "5DB82E", 5);
    }

    public static void GlideSuit(Painter painter)
    {
        painter.Body(
            Shape("M4 30 Q30 34 42 36 H58 Q70 34 96 30 Q84 66 66 70 L74 96 Q50 82 26 96 L34 70 Q16 66 4 30 Z"),
            "C592FF",
            "6A30C8"
        );
        painter.Fill(Shape("M12 37 Q30 43 40 44 L34 62 Q20 58 12 37 Z"), Color.Hex("5FF0C4"));
        // Mirror image of the panel above, with each x replaced by 100 - x. Change both together.
        painter.Fill(Shape("M88 37 Q70 43 60 44 L66 62 Q80 58 88 37 Z"), Color.Hex("5FF0C4"));
        painter.Body(Paths.Disc(50, 22, 15), "FF9A5A", "C8440E", 5);
    }

    public static void Car(Painter painter)
    {
        // Starts at y 46, right at the upper edge of the body, which then covers its lower end.
        painter.Rod(Shape("M56 46 L66 26"), "BDEBFF", 5, 5);
        painter.Body(Shape("M4 66 Q4 52 16 49 L40 46 H62 L84 52 Q97 56 97 66 V74 Q97 78 92 78 H8 Q4 78 4 74 Z"), "FF8A78", "D8364A");
        painter.Box(30, 40, 14, 12, Color.Hex("FFF0D8"), 4);
        // The wheels follow the body because they have to cover its lower edge at y 78.
        foreach (var x in (ReadOnlySpan<float>)[25, 76])
        {
            painter.Body(Paths.Disc(x, 77, 13), "46538A", "1E2850", 4);
            painter.Circle(x, 77, 6, Color.Hex("E4EEFF"));
        }
        painter.Circle(93, 62, 4, Color.Hex("FFF08A"));
    }

    public static void Shoe(Painter painter)
    {
        painter.Body(Shape("M10 26 L36 22 Q44 44 62 50 Q92 54 94 74 H8 Q6 48 10 26 Z"), "8CC2FF", "2C6DF2");
        // The sole starts at y 72, 2 above the lower edge of the upper part, and is painted over
        // it to close the seam.
        painter.Body(Paths.RoundedBox(5, 72, 91, 15, 7), "FFA096", "E5324A", 5);
        painter.Stroke(Shape("M40 42 L50 34 M50 49 L60 41"), Color.White, 5);
    }
}
