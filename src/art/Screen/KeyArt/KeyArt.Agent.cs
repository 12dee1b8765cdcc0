/*
 * Paints the agent from overlapping flat parts, which PaintPuzzle places over the city. The order
 * of calls gives the depth: far arm and suitcase, legs, jacket, head, and the near arm last. Suit
 * and Skin fix the colours for their parts and pass them to Part, which gives them all the same
 * thin outline.
 */
using SkiaSharp;
using Talvo.Art.Painting;
using static Talvo.Art.Screen.Icons.IconStyle;

namespace Talvo.Art.Screen;

/// <content>The leaping agent, drawn from back to front in a box of 100 by 100.</content>
public static partial class KeyArt
{
    private static void Agent(Painter painter)
    {
        FarArmWithSuitcase(painter);

        // In both legs the shoe comes before the trousers, so that the trouser leg covers the
        // ankle.
        Part(painter, "M12 76 L18 80 L14 86 Q10 93 5 93 Q3 91 6 85 Z", "3A3A4A", "16161F");
        Part(painter, "M40 52 L51 61 L38 77 Q36 79 33 79 L17 82 L14 75 L30 69 Z", "2C468F", "1A2A66");

        Part(painter, "M71 79 L78 76 L82 79 Q90 78 91 82 L74 88 Z", "3A3A4A", "16161F");
        painter.Stroke(Shape("M74 88 L91 82.4"), Color.Hex("FF4A4E"), 1.3f);
        Part(painter, "M41 54 L55 51 L72 55 Q76 56 76 61 L79 78 L71 80 L67 65 L48 65 Q41 63 41 54 Z", "3D5FC4", "22357E");

        Jacket(painter);
        Head(painter);

        // The near arm lies over jacket and head. Sleeve, cuff and hand follow in this order, so
        // each covers the end of the one before.
        Suit(painter, "M58 35 Q61 31 66 34 L73 42 L80 33 L85 37 L77 49 Q74 52 70 49 L59 41 Q57 38 58 35 Z");
        Part(painter, "M79.6 33.4 L81 31.6 L86 35.6 L84.6 37.4 Z", "FFFFFF", "DCE5FF");
        Skin(painter, Paths.Oval(85.6f, 30.4f, 4, 4.2f));
    }

    private static void FarArmWithSuitcase(Painter painter)
    {
        // The case is described hanging straight down and is then swung around (24, 35), the place
        // of the grip. The arm is drawn outside this scope and does not turn with it. The hand at
        // (24.6, 35) covers the handle, so move the pivot and the hand together.
        using (painter.Rotated(38, 24, 35))
        {
            // Drawn before the case, which starts at y 39.5 and hides the handle's ends at 40.
            painter.Rod(Shape("M20.5 40 V36 Q24 33.5 27.5 36 V40"), "8FA6DC", width: 1.3f, edge: 0.7f);
            Part(painter, Paths.RoundedBox(11, 39.5f, 26, 18, 2.4f), "EEF4FF", "8FA6DC");
            painter.Box(11, 45.6f, 26, 1, Color.Hex("4A63A6"));
            Part(painter, Paths.RoundedBox(15.5f, 44, 3.2f, 4.4f, 0.7f), "FFEC6A", "FFA814");
            Part(painter, Paths.RoundedBox(29.3f, 44, 3.2f, 4.4f, 0.7f), "FFEC6A", "FFA814");
        }

        Part(painter, "M54 31 L41 25 Q38 24 36 25 L26 31 L29 36.5 L39 32 L50 40 Z", "2C468F", "1A2A66");
        Skin(painter, Paths.Disc(24.6f, 35, 3.6f));
    }

    private static void Jacket(Painter painter)
    {
        Suit(painter, "M50 30 Q57 27 65 33 Q66 42 59 50 L55 58 Q48 58 43 55 Q36 59 29 55 Q39 50 42 42 Q44 34 50 30 Z");
        Part(painter, "M54 29.5 L62.5 32 L53 47 Z", "FFFFFF", "DCE5FF");
        painter.Stroke(Shape("M51.6 30.5 L49.6 36 L51.6 37.4 L50.4 39.6 L52.6 48 L49.6 56"), Ink, 0.6f);
        // Painted last in this method because the tie blows back across the shirt and the jacket.
        Part(painter, "M57 32 L58.6 35 Q51 43 40 41.6 L35 37.4 L41 36 Q50 38 57 32 Z", "FF6A5E", "D82A44");
    }

    private static void Head(Painter painter)
    {
        // Tilts the whole head by 8 degrees until the method returns. The coordinates below
        // describe it upright, so new features must be placed as if there were no tilt.
        using var _ = painter.Rotated(8, 61, 22);
        Skin(painter, Shape("M52 15 Q53 8 62 8 Q71 8 71 17 Q72 30 63 31.4 Q53 31 52 22 Z"));
        Part(
            painter,
            "M52.4 21 Q48 17 50 11 Q48 8 46 7 Q51 5 54 6 Q58 0 66 1 Q75 1 75 7 Q74 12 68 11.6 Q61 13 57 11.6 L55 20 Z",
            "B0582E",
            "6A2E1E"
        );
        painter.Stroke(Shape("M57 7.4 Q63 3 70 4.6"), Color.Hex("E08A52"), 0.8f);
        // The ear comes after the hair, which would otherwise cover it.
        Skin(painter, Paths.Oval(52.6f, 21, 1.9f, 2.5f));
        painter.Stroke(Shape("M54 17.6 L58 16.8"), Ink, 0.9f);
        painter.Sunglasses(64.6f, 18.4f, width: 15.4f);
        painter.Stroke(Shape("M61 26 Q65 28 68 24.8"), Color.Hex("9C3F35"), 0.9f);
        // Sits on the right end of the glasses: 64.6 + 15.4 / 2 = 72.3.
        painter.Sparkle(72.4f, 15.8f, radius: 3.4f, Color.White);
    }

    private static void Suit(Painter painter, string path) => Part(painter, path, "4A70DC", "263C88");

    private static void Skin(Painter painter, SKPath shape) => Part(painter, shape, "FFD9B0", "F5A878");

    private static void Part(Painter painter, string path, string top, string bottom) => Part(painter, Shape(path), top, bottom);

    /// <summary>
    /// The edge is in the agent's own units. Placed at size 640, as in PaintPuzzle, 0.8 becomes
    /// about 5 units of the key art, close to the 6 used for the roofs.
    /// </summary>
    private static void Part(Painter painter, SKPath shape, string top, string bottom) => painter.Solid(shape, top, bottom, edge: 0.8f);
}
