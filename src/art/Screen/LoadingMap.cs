/*
 * Paints a chart of sea, islands and a compass rose into one cached PNG and wraps it in a sprite.
 * The route end points are public with y upwards, while the painting has y downwards, so Islands
 * negates their y when it places land under them. Paint hands one seeded generator to Sea and then
 * to Islands, where coasts, woods and mountain sizes draw from it in turn. An added, removed or
 * reordered draw therefore changes the random shapes that follow it. Later steps cover earlier
 * ones, which is why the sea comes first and the dark fade last.
 */
using SkiaSharp;
using Talvo.Art.Painting;
using static Talvo.Art.Screen.Icons.IconStyle;

namespace Talvo.Art.Screen;

/// <summary>The sea chart behind the loading screen. It is painted in GUI units from the centre of the screen, with y downwards.</summary>
public static class LoadingMap
{
    private const float Width = 1540;
    private const float Height = 2736;
    private const float PixelsPerUnit = 0.7f;

    /// <summary>End points of the plane's routes, relative to the screen's centre, with y pointing up. Each lies on an island.</summary>
    public static Vector2 Origin => new(-300, -250);

    /// <inheritdoc cref="Origin"/>
    public static Vector2 Capital => new(300, 440);

    /// <inheritdoc cref="Origin"/>
    public static Vector2 Lagoon => new(-130, 610);

    /// <inheritdoc cref="Origin"/>
    public static Vector2 Jungle => new(90, 40);

    public static Sprite CreateSprite()
    {
        const string name = "screen/loading-map";
        // The name alone is the key, as Paint takes no arguments.
        var texture = Texture.FromFile(name, ArtCache.Get(name, Paint));
        return new(texture, new(0, 0, texture.Width, texture.Height), PixelsPerUnit) { Name = $"{name} sprite" };
    }

    private static byte[] Paint()
    {
        using var painter = new Painter((int)(Width * PixelsPerUnit), (int)(Height * PixelsPerUnit));
        painter.Canvas.Scale(PixelsPerUnit);
        // Moves the origin to the middle, so the canvas runs from -770 to 770 across and from
        // -1368 to 1368 down.
        painter.Canvas.Translate(Width / 2, Height / 2);
        var random = new Random(5);
        Sea(painter, random);
        Islands(painter, random);
        CompassRose(painter, x: 340, y: 250, radius: 150);
        // Darkens the top 760 units, down to y = -608, and lies over the islands there.
        painter.Box(
            -Width / 2,
            -Height / 2,
            Width,
            760,
            Brush.Vertical(ScreenColors.Ink9, ScreenColors.Ink9.Fade(0.7f), ScreenColors.Ink9.Fade(0))
        );
        return painter.ToPng();
    }

    private static void Sea(Painter painter, Random random)
    {
        const float gridStep = 220;
        painter.Box(-Width / 2, -Height / 2, Width, Height, Color.Hex("16358E"));
        // The gradient ends in the colour of the box behind it, so the circle shows no rim.
        painter.Circle(0, -150, radius: 1250, Brush.Radial(Color.Hex("2B86E6"), Color.Hex("2264CC"), Color.Hex("16358E")));
        var gridColor = Color.White.Fade(0.12f);
        for (var line = -6; line <= 6; line++)
        {
            var offset = line * gridStep;
            painter.Outline(
                Shape(FormattableString.Invariant($"M{offset * 0.7f} -1400 Q{offset * 1.3f} 0 {offset * 0.7f} 1400")),
                gridColor,
                3
            );
            painter.Outline(Shape(FormattableString.Invariant($"M-800 {offset} Q0 {offset + 90} 800 {offset}")), gridColor, 3);
        }

        for (var wave = 0; wave < 70; wave++)
            using (painter.Placed(random.Between(-Width / 2, Width / 2), random.Between(-900, 900), size: 64))
                painter.Stroke(Shape("M0 0 Q12 18 25 0 Q38 18 50 0 Q62 18 75 0"), Color.White.Fade(0.22f), width: 6);
    }

    private static void Islands(Painter painter, Random random)
    {
        (float X, float Y, float Radius)[] islands =
        [
            (Capital.X + 110, -Capital.Y - 10, 330),
            (Origin.X - 130, -Origin.Y + 40, 320),
            (-620, -620, 230),
            (720, 560, 210),
            (Jungle.X, -Jungle.Y, 96),
            (620, 20, 56),
            (-560, -190, 52),
            (90, 470, 60),
            (Lagoon.X, -Lagoon.Y, 88),
        ];
        // All coasts are made before any is painted, because the glow needs them all and the loop
        // below reuses the same outlines.
        var coasts = Array.ConvertAll(islands, island => Coast(island.X, island.Y, island.Radius, random));
        // The width is the outer loop, so the wide faint bands of all islands lie beneath the
        // narrower ones. Half of each stroke falls on land and is covered later; the rest reaches
        // 65, 38 and 15 units out to sea and adds up to a brighter shore.
        foreach (var (width, opacity) in (ReadOnlySpan<(float, float)>)[(130, 0.13f), (76, 0.2f), (30, 0.4f)])
        foreach (var coast in coasts)
            painter.Stroke(coast, Color.Hex("5FE0F5").Fade(opacity), width);

        foreach (var ((x, y, radius), coast) in islands.Zip(coasts))
        {
            painter.Blur(coast, Ink.Fade(0.55f), softness: 3, down: 14);
            painter.Fill(coast, Brush.Vertical(Color.Hex("7FDC7A"), Color.Hex("2FA86A")));
            using (painter.Clip(coast))
            {
                // This patch has random waves of its own and can pass the coast where that cuts
                // inwards; the clip keeps it on the island.
                painter.Fill(Coast(x, y, radius * 0.6f, random), Color.Hex("1C8A5E").Fade(0.45f));
                // The clip hides the outer half of the stroke, which leaves a beach 13 units wide.
                painter.Stroke(coast, Color.Hex("FFE7A6"), width: 26);
            }

            // A small island has room for one tree: with radius 52 its coast stays at least 38
            // units from the centre, and the tree reaches 32.
            if (radius > 200)
                Landmarks(painter, x, y, radius, random);
            else
                Tree(painter, x, y);
        }
    }

    /// <summary>A circle whose radius varies by a sum of sine waves.</summary>
    private static SKPath Coast(float x, float y, float radius, Random random)
    {
        const int points = 180;
        // The array fixes the phases. Left lazy, the query would draw new ones for each point and
        // tear the outline apart. Large islands get orders 2 to 13, small ones 2 to 4.
        var waves = Enumerable
            .Range(2, radius > 100 ? 12 : 3)
            .Select(order => (Order: order, Phase: random.Between(0, MathF.Tau)))
            .ToArray();
        return Paths.Polygon(Enumerable.Range(0, points).Select(point => PointAt(point * MathF.Tau / points)));

        Vector2 PointAt(float angle)
        {
            // Whole orders make the outline meet itself after a full turn. Amplitudes shrink with
            // the order, from 0.12 for order 2, and even all twelve add up to about 0.52, so the
            // distance stays positive.
            var distance = radius * (1 + waves.Sum(wave => MathF.Sin(wave.Order * angle + wave.Phase) * 0.24f / wave.Order));
            return new(x + distance * MathF.Cos(angle), y + distance * MathF.Sin(angle));
        }
    }

    /// <summary>Mountains on the side of the island that faces away from the route, and woods above and below them.</summary>
    private static void Landmarks(Painter painter, float x, float y, float radius, Random random)
    {
        // The sign mirrors the layout: at x = 410 and radius 330 an across of 0.45 moves 148.5 to
        // the right, while on the left half it moves left. An island at x = 0 would get all
        // landmarks on one vertical line.
        var outwards = MathF.Sign(x) * radius;
        foreach (var (across, down) in (ReadOnlySpan<(float, float)>)[(0.05f, -0.5f), (0.25f, -0.42f), (-0.15f, -0.44f)])
            Tree(painter, x + across * outwards, y + down * radius);
        // Listed from top to bottom, so that nearer mountains overlap those behind them.
        foreach (var (across, down) in (ReadOnlySpan<(float, float)>)[(0.2f, -0.08f), (0.45f, 0), (0.28f, 0.16f)])
            Mountain(painter, x + across * outwards, y + down * radius, size: radius * random.Between(0.36f, 0.46f));
        foreach (var (across, down) in (ReadOnlySpan<(float, float)>)[(-0.2f, 0.42f), (0.18f, 0.48f), (0, 0.52f)])
            Tree(painter, x + across * outwards, y + down * radius);
    }

    private static void Mountain(Painter painter, float x, float y, float size)
    {
        using var _ = painter.Placed(x - size / 2, y - size / 2, size);
        painter.Fill(Paths.Polygon(0, 85, 50, 8, 100, 85), Color.Hex("8EA2D8"));
        // Shades the right flank over the full triangle; the snow cap follows and covers the top
        // of both.
        painter.Fill(Paths.Polygon(50, 8, 100, 85, 58, 85), Color.Hex("566AAE"));
        painter.Fill(Paths.Polygon(50, 8, 68, 36, 57, 32, 50, 42, 42, 32, 32, 36), Color.White);
    }

    private static void Tree(Painter painter, float x, float y)
    {
        painter.Box(x - 4, y, 8, 24, Color.Hex("6A4428"));
        painter.Circle(x, y - 10, radius: 22, Brush.Vertical(Color.Hex("2CB060"), Color.Hex("0E6648")));
    }

    private static void CompassRose(Painter painter, float x, float y, float radius)
    {
        painter.Outline(Paths.Disc(x, y, radius * 0.72f), Color.White.Fade(0.55f), 5);
        painter.Outline(Paths.Disc(x, y, radius * 0.62f), Color.White.Fade(0.3f), 3);
        // The order is the stacking order: short diagonal points first, then the long ones over
        // them, and the red upward point last.
        foreach (var degrees in (ReadOnlySpan<int>)[45, 135, 225, 315, 90, 180, 270, 0])
        {
            using var _ = painter.Rotated(degrees, x, y);
            // With radius 150 the long tips reach 150 and cross both rings, while the diagonal
            // ones stop at 87, inside the inner ring at 93.
            var tip = y - radius * (degrees % 90 == 0 ? 1 : 0.58f);
            var (light, dark) = degrees == 0 ? ("FF8078", "D82A44") : ("FFFFFF", "9DB4E6");
            painter.Fill(Paths.Polygon(x, y, x - 20, y - 20, x, tip), Color.Hex(light));
            painter.Fill(Paths.Polygon(x, y, x + 20, y - 20, x, tip), Color.Hex(dark));
        }

        painter.Circle(x, y, radius: 11, ScreenColors.Gold);
    }
}
