/*
 * Paints the desk behind the result screens into one PNG, which goes through the art cache and
 * becomes a sprite. Paint scales the canvas once, so that the helpers work in GUI units, and then
 * layers wood, desk pad, props and lamplight from back to front. Each prop is drawn in its own 100
 * by 100 box, which Prop places, turns and gives a shadow.
 */
using Talvo.Art.Painting;
using Talvo.Art.Screen.Illustrations;
using static Talvo.Art.Screen.Icons.IconStyle;

namespace Talvo.Art.Screen;

/// <summary>The backdrop of the result screens: an agent's desk under a lamp, seen from above. Coordinates are GUI units.</summary>
public static class ResultsDesk
{
    private const float Width = 1370;
    private const float Height = 2436;
    /// <summary>
    /// About 0.788. Height is a float, so this is no integer division. The sprite gets the same
    /// factor, which brings the pixels back to GUI units.
    /// </summary>
    private const float PixelsPerUnit = 1920 / Height;

    public static Sprite CreateSprite()
    {
        const string name = "screen/results-desk";
        var texture = Texture.FromFile(name, ArtCache.Get(name, Paint));
        return new(texture, new(0, 0, texture.Width, texture.Height), PixelsPerUnit) { Name = $"{name} sprite" };
    }

    /// <summary>
    /// The light must come last, since it darkens all that is painted before it. Props may hang
    /// over the edge: the pass spans x from -130 to 210 before its rotation, and the canvas cuts it
    /// off.
    /// </summary>
    private static byte[] Paint()
    {
        using var painter = new Painter((int)(Width * PixelsPerUnit), (int)(Height * PixelsPerUnit));
        painter.Canvas.Scale(PixelsPerUnit);
        // A fixed seed gives the same grain at each painting. Adding or reordering random calls in
        // Wood changes the whole pattern.
        Wood(painter, new Random(3));
        DeskPad(painter);
        Prop(painter, x: -130, y: 500, size: 340, degrees: -16, DeskIllustrations.Pass);
        Prop(painter, x: 1150, y: 470, size: 300, degrees: 0, Coffee);
        Prop(painter, x: 1150, y: 1480, size: 300, degrees: 14, DeskIllustrations.Stopwatch);
        Prop(painter, x: -170, y: 1330, size: 440, degrees: 12, DeskIllustrations.Clipboard);
        Lamplight(painter);
        return painter.ToPng();
    }

    private static void Wood(Painter painter, Random random)
    {
        // A fifth of the width. Starting at half a plank puts the joints at 137, 411, 685, 959 and
        // 1233, with half planks at both sides.
        const float plankWidth = 274;
        painter.Box(0, 0, Width, Height, Brush.Vertical(Color.Hex("8A4A34"), Color.Hex("5A2C30")));
        for (var grain = 0; grain < 110; grain++)
        {
            // Centres may lie up to 300 above the desk, so that long streaks also run in from the
            // upper edge.
            var (x, y) = (random.Between(0, Width), random.Between(-300, Height));
            painter.Oval(x, y, random.Between(2, 6), random.Between(120, 420), Color.Hex(grain % 2 == 0 ? "3A1820" : "C07A48").Fade(0.22f));
        }
        for (var x = plankWidth / 2; x < Width; x += plankWidth)
            painter.Box(x, 0, 5, Height, Color.Hex("2A1018").Fade(0.6f));
    }

    /// <summary>Blue leather with a stitched edge.</summary>
    private static void DeskPad(Painter painter)
    {
        const float left = 118;
        const float top = 130;
        const float seam = 26;
        // With the full height added to its top of 130, the pad ends at 2566, below the picture.
        // Its lower edge and corners stay out of sight, and so do those of the seam.
        var pad = Paths.RoundedBox(left, top, Width - 2 * left, Height, 54);
        painter.Blur(pad, ScreenColors.Shadow.Fade(0.7f), softness: 18, down: 10);
        painter.Solid(pad, "24409A", "101C4C", edge: 5);
        painter.Stroke(
            Paths.RoundedBox(left + seam, top + seam, Width - 2 * (left + seam), Height, 34),
            ScreenColors.Line.Fade(0.5f),
            4,
            18,
            16
        );
    }

    private static void Coffee(Painter painter)
    {
        painter.Solid(Paths.Disc(50, 50, 47), "FFFFFF", "B9C8EE", edge: 1.6f);
        painter.Circle(52, 54, 35, Ink.Fade(0.2f));
        // Turns the handle from the right to the lower left. It begins 24 units from the centre,
        // so the cup of radius 32, painted next, covers its inner end.
        using (painter.Rotated(125, 50, 50))
            painter.Solid(Paths.RoundedBox(74, 44, 24, 12, 5), "FFFFFF", "C9D8FA", edge: 1.4f);
        painter.Solid(Paths.Disc(50, 50, 32), "FFFFFF", "DCE5FA", edge: 1.4f);
        painter.Circle(50, 50, 26, Brush.Radial(Color.Hex("4A2412"), Color.Hex("5A2C16"), Color.Hex("B87A40")));
        painter.Stroke(Shape("M33 45 A18 18 0 0 1 46 32"), Color.White.Fade(0.45f), 2.6f);
    }

    /// <param name="paint">Draws in a 100 by 100 box.</param>
    private static void Prop(Painter painter, float x, float y, float size, float degrees, Action<Painter> paint)
    {
        // Scaling comes before rotation, so (50, 50) is the middle of the prop's own box and the
        // prop turns in place. The shadow lies within both and turns along.
        using var placed = painter.Placed(x, y, size);
        using var rotated = painter.Rotated(degrees, 50, 50);
        painter.Blur(Paths.Oval(50, 56, 42, 34), ScreenColors.Shadow.Fade(0.45f), softness: 6, down: 4);
        paint(painter);
    }

    /// <summary>Darkens everything outside the lamp's cone, so that the screen's own widgets stand out.</summary>
    private static void Lamplight(Painter painter)
    {
        var dark = ScreenColors.Ink9;
        // The farthest corners are about 1997 units from the lamp's centre, so the radius of 2100
        // covers the whole desk.
        painter.Circle(Width / 2, 560, 2100, Brush.Radial(dark.Fade(0), dark.Fade(0.38f), dark.Fade(0.55f), dark.Fade(0.8f)));
    }
}
