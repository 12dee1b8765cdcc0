using SkiaSharp;

namespace Talvo.Art.Screen;

/// <summary>Canvas transforms that last until their result is disposed.</summary>
internal static class PainterTransforms
{
    /// <summary>Rotates clockwise around a point.</summary>
    public static IDisposable Rotated(this Painter painter, float degrees, float x, float y) =>
        painter.Transformed(SKMatrix.CreateRotationDegrees(degrees, x, y));

    /// <summary>Mirrors at the vertical line through x if the side is -1, and changes nothing if it is 1.</summary>
    public static IDisposable Mirrored(this Painter painter, int side, float x) => painter.Transformed(SKMatrix.CreateScale(side, 1, x, 0));

    /// <summary>Maps a 100 by 100 box to a square with the given upper left corner and size.</summary>
    public static IDisposable Placed(this Painter painter, float x, float y, float size = 100) =>
        painter.Transformed(SKMatrix.CreateScaleTranslation(size / 100, size / 100, x, y));

    private static SKAutoCanvasRestore Transformed(this Painter painter, SKMatrix matrix)
    {
        var restore = new SKAutoCanvasRestore(painter.Canvas, true);
        painter.Canvas.Concat(matrix);
        return restore;
    }
}
