/*
 * Paints the frames around titles, tabs and levels. The ribbon is put together from two tails and
 * a body, whose measures derive from RibbonHeight; the other sprites use fixed coordinates. Shapes
 * may run past the sprite on purpose, either to show there, like the tails, or to keep an edge out
 * of sight, like the open tab's bottom.
 */
using Talvo.Art.Painting;
using static Talvo.Art.Screen.Icons.IconStyle;
using static Talvo.Art.Screen.ScreenColors;

namespace Talvo.Art.Screen.Sprites;

/// <summary>Sprites of the title ribbon, the tab bar and the level shield.</summary>
internal static class FrameSprites
{
    /// <summary>
    /// RibbonTail and the proportions in Tail follow from this height: at 150 a tail extends 72
    /// beyond the body. The 84 in the ribbon's recipe is a plain number, 72 plus 12 for the ink,
    /// and must be adapted by hand.
    /// </summary>
    public const float RibbonHeight = 150;

    /// <summary>How far a ribbon's tails extend beyond its body.</summary>
    public const float RibbonTail = RibbonHeight * 0.48f;

    public static IEnumerable<SpriteRecipe> All =>
        [
            new(ScreenSprite.Ribbon, 320, RibbonHeight, 84, 90, 0, Ribbon),
            new(ScreenSprite.TabBar, 8, 228, 0, 0, 0, TabBar),
            new(ScreenSprite.OpenTab, 140, 280, 36, 66, 0, OpenTab),
            new(ScreenSprite.Shield, 124, 156, 7, 0, 0, Shield),
            new(ScreenSprite.Multiplier, 60, 72, 8, 28, 0, Multiplier),
        ];

    private static void Ribbon(Painter painter)
    {
        // The tails come first, so that the body hides their inner ends and casts its shadow on
        // them.
        Tail(painter, 0, -1);
        Tail(painter, 320, 1);
        using var middle = Paths.RoundedBox(0, 0, 320, RibbonHeight, 18);
        painter.Blur(middle, Shadow.Fade(0.45f), 14, 0, 12);
        painter.Outline(middle, Ink9, 12);
        painter.Fill(middle, Brush.Vertical(Color.Hex("FF7A66"), Color.Hex("E5324A")));
        painter.Box(8, 7, 304, RibbonHeight * 0.34f, Color.White.Fade(0.2f), 12);
    }

    /// <param name="side">-1 for left, 1 for right.</param>
    private static void Tail(Painter painter, float x, int side)
    {
        const float fold = RibbonHeight * 0.3f;
        // For the left tail, with x = 0 and side = -1, the outer edge is at -72, the inner edge at
        // 54 under the body and the notch at -31.5. The right tail mirrors this around 320.
        var (outer, inner, notch) = (x + side * RibbonTail, x - side * fold * 1.2f, x + side * fold * 0.7f);
        // The tail spans 45 to 183, so it hangs 33 below the body; the notch at 114 is halfway
        // between.
        var (top, foot) = (RibbonHeight * 0.3f, RibbonHeight * 1.22f);
        using var shape = Paths.Polygon(outer, top, inner, top, inner, foot, outer, foot, notch, RibbonHeight * 0.76f);
        painter.Outline(shape, Ink9, 12);
        painter.Fill(shape, Brush.Vertical(Color.Hex("E5324A").Darker(0.1f), Color.Hex("8E1230")));
    }

    private static void TabBar(Painter painter)
    {
        // The box is 4 wider than the sprite on both sides, so its left and right edges stay
        // outside the picture.
        painter.Box(-4, 0, 16, 228, Brush.Vertical(Color.Hex("24387C"), Color.Hex("101A40")));
        painter.Box(-4, 0, 16, 5, Line.Fade(0.9f));
    }

    /// <summary>Its bottom edge lies below the screen.</summary>
    private static void OpenTab(Painter painter)
    {
        // The shape is 340 high in a sprite of 280, which keeps its lower corners and outline
        // outside the picture even with the 36 of extra room.
        using var shape = CutCorner.Outline(0, 0, 140, 340, 34, 48);
        // The negative offset moves the shadow up, since the tab's lower end is out of sight.
        painter.Blur(shape, Shadow.Fade(0.45f), 16, 0, -4);
        painter.Fill(shape, Brush.Vertical(Color.Hex("5C8CFF"), Color.Hex("2A4FC4"), Color.Hex("1B3590")));
        painter.Outline(shape, Color.Hex("BFD4FF"), 6);
    }

    private static void Shield(Painter painter)
    {
        using var rim = Shape("M0 26 L62 0 L124 26 V88 Q124 132 62 156 Q0 132 0 88 Z");
        using var field = Shape("M12 34 L62 13 L112 34 V86 Q112 122 62 142 Q12 122 12 86 Z");
        painter.Outline(rim, Ink9, 12);
        painter.Fill(rim, Brush.Vertical(Color.Hex("FFE27A"), Color.Hex("F08A12")));
        painter.Fill(field, Brush.Vertical(Color.Hex("4468C8"), Color.Hex("1D2F66")));
    }

    private static void Multiplier(Painter painter)
    {
        using var shape = CutCorner.Outline(0, 0, 60, 72, 20, 22);
        painter.Outline(shape, Ink9, 12);
        painter.Fill(shape, Brush.Vertical(Color.Hex("FF8F5A"), Color.Hex("E5324A")));
    }
}
