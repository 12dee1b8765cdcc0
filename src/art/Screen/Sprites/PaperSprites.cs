/*
 * Paints paper-like shapes, mostly from path strings in sprite coordinates. Sheets, photo frame
 * and calendar share PaperTop and PaperBottom, and the bubble and its tail share BubbleColor, so
 * that separate sprites match when placed together. The usual order is shadow, ink outline, fill,
 * then details; the photo frame and the tail also clip, so that a part of the sprite stays empty
 * or free of ink.
 */
using SkiaSharp;
using Talvo.Art.Painting;
using static Talvo.Art.Screen.Icons.IconStyle;
using static Talvo.Art.Screen.ScreenColors;

namespace Talvo.Art.Screen.Sprites;

/// <summary>Sprites of the dossier theme: paper, photos, stamps and speech bubbles.</summary>
internal static class PaperSprites
{
    private static readonly Color PaperTop = Color.Hex("FFFBF0");
    private static readonly Color PaperBottom = Color.Hex("F0E4CC");

    public static IEnumerable<SpriteRecipe> All =>
        [
            new(ScreenSprite.Paper, 160, 240, 36, 66, 66, Paper),
            new(ScreenSprite.FolderTab, 150, 72, 8, 64, 0, FolderTab),
            new(ScreenSprite.PhotoFrame, 90, 90, 30, 36, 36, PhotoFrame),
            new(ScreenSprite.Clip, 44, 108, 10, 0, 0, Clip),
            new(ScreenSprite.StampFrame, 300, 108, 2, 0, 0, StampFrame),
            new(ScreenSprite.CalendarLeaf, 246, 336, 36, 0, 0, CalendarLeaf),
            new(ScreenSprite.Bubble, 130, 200, 36, 54, 54, Bubble),
            new(ScreenSprite.BubbleTail, 48, 60, 8, 0, 0, BubbleTail),
        ];

    /// <summary>The cut corner is folded over.</summary>
    private static void Paper(Painter painter)
    {
        // The cut runs from 106, 0 to 160, 54. With its shadow, the fold ends at 62, inside the
        // corner of 66 that the recipe reserves, so stretching the sheet leaves it intact.
        var sheet = Shape("M14 0 H106 L160 54 V226 Q160 240 146 240 H14 Q0 240 0 226 V14 Q0 0 14 0 Z");
        painter.Blur(sheet, Shadow.Fade(0.4f), 8, 0, 10);
        painter.Outline(sheet, Ink9, 8);
        painter.Fill(sheet, PanelSprites.SlicedGradient(PaperTop, PaperTop.Mix(PaperBottom, 0.5f), PaperBottom));
        // The fold's shadow is painted before the flap and reaches 4 to 8 lower, so a thin dark
        // strip shows beneath it.
        painter.Fill(Shape("M106 0 L160 54 V62 L112 58 Z"), Shadow.Fade(0.14f));
        painter.Fill(Shape("M106 0 L160 54 H116 Q106 54 106 44 Z"), Brush.Vertical(Color.Hex("E8D8B4"), Color.Hex("CDB688")));
    }

    /// <summary>White, for tinting. It sits on the top edge of a panel.</summary>
    private static void FolderTab(Painter painter)
    {
        // The path is left open, so no ink runs along the bottom where the tab meets its panel.
        // Its ends at 74 lie 2 below the sprite's height of 72.
        var tab = Shape("M0 74 V22 Q0 0 22 0 H92 Q106 0 113 12 L150 74");
        painter.Outline(tab, Ink9, 12);
        painter.Fill(tab, Brush.Vertical(Color.White, Color.Hex("D4D8E4")));
    }

    /// <summary>A border 16 wide that is drawn over the picture, so that it hides the aliased edges of a tilted one.</summary>
    private static void PhotoFrame(Painter painter)
    {
        var frame = Paths.RoundedBox(0, 0, 90, 90, 8);
        // The clip is a large square minus the window from 16 to 74. It stays active until the
        // method ends, so shadow, ink and fill all leave the picture area transparent.
        using var _ = painter.Clip(Paths.Box(-30, -30, 150, 150).Op(Paths.Box(16, 16, 58, 58), SKPathOp.Difference));
        painter.Blur(frame, Shadow.Fade(0.5f), 7, 0, 8);
        painter.Outline(frame, Ink9, 6);
        painter.Fill(frame, PaperTop);
    }

    private static void Clip(Painter painter)
    {
        var wire = Shape("M13 30 V78 A9 9 0 0 0 31 78 V18 A14.5 14.5 0 0 0 2 18 V84 A20 20 0 0 0 42 84 V34");
        // The same wire is stroked twice: the bright stroke of 5 over the ink of 10 leaves 2.5 of
        // ink on each side.
        painter.Stroke(wire, Ink9, 10);
        painter.Stroke(wire, Color.Hex("DCE6FF"), 5);
    }

    /// <summary>White, for tinting: a double border with gaps where the ink did not take.</summary>
    private static void StampFrame(Painter painter)
    {
        painter.Box(4, 4, 292, 100, Shadow.Fade(0.72f), 16);
        // The numbers after the width alternate between dash and gap. They add up to 518 here and
        // to 329 for the inner border, so the two borders break at different intervals.
        painter.Stroke(Paths.RoundedBox(4, 4, 292, 100, 16), Color.White, 8, 170, 10, 60, 9, 240, 11, 8, 10);
        painter.Stroke(Paths.RoundedBox(15, 15, 270, 78, 7), Color.White.Fade(0.85f), 3, 90, 6, 190, 8, 30, 5);
    }

    /// <summary>A tear-off page whose red header is 78 high.</summary>
    private static void CalendarLeaf(Painter painter)
    {
        var leaf = Shape("M20 0 H226 Q246 0 246 20 V300 L210 336 H20 Q0 336 0 316 V20 Q0 0 20 0 Z");
        painter.Blur(leaf, Shadow.Fade(0.45f), 10, 0, 10);
        painter.Outline(leaf, Ink9, 10);
        painter.Fill(leaf, Brush.Vertical(PaperTop, PaperBottom));
        // The header is a plain box; the clip gives it the leaf's rounded upper corners.
        using (painter.Clip(leaf))
        {
            painter.Box(0, 0, 246, 78, Brush.Vertical(Color.Hex("FF7A66"), Color.Hex("E5324A")));
            painter.Box(0, 0, 246, 5, Color.White.Fade(0.45f));
        }
        painter.Stroke(Shape("M10 88 H240"), Color.Hex("BCA880"), 3, 8, 10);
        // The triangle covers the 36 by 36 area next to the cut corner and looks like paper folded
        // over.
        painter.Fill(Shape("M246 300 L210 336 V308 Q210 300 218 300 Z"), Color.Hex("CDB688"));
        // The holes sit 26 from either side (246 - 220 = 26). Each pin follows its hole and ends
        // at 20, within the hole's span of 13 to 31, so it seems to pass through.
        foreach (var x in (ReadOnlySpan<float>)[26, 220])
        {
            painter.Circle(x, 22, 9, Color.Hex("7A1030"));
            painter.Rod(Shape($"M{x} -8 V20"), "DCE6FF", 8, 3.5f);
        }
    }

    private static void Bubble(Painter painter)
    {
        var card = Paths.RoundedBox(0, 0, 130, 200, 40);
        painter.Blur(card, Shadow.Fade(0.45f), 9, 0, 10);
        painter.Outline(card, Ink9, 12);
        painter.Fill(card, Color.Hex("C6D3F2"));
        // The front is 10 shorter than the card, which leaves a bluish edge at the bottom.
        painter.Box(0, 0, 130, 190, BubbleColor, 40);
    }

    /// <summary>Points left; its right 12 units overlap the bubble.</summary>
    private static void BubbleTail(Painter painter)
    {
        // The ink stops at 34, just before the overlap that begins at 36. The fill below is not
        // clipped, so it covers the bubble's own outline there and joins the two shapes.
        using (painter.Clip(-8, -8, 42, 76))
            painter.Outline(Shape("M48 0 L0 44 L48 56"), Ink9, 12);
        painter.Fill(Shape("M48 0 L0 44 L48 56"), BubbleColor);
    }

    private static Color BubbleColor => Color.Hex("F6F9FF");
}
