/*
 * Paints the insignia and the logo by stacking shapes from back to front. Spy and Hat are building
 * blocks: Seal places Spy in its centre, Spy finishes with Hat, and Logo puts the same Hat on its
 * last letter. Rotated, Placed, Mirrored and Clip return scopes, and what is painted inside one is
 * moved or trimmed by it, so the nesting matters as much as the order. Laurels repeats Leaf along
 * a measured curve.
 */
using SkiaSharp;
using Talvo.Art.Fonts;
using Talvo.Art.Painting;
using static Talvo.Art.Screen.Icons.IconStyle;

namespace Talvo.Art.Screen.Illustrations;

/// <summary>The agency's insignia and the game's logo. Each is drawn 100 high.</summary>
internal static class AgencyIllustrations
{
    private const string HatCrown = "M27 36 L32 11 Q34 4 42 7 Q50 11 58 7 Q66 4 68 11 L73 36 Z";
    private const string HatBrim = "M8 37 Q14 30 28 32 Q50 36 72 32 Q86 30 92 37 Q78 45 50 45 Q22 45 8 37 Z";

    private static readonly Color Gold = Color.Hex("FFD24A");

    /// <summary>
    /// Discs of shrinking radius are stacked, so each visible ring is what the next disc leaves
    /// uncovered.
    /// </summary>
    public static void Seal(Painter painter)
    {
        painter.Solid(Paths.Star(50, 50, 48, 44.5f, points: 28), "FFEC8A", "E88A0E", edge: 2);
        painter.Circle(50, 50, 41, Ink);
        painter.Circle(50, 50, 39.8f, Brush.Vertical(Color.Hex("3458C0"), Color.Hex("182A6C")));
        // 40 marks at 9 degrees make a full circle. Marks 0, 10, 20 and 30 are triangles at the
        // quarter turns; the others are thin bars.
        for (var tick = 0; tick < 40; tick++)
            using (painter.Rotated(tick * 9, 50, 50))
                painter.Fill(tick % 10 == 0 ? Paths.Polygon(46, 11, 54, 11, 50, 19) : Paths.Box(49.6f, 12.6f, 0.8f, 3.6f), Gold);
        painter.Circle(50, 50, 31.6f, Gold);
        painter.Circle(50, 50, 30, Ink);
        // The clip's radius of 29 leaves a dark ring 1 wide. It is also needed to trim the coat,
        // whose hem lands at y 22 + 0.6 * 104 = 84.4, while the disc ends at 79.
        using (painter.Clip(Paths.Disc(50, 50, 29)))
        {
            painter.Circle(50, 50, 30, Brush.Vertical(Color.Hex("C8F4FF"), Color.Hex("3CA4F5")));
            using (painter.Placed(x: 20, y: 22, size: 60))
                Spy(painter);
        }
        painter.Highlight(50, 50, 43, 1.2f, 0.7f);
    }

    /// <summary>An anonymous agent in hat, sunglasses and trench coat.</summary>
    public static void Spy(Painter painter)
    {
        painter.Solid(Shape("M4 104 Q6 80 30 76 H70 Q94 80 96 104 Z"), "3A58B0", "22357E", edge: 2.6f);
        painter.Fill(Paths.Polygon(36, 74, 64, 74, 50, 104), Color.White);
        painter.Fill(Paths.Polygon(46, 80, 54, 80, 56, 98, 50, 106, 44, 98), Color.Hex("FF4A4E"));
        painter.Solid(Shape("M29 38 H71 Q72 76 50 79 Q28 76 29 38 Z"), "FFD9B0", "F5A878", edge: 2.6f);
        // One half of the collar is described and painted twice, once mirrored about x 50, so both
        // sides stay alike.
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            using (painter.Mirrored(side, 50))
                painter.Solid(Shape("M25 63 L41 80 L46 102 L28 88 L32 83 L17 78 Z"), "5B7FE6", "2C468F", edge: 2.2f);
        painter.Sunglasses(50, 56, width: 40);
        painter.Stroke(Shape("M44 70 Q52 73 58 68"), Color.Hex("9C3F35"), 2.4f);
        Hat(painter);
    }

    /// <summary>The field is empty, for a number.</summary>
    public static void Shield(Painter painter)
    {
        var rim = Shape("M50 3 Q68 16 89 17 V52 Q89 82 50 97 Q11 82 11 52 V17 Q32 16 50 3 Z");
        var field = Shape("M50 12.5 Q65 22 81.5 24 V52 Q81.5 76 50 88.5 Q18.5 76 18.5 52 V24 Q35 22 50 12.5 Z");
        painter.Solid(rim, "FFEC8A", "F08A12", edge: 2);
        // The right half is shaded before the field is painted. The field then covers the middle,
        // and the shade remains only on the rim.
        using (painter.Clip(rim))
            painter.Box(50, 0, 50, 100, Color.Hex("C46A00").Fade(0.22f));
        // The fill that follows hides the inner half of this line, so 1.2 of its 2.4 stays visible
        // around the field.
        painter.Outline(field, Ink, 2.4f);
        painter.Fill(field, Brush.Vertical(Color.Hex("5484F0"), Color.Hex("1D2F76")));
        using (painter.Clip(field))
        {
            painter.Fill(Shape("M10 10 H80 L10 72 Z"), Color.White.Fade(0.1f));
            // The clip keeps the inner half of this line, a soft shadow 2 wide along the inside of
            // the field.
            painter.Outline(field, Ink.Fade(0.25f), 4);
        }
        painter.Fill(Paths.Star(50, 24, 5, 2.3f), Gold);
        painter.Fill(Shape("M38 74 L50 80 L62 74 V77.5 L50 83.5 L38 77.5 Z"), Gold);
        painter.Sparkle(85, 19, 7, Color.White);
    }

    /// <summary>A wreath 150 wide that is open at the top.</summary>
    public static void Laurels(Painter painter)
    {
        const int pairs = 8;
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            // The right branch is described once, and mirroring about x 75, half of the width of
            // 150, gives the left one.
            using var _ = painter.Mirrored(side, 75);
            var stem = Shape("M70 95 C112 90 146 58 124 17");
            using var measure = new SKPathMeasure(stem);
            painter.Rod(stem, "E89A14", 1.8f, 1.3f);
            // Runs from the tip down to the base, so lower and larger leaves overlap those above
            // them.
            for (var pair = pairs; pair > 0; pair--)
            {
                // The share of the stem goes from 0.2125 for pair 1 to 1 for pair 8, its tip. The
                // factor 0.9f makes the division a float one; pair / pairs alone would give 0
                // below 8.
                measure.GetPositionAndTangent(measure.Length * (0.1f + 0.9f * pair / pairs), out var at, out var tangent);
                var heading = float.RadiansToDegrees(MathF.Atan2(tangent.Y, tangent.X));
                // Leaves shrink towards the tip, from 1.155 at pair 1 to 0.84 at pair 8.
                var size = 1.2f - 0.045f * pair;
                // The tip gets a single leaf along the stem; other pairs get two, turned to either
                // side of its direction.
                foreach (var spread in pair == pairs ? (ReadOnlySpan<float>)[0] : [-42, 34])
                    using (painter.Rotated(heading + spread, at.X, at.Y))
                    using (painter.Placed(at.X, at.Y, size * 100))
                        Leaf(painter);
            }
        }
    }

    /// <summary>The game's name, 229 wide. Its last letter is a gun sight that wears a hat.</summary>
    public static void Logo(Painter painter)
    {
        const float baseline = 80;
        const float sightX = 188;
        const float sightY = 56;
        using var font = new SKFont(InterFamily.Bold, 62);
        using var letters = Union(Glyph('T', 6), Glyph('A', 40), Glyph('L', 88), Glyph('V', 115));
        // Stroking the letters at 3.6 and joining the result with them makes them 1.8 heavier on
        // each side.
        using var fattening = new SKPaint
        {
            Style = SKPaintStyle.Stroke,
            StrokeWidth = 3.6f,
            StrokeJoin = SKStrokeJoin.Miter,
            StrokeMiter = 2,
        };
        // The disc stands in as the last letter, so it gets the same layers and gradient as the
        // others.
        using var word = Union(letters, fattening.GetFillPath(letters, resScale: 8), Paths.Disc(sightX, sightY, 26));
        using var tilt = painter.Rotated(-4, 114, 56);
        // Shift and slant apply to everything below, inside the tilt. The slant moves a point by
        // -0.14 * y, which is -7.84 at y 56, and the shift of 9 roughly makes up for it.
        painter.Canvas.Translate(9, -3);
        painter.Canvas.Skew(-0.14f, 0);

        painter.Solid(Shape("M22 95 H200 L192 100 H34 Z"), "FF8070", "D82A44", edge: 2);
        // The band closes the gaps between the letters, so the backing is one solid plate. The
        // visible face uses word, without the band.
        using var plate = Union(word, Paths.Polygon(24, 31.6f, sightX, 31.6f, sightX, baseline, 24, baseline));
        // Four layers from back to front: a light outline, a narrower dark one, the dark plate and
        // the brown sides of the letters. Each has to be narrower than the one before to leave it
        // showing.
        Extrude(plate, shape => painter.Outline(shape, Color.Hex("7CE4FF"), 11));
        Extrude(plate, shape => painter.Outline(shape, Ink, 8));
        Extrude(plate, shape => painter.Fill(shape, Ink));
        Extrude(word, shape => painter.Fill(shape, Color.Hex("B8500A")));
        painter.Fill(word, Brush.Vertical(Color.Hex("FFF8B8"), Color.Hex("FFD83A"), Color.Hex("FF9A14")));
        using (painter.Clip(word))
        {
            painter.Fill(Shape("M0 20 H229 V48 Q114 62 0 54 Z"), Color.White.Fade(0.28f));
            painter.Outline(word, Color.White.Fade(0.55f), 1.6f);
        }

        painter.Circle(sightX, sightY, 15.5f, Ink);
        painter.Circle(sightX, sightY, 13.5f, Brush.Vertical(Color.Hex("9CF0FF"), Color.Hex("1E78E8")));
        painter.Outline(Paths.Disc(sightX, sightY, 7.5f), Color.White, 1.3f);
        // The four hairs end 4.5 short of the centre, which leaves room for the red dot.
        for (var hair = 0; hair < 4; hair++)
            using (painter.Rotated(hair * 90, sightX, sightY))
                painter.Box(sightX - 0.8f, sightY - 13.5f, 1.6f, 9, Color.White);
        painter.Circle(sightX, sightY, 2.4f, Color.Hex("FF3A4A"));
        painter.Sparkle(8, 33, 9, Color.White);
        // The hat is 72 wide and starts 36 left of the sight, so it is centred on it before the
        // turn of 15 degrees.
        using (painter.Rotated(15, sightX, sightY))
        using (painter.Placed(sightX - 36, sightY - 50, 72))
            Hat(painter);

        // The baseline is raised by 1.5 because the thickening lowers the letters' feet by 1.8,
        // which brings them back to about y 80.
        SKPath Glyph(char letter, float x) => font.GetTextPath($"{letter}", new SKPoint(x, baseline - 1.5f));

        void Extrude(SKPath shape, Action<SKPath> paint)
        {
            // Paints 11 copies from 5 down to 0 in steps of 0.5. They merge into a solid side, and
            // the copy at 0 ends up in front. The step of 0.5 is exact in binary, so the loop does
            // reach 0.
            for (var offset = 5f; offset >= 0; offset -= 0.5f)
                using (painter.Placed(0, offset))
                    paint(shape);
        }
    }

    public static void Hat(Painter painter)
    {
        var crown = Shape(HatCrown);
        painter.Solid(crown, "5B7FE6", "2C468F", edge: 2.6f);
        // The band is wider than the crown and is trimmed to it; the brim then covers its lower
        // edge.
        using (painter.Clip(crown))
            painter.Fill(Shape("M20 23 Q50 30 80 23 V40 H20 Z"), Color.Hex("FF4A4E"));
        painter.Solid(Shape(HatBrim), "4F70D4", "263C88", edge: 2.6f);
    }

    /// <summary>Grows from the origin to the right.</summary>
    private static void Leaf(Painter painter)
    {
        painter.Solid(Shape("M0 0 Q7 -8 18 0 Q7 8 0 0 Z"), "FFF0A0", "FFB420", edge: 1.2f);
        painter.Fill(Shape("M0 0 H18 Q7 8 0 0 Z"), Color.Hex("D8700A").Fade(0.4f));
    }
}
