/*
 * Builds the parts of progress bars from a height and a colour, and adds a few marks of fixed
 * size. All crosses Heights with the BarColor values, and takes the names from TroughName and
 * FillName, which are public so that other code can form the same names. A trough and a fill of
 * one height share their size and corner radius, so the fill fits exactly over the trough.
 */
using Talvo.Art.Painting;
using static Talvo.Art.Screen.ScreenColors;

namespace Talvo.Art.Screen.Sprites;

/// <summary>Sprites of progress bars, pills, badges and page dots.</summary>
internal static class BarSprites
{
    /// <summary>
    /// TroughName and FillName accept any height, but only the heights listed here get recipes in
    /// All.
    /// </summary>
    public static readonly int[] Heights = [26, 38];

    public static IEnumerable<SpriteRecipe> All =>
        [
            .. Heights.Select(Trough),
            .. from height in Heights from color in Enum.GetValues<BarColor>() select Fill(color, height),
            new(ScreenSprite.Pill, 110, 86, 24, 45, 43, Pill),
            new(ScreenSprite.Plus, 62, 62, 6, 0, 0, Plus),
            new(ScreenSprite.Badge, 58, 54, 8, 27, 0, Badge),
            new(ScreenSprite.Dot, 26, 26, 0, 0, 0, Dot),
            new(ScreenSprite.BrightDot, 26, 26, 0, 0, 0, painter => painter.Circle(13, 13, 9, Color.Hex("C592FF"))),
        ];

    public static string TroughName(int height) => $"trough {height}";

    public static string FillName(BarColor color, int height) => $"bar {color} {height}";

    /// <summary>
    /// Each round cap takes half the height, and 8 remain between the caps: a height of 26 gives a
    /// width of 34 with caps of 13.
    /// </summary>
    private static SpriteRecipe Trough(int height) =>
        new(
            TroughName(height),
            height + 8,
            height,
            6,
            height / 2f,
            0,
            painter =>
            {
                // The ink box grows by 5 on each side and its radius by 5 as well, which keeps the
                // rim equally wide around the caps.
                painter.Box(-5, -5, height + 18, height + 10, Ink9.Fade(0.9f), height / 2f + 5);
                painter.Box(0, 0, height + 8, height, Color.Hex("0A1230"), height / 2f);
            }
        );

    private static SpriteRecipe Fill(BarColor color, int height)
    {
        var width = height + 8;
        // The last arm also takes any BarColor value without an arm of its own, so a new value
        // comes out yellow until it gets one.
        var (top, foot) = color switch
        {
            BarColor.Violet => ("C592FF", "7A3CF0"),
            BarColor.Cyan => ("7CF4FF", "1FA8E8"),
            _ => ("FFE45C", "FFAE1C"),
        };
        return new(
            FillName(color, height),
            width,
            height,
            0,
            height / 2f,
            0,
            painter =>
            {
                painter.Box(0, 0, width, height, Brush.Vertical(Color.Hex(top), Color.Hex(foot)), height / 2f);
                // The gleam is inset by a quarter of the height at both ends. At a height of 26 it
                // starts at 6.5, 3.64 and measures 21 by 5.72.
                var light = Paths.RoundedBox(height * 0.25f, height * 0.14f, width - height * 0.5f, height * 0.22f, height * 0.1f);
                painter.Fill(light, Color.White.Fade(0.55f));
            }
        );
    }

    private static void Pill(Painter painter)
    {
        using var shape = Paths.RoundedBox(0, 0, 110, 86, 43);
        painter.Blur(shape, Shadow.Fade(0.35f), 8, 0, 6);
        painter.Fill(shape, Ink9.Fade(0.78f));
        painter.Outline(shape, Line.Fade(0.55f), 4);
    }

    private static void Plus(Painter painter)
    {
        var green = ButtonPalette.Of(ButtonColor.Green);
        painter.Circle(31, 31, 35, Ink9);
        painter.Circle(31, 31, 31, Brush.Vertical(green.Top, green.Bottom));
        painter.Box(18, 27, 26, 8, Color.White, 2);
        painter.Box(27, 18, 8, 26, Color.White, 2);
    }

    private static void Badge(Painter painter)
    {
        painter.Box(-6, -6, 70, 66, Ink9, 33);
        painter.Box(0, 0, 58, 54, Brush.Vertical(Color.Hex("FF7A6E"), Color.Hex("E5263E")), 27);
        painter.Box(14, 4, 30, 5, Color.White.Fade(0.5f), 2.5f);
    }

    private static void Dot(Painter painter)
    {
        // The ink leaves a rim of 4 around a centre of radius 9, the same radius as BrightDot.
        painter.Circle(13, 13, 13, Ink9);
        painter.Circle(13, 13, 9, Color.Hex("3A4F92"));
    }
}
