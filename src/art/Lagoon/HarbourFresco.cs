/*
 * Paints a small harbour scene inside a gilded frame, in the units of the rectangle it is given.
 * Paint fills the frame, covers the inner view with sky and then adds sun, city, water, sailing
 * boats and gondolas from far to near. XAt and Horizon turn fractions of the view into
 * coordinates. PaintCity, PaintWater and the final mottling use one Random in this order, so an
 * extra draw in one changes what follows.
 */
using SkiaSharp;
using Talvo.Art.Painting;

namespace Talvo.Art.Lagoon;

/// <summary>Paints a framed picture of boats in front of the city.</summary>
internal sealed class HarbourFresco(Painter painter, SKRect frame, Random random)
{
    private const float FrameWidth = 9;
    private const float HorizonDown = 0.6f;

    private static readonly Color Tower = Color.Hex("6F7FB0");

    /// <summary>
    /// Negative amounts shrink the rectangle: a frame of 384 by 128 leaves a view of 366 by 110.
    /// </summary>
    private readonly SKRect _view = SKRect.Inflate(frame, -FrameWidth, -FrameWidth);

    private float Horizon => _view.Top + _view.Height * HorizonDown;

    public void Paint()
    {
        painter.Box(
            frame.Left,
            frame.Top,
            frame.Width,
            frame.Height,
            Brush.Vertical(Color.Hex("FFE09A"), LagoonColors.Gilding, LagoonColors.DarkGilding)
        );
        using var _ = painter.Cover(_view, Brush.Vertical(Color.Hex("3E86B4"), Color.Hex("8CC8C4"), Color.Hex("FFE2B0")));
        // The disc ends 3 units above the horizon, so the houses painted next, which are at least
        // 8 high, hide its lower part.
        painter.Circle(XAt(0.68f), Horizon - 18, radius: 15, Color.Hex("FFF6D8"));
        PaintCity();
        PaintWater();
        // Each boat is drawn around its own origin, and leaving the using block ends the move
        // before the next boat.
        foreach (var (right, sail) in ((float, string)[])[(0.10f, "E2574C"), (0.40f, "F7B548"), (0.86f, "FFF3DE")])
            using (painter.Moved(XAt(right), Horizon + 13))
                PaintSailBoat(Color.Hex(sail));
        foreach (var (right, up) in ((float, float)[])[(0.24f, 13), (0.66f, 9)])
            using (painter.Moved(XAt(right), _view.Bottom - up))
                PaintGondola();
        painter.Mottle(_view.Left, _view.Top, _view.Width, _view.Height, random, strength: 0.08f, size: 22);
    }

    private float XAt(float right) => _view.Left + _view.Width * right;

    private void PaintCity()
    {
        const float houseWidth = 12;
        const float drumHeight = 24;
        const float towerHeight = 48;
        const float spireHeight = 20;
        // Each house is one unit wider than the step, so that no sky shows between neighbours. The
        // last one may reach past the right edge of the view.
        for (var x = _view.Left; x < _view.Right; x += houseWidth)
        {
            var height = random.Between(8, 18);
            painter.Box(x, Horizon - height, houseWidth + 1, height, random.Next(2) == 0 ? Tower : Tower.Lighter(0.2f));
        }
        foreach (var (right, radius) in ((float, float)[])[(0.30f, 13), (0.36f, 9), (0.52f, 11)])
        {
            painter.Box(XAt(right) - radius, Horizon - drumHeight, radius * 2, drumHeight, Tower);
            // The centre lies on the top edge of the drum, so the upper half of the circle rises
            // above it as a dome.
            painter.Circle(XAt(right), Horizon - drumHeight, radius, Tower.Lighter(0.12f));
        }
        // The origin moves to the top of the tower's walls: the shaft goes down 48 units to the
        // horizon, and the spire goes up into negative y.
        using var _ = painter.Moved(XAt(0.80f), Horizon - towerHeight);
        painter.Box(-6, 0, width: 12, towerHeight, Tower);
        using var spire = Paths.Polygon(-7, 0, 7, 0, 0, -spireHeight);
        painter.Fill(spire, Color.Hex("4E8E92"));
    }

    private void PaintWater()
    {
        const int waves = 60;
        painter.Box(_view.Left, Horizon, _view.Width, _view.Bottom - Horizon, Brush.Vertical(Color.Hex("7CC4BC"), Color.Hex("1F7488")));
        for (var i = 0; i < waves; i++)
        {
            var nearness = random.NextSingle();
            // Squaring crowds the waves towards the horizon, as perspective does: a nearness of
            // 0.5 lies only a quarter of the way down and gives a wave 16 units wide.
            var y = float.Lerp(Horizon + 2, _view.Bottom, nearness * nearness);
            painter.Box(random.Between(_view.Left, _view.Right), y, 8 + 16 * nearness, height: 1.4f, Color.Hex("E9FFF0").Fade(0.45f));
        }
    }

    private void PaintSailBoat(Color color)
    {
        using var sail = Paths.Polygon(0, -30, 15, -5, 0, -5);
        using var jib = Paths.Polygon(-2, -25, -11, -5, -2, -5);
        using var hull = Paths.Polygon(-14, -4, 17, -4, 11, 3, -9, 3);
        painter.Fill(sail, color);
        painter.Fill(jib, color.Lighter(0.25f));
        painter.Fill(hull, Color.Hex("7A3E4A"));
    }

    private void PaintGondola()
    {
        // The ends rise 14 and 12 units above the origin and the deck between them only 3, which
        // gives the upturned bow and stern.
        using var hull = Paths.Polygon(-36, -14, -27, -3, 25, -3, 36, -12, 27, 5, -26, 5);
        painter.Fill(hull, Color.Hex("1E2450"));
        painter.Box(-10, -12, width: 20, height: 9, Color.Hex("C9404A"), cornerRadius: 3);
        painter.Box(21, -26, width: 5, height: 20, Color.Hex("F4F0E6"), cornerRadius: 2);
        painter.Circle(23.5f, -29, radius: 3.4f, Color.Hex("F4B88C"));
    }
}
