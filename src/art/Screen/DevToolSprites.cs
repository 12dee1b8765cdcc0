/*
 * Paints the three pictures of the developer overlay in code and wraps each one in a sprite.
 * Property initialisers run Paint as an instance is constructed. Paint opens a painter of the
 * right size, lets one of the drawing methods fill it and turns the PNG bytes into a texture with
 * mipmaps.
 */
using SkiaSharp;
using Talvo.Art.Fonts;
using Talvo.Art.Painting;

namespace Talvo.Art.Screen;

/// <summary>The sprites of the developer overlay. Each is drawn in a box that is 100 high.</summary>
public sealed class DevToolSprites
{
    private const int Height = 100;

    public Sprite Emblem { get; } = Paint("devtools/emblem", width: 100, PaintEmblem);
    public Sprite Back { get; } = Paint("devtools/back", width: 100, PaintBack);
    public Sprite Banner { get; } = Paint("devtools/banner", width: 330, PaintBanner);

    private static Sprite Paint(string name, int width, Action<Painter> paint)
    {
        // The same width and Height size both the picture and the sprite's rectangle, so the
        // sprite covers its whole texture.
        using var painter = new Painter(width, Height);
        paint(painter);
        return new(Texture.FromFile(name, painter.ToPng(), hasMipMaps: true), new(0, 0, width, Height));
    }

    /// <summary>A command prompt on a rounded tile.</summary>
    private static void PaintEmblem(Painter painter)
    {
        painter.Box(2, 2, 96, 96, ScreenColors.Gold, cornerRadius: 22);
        painter.Box(8, 8, 84, 84, ScreenColors.Ink9, cornerRadius: 17);
        painter.Fill(Paths.Polygon(22, 36, 30, 27, 55, 50, 30, 73, 22, 64, 38, 50), Color.White);
        painter.Box(54, 63, 26, 10, ScreenColors.Gold);
    }

    private static void PaintBack(Painter painter) =>
        painter.Fill(Paths.Polygon(64, 8, 78, 22, 50, 50, 78, 78, 64, 92, 22, 50), Color.White);

    private static void PaintBanner(Painter painter)
    {
        const float baseline = 69;
        using var font = new SKFont(InterFamily.Bold, 52);
        painter.Fill(font.GetTextPath("DEV", new SKPoint(8, baseline)), ScreenColors.Gold);
        // The x of 128 is fixed, not measured from the first word, so another text or font size
        // needs a new value here.
        painter.Fill(font.GetTextPath("TOOLS", new SKPoint(128, baseline)), Color.White);
    }
}
