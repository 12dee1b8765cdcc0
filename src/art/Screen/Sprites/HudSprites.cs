/*
 * Paints the skill tile and the in-run displays, mostly from concentric circles and from parts
 * repeated by rotation. Circles go from the largest to the smallest, so each leaves a rim of the
 * one before. Rotations are scoped with using, which restores the painter before the next part.
 * The elapsed ring is a separate sprite with the stopwatch's size and centre, so it can lie over
 * the stopwatch's gold ring.
 */
using SkiaSharp;
using Talvo.Art.Painting;
using Talvo.Art.Screen.Icons;
using static Talvo.Art.Screen.ScreenColors;

namespace Talvo.Art.Screen.Sprites;

/// <summary>The sprites of the skill tile and of the screens of a run.</summary>
internal static class HudSprites
{
    private const float BannerWidth = 360;
    private const float BannerHeight = 168;
    private const float BannerSlant = 42;

    /// <summary>
    /// The banner reserves 2 * 42 + 36 = 120 at each end, enough for a stripe and the body's
    /// slanted edge, and leaves 120 in the middle. The elapsed ring covers radii 128 to 164, a
    /// little more than the gold ring's 131 to 161, so no gold shows beside it.
    /// </summary>
    public static IEnumerable<SpriteRecipe> All =>
        [
            new(ScreenSprite.SkillTile, 156, 156, 14, 0, 0, SkillTile),
            new(ScreenSprite.Halo, 240, 240, 60, 0, 0, Halo),
            new(ScreenSprite.Banner, BannerWidth, BannerHeight, 24, 2 * BannerSlant + 36, 0, Banner),
            new(ScreenSprite.Reticle, 360, 360, 30, 0, 0, Reticle),
            new(ScreenSprite.Stopwatch, 360, 360, 72, 0, 0, Stopwatch),
            new(ScreenSprite.StopwatchElapsed, 360, 360, 0, 0, 0, painter => painter.Ring(180, 180, 146, 36, Ink8)),
        ];

    private static void SkillTile(Painter painter)
    {
        painter.Blur(Paths.Disc(78, 84, 74), Shadow.Fade(0.5f), 5);
        painter.Circle(78, 78, 78, Ink9);
        painter.Circle(78, 78, 73, Brush.Vertical(Color.Hex("DCE6FF"), Line));
        painter.Circle(78, 78, 66, Ink9);
        painter.Circle(78, 78, 63, Brush.Vertical(Color.Hex("5F8BF5"), Color.Hex("2445A8")));
        // The arc runs from 205 to 335 degrees, centred on 270, the top of the circle.
        painter.Arc(78, 78, 56, 205, 130, 5, Color.White.Fade(0.55f));
    }

    private static void Halo(Painter painter)
    {
        // Subtracting the discs leaves a band from 106 to 134. Its blur glows to both sides of the
        // sharp ring at 120, painted over it.
        using var ring = Paths.Disc(120, 120, 134).Op(Paths.Disc(120, 120, 106), SKPathOp.Difference);
        painter.Blur(ring, Color.White, 14);
        painter.Ring(120, 120, 120, 8, Color.White);
    }

    /// <summary>An ink parallelogram with a gold stripe at each end.</summary>
    private static void Banner(Painter painter)
    {
        const float stripe = 16;
        const float inset = 28;
        var body = Slanted(inset, BannerWidth - inset);
        painter.Blur(body, Shadow.Fade(0.5f), 10);
        painter.Fill(body, Brush.Vertical(Ink6, Ink8, Ink9));
        painter.Stroke(body, Line, 4);
        // The stripes start at 0 and 302. Each is 16 wide and leans like the body, which begins 28
        // in, so a gap of 12 stays between them.
        foreach (var left in (float[])[0, BannerWidth - BannerSlant - stripe])
            painter.Solid(Slanted(left, left + BannerSlant + stripe), "FFE45C", "FFAE1C", edge: 4);

        static SKPath Slanted(float left, float right) =>
            Paths.Polygon(left + BannerSlant, 0, right, 0, right - BannerSlant, BannerHeight, left, BannerHeight);
    }

    /// <summary>A gunsight: four arcs and four marks around a dark disc.</summary>
    private static void Reticle(Painter painter)
    {
        painter.Circle(180, 180, 168, Ink9.Fade(0.78f));
        for (var quarter = 0; quarter < 4; quarter++)
        {
            // The rotation is undone at the end of each pass; otherwise the angles would add up.
            using var turned = painter.Rotated(quarter * 90, 180, 180);
            // The arc covers 14 to 76 degrees, centred on 45, so a gap of 28 remains around each
            // axis for the mark.
            painter.Arc(180, 180, 168, 14, 62, 30, Ink9);
            painter.Arc(180, 180, 168, 14, 62, 16, Gold);
            painter.Solid(Paths.RoundedBox(172, -20, 16, 62, 8), "FFFFFF", "B7C7F5", edge: 6);
        }
    }

    /// <summary>A stopwatch with an empty face inside a full gold ring.</summary>
    private static void Stopwatch(Painter painter)
    {
        // The button, stem and crown come before the case, which covers their lower ends.
        using (painter.Rotated(42, 180, 180))
            painter.Solid(Paths.RoundedBox(156, -34, 48, 50, 10), "FF8070", "D82A44", edge: 7);
        painter.Solid(Paths.Box(160, -36, 40, 50), "9DB4E6", "6F8ACD", edge: 7);
        painter.Solid(Paths.RoundedBox(132, -62, 96, 38, 14), "FFF0A0", "FFAE1C", edge: 7);
        painter.Solid(Paths.Disc(180, 180, 184), "F4F8FF", "7F97D2", edge: 7);
        painter.Circle(180, 180, 168, Ink9);
        painter.Circle(180, 180, 161, Brush.Vertical(Color.Hex("FFE45C"), Color.Hex("FF8A1C")));
        painter.Circle(180, 180, 131, Ink9);
        painter.Circle(180, 180, 124, Brush.Vertical(Color.Hex("5F8BF5"), Color.Hex("2445A8")));
        // A tick is painted at the top, between 104 and 118 from the centre, then turned in steps
        // of 30 degrees; that keeps it inside the face's radius of 124.
        for (var tick = 0; tick < 12; tick++)
            using (painter.Rotated(tick * 30, 180, 180))
                painter.Box(177, 62, 6, 14, SecondText, 3);
    }
}
