using SkiaSharp;
using Talvo.Art.Painting;
using static Talvo.Art.Screen.Icons.IconStyle;

namespace Talvo.Art.Screen;

/// <summary>The masks of a puzzle of two interlocking pieces. A piece is where its mask is opaque.</summary>
public static class PuzzleMask
{
    private const int Width = 1024;
    private const int Height = 768;

    /// <summary>Returns a PNG file. The seam is translucent, so that it stays visible in the finished puzzle.</summary>
    public static byte[] Paint(bool isRight)
    {
        var left = Shape(
            "M-20 -20 H512 V130 Q512 176 548 160 C650 110 650 330 548 280 Q512 264 512 310 V458 Q512 504 476 488 C374 438 374 658 476 608 Q512 592 512 638 V788 H-20 Z"
        );
        using var painter = new Painter(Width, Height);
        using (painter.Clip(isRight ? Paths.Box(0, 0, Width, Height).Op(left, SKPathOp.Difference) : left))
            painter.Box(0, 0, Width, Height, Color.White);
        using var seam = new SKPaint
        {
            IsAntialias = true,
            Style = SKPaintStyle.Stroke,
            StrokeWidth = 5,
            Color = SKColors.Black.WithAlpha(170),
            BlendMode = SKBlendMode.DstOut,
        };
        painter.Canvas.DrawPath(left, seam);
        return painter.ToPng();
    }
}
