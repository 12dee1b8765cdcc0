/*
 * Paints icons for points, boosters and upgrades. The two booster icons paint their own picture
 * and then call BoostArrow, which reuses Up at a smaller size in the lower right corner. The other
 * icons stand alone, with layers painted from back to front.
 */
using Talvo.Art.Painting;
using static Talvo.Art.Screen.Icons.IconStyle;

namespace Talvo.Art.Screen.Icons;

/// <summary>Icons of points, boosters and upgrades.</summary>
internal static class ProgressIcons
{
    public static void Up(Painter painter) =>
        painter.Body(Paths.Polygon(50, 5, 92, 52, 69, 52, 69, 93, 31, 93, 31, 52, 8, 52), "A8FF8A", "1EB050");

    public static void Experience(Painter painter)
    {
        painter.Body(Shape("M50 3 L92 18 V52 Q92 82 50 98 Q8 82 8 52 V18 Z"), "7CF4FF", "1A7CE8");
        // The letters are strokes of one path, so no font is needed. The bowl of the P is a half
        // circle of radius 9 between y 36 and 54.
        painter.Rod(Shape("M23 36 L43 64 M43 36 L23 64 M57 64 V36 H68 A9 9 0 0 1 68 54 H57"), "FFFFFF", 8, 3);
    }

    public static void TaskPoints(Painter painter)
    {
        painter.Body(Shape("M28 60 L18 96 L34 90 L44 99 L50 76 L56 99 L66 90 L82 96 L72 60 Z"), "FF7A66", "D82A44", edge: 4.5f);
        painter.Body(Paths.Star(50, 42, 41, 35, points: 12), "8CF58A", "18A850", edge: 5);
        painter.Circle(50, 42, 26, Color.Hex("0D7A3C").Fade(0.55f));
        painter.Stroke(Shape("M36 43 L46 53 L64 31"), Color.White, 9);
    }

    public static void NoAds(Painter painter)
    {
        // The radius of 51 reaches 1 beyond the 0 to 100 box on each side.
        painter.Circle(50, 50, 51, Ink);
        painter.Circle(50, 50, 42, Brush.Vertical(Color.White, Color.Hex("C9D8FA")));
        painter.Box(24, 32, 52, 36, Brush.Vertical(Color.Hex("A872FF"), Color.Hex("6A30D8")), 8);
        painter.Fill(Paths.Polygon(43, 39, 63, 50, 43, 61), Color.White);
        painter.Stroke(Shape("M22 78 L78 22"), Color.Hex("F0384A"), 9);
        // The ring is 10 wide on radius 41, so it covers 36 to 46. The slash ends about 39.6 from
        // the centre, under the ring, which is why the ring comes after it.
        painter.Outline(Paths.Disc(50, 50, 41), Color.Hex("F0384A"), 10);
        painter.Highlight(50, 50, 43, 3, 0.55f);
    }

    public static void ScoreBooster(Painter painter)
    {
        painter.Body(Paths.Star(44, 50, 44, 22), "FFB8F0", "D83AB8");
        BoostArrow(painter);
    }

    public static void DistanceBooster(Painter painter)
    {
        painter.Body(Shape("M28 8 H62 L86 88 H4 Z"), "8AA4EE", "3A54A8");
        painter.Fill(Shape("M43 14 H47 L47.5 28 H42.5 Z M42 36 H48 L48.5 54 H41.5 Z M41 63 H49 L50 84 H40 Z"), Color.Hex("FFE27A"));
        BoostArrow(painter);
    }

    private static void BoostArrow(Painter painter)
    {
        // The arrow's 100 units shrink to 52, starting at (47, 48). The outline must use the same
        // points as Up and be painted first: its width of 20 then shows as a dark border about 5
        // wide that parts the arrow from the picture.
        using var _ = painter.Placed(x: 47, y: 48, size: 52);
        painter.Outline(Paths.Polygon(50, 5, 92, 52, 69, 52, 69, 93, 31, 93, 31, 52, 8, 52), Ink, 20);
        Up(painter);
    }
}
