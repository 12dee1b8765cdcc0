/*
 * Builds one random heap of circles around a local origin on the cloud's base, then draws that
 * same heap at up to three horizontal positions so that it tiles. Each copy is composed in a layer
 * of its own: shade, bodies, highlights and finally a darker foot. The random generator belongs to
 * the caller and is advanced by every cloud, so the number and order of draws here affect all
 * clouds painted later.
 */
using SkiaSharp;
using Talvo.Art.Painting;

namespace Talvo.Art.Sky;

/// <summary>Paints a cloud as a heap of circles with a flat base: shade first, then the body, then highlights at the upper right.</summary>
internal sealed class CloudPainter(Painter painter, SkyStyle style, Random random)
{
    private readonly record struct Puff(float X, float Y, float Radius);

    /// <param name="period">Horizontal repeat in pixels, so that clouds wrap around the texture's edge.</param>
    public void Paint(float x, float y, float size, float opacity, float period)
    {
        var puffs = Heap(size);
        // Copies that cannot reach the texture are skipped. With a period of 2048 and x = 100,
        // those at 100 and 2148 are painted and the one at -1948 is not.
        foreach (var copy in (ReadOnlySpan<float>)[x, x - period, x + period])
            if (copy > -400 && copy < period + 400)
                PaintHeap(puffs, copy, y, size, opacity);
    }

    private List<Puff> Heap(float size)
    {
        var count = random.Next(9, 15);
        var puffs = new List<Puff>();
        for (var i = 0; i < count; i++)
        {
            // Runs evenly from -1 to 1, and the count of at least 9 rules out a division by zero.
            // The height follows a half circle, so puffs are largest in the middle and shrink to a
            // radius of 22 * size at both ends.
            var across = i / (count - 1f) * 2 - 1;
            var height = MathF.Sqrt(MathF.Max(0, 1 - across * across));
            var radius = (22 + 40 * height * random.Between(0.6f, 1.1f)) * size;
            puffs.Add(new(across * 150 * size, -radius * 0.55f - random.Between(0, 14) * size * height, radius));
        }
        // Extra puffs higher up, kept to the middle 55 percent of the width, fill out the crown.
        for (var i = 0; i < count / 2; i++)
            puffs.Add(new(random.Between(-0.55f, 0.55f) * 150 * size, -random.Between(48, 78) * size, random.Between(26, 46) * size));
        return puffs;
    }

    private void PaintHeap(List<Puff> puffs, float x, float y, float size, float opacity)
    {
        var canvas = painter.Canvas;
        using var _ = painter.Moved(x, y);
        // Puffs hang below the base line at y = 0; this cut makes the foot flat.
        canvas.ClipRect(new(-600, -400, 600, 10 * size));
        using var layer = new SKPaint { Color = Color.White.Fade(opacity * 0.96f).ToSkia() };
        // Inside the layer the circles merge at full strength, and the opacity applies once to the
        // result. Fading each circle instead would make overlaps show through.
        canvas.SaveLayer(layer);
        // Each pass covers all puffs before the next begins, so that the shade of one puff cannot
        // cover the body of another.
        foreach (var puff in puffs)
            painter.Circle(puff.X, puff.Y, puff.Radius, style.CloudShade);
        foreach (var puff in puffs)
            PaintBody(puff);
        foreach (var puff in puffs)
            PaintLight(puff);
        ShadeFoot(size);
    }

    private void PaintBody(Puff puff)
    {
        var radius = puff.Radius;
        using var shader = SKShader.CreateRadialGradient(
            new(puff.X + radius * 0.2f, puff.Y - radius * 0.4f),
            radius * 1.15f,
            [style.CloudLight.ToSkia(), style.CloudBody.ToSkia(), style.CloudShade.Fade(0).ToSkia()],
            [0, 0.62f, 1],
            SKShaderTileMode.Clamp
        );
        using var paint = new SKPaint { IsAntialias = true, Shader = shader };
        painter.Canvas.DrawCircle(puff.X + radius * 0.08f, puff.Y - radius * 0.16f, radius * 0.93f, paint);
    }

    private void PaintLight(Puff puff)
    {
        var radius = puff.Radius;
        var light = Brush.Radial(style.CloudLight, style.CloudLight.Fade(0.75f), style.CloudLight.Fade(0));
        painter.Circle(puff.X + radius * 0.26f, puff.Y - radius * 0.43f, radius * 0.62f, light);
    }

    private void ShadeFoot(float size)
    {
        using var shader = SKShader.CreateLinearGradient(
            new(0, -26 * size),
            new(0, 8 * size),
            [style.CloudShade.Fade(0).ToSkia(), style.CloudShade.Fade(0.85f).ToSkia()],
            SKShaderTileMode.Clamp
        );
        // SrcATop tints only pixels the layer already holds. This relies on the layer: directly on
        // the sky, the whole rectangle would show.
        using var paint = new SKPaint { Shader = shader, BlendMode = SKBlendMode.SrcATop };
        painter.Canvas.DrawRect(-600, -26 * size, 1200, 40 * size, paint);
    }
}
