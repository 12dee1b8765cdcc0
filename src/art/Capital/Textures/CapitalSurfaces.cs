/*
 * Draws four flat surface patterns into a given cell: mown lawn, tulip rows, vault coffers and
 * wall tiles. Each method covers the cell with a base color first and lets parts of it show
 * through as dark stripes, gaps, ribs or joints. Lawn, tulips and tiles draw from the caller's
 * Random, so their result depends on its state and on the order of the draws, while the coffers
 * are fully determined by the cell.
 */
using SkiaSharp;
using Talvo.Art.Painting;
using Talvo.Art.Streets;

namespace Talvo.Art.Capital;

/// <summary>Paints the capital's lawn, flowers and wall coverings.</summary>
internal static class CapitalSurfaces
{
    extension(Painter painter)
    {
        /// <summary>Paints mown stripes, blades of grass and fallen petals.</summary>
        public void PaintLawn(SKRect cell, Random random)
        {
            const float stripeLength = 128;
            const float pixelsPerBlade = 45;
            const float pixelsPerPetal = 1500;
            var (light, dark) = (Color.Hex("A6DC66"), Color.Hex("5A9440"));
            using var _ = painter.Cover(cell, CapitalColors.Lawn);
            // The step of two stripe lengths leaves the base color bare between light stripes. A
            // cell 512 high gets light stripes at 0 and 256 and bare ones at 128 and 384.
            for (var y = cell.Top; y < cell.Bottom; y += 2 * stripeLength)
                painter.Box(cell.Left, y, cell.Width, stripeLength, light.Fade(0.28f));
            // The count follows the area, which keeps the density equal in cells of different
            // size: 256 by 256 gives 65536 / 45 = 1456.4, hence 1457 blades.
            for (var i = 0; i < cell.Width * cell.Height / pixelsPerBlade; i++)
            {
                var (x, y) = PointIn(cell, random);
                painter.Box(x, y, width: 1.6f, height: 8, (i % 2 == 0 ? light : dark).Fade(0.55f));
            }
            for (var i = 0; i < cell.Width * cell.Height / pixelsPerPetal; i++)
            {
                var (x, y) = PointIn(cell, random);
                painter.Oval(x, y, width: 2, height: 3.4f, i % 3 == 0 ? Color.White : Color.Hex("FFC3DA"));
            }
        }

        /// <summary>Paints a pink, a red and a yellow row of flowers between two margins of leaves.</summary>
        public void PaintTulips(SKRect cell, Random random)
        {
            const int flowersPerRow = 150;
            const int rows = 3;
            // Two margins of 0.11 and three rows of 0.26 add up to the full height, so these
            // factors must change together.
            var (margin, rowHeight) = (cell.Height * 0.11f, cell.Height * 0.78f / rows);
            using var _ = painter.Cover(cell, Color.Hex("4E9E4A"));
            for (var row = 0; row < rows; row++)
            {
                // Rows 0, 1 and 2 take palette entries 2, 0 and 1.
                var color = CapitalColors.Tulips[(row + 2) % rows];
                var band = SKRect.Create(cell.Left, cell.Top + margin + row * rowHeight, cell.Width, rowHeight);
                // The bed stops 4 short at top and bottom, which leaves a green gap of 8 between
                // neighboring rows.
                painter.Box(band.Left, band.Top + 4, band.Width, band.Height - 8, color.Darker(0.25f));
                for (var i = 0; i < flowersPerRow; i++)
                {
                    var (x, y) = PointIn(band, random);
                    // Every sixth dot is a leaf, which makes 25 of the 150.
                    painter.Circle(x, y, radius: 4.4f, i % 6 == 0 ? CapitalColors.Hedge : Brush.Horizontal(color.Lighter(0.35f), color));
                }
            }
        }

        /// <summary>Paints two by two recessed panels of a concrete vault.</summary>
        public void PaintCoffers(SKRect cell)
        {
            const float rib = 16;
            const float bevel = 12;
            // A panel fills half the width less a rib on either side. A width of 256 gives 128 -
            // 32 = 96, with panels at 16 and 144 and ribs of 32 between them. The height isn't
            // used, so panels stay square.
            var size = cell.Width / 2 - 2 * rib;
            using var _ = painter.Cover(cell, Color.Hex("F6E6DA"));
            for (var y = cell.Top + rib; y < cell.Bottom; y += cell.Height / 2)
            for (var x = cell.Left + rib; x < cell.Right; x += cell.Width / 2)
            {
                painter.Box(x, y, size, size, Brush.Vertical(Color.Hex("8A78AE"), Color.Hex("D9BCC0")), cornerRadius: 14);
                painter.Box(
                    x + bevel,
                    y + bevel,
                    size - 2 * bevel,
                    size - 2 * bevel,
                    Brush.Vertical(Color.Hex("B8A2C4"), Color.Hex("E6CCC6")),
                    cornerRadius: 8
                );
            }
        }

        /// <summary>Paints glazed wall tiles with a blue and a gold band.</summary>
        public void PaintTiles(SKRect cell, Random random)
        {
            const float size = 16;
            using var _ = painter.Cover(cell, Color.Hex("B8B0C8"));
            for (var row = 0; row * size < cell.Height; row++)
            for (var x = cell.Left; x < cell.Right; x += size)
            {
                // Row 1 is gold, row 0 and rows from 9 on are blue, and rows 2 to 8 are stone.
                var color = row switch
                {
                    1 => StreetColors.Gold,
                    0 or > 8 => CapitalColors.Banner.Lighter(0.15f),
                    _ => CapitalColors.Stone,
                };
                // The inset of 0.6 on each side leaves joints of 1.2 in the base color.
                painter.Box(x + 0.6f, cell.Top + row * size + 0.6f, size - 1.2f, size - 1.2f, color.Darker(random.Between(0, 0.07f)));
            }
        }
    }

    /// <summary>
    /// X is drawn before Y; swapping them would change the picture for the same random sequence.
    /// </summary>
    private static (float X, float Y) PointIn(SKRect cell, Random random) =>
        (random.Between(cell.Left, cell.Right), random.Between(cell.Top, cell.Bottom));
}
