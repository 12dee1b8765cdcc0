using SkiaSharp;

namespace Talvo.Art.Painting;

/// <summary>
/// Paints details on road textures: drains, cracks, mosaics and scattered leaves. Their contrast is low, so that objects on the road stand
/// out.
/// </summary>
public static class RoadMarks
{
    extension(Painter painter)
    {
        /// <summary>Paints a stone drain cover with slots, centred on the origin.</summary>
        public void PaintDrain(Color stone)
        {
            const float width = 84;
            const float height = 54;
            const int slots = 6;
            painter.PaintSlab(-width / 2, -height / 2, width, height, stone);
            for (var slot = 0; slot < slots; slot++)
            {
                var x = (slot - (slots - 1) / 2f) * 12;
                painter.Box(x - 3, -17, 6, 34, stone.Darker(0.5f), cornerRadius: 3);
                painter.Box(x - 3, 14, 6, 3, stone.Lighter(0.5f), cornerRadius: 1.5f);
            }
        }

        /// <summary>Paints a jagged crack with two branches. It is wide enough to look like a crack rather than a hair from afar.</summary>
        public void PaintCrack(Color stone, Random random)
        {
            using var crack = SKPath.ParseSvgPathData(
                "M-29 -53 L-7 -34 L-19 -15 L10 2 L-2 20 L20 32 L29 53 L14 36 L-10 23 L2 4 L-27 -14 L-15 -33 Z"
                    + "M7 -1 L26 -14 L43 -10 L27 -8 L9 5 Z M-17 -12 L-36 4 L-48 -3 L-37 -2 L-20 -17 Z"
            );
            var angle = random.Next(2) * 180 + random.Between(-15, 15);
            foreach (var (color, shift) in ((Color, float)[])[(stone.Lighter(0.5f), 2), (stone.Darker(0.27f), 0)])
            {
                using var _ = painter.Moved(0, shift, angle);
                painter.Fill(crack, color);
            }
        }

        /// <summary>Paints a round mosaic with a star, centred on the origin.</summary>
        public void PaintMosaic(Color stone, Color pattern, int points, Random random)
        {
            const float radius = 62;
            painter.Circle(0, 0, radius, stone.Darker(0.2f));
            painter.Circle(0, 0, radius - 2, stone);
            PaintRing(radius - 8, pattern);
            PaintRing(radius - 18, stone.Lighter(0.4f));
            using var shade = Paths.Star(0, 1.5f, 40, 17, points);
            using var star = Paths.Star(0, 0, 39, 16, points);
            painter.Fill(shade, pattern.Darker(0.25f));
            painter.Fill(star, pattern);
            painter.Circle(0, 0, 7, stone.Lighter(0.4f));

            void PaintRing(float distance, Color color)
            {
                const float size = 7;
                var count = (int)(distance * MathF.Tau / (size + 1.5f));
                for (var tile = 0; tile < count; tile++)
                {
                    using var _ = painter.Moved(0, 0, angle: tile * 360f / count);
                    painter.Box(distance - size / 2, -size / 2, size, size, color.Darker(random.Between(0, 0.14f)), cornerRadius: 1.5f);
                }
            }
        }

        /// <summary>Scatters leaves or petals around the origin, with the density decreasing outwards.</summary>
        public void PaintLitter(int count, Vector2 size, ReadOnlySpan<Color> colors, Random random)
        {
            for (var piece = 0; piece < count; piece++)
            {
                var x = (random.NextSingle() + random.NextSingle() - 1) * 140;
                var y = (random.NextSingle() + random.NextSingle() - 1) * 60;
                var (angle, scale) = (random.Between(0, 360), random.Between(0.7f, 1.2f));
                using (painter.Moved(x + 1.5f, y + 2, angle))
                    painter.Oval(0, 0, size.X * scale, size.Y * scale, Color.Hex("5A3A50").Fade(0.22f));
                using (painter.Moved(x, y, angle))
                    painter.Oval(0, 0, size.X * scale, size.Y * scale, random.Pick(colors));
            }
        }
    }
}
