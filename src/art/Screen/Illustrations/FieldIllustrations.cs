/*
 * Paints single pictures with no state kept between calls. IllustrationRecipes hands the public
 * methods on as delegates and scales the canvas before it calls them, so the coordinates here stay
 * in drawing units whatever the final size. Shapes are layered from back to front: a later call
 * covers an earlier one, so the order of the statements is part of the picture. Clips, mirrors and
 * rotations last only as long as their using scope. Radar and RadarSweep have to agree on centre
 * and radius, and both stars go through FacetedStar.
 */
using SkiaSharp;
using Talvo.Art.Painting;
using static Talvo.Art.Screen.Icons.IconStyle;

namespace Talvo.Art.Screen.Illustrations;

/// <summary>Illustrations for runs and tutorials, each in a 100 by 100 box.</summary>
internal static class FieldIllustrations
{
    private static readonly Color Phosphor = Color.Hex("4CF5D0");

    public static void DrainedBolt(Painter painter)
    {
        var bolt = Paths.Polygon(44, 4, 74, 4, 59, 37, 82, 37, 36, 97, 45, 57, 20, 57);
        painter.Solid(bolt, "8496CC", "46568E");
        // The shade, the remaining charge and the crack run past the bolt's outline and rely on
        // this clip. The charge reaches up to about y 70, so roughly the lowest 27 of the bolt's
        // 93 units are filled. The warning badge comes after the scope because it must overlap the
        // edge.
        using (painter.Clip(bolt))
        {
            painter.Fill(Shape("M62 4 L47 43 H68 L36 97 H90 V4 Z"), Ink.Fade(0.2f));
            painter.Fill(Shape("M20 73 Q36 68 46 72 T74 70 V100 H20 Z"), Brush.Vertical(Color.Hex("FFF07A"), Color.Hex("FF9A0E")));
            painter.Stroke(Shape("M30 28 L43 31 L46 24 L53 29"), Ink, 1.5f);
        }
        painter.Solid(Paths.Disc(76, 74, 14), "FF8070", "DC2444");
        painter.Stroke(Shape("M76 66 V75"), Color.White, 5);
        painter.Circle(76, 82.5f, 2.8f, Color.White);
    }

    public static void Radar(Painter painter)
    {
        painter.Solid(Paths.Disc(50, 50, 47), "DCE6FF", "5E78BE");
        painter.Circle(50, 50, 41.5f, Ink);
        painter.Circle(50, 50, 40, Brush.Radial(Color.Hex("146A74"), Color.Hex("0A2C48")));
        foreach (var radius in (ReadOnlySpan<float>)[12, 24, 36])
            painter.Outline(Paths.Disc(50, 50, radius), Phosphor.Fade(0.5f), 1);
        painter.Stroke(Shape("M50 11 V89 M11 50 H89"), Phosphor.Fade(0.5f), 1);
        foreach (var (x, y) in (ReadOnlySpan<(float, float)>)[(67, 30), (31, 60), (60, 74)])
        {
            painter.Circle(x, y, 7, Brush.Radial(Phosphor.Fade(0.8f), Phosphor.Fade(0)));
            painter.Circle(x, y, 2.2f, Color.White);
        }
        // Puts a screw on each diagonal, at 45, 135, 225 and 315 degrees. Each is 50 - 5.8 = 44.2
        // from the centre, midway along the visible rim between the radii 41.5 and 47.
        for (var screw = 0; screw < 4; screw++)
            using (painter.Rotated(45 + screw * 90, 50, 50))
                painter.Circle(50, 5.8f, 1.3f, Ink.Fade(0.7f));
    }

    /// <summary>The beam that rotates clockwise over the radar.</summary>
    public static void RadarSweep(Painter painter)
    {
        // A sweep gradient starts at three o'clock and runs clockwise. It stays transparent up to
        // 0.7 of the turn (252 degrees), then rises to full strength at 360 degrees, exactly where
        // the bright line is drawn. The glow therefore trails the line when the sprite turns
        // clockwise. The radius of 40 matches the screen in Radar.
        using var shader = SKShader.CreateSweepGradient(new(50, 50), [Phosphor.Fade(0).ToSkia(), Phosphor.Fade(0.75f).ToSkia()], [0.7f, 1]);
        using var paint = new SKPaint { IsAntialias = true, Shader = shader };
        painter.Canvas.DrawCircle(50, 50, 40, paint);
        painter.Stroke(Shape("M50 50 H89"), Phosphor.Lighter(0.6f), 1.8f);
        painter.Circle(50, 50, 3, Color.White);
    }

    /// <summary>Seen from above, flying upwards.</summary>
    public static void Plane(Painter painter)
    {
        // Only the right half is described, and mirroring about x = 50 gives the left. The mirror
        // is disposed at the end of each pass, so the two sides don't add up. The pod comes before
        // the wing, which leaves only its front end showing.
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            using var _ = painter.Mirrored(side, 50);
            painter.Solid(Paths.RoundedBox(65, 36, 7.5f, 16, 3.4f), "9DB4E6", "4A63A6", edge: 1.8f);
            painter.Solid(Shape("M52 76 L71 89 V95 L50 90 Z"), "FF8070", "D82A44");
            var wing = Shape("M54 33 L94 60 Q96 62 96 69 L54 56 Z");
            painter.Solid(wing, "FFFFFF", "A9BCE6");
            using (painter.Clip(wing))
                painter.Box(85, 50, 12, 22, Color.Hex("F0404E"));
        }
        // Painted after the wings to hide their roots: they start at x 54, inside the body's half
        // that reaches 58.5.
        var fuselage = Shape("M50 3 Q58.5 8 58.5 26 V62 Q57 84 50 95 Q43 84 41.5 62 V26 Q41.5 8 50 3 Z");
        painter.Solid(fuselage, "FFFFFF", "C9D8FA");
        using (painter.Clip(fuselage))
            painter.Box(54, 0, 8, 100, Color.Hex("6F8ACD").Fade(0.3f));
        painter.Fill(Shape("M44.5 19 Q50 9 55.5 19 L55 22 Q50 18 45 22 Z"), Color.Hex("1E5AD0"));
        painter.Stroke(Shape("M50 75 V90"), Color.Hex("E5324A"), 2.4f);
        painter.Fill(Paths.Star(50, 46, 5.5f, 2.5f), Color.Hex("2C6DF2"));
    }

    public static void Star(Painter painter) => FacetedStar(painter, "FFF29A", "FFB41E", shade: Color.Hex("E06A00").Fade(0.38f));

    public static void EmptyStar(Painter painter) => FacetedStar(painter, "3A4F92", "2A3A74", shade: Ink.Fade(0.28f));

    /// <summary>The fingertip is at (41, 3).</summary>
    public static void Glove(Painter painter)
    {
        painter.Solid(Shape(PointingHand), "FFFFFF", "D3DEF8", edge: 3);
        painter.Stroke(Shape(KnuckleLines), Ink, 2.2f);
        painter.Stroke(Shape("M49 64 L50 76 M58 64 V76 M67 64 L66 76"), Color.Hex("9DB0E0"), 2);
        painter.Solid(Paths.RoundedBox(33, 84, 48, 13, 4), "4F76E0", "22357E", edge: 3);
        painter.Solid(Paths.Disc(71, 90.5f, 2.8f), "FFF0A0", "FFAE1C", edge: 0.7f);
    }

    /// <summary>Points upwards.</summary>
    public static void SwipeArrow(Painter painter)
    {
        painter.Solid(Shape("M50 3 L79 36 Q80 39 76 39 H62 V62 H38 V39 H24 Q20 39 21 36 Z"), "FFF29A", "FFAE1C");
        // The two bars continue the shaft, which also spans x 38 to 62. Both gaps are 7 high (62
        // to 69 and 79 to 86), while the bars shrink from 10 to 5.
        painter.Solid(Paths.RoundedBox(38, 69, 24, 10, 1.5f), "FFC83A", "FFA41C");
        painter.Solid(Paths.RoundedBox(38, 86, 24, 5, 1.5f), "FFB428", "FF9A1C");
        painter.Stroke(Shape("M31 33 L49 12"), Color.White.Fade(0.8f), 2.2f);
    }

    /// <summary>The speedometer of the car. Its needle slides along the horizontal scale.</summary>
    public static void Dial(Painter painter)
    {
        painter.Solid(Paths.Disc(50, 50, 47), "DCE6FF", "5E78BE");
        painter.Circle(50, 50, 43, Ink);
        painter.Circle(50, 50, 41.5f, Brush.Vertical(Color.Hex("2C468F"), Color.Hex("111C46")));
        // Seventeen ticks from -92 to 92 degrees, with the even ones longer. The test against 0
        // also works for negative ticks, because -7 % 2 is -1 in C#.
        for (var tick = -8; tick <= 8; tick++)
            using (painter.Rotated(tick * 11.5f, 50, 50))
                painter.Box(49.4f, 11, 1.2f, tick % 2 == 0 ? 5 : 2.8f, Color.Hex("B7C7F5"), 0.6f);
        painter.Box(20, 64, 60, 11, Ink, 5.5f);
        painter.Box(
            22,
            66,
            56,
            7,
            Brush.Horizontal(Color.Hex("35E0F2"), Color.Hex("7BEB72"), Color.Hex("FFCB3A"), Color.Hex("FF4A4E")),
            3.5f
        );
        // Seven separators cut the 56 wide scale into eight parts of 7. Each is 0.8 wide and
        // starts 0.4 early to be centred on its boundary: the first covers 28.6 to 29.4, around 22
        // + 7 = 29.
        for (var gap = 1; gap < 8; gap++)
            painter.Box(21.6f + gap * 7, 66, 0.8f, 7, Ink);
    }

    private static void FacetedStar(Painter painter, string top, string bottom, Color shade)
    {
        // Lower than the middle of the box because a five-pointed star reaches further up than
        // down: with radius 48 it spans about y 6 to 93.
        const float centerY = 54;
        var star = Paths.Star(50, centerY, 48, 25);
        painter.Solid(star, top, bottom, edge: 3.2f);
        // Shades one half of each point with a triangle from the centre to the tip and the next
        // inner corner. That corner follows from the inner radius: 25 × sin 36° = 14.7 and 25 ×
        // cos 36° = 20.2. Change these numbers together with the radii, or the facets leave the
        // outline.
        for (var point = 0; point < 5; point++)
            using (painter.Rotated(point * 72, 50, centerY))
                painter.Fill(Paths.Polygon(50, centerY, 50, centerY - 48, 64.7f, centerY - 20.2f), shade);
    }
}
