/*
 * Draws eight separate images from fixed coordinates and lists them in All, each with its size and
 * painting method. Reading All only builds the recipes; a painting method runs once its recipe's
 * delegate is called with a Painter. Each method paints from back to front, so the order of its
 * calls decides what covers what. Shadows and edges may run past the stated size.
 */
using Talvo.Art.Painting;
using static Talvo.Art.Screen.Icons.IconStyle;
using static Talvo.Art.Screen.ScreenColors;

namespace Talvo.Art.Screen.Sprites;

/// <summary>Sprites for routes, rankings, sales and celebrations.</summary>
internal static class AwardSprites
{
    public static IEnumerable<SpriteRecipe> All =>
        [
            new(ScreenSprite.Pin, 96, 126, 14, 0, 0, Pin),
            new(ScreenSprite.RouteDot, 24, 24, 2, 0, 0, RouteDot),
            new(ScreenSprite.Podium, 130, 200, 8, 48, 60, Podium),
            new(ScreenSprite.Medal, 168, 192, 10, 0, 0, Medal),
            new(ScreenSprite.Burst, 216, 216, 24, 0, 0, Burst),
            new(ScreenSprite.SaleFlag, 110, 66, 18, 44, 0, SaleFlag),
            new(ScreenSprite.Confetti, 24, 40, 2, 0, 0, Confetti),
            new(ScreenSprite.Sparkle, 96, 96, 0, 0, 0, Sparkle),
        ];

    /// <summary>The dark disc, centred 48 from the top, holds a number.</summary>
    private static void Pin(Painter painter)
    {
        painter.Blur(Paths.Oval(48, 124, 26, 7), Shadow.Fade(0.5f), 3);
        // The arc's ends are 92 apart, twice its radius of 46, so the head is a half circle around
        // 48, 47, and the two curves join it to the tip at 48, 124.
        painter.Solid(Shape("M48 124 Q2 78 2 47 A46 46 0 1 1 94 47 Q94 78 48 124 Z"), "FF8A72", "DC2444", edge: 6);
        painter.Circle(48, 48, 33, Color.Hex("6A0C2A").Fade(0.6f));
        painter.Highlight(48, 48, 40, 4, 0.55f);
    }

    /// <summary>White, for tinting.</summary>
    private static void RouteDot(Painter painter)
    {
        painter.Circle(12, 12, 13, Ink9);
        painter.Circle(12, 12, 9.5f, Color.White);
    }

    /// <summary>White, for tinting.</summary>
    private static void Podium(Painter painter)
    {
        painter.Outline(Shape("M18 0 H112 L130 26 V48 H124 V200 H6 V48 H0 V26 Z"), Ink9, 12);
        // The body starts at 46, 2 above the lower edge of the front lip (26 + 22 = 48), so that
        // no gap opens between them. The lip is painted last and hides the overlap.
        painter.Box(6, 46, 118, 154, Brush.Vertical(Color.Hex("FFF0E8"), Color.Hex("D8B4B0")));
        painter.Box(6, 46, 118, 12, Shadow.Fade(0.3f));
        painter.Fill(Shape("M18 0 H112 L130 26 H0 Z"), Color.White);
        painter.Box(0, 26, 130, 22, Color.Hex("F0DCD8"));
    }

    /// <summary>The dark disc, centred 84 from the top, holds an icon.</summary>
    private static void Medal(Painter painter)
    {
        painter.Solid(Shape("M40 120 L22 186 L50 178 L68 192 L84 150 L100 192 L118 178 L146 186 L128 120 Z"), "FF7A66", "C8203E", edge: 6);
        painter.Solid(Paths.Star(84, 84, 82, 75, points: 18), "FFEC8A", "F08A12", edge: 6);
        painter.Circle(84, 84, 65, Color.Hex("B8600A"));
        painter.Circle(84, 84, 61, Brush.Vertical(Ink7, Color.Hex("3E62C8")));
    }

    private static void Burst(Painter painter)
    {
        var burst = Paths.Star(108, 108, 108, 88, points: 14);
        painter.Blur(burst, Shadow.Fade(0.45f), 6, 0, 9);
        painter.Solid(burst, "FF8A5A", "DC1E48", edge: 6);
        // With dashes of 1 and gaps of 11.1, the circle's length of about 484 holds 40 repeats of
        // 12.1, so the dots meet without a visible seam. A new radius needs a new gap.
        painter.Stroke(Paths.Disc(108, 108, 77), Color.Hex("FFE27A"), 4, 1, 11.1f);
    }

    private static void SaleFlag(Painter painter)
    {
        // The fold goes first and reaches down to 80; the flag ends at 66, which leaves 14 of the
        // fold showing.
        painter.Solid(Shape("M0 60 H18 V80 Z"), "8E1230", "6A0C2A", edge: 4);
        painter.Solid(Shape("M8 0 H110 L88 33 L110 66 H0 V8 Q0 0 8 0 Z"), "FF7A66", "DC2444", edge: 5);
    }

    /// <summary>White, for tinting.</summary>
    private static void Confetti(Painter painter) =>
        painter.Fill(Shape("M6 0 H24 Q14 20 18 40 H0 Q-2 18 6 0 Z"), Brush.Vertical(Color.White, Color.Hex("D0D0D8")));

    /// <summary>White, for tinting.</summary>
    private static void Sparkle(Painter painter)
    {
        painter.Circle(48, 48, 34, Brush.Radial(Color.White.Fade(0.55f), Color.White.Fade(0)));
        painter.Sparkle(48, 48, 47, Color.White);
    }
}
