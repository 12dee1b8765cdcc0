using System.Runtime.InteropServices;
using SkiaSharp;

namespace Talvo.Art.Painting;

/// <summary>A bitmap with drawing operations. Coordinates are pixels from the top left.</summary>
public sealed partial class Painter : IDisposable
{
    /// <summary>The shadow colour on painted walls under warm light.</summary>
    private static readonly Color Shadow = Color.Hex("4A1F46");

    private readonly SKBitmap _pixels;
    private readonly List<(SKPath Shape, byte Alpha)> _emissive = [];

    public Painter(int width, int height)
    {
        _pixels = new(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        Canvas = new(_pixels);
    }

    /// <summary>For drawing operations that this class does not wrap.</summary>
    public SKCanvas Canvas { get; }

    public void Fill(SKPath shape, Brush brush)
    {
        using var paint = brush.ToPaint(shape.Bounds);
        Canvas.DrawPath(shape, paint);
    }

    public void Box(float x, float y, float width, float height, Brush brush, float cornerRadius = 0)
    {
        var area = SKRect.Create(x, y, width, height);
        using var paint = brush.ToPaint(area);
        Canvas.DrawRoundRect(area, cornerRadius, cornerRadius, paint);
    }

    public void Circle(float x, float y, float radius, Brush brush) => Oval(x, y, radius, radius, brush);

    public void Oval(float x, float y, float width, float height, Brush brush)
    {
        using var paint = brush.ToPaint(new(x - width, y - height, x + width, y + height));
        Canvas.DrawOval(x, y, width, height, paint);
    }

    public void Outline(SKPath shape, Color color, float width)
    {
        using var paint = new SKPaint
        {
            IsAntialias = true,
            Color = color.ToSkia(),
            Style = SKPaintStyle.Stroke,
            StrokeWidth = width,
            StrokeJoin = SKStrokeJoin.Round,
        };
        Canvas.DrawPath(shape, paint);
    }

    /// <summary>Draw the shadow before the shape that casts it. Its offset and blur are proportional to the thickness.</summary>
    public void DropShadow(SKPath raised, float strength = 0.42f, float thickness = 1) =>
        Blur(raised, Shadow.Fade(strength), 4 * thickness, 5 * thickness, 8 * thickness);

    public void DropShadow(float x, float y, float width, float height, float strength = 0.42f, float thickness = 1)
    {
        using var shape = Paths.Box(x, y, width, height);
        DropShadow(shape, strength, thickness);
    }

    public void Blur(SKPath shape, Color color, float softness, float right = 0, float down = 0)
    {
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, softness);
        using var paint = new SKPaint
        {
            IsAntialias = true,
            Color = color.ToSkia(),
            MaskFilter = blur,
        };
        using var _ = Moved(right, down);
        Canvas.DrawPath(shape, paint);
    }

    /// <summary>Adds soft warm and cool blotches for a hand-painted look. The pattern tiles vertically.</summary>
    public void Mottle(float x, float y, float width, float height, Random random, float strength, float size)
    {
        var (light, dark) = (Color.Hex("FFF6E0"), Color.Hex("7A3A50"));
        using var _ = Clip(x, y, width, height);
        for (var spots = width * height / (size * size) * 1.6f; spots > 0; spots--)
        {
            var color = random.Next(2) == 0 ? light : dark;
            var brush = Brush.Radial(color.Fade(strength), color.Fade(0));
            var (middle, level, radius) = (random.Between(x, x + width), random.Between(y, y + height), size * random.Between(0.5f, 1.5f));
            Spot(middle, level, radius, brush);
            if (level - radius < y)
                Spot(middle, level + height, radius, brush);
            if (level + radius > y + height)
                Spot(middle, level - height, radius, brush);
        }

        void Spot(float middle, float level, float radius, Brush brush)
        {
            using var _ = Moved(middle, level);
            Canvas.Scale(1, 0.6f);
            Circle(0, 0, radius, brush);
        }
    }

    /// <summary>
    /// Marks a shape as emissive by lowering the finished texture's alpha there, which the world shaders read as emission. By day, areas
    /// with an emission above one half reflect the sky instead. Parts outside the bounds of the current clip are not marked.
    /// </summary>
    public void MarkEmissive(SKPath shape, float share = 0.75f)
    {
        using var placed = new SKPath(shape);
        placed.Transform(Canvas.TotalMatrix);
        var bounds = Canvas.DeviceClipBounds;
        using var clip = Paths.Box(bounds.Left, bounds.Top, bounds.Width, bounds.Height);
        _emissive.Add((placed.Op(clip, SKPathOp.Intersect), (byte)(255 * (1 - share))));
    }

    /// <summary>Marks the panes of a window, which are the parts of its opening between the bars, as emissive.</summary>
    public void MarkPanes(SKPath opening, IEnumerable<SKRect> bars)
    {
        using var builder = new SKPathBuilder();
        foreach (var bar in bars)
            builder.AddRect(bar);
        using var crossing = builder.Detach();
        using var panes = opening.Op(crossing, SKPathOp.Difference);
        MarkEmissive(panes);
    }

    public byte[] ToPng()
    {
        Canvas.Flush();
        var size = new SKImageInfo(_pixels.Width, _pixels.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        using var result = new SKBitmap(size);
        using var source = _pixels.PeekPixels();
        source.ReadPixels(size, result.GetPixels(), result.RowBytes);
        ColorBleed.Spread(result);
        WriteEmission(result.GetPixelSpan());
        using var file = result.Encode(SKEncodedImageFormat.Png, 100);
        return file.ToArray();
    }

    private void WriteEmission(Span<byte> pixels)
    {
        if (_emissive.Count == 0)
            return;
        using var mask = new SKBitmap(new SKImageInfo(_pixels.Width, _pixels.Height, SKColorType.Alpha8, SKAlphaType.Premul));
        using var canvas = new SKCanvas(mask);
        canvas.Clear(SKColors.Black);
        foreach (var (shape, alpha) in _emissive)
        {
            using var paint = new SKPaint
            {
                IsAntialias = true,
                Color = new(0, 0, 0, alpha),
                BlendMode = SKBlendMode.Src,
            };
            canvas.DrawPath(shape, paint);
        }
        canvas.Flush();
        var alphas = mask.GetPixelSpan();
        var colors = MemoryMarshal.Cast<byte, uint>(pixels);
        for (var i = 0; i < colors.Length; i++)
            colors[i] = (colors[i] & 0xFFFFFF) | (uint)alphas[i] << 24;
    }

    public void Dispose()
    {
        foreach (var (shape, _) in _emissive)
            shape.Dispose();
        Canvas.Dispose();
        _pixels.Dispose();
    }
}
