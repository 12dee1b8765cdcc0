/*
 * Draws five cover objects as layered vector shapes, from back to front, so the order of calls
 * decides what hides what. EpisodeCovers.PaintMotif picks one of these methods through an
 * Action<Painter>, having placed the 100 by 100 box on the cover at a size of 390, and adds
 * sparkles on top. The methods do not call one another; they share the gold and gleam colours.
 * Rotations and clips last until their using scope ends, so moving a call across such a scope
 * changes its tilt or its limits.
 */
using SkiaSharp;
using Talvo.Art.Painting;
using static Talvo.Art.Screen.Icons.IconStyle;

namespace Talvo.Art.Screen.Missions;

/// <summary>The objects on the episode covers, each in a 100 by 100 box.</summary>
internal static class CoverMotifs
{
    private const string GoldTop = "FFE872";
    private const string GoldBottom = "F0940E";

    private static readonly Color Gleam = Color.White.Fade(0.55f);
    private static readonly Color GoldShade = Color.Hex("B85A08");

    /// <summary>A bath plug on its chain, above a whirlpool.</summary>
    public static void Plug(Painter painter)
    {
        painter.Solid(Paths.Oval(50, 85, 45, 13), "7FE8FA", "1E86E0");
        painter.Oval(50, 86, 15, 4.5f, Color.Hex("12388E"));
        painter.Stroke(Shape("M13 86 Q22 76 52 76 Q78 77 77 86 Q73 93 50 93 Q28 92 28 86 Q32 80 50 80"), Color.White.Fade(0.8f), 1.6f);
        // The path starts with absolute coordinates and goes on with relative ones, so one drop
        // serves all three places. The numbers are whole, which keeps the culture's decimal
        // separator out of the text.
        foreach (var (x, y) in (ReadOnlySpan<(float, float)>)[(12, 62), (86, 66), (93, 52)])
            painter.Solid(Shape($"M{x} {y - 6} q7 9 0 10 q-7 -1 0 -10 Z"), "D8FBFF", "3AB4F0", edge: 1.2f);

        // Tilts everything below, the stopper and its chain, while the water above stays level.
        using var _ = painter.Rotated(-14, 50, 50);
        var stopper = Shape("M19 42 L27 64 Q50 76 73 64 L81 42 Z");
        painter.Solid(stopper, "E5324A", "9E1230");
        painter.Stroke(Shape("M27 55 L30 62"), Gleam, 2.4f);
        // The rim covers the straight upper edge of the stopper at y = 42, so it has to follow the
        // body.
        painter.Solid(Paths.Oval(50, 41, 33, 12), "FF9A86", "F0404E");
        painter.Solid(Paths.Oval(50, 39, 13, 5), GoldTop, GoldBottom, edge: 1.5f);
        painter.Rod(Paths.Oval(50, 29, 7.5f, 9), "FFD24A", 3, 1.6f);
        // The first ball hides the top of the ring at y = 20, which makes the chain look attached.
        foreach (var (x, y) in (ReadOnlySpan<(float, float)>)[(52, 18), (56, 11.5f), (62, 7), (69, 5.5f), (76, 7.5f)])
            painter.Solid(Paths.Disc(x, y, 3), "FFFFFF", "9DB4E6", edge: 1.2f);
    }

    /// <summary>A sealed folder that floats on a wave.</summary>
    public static void File(Painter painter)
    {
        // The scope ends before the wave, so folder and paper tilt but the water does not.
        using (painter.Rotated(-10, 50, 50))
        {
            painter.Solid(Shape("M12 80 V20 Q12 16 16 16 H38 L44 23 H84 Q88 23 88 27 V80 Z"), "E8A040", "B86A20");
            // Adds to the outer rotation: the paper ends up at -3 degrees against -10 for the
            // folder.
            using (painter.Rotated(7, 50, 50))
            {
                painter.Solid(Paths.Box(24, 14, 54, 50), "FFFFFF", "DCE5FA", edge: 1.4f);
                painter.Box(30, 20, 26, 3.5f, Ink, 1);
                painter.Box(30, 27, 42, 2.5f, Color.Hex("6F8ACD"), 1);
            }

            // The front flap starts at y = 35 and hides the lower part of the paper, whose two
            // text lines end above it.
            painter.Solid(Shape("M8 39 Q8 35 12 35 H88 Q92 35 92 39 L88 82 H12 Z"), "FFDE8A", "F0A840");
            var stamp = Color.Hex("E02C48");
            painter.Outline(Paths.Disc(50, 56, 14), stamp, 2.4f);
            painter.Sunglasses(50, 56, 20);
        }

        // Comes after the folder and covers its lower edge, so that the folder seems to sit in the
        // water.
        painter.Solid(
            Shape("M2 80 Q10 70 18 78 Q27 86 35 78 Q43 70 51 78 Q59 86 67 78 Q75 69 83 76 Q91 82 98 74 Q96 97 50 97 Q6 97 2 80 Z"),
            "7FE8FA",
            "1E6FD8"
        );
        painter.Stroke(Shape("M22 88 q6 3 12 0 M58 90 q7 3 14 -1"), Gleam, 1.8f);
    }

    /// <summary>A golden statuette with a feather crown and emerald eyes.</summary>
    public static void Idol(Painter painter)
    {
        // Gives angles of -54, -27, 0, 27 and 54 degrees around a point inside the head, which is
        // painted later and hides the feather bases. The remainder of -1 is -1 in C#, not 0, so
        // both odd feathers turn red.
        for (var feather = -2; feather <= 2; feather++)
            using (painter.Rotated(feather * 27, 50, 42))
                painter.Solid(
                    Shape("M50 2 Q61 14 55 30 H45 Q39 14 50 2 Z"),
                    feather % 2 == 0 ? "7BEBA0" : "FF8A72",
                    feather % 2 == 0 ? "14A070" : "DC2444",
                    edge: 1.8f
                );
        painter.Solid(Paths.RoundedBox(24, 87, 52, 10, 3), "B8C4DC", "66749F");
        painter.Solid(Shape("M36 62 H64 Q74 74 68 88 H32 Q26 74 36 62 Z"), "FFC83A", "D87A0A");
        painter.Stroke(Shape("M36 71 Q38 79 44 79 M64 71 Q62 79 56 79"), GoldShade, 1.8f);
        painter.Solid(Paths.Polygon(50, 71, 56, 78, 50, 85, 44, 78), "FF8A72", "DC2444", edge: 1.3f);
        // The ears mirror each other around x = 50. The head starts at x = 27 and covers their
        // inner part, but leaves the green studs, which end at 26.8, in view.
        foreach (var x in (ReadOnlySpan<float>)[24, 76])
        {
            painter.Solid(Paths.Disc(x, 49, 7), GoldTop, GoldBottom);
            painter.Circle(x, 49, 2.8f, Color.Hex("14A070"));
        }

        painter.Solid(Paths.RoundedBox(27, 26, 46, 41, 12), GoldTop, GoldBottom);
        painter.Solid(Paths.RoundedBox(25, 24, 50, 9, 3), "FFD24A", "D87A0A", edge: 1.6f);
        foreach (var x in (ReadOnlySpan<float>)[39.5f, 60.5f])
        {
            painter.Solid(Paths.Disc(x, 43, 5), "9CFFC8", "0E9A5E", edge: 1.4f);
            // The highlight is shifted to the upper left in both eyes rather than mirrored, so the
            // light comes from one side.
            painter.Circle(x - 1.5f, 41.5f, 1.4f, Color.White);
        }

        painter.Fill(Paths.Polygon(50, 43, 54, 53, 46, 53), GoldShade);
        painter.Solid(Paths.RoundedBox(38, 56, 24, 6, 3), "FFFFFF", "F0E0B8", edge: 1.3f);
        // The strokes cut the mouth, from x = 38 to 62, into four teeth of 6 units.
        painter.Stroke(Shape("M44 56 V62 M50 56 V62 M56 56 V62"), Ink, 0.9f);
    }

    /// <summary>A feathered ball mask on a stick.</summary>
    public static void Mask(Painter painter)
    {
        using var _ = painter.Rotated(-8, 50, 50);
        // The stick comes first, so the face hides its upper end, which lies just outside the
        // right eye hole.
        painter.Rod(Shape("M84 58 L78 98"), "FFD24A", 3, 1.8f);
        foreach (
            var (degrees, top, bottom) in (ReadOnlySpan<(float, string, string)>)
                [(-32, "7FE8FA", "1E86E0"), (32, "7FE8FA", "1E86E0"), (0, "FFA8D0", "E0408E")]
        )
            using (painter.Rotated(degrees, 50, 52))
            {
                painter.Solid(Shape("M50 2 Q68 22 53 50 H47 Q32 22 50 2 Z"), top, bottom, edge: 1.8f);
                painter.Stroke(Shape("M50 12 V46 M50 24 l5 -5 M50 24 l-5 -5 M50 33 l6 -6 M50 33 l-6 -6"), Gleam, 1.1f);
            }

        var eyes = Shape("M19 55 Q33 49 42 62 Q26 69 19 55 Z M81 55 Q67 49 58 62 Q74 69 81 55 Z");
        var face = Shape("M3 38 Q16 46 30 43 Q42 41 50 47 Q58 41 70 43 Q84 46 97 38 Q97 78 70 78 Q58 78 50 69 Q42 78 30 78 Q3 78 3 38 Z");
        // Subtracting the eyes makes real holes, through which whatever was painted before remains
        // visible.
        painter.Solid(face.Op(eyes, SKPathOp.Difference), "C592FF", "6A26D9");
        painter.Stroke(Shape("M9 48 Q11 73 30 73 Q41 73 47 65 M91 48 Q89 73 70 73 Q59 73 53 65"), ScreenColors.Gold, 2, 0.1f, 3.6f);
        painter.Solid(Paths.Polygon(50, 38, 57, 47, 50, 57, 43, 47), GoldTop, GoldBottom, edge: 1.5f);
    }

    /// <summary>A swinging church bell.</summary>
    public static void Bell(Painter painter)
    {
        // The swing marks precede the rotation, so they stay upright beside the tilted bell.
        painter.Stroke(
            Shape("M13 36 Q6 48 9 61 M5 33 Q-3 48 1 65 M85 44 Q93 54 93 66 M93 39 Q102 52 101 68"),
            Color.White.Fade(0.85f),
            2.2f
        );
        using var _ = painter.Rotated(14, 50, 45);
        painter.Rod(Paths.Disc(50, 12, 6), "E8A030", 3.5f, 2);
        // This dark oval is the mouth of the bell. The body painted over it has a lower edge that
        // rises from y = 78 at the sides to 73 in the middle, which leaves the opening and the
        // clapper visible below.
        painter.Solid(Paths.Oval(50, 77, 34, 8), "8A4208", "5A2A08");
        painter.Solid(Paths.Disc(58, 84, 7.5f), "FFD24A", "C8700A");
        var body = Shape("M50 16 Q73 16 74 44 Q75 64 85 72 V78 Q50 68 15 78 V72 Q25 64 26 44 Q27 16 50 16 Z");
        painter.Solid(body, GoldTop, GoldBottom);
        // Keeps the shade and the bands, whose paths run past the sides, on the metal. At the end
        // of the method the clip is released before the rotation, in reverse order of creation.
        using var clip = painter.Clip(body);
        painter.Fill(Shape("M60 14 Q68 40 68 80 H90 V14 Z"), GoldShade.Fade(0.3f));
        painter.Stroke(Shape("M24 34 Q50 27 76 34 M18 66 Q50 57 82 66"), GoldShade, 1.8f);
        painter.Stroke(Shape("M35 38 Q34 50 31 57"), Gleam, 3.2f);
        painter.Fill(Paths.Star(51, 46, 9, 4.2f), GoldShade);
    }
}
