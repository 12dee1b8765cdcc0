/*
 * Paints the plates behind players' names as delegates that draw into a box 400 wide and 100 high.
 * Plate supplies the shared outline, gradient, gloss and rim, and calls a scene method for the
 * motif in between. Scenes keep their strong shapes on the right and fade or omit them on the
 * left, where the name stands. They may paint past the plate, because Plate clips them.
 */
using Talvo.Art.Painting;
using static Talvo.Art.Screen.Icons.IconStyle;

namespace Talvo.Art.Screen.Profile;

/// <summary>
/// The plates behind the players' names, each 100 high. Their left part stays dark and plain, so that white text is legible.
/// </summary>
internal static class NameTags
{
    /// <summary>
    /// ProfileSprites derives the sprite's width from this: at a height of 144 units, 144 * 400 /
    /// 100 = 576. The plate's path has its own coordinates and must be changed along with it.
    /// </summary>
    public const float Width = 400;

    /// <summary>
    /// The order gives the names, starting at "name tag 1", so new plates belong at the end.
    /// </summary>
    public static Action<Painter>[] All =>
        [
            Plate(Radar, left: "1C3C9E", right: "3C8CF5", rim: "A8CCFF"),
            Plate(Bricks, left: "861C2A", right: "E0503C", rim: "FFB8A0"),
            Plate(Waves, left: "085E5A", right: "22C0A0", rim: "A8FFE0"),
            Plate(Sunset, left: "9A2A4A", right: "FF9A3A", rim: "FFD8A0"),
            Plate(Night, left: "24105E", right: "7A3CE0", rim: "D0B0FF"),
            Plate(Gold, left: "8E5200", right: "FFC42E", rim: "FFF4B0"),
        ];

    private static Action<Painter> Plate(Action<Painter> scene, string left, string right, string rim) =>
        painter =>
        {
            var plate = Shape("M20 2 H372 L398 28 V80 Q398 98 380 98 H20 Q2 98 2 80 V20 Q2 2 20 2 Z");
            // Drawn before the clip, so the dark line also shows outside the plate. The rim at the
            // end is drawn inside the clip and leaves that outer part visible.
            painter.Outline(plate, Ink, 8);
            // The middle colour takes only 0.3 of the right one instead of half, which keeps the
            // left part darker for longer.
            painter.Fill(plate, Brush.Horizontal(Color.Hex(left), Color.Hex(left).Mix(Color.Hex(right), 0.3f), Color.Hex(right)));
            using var _ = painter.Clip(plate);
            scene(painter);
            painter.Box(0, 0, Width, 44, Brush.Vertical(Color.White.Fade(0.16f), Color.White.Fade(0.02f)));
            painter.Outline(plate, Color.Hex(rim), 8);
        };

    private static void Radar(Painter painter)
    {
        var line = Color.Hex("CFE8FF");
        for (var x = 20; x < Width; x += 30)
            painter.Box(x, 0, 1.2f, 100, line.Fade(0.12f));
        painter.Fill(Shape("M345 54 L392 14 A62 62 0 0 1 406 66 Z"), line.Fade(0.4f));
        // Radii are 17, 34, 51 and 68, with opacities falling from 0.63 to 0.12. The red blip lies
        // about 33.6 from the centre, on the second ring.
        for (var ring = 1; ring <= 4; ring++)
            painter.Ring(345, 54, ring * 17, 2.4f, line.Fade(0.8f - 0.17f * ring));
        painter.Circle(345, 54, 5, Color.White);
        painter.Circle(372, 74, 4.5f, Color.Hex("FF5A4E"));
    }

    private static void Bricks(Painter painter)
    {
        for (var row = 0; row < 4; row++)
        for (var column = 0; column < 9; column++)
        {
            // Odd rows move left by half a brick. Their ninth brick starts at 375 and fills the
            // right end; in even rows it starts at 400, outside the plate.
            var x = column * 50 - row % 2 * 25;
            // Bricks grow stronger to the right, with a small variation of up to 0.075. Row 1,
            // column 8 has x = 375 and gets 0.04 + 0.206 + 29 % 4 * 0.025, about 0.27.
            var strength = 0.04f + 0.22f * x / Width + (row * 5 + column * 3) % 4 * 0.025f;
            painter.Box(x + 2, row * 25 + 2, 46, 21, Color.Hex("FFB088").Fade(strength), 3);
        }
    }

    private static void Waves(Painter painter)
    {
        // The size stays at its default of 100, so Placed only moves the wave. Where the three
        // translucent layers overlap, the colour builds up.
        foreach (var (shift, top) in (ReadOnlySpan<(float, float)>)[(0, 0), (38, 18), (76, 36)])
            using (painter.Placed(shift, top))
                painter.Fill(
                    Shape("M120 104 Q190 96 225 72 Q245 84 275 54 Q298 68 326 36 Q352 52 400 16 V104 Z"),
                    Color.Hex("C8FFF0").Fade(0.24f)
                );
        foreach (var (x, y, radius) in (ReadOnlySpan<(float, float, float)>)[(300, 26, 6), (282, 36, 3.5f), (348, 20, 4)])
            painter.Ring(x, y, radius, 1.8f, Color.White.Fade(0.7f));
    }

    private static void Sunset(Painter painter)
    {
        painter.Circle(338, 62, 62, Brush.Radial(Color.Hex("FFF0A0").Fade(0.8f), Color.Hex("FFF0A0").Fade(0)));
        painter.Circle(338, 62, 32, Brush.Vertical(Color.Hex("FFFBD0"), Color.Hex("FFC83A")));
        // The skyline follows the sun to hide its lower part, and begins at x = 190 to leave the
        // left plain.
        painter.Fill(
            Shape("M190 100 V90 H230 V82 H258 V88 H280 V52 L287 38 L294 52 V80 H316 V86 H346 V78 Q360 54 374 78 V68 H400 V100 Z"),
            Color.Hex("6A1844")
        );
    }

    private static void Night(Painter painter)
    {
        painter.Circle(345, 50, 50, Brush.Radial(Color.White.Fade(0.35f), Color.White.Fade(0)));
        painter.Fill(Shape("M352 22 A29 29 0 1 0 372 64 A24 24 0 0 1 352 22 Z"), Color.Hex("FFF4C0"));
        for (var star = 0; star < 16; star++)
        {
            // As 3 * 97 is one more than 290, the stars form three groups, starting at x = 20, 117
            // and 214. The group equals star % 3, so size and opacity both rise to the right. Star
            // 5 has x = 215, size 5.6 and opacity 0.7.
            var x = 20 + star * 97 % 290;
            painter.Sparkle(x, 14 + star * 41 % 74, 2 + star % 3 * 2.5f * x / 300, Color.White.Fade(0.2f + 0.7f * x / 300));
        }
    }

    private static void Gold(Painter painter)
    {
        painter.Fill(Shape("M250 0 H284 L244 100 H210 Z M294 0 H304 L264 100 H254 Z"), Color.White.Fade(0.2f));
        painter.Solid(Paths.Polygon(320, 74, 312, 34, 331, 50, 345, 24, 359, 50, 378, 34, 370, 74), "FFFBE0", "FFD24A", edge: 2.6f);
        painter.Circle(345, 62, 5, Color.Hex("E5324A"));
        painter.Sparkle(304, 24, 11, Color.White);
    }
}
