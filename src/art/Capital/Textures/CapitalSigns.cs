/*
 * Adds painting methods to Painter for the atlas cells that hold banners, the flag, the frieze,
 * signs and the train. Each method covers its cell with a background, keeps the returned
 * disposable until it is done, and then layers shapes from back to front. Positions are relative
 * to the cell, but many sizes are fixed pixels that suit the cell sizes in CapitalAtlas. Private
 * helpers draw the shared sign board and the emblems.
 */
using SkiaSharp;
using Talvo.Art.Painting;
using Talvo.Art.Streets;

namespace Talvo.Art.Capital;

/// <summary>Paints the capital's banners, signs and ornaments.</summary>
internal static class CapitalSigns
{
    private static readonly Color Glass = Color.Hex("2C3D78");
    /// <summary>
    /// Indexed directly by PaintBanner, so there must be at least CapitalAtlas.BannerCount colours,
    /// or painting the atlas throws.
    /// </summary>
    private static readonly Color[] BannerCloths = [CapitalColors.Banner, Color.Hex("1E9A96"), Color.Hex("D9508A")];

    extension(Painter painter)
    {
        /// <summary>Paints a vertical banner with gold hems and a star, a ringed planet or a blossom.</summary>
        public void PaintBanner(SKRect cell, int index)
        {
            const float hem = 12;
            const float emblemRadius = 44;
            var cloth = BannerCloths[index];
            // The emblem sits above the middle, at 97 of 256 pixels, to leave room for the two
            // bars below it.
            var (x, y) = (cell.MidX, cell.Top + cell.Height * 0.38f);
            using var _ = painter.Cover(cell, Brush.Horizontal(cloth.Lighter(0.14f), cloth, cloth.Darker(0.16f)));
            painter.Box(cell.Left, cell.Top + hem, cell.Width, hem / 2, StreetColors.Gold);
            painter.Box(cell.Left, cell.Bottom - 3 * hem, cell.Width, 2 * hem, StreetColors.Gold);
            // In a cell 256 high the bars span about 163 to 172 and 183 to 190, below the emblem's
            // end at 141 and above the lower hem at 220.
            painter.Box(x - emblemRadius, y + emblemRadius * 1.5f, 2 * emblemRadius, height: 9, Color.White, cornerRadius: 4);
            painter.Box(x - emblemRadius * 0.6f, y + emblemRadius * 1.95f, 1.2f * emblemRadius, height: 7, Color.White, cornerRadius: 3);
            if (index == 0)
                PaintStar(painter, x, y, emblemRadius, StreetColors.Gold);
            else if (index == 1)
                PaintPlanet(painter, x, y, emblemRadius);
            else
                PaintBlossom(painter, x, y, emblemRadius);
        }

        public void PaintFlag(SKRect cell)
        {
            const float stripe = 8;
            using var _ = painter.Cover(cell, CapitalColors.Banner);
            // Both stripes lie one stripe's width in from the edge. The lower one subtracts two
            // widths because y is its top.
            foreach (var y in (ReadOnlySpan<float>)[cell.Top + stripe, cell.Bottom - 2 * stripe])
                painter.Box(cell.Left, y, cell.Width, stripe, Color.White);
            PaintStar(painter, cell.MidX, cell.MidY + 2, radius: 24, StreetColors.Gold);
        }

        /// <summary>Paints a stone band with gold stars between grooved blocks.</summary>
        public void PaintFrieze(SKRect cell)
        {
            // Bays are as wide as the band is high, so the 256 by 64 cell holds exactly four. A
            // width that isn't a multiple of the height would cut off the last star.
            var (bay, border) = (cell.Height, cell.Height / 7);
            var groove = Color.Hex("B8A2B8");
            using var _ = painter.Cover(cell, Color.Hex("F1E0D4"));
            for (var x = cell.Left; x < cell.Right; x += bay)
            {
                // In a bay of 64 the star spans about 27 to 60, clear of the grooves, which end at
                // 21.
                PaintStar(painter, x + bay * 0.68f, cell.MidY + 2, radius: bay / 4, StreetColors.Gold.Darker(0.08f));
                for (var line = 1; line <= 3; line++)
                    painter.Box(x + line * 6, cell.Top, width: 3, cell.Height, groove);
            }
            // The borders follow the grooves, which run over the full height, and cover their
            // ends.
            painter.DropShadow(cell.Left, cell.Top, cell.Width, border, thickness: 0.5f);
            painter.Box(cell.Left, cell.Top, cell.Width, border, Color.White);
            painter.Box(cell.Left, cell.Bottom - border, cell.Width, border, CapitalColors.Stone);
        }

        /// <summary>Paints the front of a train as a pictogram.</summary>
        public void PaintMetroSign(SKRect cell)
        {
            // The board's disposable is held here until the pictogram is finished.
            using var _ = PaintSignBoard(painter, cell);
            painter.Box(cell.MidX - 30, cell.MidY - 40, width: 60, height: 68, Color.White, cornerRadius: 14);
            painter.Box(cell.MidX - 22, cell.MidY - 28, width: 44, height: 26, CapitalColors.Banner, cornerRadius: 5);
            foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            {
                painter.Circle(cell.MidX + side * 16, cell.MidY + 13, radius: 6, CapitalColors.Banner);
                // The feet start 2 pixels below the body, which ends at 28 under the centre, so a
                // strip of the board shows between them.
                painter.Box(cell.MidX + side * 22 - 5, cell.MidY + 30, width: 10, height: 12, Color.White);
            }
        }

        /// <summary>Paints the front of a car as a pictogram.</summary>
        public void PaintCarSign(SKRect cell)
        {
            using var _ = PaintSignBoard(painter, cell);
            painter.Box(cell.MidX - 29, cell.MidY - 32, width: 58, height: 44, Color.White, cornerRadius: 14);
            painter.Box(cell.MidX - 21, cell.MidY - 24, width: 42, height: 22, CapitalColors.Banner, cornerRadius: 7);
            // The lower body overlaps the cabin so that both merge into one white shape. Painted
            // after the windscreen, it also trims the lowest 3 pixels of it.
            painter.Box(cell.MidX - 42, cell.MidY - 5, width: 84, height: 30, Color.White, cornerRadius: 9);
            foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            {
                painter.Circle(cell.MidX + side * 27, cell.MidY + 9, radius: 7, CapitalColors.Banner);
                // The wheels start 5 pixels above the body's lower edge, so they join it without a
                // gap.
                painter.Box(cell.MidX + side * 29 - 8, cell.MidY + 20, width: 16, height: 16, Color.White, cornerRadius: 4);
            }
        }

        /// <summary>Paints one section of a metro carriage: a door between two lit windows.</summary>
        public void PaintTrain(SKRect cell)
        {
            const float windowTop = 36;
            const float windowHeight = 62;
            const float windowWidth = 66;
            const float doorWidth = 72;
            // The background varies only from top to bottom, so its left and right edges match
            // where sections are set side by side.
            using var _ = painter.Cover(cell, Brush.Vertical(Color.White, Color.Hex("DCE2F2"), Color.Hex("9AA6CC")));
            painter.Box(cell.Left, cell.Top + 112, cell.Width, height: 26, CapitalColors.Banner);
            painter.Box(cell.Left, cell.Top + 142, cell.Width, height: 7, StreetColors.Gold);
            // The door comes after both stripes and interrupts them.
            painter.Box(cell.MidX - doorWidth / 2, cell.Top + 20, doorWidth, cell.Height - 34, Color.Hex("E5566A"), cornerRadius: 6);
            foreach (
                var (x, width) in ((float, float)[])
                    [(cell.Left + 12, windowWidth), (cell.MidX - 26, 52), (cell.Right - 12 - windowWidth, windowWidth)]
            )
            {
                using var pane = Paths.RoundedBox(x, cell.Top + windowTop, width, windowHeight, radius: 10);
                painter.Fill(pane, Brush.Vertical(Color.Hex("FFE9B0"), Color.Hex("FFB765")));
                painter.Outline(pane, Glass, width: 5);
                // Marks the pane as glowing as well as painting it, with a share of one half.
                painter.MarkEmissive(pane, share: 0.5f);
            }
        }
    }

    /// <summary>
    /// Returns the disposable from Cover without disposing it, so the caller has to do so after
    /// drawing on the board.
    /// </summary>
    private static IDisposable PaintSignBoard(Painter painter, SKRect cell)
    {
        const float margin = 8;
        var clip = painter.Cover(cell, CapitalColors.Banner);
        using var rim = Paths.RoundedBox(
            cell.Left + margin,
            cell.Top + margin,
            cell.Width - 2 * margin,
            cell.Height - 2 * margin,
            radius: 14
        );
        painter.Outline(rim, StreetColors.Gold, width: 6);
        return clip;
    }

    private static void PaintStar(Painter painter, float x, float y, float radius, Color color)
    {
        using var star = Paths.Star(x, y, outer: radius, inner: radius * 0.45f);
        painter.Fill(star, color);
    }

    private static void PaintPlanet(Painter painter, float x, float y, float radius)
    {
        painter.Circle(x, y, radius * 0.68f, Brush.Vertical(StreetColors.Gold, Color.Hex("F59A3E")));
        // The ring follows the disc, so its line runs across the planet's front.
        using var ring = Paths.Oval(x, y + 3, radius * 1.1f, radius * 0.26f);
        painter.Outline(ring, Color.White, width: 5);
    }

    private static void PaintBlossom(Painter painter, float x, float y, float radius)
    {
        const int petals = 5;
        for (var petal = 0; petal < petals; petal++)
        {
            // Petals are 72 degrees apart. With y growing downwards, subtracting the cosine points
            // petal 0 straight up.
            var (sin, cos) = MathF.SinCos(petal * MathF.Tau / petals);
            // For a radius of 44 the petals reach out to 43, so the blossom stays within it.
            // Neighbouring centres are 30 apart with petals 35 wide, so they overlap.
            painter.Circle(x + sin * radius * 0.58f, y - cos * radius * 0.58f, radius * 0.4f, Color.Hex("FFE3EC"));
        }
        // Painted last to cover the hole of about 8 pixels' radius that the petals leave in the
        // middle.
        painter.Circle(x, y, radius * 0.28f, StreetColors.Gold);
    }
}
