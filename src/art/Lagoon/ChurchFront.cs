/*
 * Draws the church texture in a square of 384 units, with most positions given as fractions of
 * that size; LagoonAtlas scales the square to its cell. Paint works from back to front, since
 * later shapes cover earlier ones: wall, stone courses, columns, niches, door, window and finally
 * the base strip. The helpers keep no state between calls.
 */
using Talvo.Art.Painting;

namespace Talvo.Art.Lagoon;

/// <summary>Paints a white church front with half columns, a tall door, niches and a round window.</summary>
public sealed class ChurchFront(Painter painter)
{
    public const float Size = 384;

    private static readonly Color Stone = Color.Hex("FFF6EA");
    private static readonly Color Shade = Color.Hex("D9BFB4");
    private static readonly Color Glass = Color.Hex("3E5C8E");

    public void Paint()
    {
        // The clip lasts until Paint returns and cuts off the shadows of the courses, which reach
        // 20 units past both sides.
        using var _ = painter.Clip(0, 0, Size, Size);
        painter.Box(0, 0, Size, Size, Brush.Vertical(Stone, Color.Hex("FCEEDD"), Color.Hex("F3DFCD")));
        painter.Mottle(0, 0, Size, Size, new Random(12), 0.05f, 40);
        PaintCourse(0, 20);
        PaintCourse(0.36f, 14);
        // These are left edges. With a column width of 0.05 they mirror about the middle: 0.04 to
        // 0.09 answers 0.91 to 0.96.
        foreach (var column in (ReadOnlySpan<float>)[0.04f, 0.27f, 0.68f, 0.91f])
            PaintColumn(column);
        PaintNiche(0.195f);
        PaintNiche(0.835f);
        PaintDoor();
        PaintRoundWindow();
        // Comes last because it covers the feet of the columns and the door, which end at 0.94 *
        // 384, about 361, while the strip starts at 358.
        painter.Box(0, Size - 26, Size, 26, Brush.Vertical(Color.Hex("EADACA"), Shade));
    }

    private void PaintCourse(float down, float height)
    {
        painter.DropShadow(-20, Size * down, Size + 40, height, 0.45f);
        painter.Box(0, Size * down, Size, height, Brush.Vertical(Color.White, Stone, Shade));
    }

    private void PaintColumn(float right)
    {
        var (x, y, width, height) = (Size * right, Size * 0.40f, Size * 0.05f, Size * 0.54f);
        painter.DropShadow(x, y, width, height);
        painter.Box(x, y, width, height, Brush.Horizontal(Shade, Color.White, Stone, Shade), 2);
        painter.Box(x - 4, y, width + 8, 10, Brush.Vertical(Color.White, Shade), 2);
        painter.Box(x - 4, y + height - 8, width + 8, 10, Brush.Vertical(Color.White, Shade), 2);
    }

    private void PaintNiche(float right)
    {
        // Unlike in PaintColumn, the fraction gives the middle of the shape and not its left edge.
        using var niche = Paths.Opening(OpeningKind.Round, Size * right, Size * 0.52f, Size * 0.075f, Size * 0.24f);
        painter.DropShadow(niche);
        painter.Fill(niche, Brush.Vertical(Glass.Darker(0.5f), Glass));
        painter.Outline(niche, Color.White, 6);
    }

    private void PaintDoor()
    {
        var (middle, y, width, height) = (Size * 0.5f, Size * 0.54f, Size * 0.20f, Size * 0.40f);
        // The frame shares the door's foot but is 11 units wider on each side and 10 units higher,
        // so a pale border stays visible around the door.
        using var frame = Paths.Opening(OpeningKind.Round, middle, y - 10, width + 22, height + 10);
        painter.DropShadow(frame);
        painter.Fill(frame, Brush.Vertical(Color.White, Stone, Shade));
        using var door = Paths.Opening(OpeningKind.Round, middle, y, width, height);
        painter.Fill(door, Brush.Vertical(Color.Hex("5A3048"), Color.Hex("9A5A48")));
        painter.Box(middle - 1.5f, y, 3, height, Color.Hex("3E1F38"));
        painter.Outline(door, Color.Hex("3E1F38").Fade(0.5f), 4);
    }

    private void PaintRoundWindow()
    {
        var (x, y, radius) = (Size * 0.5f, Size * 0.20f, Size * 0.105f);
        painter.Circle(x + 4, y + 7, radius + 12, Color.Hex("4A1F46").Fade(0.3f));
        painter.Circle(x, y, radius + 11, Brush.Vertical(Color.White, Shade));
        painter.Circle(x, y, radius, Brush.Vertical(Glass.Darker(0.4f), Glass));
        // Each bar crosses the whole circle, so four bars at steps of 45 degrees give eight spokes
        // and half a turn is enough.
        for (var spoke = 0; spoke < 4; spoke++)
        {
            var (sin, cos) = MathF.SinCos(spoke * MathF.PI / 4);
            var (across, along) = (new Vector2(-sin, cos) * 1.6f, new Vector2(cos, sin) * radius);
            // The corners go around the bar in order. Swapping two neighbours would make the
            // outline cross itself.
            var (a, b, c, d) = (along + across, along - across, -along - across, -along + across);
            using var bar = Paths.Polygon(x + a.X, y + a.Y, x + b.X, y + b.Y, x + c.X, y + c.Y, x + d.X, y + d.Y);
            painter.Fill(bar, Stone);
        }
        // Hides the crossing of the bars, so it must follow the loop.
        painter.Circle(x, y, radius * 0.3f, Stone);
        painter.Circle(x, y, radius * 0.2f, Color.Hex("FFC46A"));
    }
}
