/*
 * Builds painters for upgrade materials and keys in the colours of a rarity. Each factory takes
 * the rarity and returns a delegate that looks up the colour pair in Rarities when it is run, then
 * paints. Nothing is drawn until a caller invokes that delegate with a painter.
 */
using SkiaSharp;
using Talvo.Art.Painting;
using static Talvo.Art.Screen.Icons.IconStyle;

namespace Talvo.Art.Screen.Icons;

/// <summary>Icons of upgrade materials, keys and briefcases, coloured by rarity.</summary>
internal static class SupplyIcons
{
    /// <summary>
    /// The index is the rarity, from 0 to 3. Another value throws only when the returned delegate
    /// runs, not when the factory is called. A new rarity needs an entry at the matching position.
    /// </summary>
    private static readonly (string Top, string Foot)[] Rarities =
    [
        ("D6E2FF", "7F97D2"),
        ("7CF4FF", "1E8CF0"),
        ("E9B0FF", "9440E8"),
        ("FFE27A", "F5900E"),
    ];

    public static Action<Painter> Gizmo(int rarity) =>
        painter =>
        {
            var (top, foot) = Rarities[rarity];
            // The antenna starts at y 34, below the top of the case at y 28, so the case painted
            // later hides its foot.
            painter.Rod(Shape("M68 34 L80 10"), "C9D8FA", 5, 5);
            painter.Body(Paths.Disc(81, 10, 8), "FF8A7A", "E8303E", 5);
            painter.Body(Paths.RoundedBox(10, 28, 80, 64, 16), top, foot);
            painter.Circle(40, 60, 21, Ink);
            painter.Circle(40, 60, 15, Brush.Vertical(Color.Hex("B8FAFF"), Color.Hex("2F8CE8")));
            painter.Circle(35, 54, 5, Color.White.Fade(0.9f));
            for (var row = 0; row < 3; row++)
                painter.Box(69, 46 + row * 11, 13, 5, Ink, 2.5f);
        };

    public static Action<Painter> Gear(int rarity) =>
        painter =>
        {
            var (top, foot) = Rarities[rarity];
            var gear = Paths.Disc(50, 50, 34);
            // Six teeth at 60 degrees each. A tooth reaches down to y 29 and the disc starts at y
            // 16, so each union overlaps.
            for (var tooth = 0; tooth < 6; tooth++)
            {
                using var shape = Paths.RoundedBox(38, 3, 24, 26, 5);
                shape.Transform(SKMatrix.CreateRotationDegrees(tooth * 60, 50, 50));
                gear = gear.Op(shape, SKPathOp.Union);
            }
            painter.Body(gear, top, foot);
            // The hub is painted on top rather than cut out, so nothing behind the gear shows
            // through.
            painter.Circle(50, 50, 18, Ink);
            painter.Circle(50, 50, 12, Color.Hex(foot).Darker(0.25f));
        };

    public static Action<Painter> Flask(int rarity) =>
        painter =>
        {
            var (top, foot) = Rarities[rarity];
            var glass = Shape("M38 10 H62 V38 L90 82 Q94 94 82 94 H18 Q6 94 10 82 L38 38 Z");
            painter.Body(glass, "F4F8FF", "D3DEF8");
            // The liquid is drawn wider than the flask and trimmed by the clip. T mirrors the
            // previous control point, so the surface rises in the left half and dips in the right.
            using (painter.Clip(glass))
                painter.Fill(Shape("M0 62 Q26 52 50 62 T100 62 V100 H0 Z"), Brush.Vertical(Color.Hex(top), Color.Hex(foot)));
            painter.Circle(40, 76, 5, Color.White.Fade(0.75f));
            painter.Circle(60, 70, 7, Color.White.Fade(0.75f));
            painter.Body(Paths.RoundedBox(31, 4, 38, 14, 5), "C9D8FA", "8FA6DC", 5);
        };

    /// <summary>The key for the briefcase of the same rarity.</summary>
    public static Action<Painter> Key(int rarity) =>
        painter =>
        {
            var (top, foot) = Rarities[rarity];
            var key = Paths.Disc(28, 34, 24).Op(Paths.Disc(28, 34, 9), SKPathOp.Difference);
            // The shaft starts about 15.6 from the centre of the head, between the hole's radius
            // of 9 and the rim's 24. The union therefore joins them without filling the hole.
            using var shaft = Shape("M40 44 L50 34 L92 76 L92 90 L80 90 L76 82 L68 82 L66 72 Z");
            painter.Body(key.Op(shaft, SKPathOp.Union), top, foot);
        };
}
