/*
 * Paints one 512 by 512 pixel sheet of sprites and publishes the texture area of each. Image
 * requests the PNG through a cache, with Paint as the builder, while CellAt computes the areas
 * from column and row alone. The two sides are tied only by position: a sprite must be painted in
 * the cell that its field names. Most sprites are white for tinting, but the heart, flame and fire
 * bring their own colours.
 */
using SkiaSharp;
using Talvo.Art.Modelling;
using Talvo.Art.Painting;

namespace Talvo.Art.LaneObjects;

/// <summary>Atlas of soft white sprites for shadows, glows and beams. Vertex colours tint them.</summary>
public static class SoftSpriteAtlas
{
    /// <summary>
    /// Cell size in pixels. The drawing code uses fixed coordinates based on 128, with cell centres
    /// at 64, 192, 320 and 448, so this value cannot change alone.
    /// </summary>
    private const int Cell = 128;
    private const int Columns = 4;
    private const int Rows = 4;

    public static readonly UvArea RoundShadow = CellAt(0, 0);
    public static readonly UvArea BoxShadow = CellAt(1, 0);
    public static readonly UvArea Glow = CellAt(2, 0);

    /// <summary>Brightest at the bottom centre.</summary>
    public static readonly UvArea Beam = CellAt(3, 0);
    public static readonly UvArea Twinkle = CellAt(0, 1);
    public static readonly UvArea Ring = CellAt(1, 1);

    /// <summary>Has a darker outline so that it is visible on any ground.</summary>
    public static readonly UvArea Star = CellAt(2, 1);

    /// <summary>A compact cloud with clear edges, shaded at the bottom.</summary>
    public static readonly UvArea Puff = CellAt(3, 1);
    public static readonly UvArea Heart = CellAt(0, 2);
    public static readonly UvArea Flame = CellAt(1, 2);

    /// <summary>A ring whose red and green channels hold its outward direction, for the distortion effect.</summary>
    public static readonly UvArea ShockWave = CellAt(2, 2);

    /// <summary>A cloud of dust or smoke without edges, shaded at the bottom.</summary>
    public static readonly UvArea Dust = CellAt(3, 2);

    /// <summary>A cloud of fire without edges, reddish at the bottom.</summary>
    public static readonly UvArea Fire = CellAt(0, 3);

    public static byte[] Image() => ArtCache.Get("lane-objects/soft-cards", Paint);

    /// <summary>
    /// Converts a cell to texture coordinates. Pixel rows count down from the top while v counts
    /// up, hence the 1 minus. The inset of 2 pixels keeps texture filtering from picking up
    /// neighbouring cells. Column 1, row 0 gives u from 130/512 to 254/512 and v from 1 - 126/512
    /// to 1 - 2/512.
    /// </summary>
    private static UvArea CellAt(int column, int row) =>
        new(
            (column * Cell + 2f) / (Cell * Columns),
            1 - (row * Cell + Cell - 2f) / (Cell * Rows),
            (column * Cell + Cell - 2f) / (Cell * Columns),
            1 - (row * Cell + 2f) / (Cell * Rows)
        );

    private static byte[] Paint()
    {
        using var painter = new Painter(Cell * Columns, Cell * Rows);
        var white = Color.White;
        painter.Circle(64, 64, 60, Brush.Radial(white, white.Fade(0.85f), white.Fade(0.35f), white.Fade(0)));
        // The clip stops the blur from spilling into the cells on either side. The box leaves a
        // border of 30 pixels in which it can fade out.
        using (painter.Clip(Cell, 0, Cell, Cell))
        using (var box = Paths.RoundedBox(Cell + 30, 30, 68, 68, 10))
            painter.Blur(box, white, 11);
        painter.Circle(320, 64, 63, Brush.Radial(white, white.Fade(0.34f), white.Fade(0.16f), white.Fade(0.05f), white.Fade(0)));
        PaintBeam(painter, 3 * Cell);
        PaintTwinkle(painter, 64, 192);
        using var ring = new SKPathBuilder();
        ring.AddCircle(192, 192, 56);
        using var circle = ring.Detach();
        // Strokes go from wide and faint to narrow and opaque, which gives the ring a soft glow
        // around a clear line.
        painter.Outline(circle, white.Fade(0.25f), 12);
        painter.Outline(circle, white.Fade(0.35f), 8);
        painter.Outline(circle, white, 5);
        PaintStar(painter, 320, 194);
        PaintPuff(painter, 448, 192);
        PaintHeart(painter, 64, 320);
        // Three flames are stacked from large and red to small and pale. The largest must come
        // first, or it would hide the others.
        PaintFlame(painter, 192, 378, size: 1, Color.Hex("F0381E"), Color.Hex("FF8A1C"));
        PaintFlame(painter, 192, 376, size: 0.72f, Color.Hex("FFA01E"), Color.Hex("FFD63C"));
        PaintFlame(painter, 192, 374, size: 0.42f, Color.Hex("FFE970"), Color.Hex("FFFBE0"));
        PaintShockWave(painter, 320, 320);
        // Dust and fire share one shape and differ only in the shade at the bottom.
        PaintCloud(painter, 448, 320, shade: Color.White.Times(0.86f));
        PaintCloud(painter, 64, 448, shade: Color.Hex("C8604C"));
        return painter.ToPng();
    }

    private static void PaintBeam(Painter painter, float left)
    {
        for (var column = 0; column < Cell; column++)
        {
            // Strength depends on the distance from the middle of the cell, 63.5. It is about 0.99
            // at column 63, 0.41 at column 32 and almost 0 at column 0, so the beam has no visible
            // side edges.
            var strength = MathF.Pow(1 - MathF.Abs(column - 63.5f) / 64, 1.3f);
            var white = Color.White.Fade(strength);
            painter.Box(left + column, 0, 1, Cell, Brush.Vertical(white.Fade(0), white.Fade(strength * 0.45f), white));
        }
    }

    private static void PaintTwinkle(Painter painter, float x, float y)
    {
        using var shape = Paths.Star(x, y, outer: 60, inner: 9, points: 4);
        painter.Fill(shape, Color.White);
        painter.Circle(x, y, 30, Brush.Radial(Color.White.Fade(0.8f), Color.White.Fade(0)));
    }

    private static void PaintStar(Painter painter, float x, float y)
    {
        using var edge = Paths.Star(x, y, 52, 28);
        // The outline is drawn first, so the fill covers the part of it inside the star and leaves
        // a clean rim.
        painter.Outline(edge, Color.Hex("B8708C"), 14);
        painter.Fill(edge, Brush.Vertical(Color.White, Color.Hex("F6D8C0")));
    }

    private static void PaintHeart(Painter painter, float x, float y)
    {
        // The y of the heart's outline is subtracted because image rows run downwards; adding it
        // would turn the heart upside down.
        using var heart = Paths.Polygon(HeartShape.Outline(points: 48).Select(point => new Vector2(x + 50 * point.X, y - 50 * point.Y)));
        painter.Outline(heart, Color.White, 14);
        painter.Fill(heart, Brush.Vertical(Color.Hex("FF8AA8"), Color.Hex("F0245E")));
    }

    /// <summary>Paints a drop shape with a wavy tip.</summary>
    private static void PaintFlame(Painter painter, float x, float bottom, float size, Color top, Color foot)
    {
        const int points = 40;
        using var flame = Paths.Polygon(Enumerable.Range(0, points).Select(point => PointAt(point * MathF.Tau / points)));
        painter.Fill(flame, Brush.Vertical(top, foot));

        Vector2 PointAt(float angle)
        {
            // Height is 1 at angle 0, the tip, and 0 at half a turn, the foot.
            var height = (1 + MathF.Cos(angle)) / 2;
            // The first term makes the round belly and vanishes at the tip. The second grows with
            // height and sways the upper part, leaving the tip about 8 pixels to the right at size
            // 1.
            var aside = 54 * MathF.Sin(angle) * (1 - height) + 12 * height * MathF.Sin(height * 7);
            return new(x + size * aside, bottom - size * 116 * height);
        }
    }

    private static void PaintShockWave(Painter painter, float x, float y)
    {
        const int directions = 32;
        // One more colour than directions, so the last equals the first and the sweep closes
        // without a seam.
        var colors = new SKColor[directions + 1];
        for (var i = 0; i <= directions; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / directions);
            // Maps a direction from -1..1 to 0..1, with 0.5 as no offset. Right gives red 1 and
            // green 0.5. The sweep runs clockwise in the image, so a quarter turn points down and
            // gives green 0; green therefore measures upwards.
            colors[i] = new Color(0.5f + 0.5f * cos, 0.5f - 0.5f * sin, 0.5f).ToSkia();
        }
        using var sweep = SKShader.CreateSweepGradient(new(x, y), colors);
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 5);
        using var paint = new SKPaint
        {
            IsAntialias = true,
            Shader = sweep,
            MaskFilter = blur,
            Style = SKPaintStyle.Stroke,
            StrokeWidth = 14,
        };
        // The stroke reaches 51 pixels from the centre, which leaves 13 pixels of the cell for the
        // blur.
        painter.Canvas.DrawCircle(x, y, 44, paint);
    }

    private static void PaintCloud(Painter painter, float x, float y, Color shade)
    {
        // Discs are listed from low and shaded to high and white, because later ones cover earlier
        // ones and the light should lie on top. None extends more than 60 pixels from the centre
        // in x or y, so the cloud stays in its cell.
        foreach (
            var (right, down, radius, light) in ((float, float, float, float)[])
                [(-26, 18, 34, 0), (24, 20, 32, 0), (0, 14, 42, 0.3f), (-18, -10, 36, 0.8f), (20, -6, 34, 0.8f), (2, -24, 34, 1)]
        )
        {
            var color = shade.Mix(Color.White, light);
            painter.Circle(x + right, y + down, radius, Brush.Radial(color, color.Fade(0.9f), color.Fade(0.5f), color.Fade(0)));
        }
    }

    private static void PaintPuff(Painter painter, float x, float y)
    {
        foreach (var (right, down, radius) in ((float, float, float)[])[(-22, 12, 30), (22, 14, 28), (0, -8, 38)])
            painter.Circle(x + right, y + down, radius, Brush.Vertical(Color.White, Color.Hex("E6CFC8")));
        // The highlight comes last and sits up and to the left, over the joins between the discs.
        painter.Circle(x - 8, y - 16, 22, Brush.Radial(Color.White, Color.White.Fade(0)));
    }
}
