/*
 * Keeps colours and a direction until the bounds of a shape are known, then ToPaint makes a Skia
 * paint from them. The gradient's ends come from those bounds, so one brush suits shapes of
 * different sizes. A plain Color converts to a brush of one colour, for which the direction has no
 * effect.
 */
using SkiaSharp;

namespace Talvo.Art.Painting;

/// <summary>A solid colour, or a gradient that spans the filled shape's bounds.</summary>
public readonly struct Brush
{
    private enum Way
    {
        Down,
        Across,
        Outwards,
    }

    private readonly Color[] _colors;
    private readonly Way _way;

    private Brush(Color[] colors, Way way)
    {
        _colors = colors;
        _way = way;
    }

    public static implicit operator Brush(Color color) => new([color], Way.Down);

    public static Brush Down(params Color[] colors) => new(colors, Way.Down);

    public static Brush Across(params Color[] colors) => new(colors, Way.Across);

    /// <summary>A radial gradient from the centre to the nearest edge.</summary>
    public static Brush Outwards(params Color[] colors) => new(colors, Way.Outwards);

    internal SKPaint ToPaint(SKRect bounds)
    {
        if (_colors.Length == 1)
            return new() { IsAntialias = true, Color = _colors[0].ToSkia() };
        var colors = Array.ConvertAll(_colors, color => color.ToSkia());
        // The paint takes its own reference to the shader, so this one can be released on return.
        // The paint itself is the caller's to dispose.
        using var shader = _way switch
        {
            Way.Down => SKShader.CreateLinearGradient(new(0, bounds.Top), new(0, bounds.Bottom), colors, SKShaderTileMode.Clamp),
            Way.Across => SKShader.CreateLinearGradient(new(bounds.Left, 0), new(bounds.Right, 0), colors, SKShaderTileMode.Clamp),
            _ => SKShader.CreateRadialGradient(
                new(bounds.MidX, bounds.MidY),
                MathF.Min(bounds.Width, bounds.Height) / 2,
                colors,
                SKShaderTileMode.Clamp
            ),
        };
        return new() { IsAntialias = true, Shader = shader };
    }
}
