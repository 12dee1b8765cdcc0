/*
 * Adds methods to Painter that paint a ceiling coffer, a patch of brickwork and a niche, each into
 * a given cell. Each covers the cell first and then paints from back to front, so the order of
 * calls decides what stays visible. PaintRosette, PaintShell and PaintVase draw around the origin,
 * so the painter must be moved to the right place before they are called.
 */
using SkiaSharp;
using Talvo.Art.Painting;

namespace Talvo.Art.Lagoon;

/// <summary>Paints the walls and ceilings of the vaults.</summary>
internal static class VaultSurfaces
{
    private static readonly Color PaleGilding = Color.Hex("FFE9AE");
    private static readonly Color StoneShade = Color.Hex("DDBBA6");

    extension(Painter painter)
    {
        /// <summary>Paints a recessed blue ceiling panel with a gilded frame and rosette.</summary>
        public void PaintCoffer(SKRect cell)
        {
            // Each inset lies on top of the one before and leaves a ring of it in view: insets of
            // 9, 17 and 21 show a rib of 9, a recess of 8 and a gilded line of 4.
            const float rib = 9;
            const float recess = 8;
            const float gilding = 4;
            using var _ = painter.Cover(cell, Color.Hex("F8E2C6"));
            PaintInset(rib, Brush.Vertical(Color.Hex("7A4A58"), Color.Hex("D9A98C")), cornerRadius: 5);
            PaintInset(rib + recess, Brush.Vertical(LagoonColors.DarkGilding, LagoonColors.Gilding), cornerRadius: 4);
            PaintInset(rib + recess + gilding, Brush.Vertical(Color.Hex("24508A"), Color.Hex("3F86B8")), cornerRadius: 3);
            using (painter.Moved(cell.MidX, cell.MidY))
                PaintRosette(painter);

            void PaintInset(float inset, Brush brush, float cornerRadius) =>
                painter.Box(cell.Left + inset, cell.Top + inset, cell.Width - 2 * inset, cell.Height - 2 * inset, brush, cornerRadius);
        }

        /// <summary>
        /// Paints brickwork that continues into a margin inside the cell. The area within the margin tiles in both directions.
        /// </summary>
        public void PaintBricks(SKRect cell, float margin, Random random)
        {
            const int rows = 8;
            const int bricksPerRow = 4;
            const float joint = 0.9f;
            var (light, dark) = (Color.Hex("F2B396"), Color.Hex("DB8F78"));
            // The margin is taken off both sides before the division. In a cell of 128 by 128 with
            // a margin of 8, a brick takes 28 by 14, of which the joints leave 26.2 by 12.2.
            var (width, height) = ((cell.Width - 2 * margin) / bricksPerRow, (cell.Height - 2 * margin) / rows);
            var colors = Enumerable.Range(0, rows * bricksPerRow).Select(_ => light.Mix(dark, random.NextSingle())).ToArray();
            using var _ = painter.Cover(cell, Color.Hex("FBDCC2"));
            // One extra row above and below and extra bricks on both sides fill the margin, which
            // must therefore be no larger than one brick's height and width. The second extra
            // brick on the right is needed because odd rows shift left by half a brick.
            for (var row = -1; row <= rows; row++)
            for (var brick = -1; brick <= bricksPerRow + 1; brick++)
            {
                // Indices wrap round to the opposite edge: row -1 takes the colours of row 7, and
                // brick 5 that of brick 1. The number of rows must stay even, or the half-brick
                // shift would not continue from the last row to the first.
                var color = colors[(row + rows) % rows * bricksPerRow + (brick + bricksPerRow) % bricksPerRow];
                painter.Box(
                    cell.Left + margin + (brick - (row & 1) / 2f) * width + joint,
                    cell.Top + margin + row * height + joint,
                    width - 2 * joint,
                    height - 2 * joint,
                    Brush.Vertical(color.Lighter(0.14f), color, color.Darker(0.10f)),
                    cornerRadius: 2
                );
            }
        }

        /// <summary>Paints a stone frame around a shell-topped niche with a gilded vase.</summary>
        public void PaintNiche(SKRect cell)
        {
            const float cornice = 14;
            const float aboveNiche = 34;
            const float sill = 12;
            const float belowSill = 18;
            using var _ = painter.Cover(cell, Brush.Vertical(Color.Hex("FFF6E6"), Color.Hex("F0D8C4")));
            // The niche ends where the sill begins, 30 above the cell's bottom, so the cell must
            // be taller than 64 to leave it any height.
            var (width, top, foot) = (cell.Width * 0.66f, cell.Top + aboveNiche, cell.Bottom - sill - belowSill);
            using var niche = Paths.Opening(OpeningKind.Round, cell.MidX, top, width, foot - top);
            painter.DropShadow(niche, thickness: 0.6f);
            painter.Outline(niche, Color.White, width: 12);
            painter.Fill(niche, Brush.Horizontal(Color.Hex("1F5F6E"), Color.Hex("3E9A9A"), Color.Hex("59B5AC")));
            using (painter.Moved(cell.MidX, top + width / 2))
                PaintShell(painter, radius: width / 2);
            using (painter.Moved(cell.MidX, foot))
                PaintVase(painter);
            painter.Box(cell.Left, cell.Top, cell.Width, cornice, Brush.Vertical(Color.White, StoneShade));
            // The sill comes after the vase and hides the part of its ground shadow that falls
            // below the foot.
            painter.Box(cell.Left, foot, cell.Width, sill, Brush.Vertical(Color.White, StoneShade));
            painter.Box(cell.Left, foot + sill, cell.Width, belowSill, Brush.Vertical(StoneShade.Darker(0.15f), StoneShade));
        }
    }

    private static void PaintRosette(Painter painter)
    {
        const int petals = 8;
        const float petalDistance = 17;
        const float petalRadius = 8;
        // Neighbouring petals are about 13 apart but 16 wide, so each overlaps the one before and
        // casts its shadow on it. The disc painted afterwards hides their inner ends, which come
        // within 9 of the centre.
        for (var petal = 0; petal < petals; petal++)
        {
            var (sin, cos) = MathF.SinCos(petal * MathF.Tau / petals);
            var (x, y) = (cos * petalDistance, sin * petalDistance);
            painter.Circle(x + 1, y + 3, petalRadius + 1, Color.Hex("1B3A6E").Fade(0.5f));
            painter.Circle(x, y, petalRadius, Brush.Vertical(PaleGilding, LagoonColors.Gilding));
        }
        painter.Circle(0, 0, radius: 11, Brush.Vertical(LagoonColors.Gilding, LagoonColors.DarkGilding));
        painter.Circle(0, 0, radius: 6, PaleGilding);
    }

    /// <summary>Paints the upper half of a scallop, with its hinge at the origin.</summary>
    private static void PaintShell(Painter painter, float radius)
    {
        const int flutes = 7;
        var (length, tipRadius) = (radius * 0.82f, radius * 0.17f);
        // The flutes are spread evenly about the vertical: the angle is about -77 degrees for the
        // first, 0 for the fourth and 77 for the last.
        for (var flute = 0; flute < flutes; flute++)
            using (painter.Moved(0, 0, angle: ((flute + 0.5f) / flutes - 0.5f) * 180))
            {
                using var ray = Paths.Polygon(0, 0, tipRadius, -length, -tipRadius, -length);
                painter.Fill(ray, Color.Hex("F6DDBE"));
                painter.Circle(0, -length, tipRadius, Color.Hex("FFF0D8"));
            }
        painter.Box(-radius, -2, radius * 2, height: 7, Brush.Vertical(Color.White, StoneShade));
    }

    /// <summary>Paints a vase of flowers that stands on the origin.</summary>
    private static void PaintVase(Painter painter)
    {
        var gold = Brush.Horizontal(LagoonColors.DarkGilding, PaleGilding, LagoonColors.Gilding, LagoonColors.DarkGilding);
        painter.Oval(6, 0, width: 26, height: 5, Color.Hex("123E4E").Fade(0.6f));
        foreach (
            var (x, y, color) in ((float, float, string)[])
                [
                    (-17, -92, "5DB052"),
                    (16, -90, "4E9E4A"),
                    (0, -96, "7CC457"),
                    (-13, -104, "FF6B6E"),
                    (13, -103, "FFD14A"),
                    (1, -112, "FF8FB0"),
                ]
        )
            painter.Circle(x, y, radius: 11, Color.Hex(color));
        PaintPart(halfWidth: 15, bottom: 0, top: -9);
        PaintPart(halfWidth: 5, bottom: -6, top: -22);
        painter.Oval(0, -48, width: 25, height: 30, gold);
        PaintPart(halfWidth: 11, bottom: -70, top: -84);
        PaintPart(halfWidth: 18, bottom: -81, top: -88);

        // Negative y is up, so bottom is the larger number: -6 and -22 give a height of 16. Foot
        // and stem overlap by 3, as do neck and lip, which leaves no gap between them.
        void PaintPart(float halfWidth, float bottom, float top) =>
            painter.Box(-halfWidth, top, 2 * halfWidth, bottom - top, gold, cornerRadius: 2);
    }
}
