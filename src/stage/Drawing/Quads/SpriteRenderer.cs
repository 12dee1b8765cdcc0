using System.Numerics;

namespace Stage;

/// <summary>Draws a sprite round its object's place. Drawn at another size, the sprite keeps its border.</summary>
public sealed class SpriteRenderer : QuadRenderer
{
    public Sprite? Sprite { get; set; }
    public Color Color { get; set; } = new(1, 1, 1);

    /// <summary>The drawn size. Set to zero it is the sprite's own.</summary>
    public Vector2 Size
    {
        get => field == default && Sprite is { } sprite ? sprite.Size : field;
        set;
    }

    public override Bounds Bounds => new Bounds(default, new(Size / 2, 0)).Moved(Transform.ToWorld);

    internal override Material? DefaultMaterial => DrawWorld.SpriteMaterial;

    internal override Texture? Picture => Sprite?.Texture;

    internal override void WriteQuads(QuadBatch batch)
    {
        if (Sprite is not { } sprite || Color.A <= 0)
            return;
        var half = Size / 2;
        var area = sprite.Area;
        var pixels = sprite.Border;
        var border = pixels / sprite.PixelsPerUnit * FitBorder(pixels / sprite.PixelsPerUnit, half * 2);
        ReadOnlySpan<float> x = [-half.X, -half.X + border.X, half.X - border.Z, half.X];
        ReadOnlySpan<float> y = [-half.Y, -half.Y + border.Y, half.Y - border.W, half.Y];
        ReadOnlySpan<float> u = [area.X, area.X + pixels.X, area.X + area.Width - pixels.Z, area.X + area.Width];
        ReadOnlySpan<float> v = [area.Y, area.Y + pixels.Y, area.Y + area.Height - pixels.W, area.Y + area.Height];
        var pixel = new Vector2(1f / sprite.Texture.Width, 1f / sprite.Texture.Height);
        for (var row = 0; row < 3; row++)
        for (var column = 0; column < 3; column++)
            if (x[column] < x[column + 1] && y[row] < y[row + 1])
                batch.Add(
                    new(x[column], y[row], 0),
                    new(x[column], y[row + 1], 0),
                    new(x[column + 1], y[row + 1], 0),
                    new(x[column + 1], y[row], 0),
                    new(u[column] * pixel.X, v[row] * pixel.Y, (u[column + 1] - u[column]) * pixel.X, (v[row + 1] - v[row]) * pixel.Y),
                    Color
                );
    }

    /// <summary>Borders that do not fit into a small size shrink together.</summary>
    private static float FitBorder(Vector4 border, Vector2 size) =>
        MathF.Min(1, MathF.Min(size.X / MathF.Max(border.X + border.Z, 1e-6f), size.Y / MathF.Max(border.Y + border.W, 1e-6f)));
}
