/*
 * Fills a texture cell with overlapping random discs, each above its own translucent shade, so
 * that later clusters cover earlier ones.
 */
using SkiaSharp;

namespace Talvo.Art.Painting;

/// <summary>Paints foliage.</summary>
public static class Foliage
{
    /// <summary>
    /// Area per cluster, which keeps the density equal for all cell sizes: a 98 by 98 cell gets 98.
    /// </summary>
    private const float PixelsPerCluster = 98;

    extension(Painter painter)
    {
        /// <summary>Paints clusters of grey leaves, to be tinted by vertex colours.</summary>
        public void PaintLeaves(SKRect cell, Random random)
        {
            var (shade, light) = (Color.Hex("A896B4"), Color.Hex("DCD4E0"));
            // Clips to the cell, since discs near its edge would spill into neighbouring cells.
            using var _ = painter.Cover(cell, light);
            for (var i = 0; i < cell.Width * cell.Height / PixelsPerCluster; i++)
            {
                var (x, y) = (random.Between(cell.Left, cell.Right), random.Between(cell.Top, cell.Bottom));
                var radius = random.Between(6, 12);
                painter.Circle(x, y + radius * 0.4f, radius, shade.Fade(0.4f));
                // The square root favours white: a draw of 0.25 already mixes in half.
                painter.Circle(x, y, radius, light.Mix(Color.White, MathF.Sqrt(random.NextSingle())));
            }
        }
    }
}
