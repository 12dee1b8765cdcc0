/*
 * Draws plant, rock, water and wood textures by stacking painter shapes from back to front, so a
 * later shape covers an earlier one. The methods for whole surfaces first cover the rectangle from
 * the origin to size and then add details. PaintBark and PaintRock get their moss from PaintMoss,
 * PaintFoliage its leaves from PaintCluster, and PaintPlanks passes its work to PaintBoards.
 * Scattered values come from the caller's Random, so with a fixed seed an added or moved draw
 * changes what follows.
 */
using Talvo.Art.Painting;

namespace Talvo.Art.Jungle.Textures;

/// <summary>Paints plants, rock, water and wood.</summary>
internal static class NaturalSurfaces
{
    private static readonly Color LeafShade = Color.Hex("647C8C");
    private static readonly Color LeafLight = Color.Hex("FFFFE4");

    /// <summary>
    /// The vertical offset is a quarter of the horizontal one, which keeps the patch flat: with
    /// spread 36 the circles shift by up to 36 sideways but only 9 up or down.
    /// </summary>
    public static void PaintMoss(this Painter painter, float x, float y, float spread, Random random)
    {
        for (var tuft = 0; tuft < 14; tuft++)
            painter.Circle(
                x + random.Between(-spread, spread),
                y + random.Between(-spread, spread) / 4,
                spread * random.Between(0.1f, 0.26f),
                JungleColors.Moss.Mix(JungleColors.Leaves[0], random.NextSingle()).Darker(random.Between(0, 0.15f))
            );
    }

    /// <summary>Moss that covers the upper part of a stone ledge and ends at an uneven height.</summary>
    public static void PaintMossyLedge(Painter painter, Vector2 size, Random random)
    {
        painter.Box(0, 0, size.X, size.Y, Brush.Vertical(JungleColors.Stone, JungleColors.DarkStone));
        // Layers go from dark and long to light and short, so the short bright moss ends up in
        // front. The height argument is 0.3 to 1.05 of size.Y for layer 3, but only about 0.08 to
        // 0.26 for layer 0.
        for (var layer = 3; layer >= 0; layer--)
        for (var x = 0f; x < size.X; x += 9)
        {
            var color = JungleColors.Moss.Mix(JungleColors.Leaves[0], random.NextSingle()).Darker(0.1f * layer);
            painter.Oval(x, 0, random.Between(7, 13), size.Y * random.Between(0.1f, 0.35f) * (layer + 1) * 0.75f, color);
        }
    }

    /// <summary>Layers of drooping leaf clusters, each layer sparser and lighter than the one behind it.</summary>
    public static void PaintFoliage(Painter painter, Vector2 size, Random random)
    {
        painter.Box(0, 0, size.X, size.Y, LeafShade);
        // Dim clusters come first because later leaves cover them. Stems may start up to 40 above
        // the top edge, so leaves also hang into the picture from there.
        foreach (var (clusters, light) in ((int, float)[])[(150, 0.3f), (90, 0.58f), (48, 0.86f)])
            for (var cluster = 0; cluster < clusters; cluster++)
                PaintCluster(painter, new(random.Between(0, size.X), random.Between(-40, size.Y)), light, random);
    }

    /// <summary>A leaf's midrib and veins; the tip is at the top.</summary>
    public static void PaintLeaf(Painter painter, Vector2 size, Random _)
    {
        var middle = size.X / 2;
        painter.Box(0, 0, middle, size.Y, Brush.Vertical(LeafLight, LeafLight.Mix(LeafShade, 0.45f)));
        painter.Box(middle, 0, middle, size.Y, Brush.Vertical(LeafLight.Mix(LeafShade, 0.2f), LeafLight.Mix(LeafShade, 0.62f)));
        // Each vein is a V with its outer ends 80 above its middle, 12 thick at the midrib and
        // pointed at the edges. The loop runs 80 past the bottom because a vein with its middle
        // below the picture can still cross it near the sides.
        for (var y = 40f; y < size.Y + 80; y += 44)
        {
            using var veins = Paths.Polygon(0, y - 80, middle, y, size.X, y - 80, middle, y + 12);
            painter.Fill(veins, LeafShade.Fade(0.4f));
        }
        painter.Box(middle - 5, 0, 10, size.Y, Color.White);
    }

    /// <summary>Long, overlapping plates with moss on some of them.</summary>
    public static void PaintBark(Painter painter, Vector2 size, Random random)
    {
        const int plates = 260;
        painter.Box(0, 0, size.X, size.Y, JungleColors.Bark.Darker(0.45f));
        for (var plate = 0; plate < plates; plate++)
        {
            var (x, y) = (random.Between(0, size.X), random.Between(0, size.Y));
            var (width, height) = (random.Between(9, 17), random.Between(50, 120));
            var color = JungleColors.Bark.Lighter(random.Between(0, 0.18f)).Darker(random.Between(0, 0.2f));
            // The shadow goes down just before its own plate, so it darkens earlier plates but not
            // the one that casts it.
            painter.Oval(x + 4, y + 6, width, height, JungleColors.Bark.Darker(0.5f).Fade(0.7f));
            painter.Oval(x, y, width, height, Brush.Horizontal(color.Lighter(0.16f), color, color.Darker(0.2f)));
        }
        for (var patch = 0; patch < 9; patch++)
            painter.PaintMoss(random.Between(0, size.X), random.Between(0, size.Y), spread: 30, random);
    }

    public static void PaintPalmBark(Painter painter, Vector2 size, Random random)
    {
        const float ring = 24;
        // Each ring fades from light to dark, so the jump in tone marks the next one. The last may
        // pass the lower edge: with a height of 100 it ends at 120.
        for (var y = 0f; y < size.Y; y += ring)
            painter.Box(
                0,
                y,
                size.X,
                ring,
                Brush.Vertical(JungleColors.Bark.Lighter(0.15f), JungleColors.Bark, JungleColors.Bark.Darker(0.28f))
            );
        painter.Mottle(0, 0, size.X, size.Y, random, strength: 0.14f, size: 30);
    }

    /// <summary>Sandstone strata with moss on the ledges and creepers that hang from the top.</summary>
    public static void PaintRock(Painter painter, Vector2 size, Random random)
    {
        var (light, dark) = (Color.Hex("DDB98C"), Color.Hex("B0805F"));
        painter.Box(0, 0, size.X, size.Y, dark.Darker(0.3f));
        // Courses are laid from the bottom up, with y as the lower edge of the current one. The
        // loop's step uses the height drawn in the body, so the body must set it on each pass.
        for (float y = size.Y, height; y > -20; y -= height)
        {
            height = random.Between(36, 84);
            for (float x = -random.Between(0, 100), width; x < size.X; x += width)
            {
                width = random.Between(130, 330);
                var color = light.Mix(dark, random.NextSingle());
                // The box is larger than its slot so that no gaps open: it is 8 wider than the
                // step to the next block, and its lower edge lies 1 to 10 below y, over the course
                // beneath.
                using var layer = Paths.RoundedBox(x, y - height + random.Between(-9, 0), width + 8, height + 10, radius: 18);
                painter.DropShadow(layer, strength: 0.4f);
                painter.Fill(layer, Brush.Vertical(color.Lighter(0.2f), color, color.Darker(0.12f)));
            }
        }
        for (var patch = 0; patch < 30; patch++)
            painter.PaintMoss(random.Between(0, size.X), random.Between(0, size.Y), spread: 36, random);
        for (var x = 0f; x < size.X; x += 22)
        for (var y = random.Between(30, 230); y > 0; y -= 12)
            painter.Oval(x + random.Between(-7, 7), y, 11, 9, random.Pick<Color>(JungleColors.Leaves).Darker(0.12f));
    }

    public static void PaintWaterfall(Painter painter, Vector2 size, Random random)
    {
        painter.Box(0, 0, size.X, size.Y, Brush.Vertical(Color.Hex("58CFD0"), Color.Hex("A6ECF0"), Color.White));
        for (var streak = 0; streak < 90; streak++)
            painter.Oval(
                random.Between(0, size.X),
                random.Between(0, size.Y),
                random.Between(2, 6),
                random.Between(30, 90),
                streak % 3 == 0 ? Color.Hex("3FB4D0").Fade(0.5f) : Color.White.Fade(0.8f)
            );
    }

    public static void PaintThatch(Painter painter, Vector2 size, Random random)
    {
        const float layer = 64;
        painter.Box(0, 0, size.X, size.Y, JungleColors.Bark);
        // Courses go from the bottom up, so each overlaps the one below. The straws end between 4
        // short of y and 10 past it, which gives a ragged edge, and they are 6 wide on a step of
        // 5, so neighbours overlap.
        for (var y = size.Y; y > 0; y -= layer)
        {
            painter.DropShadow(0, y - layer, size.X, layer);
            for (var x = 0f; x < size.X; x += 5)
                painter.Box(
                    x,
                    y - layer,
                    6,
                    layer + random.Between(-4, 10),
                    JungleColors.Hemp.Mix(JungleColors.Bark, random.Between(0, 0.6f)),
                    cornerRadius: 3
                );
        }
    }

    public static void PaintPlanks(Painter painter, Vector2 size, Random random) => painter.PaintBoards(0, size, count: 5, random);

    /// <summary>Fills a column that starts at the top with horizontal boards.</summary>
    public static void PaintBoards(this Painter painter, float x, Vector2 size, int count, Random random)
    {
        // A board gives up 2 at the top and 2 at the bottom to show the dark base as a gap, so
        // count must be positive and height more than 4. With size.Y = 256 and five boards, height
        // is 51.2 and a board 47.2.
        var height = size.Y / count;
        painter.Box(x, 0, size.X, size.Y, JungleColors.Bark.Darker(0.35f));
        for (var board = 0; board < count; board++)
        {
            var color = Color.Hex("E2D2B8").Mix(Color.Hex("C8B090"), random.NextSingle());
            painter.Box(x, board * height + 2, size.X, height - 4, Brush.Vertical(color.Lighter(0.15f), color, color.Darker(0.08f)));
            for (var grain = 0; grain < 5; grain++)
                painter.Oval(
                    x + size.X * random.Between(0.2f, 0.8f),
                    (board + random.Between(0.2f, 0.8f)) * height,
                    size.X / 6,
                    0.8f,
                    JungleColors.Bark.Fade(0.4f)
                );
        }
    }

    /// <summary>
    /// Paints seven leaves from one stem, the outermost pair first and the middle one last, so that
    /// the middle one lies on top.
    /// </summary>
    private static void PaintCluster(Painter painter, Vector2 stem, float light, Random random)
    {
        foreach (var angle in (ReadOnlySpan<float>)[-105, 105, -68, 68, -33, 33, 0])
        {
            var color = LeafShade.Mix(LeafLight, light + random.Between(-0.08f, 0.14f));
            var length = random.Between(22, 30);
            // Moves the origin to the stem and turns it, so the leaf can be drawn straight down
            // from zero. The move ends with this pass, so the next leaf doesn't build on it.
            using var _ = painter.Moved(stem.X, stem.Y, angle + random.Between(-12, 12));
            painter.Oval(0, length + 5, length * 0.48f, length, LeafShade.Fade(0.45f));
            painter.Oval(0, length, length * 0.4f, length, Brush.Horizontal(color, color, color.Mix(LeafShade, 0.25f)));
        }
    }
}
