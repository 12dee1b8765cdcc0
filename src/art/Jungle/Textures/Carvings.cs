using Talvo.Art.Painting;

namespace Talvo.Art.Jungle.Textures;

/// <summary>Paints the masonry and reliefs of the ruins. Gold inlays are emissive, so they glow at night.</summary>
internal static class Carvings
{
    private static readonly Color Ivory = Color.Hex("FFF0CF");
    private static readonly Color Recess = Color.Hex("B09C74");
    private static readonly Color Plaster = Color.Hex("2F6FA8");

    public static void PaintMossyMasonry(Painter painter, Vector2 size, Random random)
    {
        const int courses = 8;
        painter.PaintMasonry(0, 0, size.X, JungleColors.Stone, JungleColors.DarkStone, random);
        for (var patch = 0; patch < 26; patch++)
            painter.PaintMoss(random.Between(0, size.X), random.Next(courses) * size.Y / courses + 4, spread: 30, random);
    }

    /// <summary>Square tiles that alternate between a sun and a stepped pyramid.</summary>
    public static void PaintFrieze(Painter painter, Vector2 size, Random random)
    {
        PaintStone(painter, size, random);
        for (var tile = 0; tile < JungleAtlas.FriezeTiles; tile++)
            PaintTile(painter, new(tile * size.Y, 0), size.Y, hasSun: tile % 2 == 0);
        for (var patch = 0; patch < 7; patch++)
            painter.PaintMoss(random.Between(0, size.X), y: 6, spread: 30, random);
    }

    public static void PaintGlyphs(Painter painter, Vector2 size, Random random)
    {
        PaintStone(painter, size, random);
        for (var tile = 0; tile * size.X < size.Y; tile++)
            PaintTile(painter, new(0, tile * size.X), size.X, hasSun: tile % 2 == 0);
        painter.PaintMoss(size.X / 4, size.Y - 8, spread: 50, random);
    }

    /// <summary>A jade serpent that winds between suns on blue plaster.</summary>
    public static void PaintMural(Painter painter, Vector2 size, Random random)
    {
        const int waves = 1;
        const float border = 30;
        painter.Box(0, 0, size.X, size.Y, Brush.Vertical(Plaster, Plaster.Darker(0.2f)));
        painter.Mottle(0, 0, size.X, size.Y, random, strength: 0.08f, size: 50);
        foreach (
            var (radius, spacing, color) in ((float, float, Color)[])
                [(34, 3, JungleColors.Gold), (26, 3, JungleColors.Jade), (9, 24, Ivory)]
        )
            for (var x = 0f; x <= size.X; x += spacing)
                painter.Circle(x, size.Y / 2 + MathF.Sin(x / size.X * waves * MathF.Tau) * size.Y / 5, radius, color);
        for (var sun = 0; sun < 2 * waves; sun++)
            PaintSun(painter, new((sun + 0.5f) * size.X / (2 * waves), size.Y * (sun % 2 == 0 ? 0.33f : 0.67f)), radius: 64);
        foreach (var y in (ReadOnlySpan<float>)[0, size.Y - border])
        {
            painter.Box(0, y, size.X, border, Ivory);
            for (var x = 0f; x < size.X; x += 48)
                painter.Box(x + 12, y + 8, 24, border - 16, JungleColors.DarkJade);
        }
    }

    /// <summary>A guardian's face with a feather crown, ear discs and bared teeth.</summary>
    public static void PaintMask(Painter painter, Vector2 size, Random random)
    {
        var middle = size.X / 2;
        PaintStone(painter, size, random);
        for (var feather = -4; feather <= 4; feather++)
            PaintRaised(
                painter,
                middle + feather * 54,
                y: 52,
                width: 46,
                height: 130,
                feather % 2 == 0 ? JungleColors.Jade : JungleColors.Terracotta
            );
        PaintRaised(painter, middle, y: 122, width: size.X, height: 44, JungleColors.Gold);
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        {
            var eye = middle + side * 104;
            PaintRaised(painter, eye, y: 228, width: 138, height: 92, JungleColors.DarkJade);
            using var iris = Paths.Oval(eye, 232, radiusX: 48, radiusY: 28);
            painter.Fill(iris, JungleColors.Gold);
            painter.MarkEmissive(iris);
            painter.Circle(eye, 232, radius: 19, JungleColors.DarkJade.Darker(0.6f));
            PaintRaised(painter, eye, y: 182, width: 156, height: 30, JungleColors.Coping);
            PaintRaised(painter, middle + side * 208, y: 330, width: 74, height: 74, JungleColors.Jade);
            painter.Circle(middle + side * 208, 330, radius: 17, JungleColors.Gold);
        }
        PaintRaised(painter, middle, y: 270, width: 56, height: 130, JungleColors.Coping);
        PaintRaised(painter, middle, y: 322, width: 116, height: 52, JungleColors.Coping);
        PaintRaised(painter, middle, y: 422, width: 290, height: 112, JungleColors.Terracotta);
        painter.Box(middle - 120, 390, 240, 64, JungleColors.DarkJade.Darker(0.6f), cornerRadius: 22);
        for (var tooth = -2; tooth <= 2; tooth++)
            painter.Box(middle + tooth * 44 - 18, 388, 36, Math.Abs(tooth) == 2 ? 54 : 32, Ivory, cornerRadius: 9);
        foreach (var x in (ReadOnlySpan<float>)[30, 90, size.X - 50])
            painter.PaintMoss(x, size.Y - 14, spread: 44, random);
    }

    /// <summary>A flight of steps between two jade ramps.</summary>
    public static void PaintStairs(Painter painter, Vector2 size, Random random)
    {
        const int steps = 20;
        const float ramp = 36;
        var rise = size.Y / steps;
        for (var step = 0; step < steps; step++)
            painter.Box(0, step * rise, size.X, rise, Brush.Vertical(Ivory, JungleColors.DarkStone, JungleColors.DarkStone.Darker(0.4f)));
        painter.Mottle(0, 0, size.X, size.Y, random, strength: 0.06f, size: 40);
        foreach (var x in (ReadOnlySpan<float>)[0, size.X - ramp])
            painter.Box(x, 0, ramp, size.Y, Brush.Horizontal(JungleColors.DarkJade, JungleColors.Jade, JungleColors.DarkJade));
    }

    private static void PaintStone(Painter painter, Vector2 size, Random random)
    {
        painter.Box(0, 0, size.X, size.Y, Brush.Vertical(JungleColors.Stone, JungleColors.DarkStone));
        painter.Mottle(0, 0, size.X, size.Y, random, strength: 0.09f, size: 36);
    }

    private static void PaintTile(Painter painter, Vector2 corner, float size, bool hasSun)
    {
        const int steps = 4;
        var center = corner + new Vector2(size / 2);
        PaintRaised(painter, center.X, center.Y, size * 0.8f, size * 0.8f, hasSun ? JungleColors.Jade.Darker(0.12f) : Recess);
        if (hasSun)
            PaintSun(painter, center, radius: size * 0.33f);
        else
            for (var step = 1; step <= steps; step++)
                painter.Box(center.X - step * size * 0.07f, center.Y + (step - 3) * size * 0.13f, step * size * 0.14f, size * 0.1f, Ivory);
    }

    private static void PaintSun(Painter painter, Vector2 center, float radius)
    {
        using var rays = Paths.Star(center.X, center.Y, radius, radius * 0.66f, points: 10);
        painter.Fill(rays, JungleColors.Gold);
        painter.MarkEmissive(rays, share: 0.5f);
        painter.Circle(center.X, center.Y, radius * 0.42f, Color.Hex("F08A3E"));
    }

    /// <summary>Paints a rounded block with a drop shadow, centred on x and y.</summary>
    private static void PaintRaised(Painter painter, float x, float y, float width, float height, Color color)
    {
        using var shape = Paths.RoundedBox(x - width / 2, y - height / 2, width, height, MathF.Min(22, width / 3));
        painter.DropShadow(shape, strength: 0.55f);
        painter.Fill(shape, Brush.Vertical(color.Lighter(0.18f), color, color.Darker(0.16f)));
    }
}
