/*
 * Stores colours and a gradient direction, and builds a Skia paint from them only when a shape is
 * filled. Painter passes the shape's bounds to ToPaint, so one brush can fill shapes of different
 * sizes and each gets the whole gradient.
 */
using SkiaSharp;

namespace Talvo.Art.Painting;

/// <summary>A solid colour, or a gradient that spans the filled shape's bounds.</summary>
public readonly struct Brush
{
    private enum GradientKind
    {
        Vertical,
        Horizontal,
        Radial,
    }

    private readonly Color[] _colors;
    private readonly GradientKind _kind;

    private Brush(Color[] colors, GradientKind kind)
    {
        _colors = colors;
        _kind = kind;
    }

    public static implicit operator Brush(Color color) => new([color], GradientKind.Vertical);

    public static Brush Vertical(params Color[] colors) => new(colors, GradientKind.Vertical);

    public static Brush Horizontal(params Color[] colors) => new(colors, GradientKind.Horizontal);

    /// <summary>A radial gradient from the centre to the nearest edge.</summary>
    public static Brush Radial(params Color[] colors) => new(colors, GradientKind.Radial);

    internal SKPaint ToPaint(SKRect bounds)
    {
        // One colour needs no shader and the kind is ignored, so the conversion from Color may
        // pass any kind.
        if (_colors.Length == 1)
            return new() { IsAntialias = true, Color = _colors[0].ToSkia() };
        var colors = Array.ConvertAll(_colors, color => color.ToSkia());
        // No positions are given, so the colours are spaced evenly: three sit at 0, 0.5 and 1.
        // Clamping extends the last colour past a radial gradient's edge; a 40 by 20 box has
        // radius 10.
        using var shader = _kind switch
        {
            GradientKind.Vertical => SKShader.CreateLinearGradient(
                new(0, bounds.Top),
                new(0, bounds.Bottom),
                colors,
                SKShaderTileMode.Clamp
            ),
            GradientKind.Horizontal => SKShader.CreateLinearGradient(
                new(bounds.Left, 0),
                new(bounds.Right, 0),
                colors,
                SKShaderTileMode.Clamp
            ),
            _ => SKShader.CreateRadialGradient(
                new(bounds.MidX, bounds.MidY),
                MathF.Min(bounds.Width, bounds.Height) / 2,
                colors,
                SKShaderTileMode.Clamp
            ),
        };
        // The paint keeps its own reference to the shader, so disposing the local one is harmless.
        // The caller disposes the paint.
        return new() { IsAntialias = true, Shader = shader };
    }
}
