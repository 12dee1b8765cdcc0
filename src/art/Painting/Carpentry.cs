/*
 * Adds a plank to Painter's drawing operations by laying translucent slivers of grain over a
 * gradient box.
 */
namespace Talvo.Art.Painting;

/// <summary>Paints wooden surfaces.</summary>
public static class Carpentry
{
    extension(Painter painter)
    {
        /// <summary>Paints a plank with horizontal grain.</summary>
        public void PaintPlank(float x, float y, float width, float height, Random random)
        {
            painter.Box(x, y, width, height, Brush.Vertical(Color.Hex("F2B877"), Color.Hex("DC9455")), 4);
            // With y = 0 and height 30, grain starts at 6, 13 and 20; 27 is already too close to
            // the edge.
            for (var grain = y + 6; grain < y + height - 3; grain += 7)
            {
                // A thin triangle, 1.5 pixels high at the left, that tapers to a randomly lowered
                // tip at the right.
                using var line = Paths.Polygon(x + 4, grain, x + width - 4, grain + random.Between(0, 3), x + 4, grain + 1.5f);
                painter.Fill(line, Color.Hex("A8623A").Fade(0.35f));
            }
        }
    }
}
