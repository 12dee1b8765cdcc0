using SkiaSharp;

namespace Talvo.Art.Painting;

/// <content>Transforms and clips that last until their result is disposed.</content>
public sealed partial class Painter
{
    /// <summary>Moves the origin, and optionally turns the axes clockwise by an angle in degrees.</summary>
    public IDisposable Moved(float x, float y, float angle = 0)
    {
        var restore = new SKAutoCanvasRestore(Canvas, true);
        Canvas.Translate(x, y);
        Canvas.RotateDegrees(angle);
        return restore;
    }

    /// <summary>Rotates clockwise around a point.</summary>
    public IDisposable Rotated(float degrees, float x, float y) => Transformed(SKMatrix.CreateRotationDegrees(degrees, x, y));

    /// <summary>Mirrors at the vertical line through x if the side is -1, and changes nothing if it is 1.</summary>
    public IDisposable Mirrored(int side, float x) => Transformed(SKMatrix.CreateScale(side, 1, x, 0));

    /// <summary>Maps a 100 by 100 box to a square with the given upper left corner and size.</summary>
    public IDisposable Placed(float x, float y, float size = 100) => Scaled(x, y, size / 100);

    /// <summary>Moves the origin and enlarges whatever is drawn.</summary>
    public IDisposable Scaled(float x, float y, float scale) => Transformed(SKMatrix.CreateScaleTranslation(scale, scale, x, y));

    public IDisposable Clip(SKPath shape)
    {
        var restore = new SKAutoCanvasRestore(Canvas, true);
        Canvas.ClipPath(shape, SKClipOperation.Intersect, true);
        return restore;
    }

    public IDisposable Clip(float x, float y, float width, float height)
    {
        var restore = new SKAutoCanvasRestore(Canvas, true);
        Canvas.ClipRect(SKRect.Create(x, y, width, height));
        return restore;
    }

    /// <summary>Fills a texture cell and clips drawing to it.</summary>
    public IDisposable Cover(SKRect cell, Brush brush)
    {
        Box(cell.Left, cell.Top, cell.Width, cell.Height, brush);
        return Clip(cell.Left, cell.Top, cell.Width, cell.Height);
    }

    private SKAutoCanvasRestore Transformed(SKMatrix matrix)
    {
        var restore = new SKAutoCanvasRestore(Canvas, true);
        Canvas.Concat(matrix);
        return restore;
    }
}
