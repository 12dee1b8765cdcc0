/*
 * Paints the eight portraits that players can choose from, each as a delegate that draws vector
 * shapes into a 100 by 100 box. Framed wraps a subject method in a shared frame, clips the subject
 * to the picture area and draws the dark outline last. ProfileSprites turns the delegates into
 * atlas recipes, which set the real size. Shapes are painted from back to front, so the order of
 * statements decides what covers what. Transforms and clips last until their using scope ends, and
 * later shapes must stay inside or outside that scope accordingly.
 */
using Talvo.Art.Painting;
using Talvo.Art.Screen.Illustrations;
using static Talvo.Art.Screen.Icons.IconStyle;

namespace Talvo.Art.Screen.Profile;

/// <summary>The players' icons: framed portraits, each in a 100 by 100 box.</summary>
internal static class Avatars
{
    /// <summary>
    /// The position determines the sprite's name: ProfileSprites calls the first entry "avatar 1".
    /// Reordering or inserting entries therefore changes the picture behind an existing number; new
    /// ones belong at the end.
    /// </summary>
    public static Action<Painter>[] All =>
        [
            Framed(Hat, "A8ECFF", "2C84F0"),
            Framed(Glasses, "FFD0E4", "F0508E"),
            Framed(Pigeon, "B8FFD8", "1EB088"),
            Framed(Umbrella, "8C9CE8", "34409A"),
            Framed(Suitcase, "FFE0A0", "F5842A"),
            Framed(Map, "8CF0F0", "1590C0"),
            Framed(Badge, "34488E", "0E1640"),
            Framed(Star, "D8A0FF", "6A26D9"),
        ];

    /// <summary>
    /// Only builds a delegate; the colours are parsed and the shapes painted when the atlas invokes
    /// it. The two hex colours are the upper and lower ends of the background.
    /// </summary>
    private static Action<Painter> Framed(Action<Painter> subject, string top, string bottom) =>
        painter =>
        {
            // The picture lies 4.5 units inside the white frame, 6 against 1.5, and repeats its
            // cut upper right corner.
            var picture = Shape("M16 6 H77 L94 23 V84 Q94 94 84 94 H16 Q6 94 6 84 V16 Q6 6 16 6 Z");
            painter.Solid(
                Shape("M15 1.5 H79 L98.5 21 V85 Q98.5 98.5 85 98.5 H15 Q1.5 98.5 1.5 85 V15 Q1.5 1.5 15 1.5 Z"),
                "FFFFFF",
                "B4C6F2",
                edge: 2.4f
            );
            // Subjects may paint past the picture, such as shoulders that end at y = 104; the clip
            // cuts them off at 94.
            using (painter.Clip(picture))
            {
                painter.Fill(picture, Brush.Vertical(Color.Hex(top), Color.Hex(bottom)));
                // The corners are about 62 units from the centre, so a star of radius 190 shows no
                // tips, only rays that run off the picture.
                painter.Fill(Paths.Star(50, 50, outer: 190, inner: 22, points: 12), Color.White.Fade(0.13f));
                subject(painter);
            }
            // Follows the clip's scope, so that the line is not cut in half and covers the
            // subject's edge.
            painter.Outline(picture, Ink, 1.8f);
        };

    private static void Hat(Painter painter)
    {
        // Shrinks the illustration's box to x 4 to 96 and y 7 to 99, until the method returns.
        using var _ = painter.Placed(x: 4, y: 7, size: 92);
        AgencyIllustrations.Spy(painter);
    }

    /// <summary>A woman with a bob and oversized sunglasses.</summary>
    private static void Glasses(Painter painter)
    {
        // The back of the hair comes first, because the shoulders and the face must cover its
        // middle. The fringe is a separate shape, painted after the face.
        painter.Solid(Shape("M19 70 Q10 12 50 12 Q90 12 81 70 Q50 84 19 70 Z"), "FF9A4A", "C8401E");
        painter.Solid(Shape("M12 104 Q14 84 38 82 V72 H62 V82 Q86 84 88 104 Z"), "4A3E88", "261E56");
        painter.Solid(Shape("M28 42 Q28 22 50 22 Q72 22 72 42 Q72 74 50 79 Q28 74 28 42 Z"), "FFE2C0", "F8B48A");
        painter.Solid(Shape("M25 46 Q22 17 52 17 Q78 17 75 44 Q52 42 40 28 Q35 41 25 46 Z"), "FFA85A", "E0582A", edge: 1.6f);
        painter.Sunglasses(50, 52, width: 58);
        painter.Fill(Shape("M42 68 Q47 64 50 66.5 Q53 64 58 67 Q51 76 42 68 Z"), Color.Hex("E0244E"));
        foreach (var x in (ReadOnlySpan<float>)[28, 72])
            painter.Solid(Paths.Disc(x, 69, 3.2f), "FFFFFF", "C9D8FA", edge: 1.2f);
        painter.Sparkle(77, 44, 7, Color.White);
    }

    /// <summary>A pigeon with a hat and a bow tie.</summary>
    private static void Pigeon(Painter painter)
    {
        var bust = Shape("M12 104 Q10 72 27 62 Q22 26 49 25 Q73 25 73 50 V64 Q82 86 72 104 Z");
        painter.Solid(Shape("M70 47 Q84 49 90 59 Q80 64 70 63 Z"), "FFC45A", "F08A1E");
        painter.Solid(bust, "F4F8FF", "94A8DC");
        // The collar band is drawn wider than the neck, and the clip gives it the outline of the
        // bust.
        using (painter.Clip(bust))
            painter.Fill(Shape("M10 64 Q46 82 86 64 V78 Q46 96 4 78 Z"), Brush.Horizontal(Color.Hex("9A5CE0"), Color.Hex("35D0B0")));
        painter.Solid(Shape("M58 81 L45 73 V90 Z M58 81 L72 73 V90 Z"), "FF7A66", "D82A44", edge: 1.6f);
        painter.Solid(Paths.Disc(58, 81, 3.4f), "FF7A66", "D82A44", edge: 1.4f);
        painter.Solid(Paths.Disc(55, 50, 9.5f), "FFFFFF", "FFFFFF", edge: 1.6f);
        painter.Circle(58, 52, 5, Ink);
        painter.Circle(60, 50, 1.7f, Color.White);
        painter.Stroke(Shape("M44 42 L66 46"), Ink, 3.6f);
        // Both transforms last until the end of the method, so the hat must be painted last. The
        // hat is first scaled to 70 units and moved to (12, 6), then tilted counterclockwise
        // around (48, 30).
        using var tilt = painter.Rotated(-10, 48, 30);
        using var _ = painter.Placed(x: 12, y: 6, size: 70);
        AgencyIllustrations.Hat(painter);
    }

    /// <summary>A spy who hides from the rain.</summary>
    private static void Umbrella(Painter painter)
    {
        // Scatters the drops without a random generator, so each run gives the same rain. Since 37
        // and 90 share no factor, and neither do 53 and 84, no two drops share an x or a y. Drop 3
        // starts at x = 8 + 111 % 90 = 29 and y = 6 + 159 % 84 = 81.
        for (var drop = 0; drop < 22; drop++)
            painter.Stroke(Shape($"M{8 + drop * 37 % 90} {6 + drop * 53 % 84} l-2.5 7"), Color.Hex("CFE8FF").Fade(0.7f), 1.4f);
        painter.Solid(Shape("M18 104 Q20 82 40 80 H60 Q80 82 82 104 Z"), "F5D49A", "C8964E");
        painter.Solid(Shape("M33 44 H67 V62 Q66 80 50 82 Q34 80 33 62 Z"), "F0B890", "FFD9B0");
        // One half of the collar is described and mirrored at x = 50, so its outer edge at 28 also
        // appears at 72.
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            using (painter.Mirrored(side, 50))
                painter.Solid(Shape("M28 68 L50 80 V102 L24 84 Z"), "FFE6B4", "D8A860", edge: 1.8f);
        painter.Sunglasses(50, 63, width: 34);

        // Tilts only the umbrella; the spy above is already painted and stays upright.
        using var _ = painter.Rotated(-8, 50, 50);
        var canopy = Shape("M9 53 Q12 16 50 15 Q88 16 91 53 Q80 45 70 53 Q60 45 50 53 Q40 45 30 53 Q20 45 9 53 Z");
        painter.Rod(Shape("M50 16 V10"), "FFD24A", 2.4f, 1.6f);
        painter.Solid(canopy, "FF7A66", "D82A44");
        // The white panels reach down to y = 56, and the clip trims them to the scalloped hem.
        // They cover the second and fourth quarter, which leaves red between them.
        using (painter.Clip(canopy))
            painter.Fill(Shape("M50 15 Q32 26 30 56 H50 Z M50 15 Q68 26 70 56 H95 Q92 16 50 15 Z"), Color.White.Fade(0.85f));
    }

    /// <summary>A suitcase with somebody inside.</summary>
    private static void Suitcase(Painter painter)
    {
        painter.Oval(50, 86, 38, 4.5f, Ink.Fade(0.3f));
        // The dark inside fills the gap between base and lid. It extends beneath both, so that no
        // background shows through when the lid is tilted.
        painter.Box(17, 38, 66, 26, Ink);
        foreach (var x in (ReadOnlySpan<float>)[40, 59])
        {
            painter.Oval(x, 52, 7, 6.5f, Color.White);
            // Pupils sit right of the eyes' centres, which makes the stowaway glance sideways.
            painter.Circle(x + 2.6f, 53, 3.2f, Ink);
        }
        painter.Solid(Paths.RoundedBox(14, 60, 72, 25, 5), "A8622E", "6A3418");
        foreach (var x in (ReadOnlySpan<float>)[24, 67])
            painter.Solid(Paths.RoundedBox(x, 59, 9, 10, 2), "FFF0A0", "FFAE1C", edge: 1.4f);
        painter.Solid(Paths.Star(50, 73, 7, 3.4f), "8CF0FF", "2C9CF0", edge: 1.1f);

        // Turns the handle, lid and straps around the left end, like a hinge. The lid's lower
        // right corner rises by about 7.5 units, which opens the gap for the eyes.
        using var _ = painter.Rotated(-6, 14, 46);
        painter.Rod(Shape("M39 31 V24 Q39 20 43 20 H57 Q61 20 61 24 V31"), "FFD24A", 3.6f, 2);
        painter.Solid(Paths.RoundedBox(14, 30, 72, 17, 5), "D08444", "96522A");
        foreach (var x in (ReadOnlySpan<float>)[25, 68])
            painter.Box(x, 31, 7, 16, Color.Hex("5A2A14"));
    }

    /// <summary>A folded map whose cross lies under a magnifying glass.</summary>
    private static void Map(Painter painter)
    {
        // The upper and lower edges zigzag at x = 37 and 61, the folds. The translucent box below
        // shades the panel between them, from 37 to 37 + 24.
        var sheet = Paths.Polygon(13, 24, 37, 16, 61, 25, 85, 18, 85, 74, 61, 82, 37, 73, 13, 81);
        painter.Solid(sheet, "FFF6DC", "F0D49A");
        using (painter.Clip(sheet))
        {
            painter.Fill(Shape("M10 20 H52 Q50 34 36 36 Q30 50 10 46 Z M50 90 Q52 70 68 68 Q74 56 90 60 V90 Z"), Color.Hex("8CD88A"));
            painter.Box(37, 10, 24, 80, Color.Hex("A8742A").Fade(0.22f));
        }
        painter.Stroke(Shape("M21 70 Q24 52 33 58 T46 52"), Color.Hex("D82A44"), 2.6f, 2.5f, 4.5f);
        // The handle precedes the lens, so that the rim covers the joint. The cross is painted
        // over the pale glass to look clear, while the map beneath is veiled.
        painter.Rod(Shape("M71 62 L84 84"), "8A4526", 6, 2);
        painter.Circle(60, 45, 19, Color.Hex("E4FAFF").Fade(0.85f));
        painter.Rod(Shape("M53 38 L67 52 M67 38 L53 52"), "F0384A", 5, 1.2f);
        painter.Rod(Paths.Disc(60, 45, 19), "FFD24A", 4, 1.8f);
        painter.Highlight(60, 45, 14, 1.8f, 0.9f);
    }

    /// <summary>The agency's badge, glowing in the dark.</summary>
    private static void Badge(Painter painter)
    {
        // The glow fades to nothing at its edge and must come first, behind the shield.
        painter.Circle(50, 50, 52, Brush.Radial(Color.Hex("FFD24A").Fade(0.85f), Color.Hex("FFD24A").Fade(0)));
        painter.Solid(Shape("M50 13 Q63 23 79 22 V52 Q79 76 50 88 Q21 76 21 52 V22 Q37 23 50 13 Z"), "FFF09A", "F08A12");
        painter.Solid(Paths.Disc(50, 50, 21), "3458C0", "182A6C", edge: 1.6f);
        painter.Solid(Shape("M33 50 Q50 31 67 50 Q50 69 33 50 Z"), "FFFFFF", "DCE5FA", edge: 1.2f);
        painter.Solid(Paths.Disc(50, 50, 7.5f), "7CF4FF", "1A7CE8", edge: 1);
        painter.Circle(50, 50, 3.6f, Ink);
        painter.Circle(52.5f, 47.5f, 1.6f, Color.White);
        painter.Fill(Paths.Star(50, 78, 4.5f, 2), Color.White);
        painter.Sparkle(75, 25, 10, Color.White);
        painter.Sparkle(17, 74, 5, Color.Hex("FFF0A0"));
    }

    /// <summary>A star that wears sunglasses.</summary>
    private static void Star(Painter painter)
    {
        // The scope tilts the star with its glasses and smile as one; the sparkles after it stay
        // upright.
        using (painter.Rotated(-8, 50, 54))
        {
            painter.Solid(Paths.Star(50, 54, 42, 24), "FFF48A", "FF9E14");
            painter.Sunglasses(50, 50, width: 44);
            painter.Solid(Shape("M41 63 Q51 65 61 61 Q58 71 50 71 Q44 70 41 63 Z"), "FFFFFF", "FFFFFF", edge: 1.3f);
        }
        painter.Sparkle(20, 22, 8, Color.White);
        painter.Sparkle(84, 62, 6, Color.White);
        painter.Sparkle(72, 20, 4, Color.Hex("FFF0A0"));
    }
}
