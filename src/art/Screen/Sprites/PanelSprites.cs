/*
 * Paints backgrounds meant to be stretched, along with the glow, ray and fade effects used with
 * them. Tall shapes take their colour from SlicedGradient, which CardSprites and PaperSprites
 * share, so a change to it alters cards and paper too. The panel and row clip their top highlight
 * to the shape, because the highlight is a plain box and the corners are cut.
 */
using SkiaSharp;
using Talvo.Art.Painting;
using static Talvo.Art.Screen.ScreenColors;

namespace Talvo.Art.Screen.Sprites;

/// <summary>Background sprites.</summary>
internal static class PanelSprites
{
    /// <summary>
    /// A gradient that changes mostly in the middle half, where a nine-slice sprite stretches, so that it is smooth at any height.
    /// </summary>
    public static Brush SlicedGradient(Color top, Color middle, Color foot) =>
        Brush.Vertical(top, top.Mix(middle, 0.3f), middle, middle.Mix(foot, 0.7f), foot);

    /// <summary>
    /// The panel's vertical border of 95 is a quarter of its height of 380, so the stretched part
    /// is exactly the middle half that SlicedGradient counts on. Keep that ratio in mind when
    /// changing either number.
    /// </summary>
    public static IEnumerable<SpriteRecipe> All =>
        [
            new(ScreenSprite.Panel, 200, 380, 72, 95, 95, Panel),
            new(ScreenSprite.PanelGleam, 160, 160, 0, 0, 0, Gleam),
            new(ScreenSprite.Well, 110, 110, 2, 45, 45, Well),
            new(ScreenSprite.Row, 120, 200, 20, 52, 52, Row),
            new(ScreenSprite.Plate, 80, 80, 0, 36, 36, Plate),
            new(ScreenSprite.White, 8, 8, 0, 0, 0, painter => painter.Canvas.Clear(SKColors.White)),
            new(
                ScreenSprite.Fade,
                8,
                128,
                0,
                0,
                0,
                painter => painter.Box(-2, 0, 12, 128, Brush.Vertical(Color.White, Color.White.Fade(0)))
            ),
            new(ScreenSprite.Glow, 200, 200, 100, 90, 90, Glow),
            new(ScreenSprite.Rays, 420, 420, 0, 0, 0, Rays),
        ];

    private static void Panel(Painter painter)
    {
        // The radius of 40 and the cut of 72 fit inside the 95 reserved at each end, so stretching
        // does not distort the corners.
        using var shape = CutCorner.Outline(0, 0, 200, 380, 40, 72);
        painter.Blur(shape, Shadow.Fade(0.5f), 26, 0, 18);
        painter.Fill(shape, SlicedGradient(Ink6, Ink7, Ink8));
        using (painter.Clip(shape))
            painter.Box(0, 0, 200, 5, Color.White.Fade(0.35f));
        // The line goes on last, over the fill and the highlight, and lets them show through.
        painter.Outline(shape, Line.Fade(0.65f), 5);
    }

    /// <summary>A glass reflection that ends in a slanted edge.</summary>
    private static void Gleam(Painter painter)
    {
        // Three sides lie 2 outside the sprite, so the only edge in the picture is the slanted
        // one, from 161 at the top to 77 at the bottom.
        using var shape = Paths.Polygon(-2, -2, 161, -2, 77, 162, -2, 162);
        // The last two colours are equal, so the light is at full strength before the slanted
        // edge, which therefore stays crisp.
        painter.Fill(shape, Brush.Horizontal(Color.White.Fade(0), Color.White.Fade(0.035f), Color.White.Fade(0.035f)));
    }

    private static void Row(Painter painter)
    {
        using var shape = CutCorner.Outline(0, 0, 120, 200, 26, 36);
        painter.Blur(shape, Shadow.Fade(0.4f), 5, 0, 6);
        // The ink precedes the opaque fill, which covers whatever part of it falls inside the row.
        painter.Outline(shape, Ink9, 8);
        painter.Fill(shape, SlicedGradient(Color.Hex("3856A8"), Color.Hex("2D478F"), Color.Hex("243A7A")));
        using (painter.Clip(shape))
            painter.Box(0, 0, 120, 4, Color.White.Fade(0.3f));
    }

    private static void Well(Painter painter)
    {
        using var shape = CutCorner.Outline(0, 0, 110, 110, 26, 34);
        painter.Fill(shape, Ink9.Fade(0.62f));
        painter.Outline(shape, Line.Fade(0.4f), 4);
    }

    /// <summary>White, for tinting.</summary>
    private static void Plate(Painter painter) => painter.Fill(CutCorner.Outline(0, 0, 80, 80, 20, 26), Color.White);

    /// <summary>A white glow for tinting, shown around the selected or next item.</summary>
    private static void Glow(Painter painter)
    {
        using var shape = CutCorner.Outline(0, 0, 200, 200, 40, 50);
        // Only the blur is painted, with no sharp shape on top; it spreads into the 100 of extra
        // room around the sprite.
        painter.Blur(shape, Color.White, 36);
    }

    /// <summary>White rays for tinting and rotating behind a reward.</summary>
    private static void Rays(Painter painter)
    {
        const int rays = 14;
        var light = Color.White;
        for (var ray = 0; ray < rays; ray++)
        {
            // The rays start 0.449 radians apart, a fourteenth of a turn, and each is 0.2 wide, so
            // the gaps are slightly wider than the rays.
            var (from, to) = (ray * MathF.Tau / rays, ray * MathF.Tau / rays + 0.2f);
            using var shape = Paths.Polygon(
                210,
                210,
                210 + 210 * MathF.Cos(from),
                210 + 210 * MathF.Sin(from),
                210 + 210 * MathF.Cos(to),
                210 + 210 * MathF.Sin(to)
            );
            // The triangle turns the round gradient into a ray. Its far side is about 209 from the
            // centre, where the gradient has almost reached zero, so no hard end shows.
            using (painter.Clip(shape))
                painter.Circle(210, 210, 210, Brush.Radial(light.Fade(0.55f), light.Fade(0.2f), light.Fade(0)));
        }
    }
}
