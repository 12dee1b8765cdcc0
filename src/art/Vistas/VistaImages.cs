using System.Security.Cryptography;
using SkiaSharp;
using Talvo.Art.Painting;
using Talvo.Art.Screen;

namespace Talvo.Art.Vistas;

/// <summary>Makes the menus' images from a rendered vista. All parameters and results are PNG files.</summary>
public static class VistaImages
{
    private static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear, SKMipmapMode.Linear);

    /// <summary>Width and height in pixels of a backdrop, which fills the height of the screen.</summary>
    public const int BackdropSize = 480;

    /// <summary>A 4:3 detail around the end of the road.</summary>
    public static byte[] Poster(byte[] vista) =>
        ArtCache.Get(
            "vista/poster",
            Fingerprint(vista),
            () =>
            {
                const int width = 720;
                const int height = 540;
                using var painter = new Painter(width, height);
                painter.DrawVista(vista, vanishingPoint: new(width / 2, height * 0.66f), side: width * 1.2f);
                return painter.ToPng();
            }
        );

    /// <summary>A blurred square that darkens behind the top bar and behind the lower controls.</summary>
    public static byte[] Backdrop(byte[] vista) =>
        ArtCache.Get(
            "vista/backdrop",
            Fingerprint(vista),
            () =>
            {
                const int size = BackdropSize;
                const float blur = 2.6f;
                using var image = SKImage.FromEncodedData(vista);
                using var painter = new Painter(size, size);
                using var blurred = new SKPaint { ImageFilter = SKImageFilter.CreateBlur(blur, blur, SKShaderTileMode.Clamp) };
                painter.Canvas.DrawImage(image, SKRect.Inflate(SKRect.Create(size, size), 4 * blur, 4 * blur), Smooth, blurred);
                var (top, middle, bottom) = (Color.Hex("101E56"), Color.Hex("2C4FB0").Fade(0.14f), ScreenColors.Ink9);
                painter.Box(0, 0, size, size / 4, Brush.Vertical(top.Fade(0.75f), top.Fade(0.35f), middle));
                painter.Box(0, size / 4, size, size / 4, middle);
                painter.Box(0, size / 2, size, size / 2, Brush.Vertical(middle, top.Fade(0.6f), bottom.Fade(0.88f), bottom.Fade(0.94f)));
                return painter.ToPng();
            }
        );

    /// <summary>Draws the square vista so that the end of its road lies at the point.</summary>
    internal static void DrawVista(this Painter painter, byte[] vista, Vector2 vanishingPoint, float side)
    {
        using var image = SKImage.FromEncodedData(vista);
        var area = SKRect.Create(vanishingPoint.X - side / 2, vanishingPoint.Y - side * VistaRenderer.Horizon, side, side);
        painter.Canvas.DrawImage(image, area, Smooth);
    }

    internal static string Fingerprint(byte[] file) => Convert.ToHexString(SHA256.HashData(file));
}
