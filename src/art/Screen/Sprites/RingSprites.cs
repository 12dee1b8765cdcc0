/*
 * Lists the recipes for the round gadget button and the clock, each split into layers that share a
 * centre and a ring radius so that they fit when stacked. The base layer paints the empty ring,
 * and the charge layer paints the same ring in bright colours. The gadget has a third layer that
 * hides the charge again.
 */
using SkiaSharp;
using Talvo.Art.Painting;
using static Talvo.Art.Screen.ScreenColors;

namespace Talvo.Art.Screen.Sprites;

/// <summary>HUD timer and charge sprites: a disc in a dark ring, and the ring's fill.</summary>
internal static class RingSprites
{
    private static readonly Color Trough = Color.Hex("25356E");
    private static readonly Color Charge = Color.Hex("45E6F5");

    /// <summary>
    /// The numbers are width, height, overhang and the two borders. Rings reach past the nominal
    /// size, so the overhang must hold them: the gadget's charge ends at 130 + 20 / 2 = 140 from
    /// the centre, 16 beyond the edge at 124 and within its overhang of 18.
    /// </summary>
    public static IEnumerable<SpriteRecipe> All =>
        [
            new(ScreenSprite.Gadget, 248, 248, 60, 0, 0, Gadget),
            new(ScreenSprite.GadgetCharge, 248, 248, 18, 0, 0, GadgetCharge),
            new(ScreenSprite.GadgetSpent, 248, 248, 20, 0, 0, GadgetSpent),
            new(ScreenSprite.Clock, 116, 116, 10, 0, 0, Clock),
            new(ScreenSprite.ClockCharge, 116, 116, 10, 0, 0, painter => painter.Ring(58, 58, 58, 13, Charge)),
        ];

    private static void Gadget(Painter painter)
    {
        painter.Blur(Paths.Disc(124, 140, 142), Shadow.Fade(0.5f), 18);
        painter.Circle(124, 124, 146, Ink9.Fade(0.92f));
        painter.Ring(124, 124, 130, 20, Trough);
        painter.Circle(124, 124, 110, Brush.Vertical(Color.Hex("5F8BF5"), Color.Hex("2445A8")));
        painter.Arc(124, 124, 100, 205, 130, 8, Color.White.Fade(0.55f));
    }

    private static void GadgetCharge(Painter painter)
    {
        // The colours run around the ring and back again, so both ends are white and no seam shows
        // where they meet.
        using var shader = SKShader.CreateSweepGradient(
            new(124, 124),
            [SKColors.White, Charge.ToSkia(), Color.Hex("2A8CF0").ToSkia(), Charge.ToSkia(), SKColors.White]
        );
        using var paint = new SKPaint
        {
            IsAntialias = true,
            Shader = shader,
            Style = SKPaintStyle.Stroke,
            StrokeWidth = 20,
        };
        painter.Canvas.DrawCircle(124, 124, 130, paint);
    }

    /// <summary>An overlay that covers the uncharged part of the ring and dims the icon.</summary>
    private static void GadgetSpent(Painter painter)
    {
        // Disc and ring are slightly larger than those below, 111 against 110 and 22 against 20,
        // so that no bright rim shows around them.
        painter.Circle(124, 124, 111, Ink9.Fade(0.5f));
        painter.Ring(124, 124, 130, 22, Trough);
    }

    private static void Clock(Painter painter)
    {
        painter.Circle(58, 58, 66, Ink9.Fade(0.75f));
        painter.Ring(58, 58, 58, 13, Trough);
    }
}
