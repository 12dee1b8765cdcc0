/*
 * Builds two sprites of one picture that differ in resolution and in how far they reach to the
 * sides. Both public factories go through one private method, which asks ArtCache for PNG bytes
 * and hands it Paint as the callback that makes them. Paint shifts the origin so that x from 0 to
 * Width is the same middle part in both sprites, then works from back to front: sky, city, coins,
 * agent and a dark fade. One seeded generator runs through Sky and then City, so their order
 * affects the picture.
 */
using Talvo.Art.Painting;
using static Talvo.Art.Screen.Icons.IconStyle;

namespace Talvo.Art.Screen;

/// <summary>
/// Paints the illustration of the loading screens: an agent who leaps between two roofs of the lagoon city at dusk. Coordinates are GUI
/// units. The wide sprite shows more of the city on both sides at a lower resolution; wide windows display it behind the narrow sprite.
/// </summary>
public static partial class KeyArt
{
    private const float Width = 1370;
    private const float Height = 2436;

    /// <summary>Width that the wide sprite adds on each side, enough for a 21:9 window.</summary>
    private const float SideWidth = 2000;
    /// <summary>
    /// The rays, the glow, the disc and the gun sight take their centre from here and move
    /// together. The rays keep their own length when the radius changes.
    /// </summary>
    private const float SunX = Width / 2;
    private const float SunY = 1250;
    private const float SunRadius = 430;

    /// <summary>Width of the wide sprite relative to the narrow one.</summary>
    public const float WideRatio = (Width + 2 * SideWidth) / Width;

    /// <summary>Color of the upper edge.</summary>
    public static Color SkyColor => Color.Hex("0E1848");

    public static Sprite CreateSprite() => CreateSprite("screen/key-art", pixelsPerUnit: 1920 / Height, sideWidth: 0);

    /// <summary>
    /// The 5370 units of width become just under 1984 pixels here, while the narrow sprite spends
    /// just under 1080 pixels on 1370 units.
    /// </summary>
    public static Sprite CreateWideSprite() => CreateSprite("screen/key-art-wide", pixelsPerUnit: 900 / Height, SideWidth);

    private static Sprite CreateSprite(string name, float pixelsPerUnit, float sideWidth)
    {
        // The second text holds both arguments of Paint, so another resolution or side width asks
        // the cache for another picture.
        var texture = Texture.FromFile(name, ArtCache.Get(name, $"{pixelsPerUnit} {sideWidth}", () => Paint(pixelsPerUnit, sideWidth)));
        return new(texture, new(0, 0, texture.Width, texture.Height), pixelsPerUnit) { Name = $"{name} sprite" };
    }

    private static byte[] Paint(float pixelsPerUnit, float sideWidth)
    {
        using var painter = new Painter((int)((Width + 2 * sideWidth) * pixelsPerUnit), (int)(Height * pixelsPerUnit));
        painter.Canvas.Scale(pixelsPerUnit);
        // Coming after Scale, this shift counts in units. It puts x = 0 at the left edge of the
        // narrow picture in both sprites; what lies beyond the canvas, such as the side stars of
        // the narrow one, is cut off.
        painter.Canvas.Translate(sideWidth, 0);
        var random = new Random(7);
        Sky(painter, random);
        City(painter, random);
        Coins(painter);
        using (painter.Placed(x: 235, y: 850, size: 860))
            Agent(painter);
        // Painted last, so that it also darkens the foot of the city. It spans the wide picture in
        // both sprites.
        painter.Box(
            -SideWidth,
            1880,
            Width + 2 * SideWidth,
            Height - 1880,
            Brush.Vertical(ScreenColors.Ink9.Fade(0), ScreenColors.Ink9, ScreenColors.Ink9)
        );
        return painter.ToPng();
    }

    private static void Sky(Painter painter, Random random)
    {
        painter.Box(
            -SideWidth,
            0,
            Width + 2 * SideWidth,
            Height,
            Gradient("0E1848", "1B2F86", "3A46B8", "8A4FC0", "F0628A", "FF9A5A", "FFD070", "FFD070", "FFD070")
        );
        Stars(painter, from: 0, to: Width, random);
        // The sides have generators of their own, so changing their stars leaves the middle stars
        // and the numbers left for City as they are.
        Stars(painter, from: -SideWidth, to: 0, new Random(1));
        Stars(painter, from: Width, to: Width + SideWidth, new Random(2));

        var rayBrush = Brush.Vertical(Color.White.Fade(0), Color.Hex("FFE0B0").Fade(0.2f));
        painter.Rays(SunX, SunY, count: 18, length: 1350, halfWidth: 120, rayBrush, turn: 4);

        painter.Circle(
            SunX,
            SunY,
            SunRadius * 1.7f,
            Brush.Radial(Color.Hex("FFD890"), Color.Hex("FFC080").Fade(0.7f), Color.Hex("FF9A8A").Fade(0))
        );
        painter.Circle(SunX, SunY, SunRadius, Gradient("FFFBE0", "FFE88A", "FFC04A"));
        GunSight(painter);
        // The last four clouds lie wholly outside 0 to Width and show up in the wide sprite alone.
        foreach (
            var (x, y, width) in (ReadOnlySpan<(float, float, float)>)
                [
                    (-60, 1010, 400),
                    (1040, 900, 420),
                    (1060, 1420, 360),
                    (-40, 1400, 280),
                    (-820, 1240, 460),
                    (-1500, 1030, 520),
                    (1820, 1130, 500),
                    (2560, 1330, 440),
                ]
        )
        {
            // The two boxes overlap between y and y + 24. Joined into one path they are filled
            // once; two translucent fills would leave a denser patch there.
            var cloud = Union(Paths.RoundedBox(x, y, width, 44, 22), Paths.RoundedBox(x + width * 0.22f, y - 36, width * 0.5f, 60, 30));
            painter.Fill(cloud, Brush.Vertical(Color.Hex("FFD8D8").Fade(0.55f), Color.Hex("FF9AB0").Fade(0.35f)));
        }

        foreach (var (x, y, size) in (ReadOnlySpan<(float, float, float)>)[(1080, 1010, 84), (1170, 1090, 58), (200, 880, 64)])
            using (painter.Placed(x, y, size))
                painter.Fill(Shape("M0 22 Q32 8 48 42 Q62 2 100 6 Q70 20 56 58 L44 60 Q30 28 0 22 Z"), Color.Hex("2A2468"));
    }

    private static void Stars(Painter painter, float from, float to, Random random)
    {
        for (var star = 0; star < 70; star++)
        {
            var (x, y) = (random.Between(from, to), random.Between(0, 900));
            // Stars fade towards the horizon: opacity is 0.9 at y = 0 and still about 0.08 at y =
            // 900, so it stays above zero over the whole range.
            var color = Color.White.Fade(0.9f - y / 1100);
            if (star % 7 == 0)
                painter.Sparkle(x, y, radius: random.Between(12, 22), color);
            else
                painter.Circle(x, y, radius: random.Between(1.5f, 3.5f), color);
        }
    }

    /// <summary>Turns the sun into the gun sight of the logo.</summary>
    private static void GunSight(Painter painter)
    {
        var color = Color.Hex("FF9A3A").Fade(0.45f);
        painter.Outline(Paths.Disc(SunX, SunY, SunRadius - 48), color, 8);
        painter.Outline(Paths.Disc(SunX, SunY, SunRadius * 0.52f), color, 5);
        // Ticks stand 10 degrees apart and start 378 units from the centre, near the outer ring of
        // radius 382. Those at 0, 90, 180 and 270 degrees are 110 long and end at 268, short of
        // the inner ring at about 224.
        for (var tick = 0; tick < 36; tick++)
            using (painter.Rotated(tick * 10, SunX, SunY))
                painter.Box(SunX - 3, SunY - SunRadius + 52, 6, tick % 9 == 0 ? 110 : 22, color);
    }

    private static void Coins(Painter painter)
    {
        foreach (var (x, y, radius) in (ReadOnlySpan<(float, float, float)>)[(1060, 1330, 34), (1118, 1420, 38), (1160, 1524, 42)])
        {
            // The coin is drawn in a 100 by 100 box that is scaled to its diameter, so rim and
            // star keep their proportions at each radius.
            using var _ = painter.Placed(x - radius, y - radius, 2 * radius);
            painter.Body(Paths.Disc(50, 50, 50), "FFEC6A", "FFA814", edge: 7);
            painter.Circle(50, 50, 36, Color.Hex("F09A10"));
            painter.Fill(Paths.Star(50, 52, 29, 13), Color.Hex("FFF6B0"));
        }
    }

    private static Brush Gradient(params string[] colors) => Brush.Vertical(Array.ConvertAll(colors, color => Color.Hex(color)));
}
