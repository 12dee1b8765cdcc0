/*
 * Adds methods to Painter that build stone and tile surfaces from many small boxes, each in a
 * random mix of a light and a dark colour. Roofs and masonry fill a clipped square over a dark
 * ground that shows through as joints. Paving is laid in rows by PaintSlabs, which leaves the look
 * of each stone to PaintSlab; drains use that method too. Later boxes cover earlier ones, so the
 * order of painting matters.
 */
using Talvo.Art.Streets;

namespace Talvo.Art.Painting;

/// <summary>Paints roof tiles, masonry and paving.</summary>
public static class Stonework
{
    extension(Painter painter)
    {
        /// <summary>A 12 by 12 grid of overlapping round tiles.</summary>
        public void PaintRoofTiles(float x, float y, float size, Color light, Color dark, Random random)
        {
            using var _ = painter.Clip(x, y, size, size);
            painter.Box(x, y, size, size, dark.Darker(0.2f));
            var tile = size / 12;
            for (var row = 0; row < 12; row++)
            for (var column = -1; column < 13; column++)
            {
                // Odd rows shift right by half a tile. Column -1 fills the gap this leaves at the
                // left edge, and the clip cuts off what sticks out.
                var left = x + (column + row % 2 / 2f) * tile;
                var top = y + row * tile;
                var color = light.Mix(dark, random.NextSingle());
                // Each tile starts 6 pixels above its row and so overlaps the row before it, which
                // works only if rows are painted from top to bottom.
                painter.Box(
                    left + 1,
                    top - 6,
                    tile - 2,
                    tile + 6,
                    Brush.Horizontal(color.Lighter(0.22f), color, color.Darker(0.30f)),
                    tile * 0.45f
                );
                painter.Box(left + 2, top + tile - 5, tile - 4, 4, dark.Darker(0.4f).Fade(0.5f), 2);
            }
        }

        /// <summary>Eight staggered rows of dressed stone blocks.</summary>
        public void PaintMasonry(float x, float y, float size, Color light, Color dark, Random random)
        {
            using var _ = painter.Clip(x, y, size, size);
            painter.Box(x, y, size, size, dark.Darker(0.25f));
            var height = size / 8;
            // The body sets width before the loop's step adds it to left. Odd rows start 30 pixels
            // further left to stagger the joints, and the clip trims the last block.
            for (var row = 0; row < 8; row++)
            for (float left = x - row % 2 * 30, width; left < x + size; left += width)
            {
                width = random.Between(50, 90);
                var color = light.Mix(dark, random.NextSingle());
                var block = Brush.Vertical(color.Lighter(0.22f), color, color.Darker(0.14f));
                painter.Box(left + 1.5f, y + row * height + 1.5f, width - 3, height - 3, block, 4);
            }
            // Runs last, so that it covers blocks and joints alike.
            painter.Mottle(x, y, size, size, random, 0.06f, 40);
        }

        /// <summary>
        /// Paving that spans the texture's height and tiles vertically. Contrast is low, so that objects on the road stand out.
        /// </summary>
        public void PaintSlabs(float x, float width, float textureHeight, PavingStyle style, Random random)
        {
            // The rows divide the height exactly, so a joint falls on the seam where the texture
            // repeats.
            var height = textureHeight / style.Rows;
            for (var row = 0; row < style.Rows; row++)
            {
                var left = 0f;
                while (left < width)
                {
                    var right = left + random.Between(style.Shortest, style.Longest);
                    // Stretches or cuts the last slab to the edge, so that no sliver narrower than
                    // 0.7 of the shortest slab remains. With a width of 300 and a shortest slab of
                    // 40, a right edge of 275 exceeds 272 and becomes 300. Setting it to exactly
                    // width also ends the loop, which needs positive slab lengths to advance.
                    if (right > width - style.Shortest * 0.7f)
                        right = width;
                    painter.PaintSlab(
                        x + left,
                        row * height,
                        right - left,
                        height,
                        style.Light.Mix(style.Dark, random.NextSingle()),
                        style.Joint
                    );
                    left = right;
                }
            }
        }

        /// <summary>A line of white stones down the ground texture.</summary>
        public void PaintInlay(float middle, float width, float length, Color joint)
        {
            painter.Box(middle - width / 2 - 2, 0, width + 4, GroundTexture.Height, joint.Fade(0.5f));
            // Each stone is 4 pixels shorter than its step, so the joint strip shows between
            // stones. The length must be positive for the loop to end, and should divide the
            // texture's height for an even seam.
            for (var y = 0f; y < GroundTexture.Height; y += length)
                painter.Box(middle - width / 2, y + 2, width, length - 4, Brush.Horizontal(Color.White, Color.Hex("F3E9DD")), 2.5f);
        }

        /// <summary>Paints a stone with a light upper and a dark lower edge.</summary>
        public void PaintSlab(float left, float top, float width, float height, Color color, float joint = 1.5f)
        {
            // The inset applies on all sides, so neighbouring slabs are two joints apart, 3 pixels
            // by default, and whatever was painted before shows there.
            left += joint;
            top += joint;
            width -= joint * 2;
            height -= joint * 2;
            painter.Box(left, top, width, height, color.Darker(0.16f), 5);
            // Three boxes are stacked: this light one leaves 3 pixels of the dark one visible
            // below, and the face then leaves 2.5 pixels of this one visible above.
            painter.Box(left, top, width - 1, height - 3, color.Lighter(0.30f), 5);
            painter.Box(
                left + 1.5f,
                top + 2.5f,
                width - 3.5f,
                height - 6,
                Brush.Vertical(color.Lighter(0.10f), color, color.Mix(Color.Hex("C08F86"), 0.10f)),
                4
            );
        }
    }
}
