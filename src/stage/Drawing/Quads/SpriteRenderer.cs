/*
 * Cuts the sprite into a grid of three by three parts and adds a quad for each part that has an
 * area. WriteQuads computes matching cut positions for the drawn rectangle and for the texture, so
 * the borders keep their proportions while the middle stretches. Quads stay in local space,
 * shifted so that the pivot lies at zero.
 */
using System.Numerics;

namespace Stage;

/// <summary>Draws a nine-sliced sprite, centred on its transform or placed by the pivot of a <see cref="RectTransform"/>.</summary>
public sealed class SpriteRenderer : QuadRenderer
{
    public Sprite? Sprite { get; set; }
    public Color Color { get; set; } = new(1, 1, 1);

    /// <summary>The drawn size. Zero uses the sprite's native size.</summary>
    public Vector2 Size
    {
        // Only a size of zero on both axes selects the native size; (0, 5) is kept as it is.
        get => field == default && Sprite is { } sprite ? sprite.Size : field;
        set;
    }

    /// <summary>
    /// The centre of the rectangle as seen from the pivot: a pivot of (0, 0) puts it at half the
    /// size, a centred pivot at zero.
    /// </summary>
    public override Bounds Bounds => new Bounds(new(Size / 2 - Origin, 0), new(Size / 2, 0)).Transformed(Transform.LocalToWorld);

    internal override Material? DefaultMaterial => RenderWorld.SpriteMaterial;

    internal override Texture? TextureOverride => Sprite?.Texture;

    /// <summary>The pivot, measured from the lower left of the drawn rectangle.</summary>
    private Vector2 Origin => Size * ((Transform as RectTransform)?.Pivot ?? new(0.5f));

    internal override void WriteQuads(QuadBatch batch)
    {
        if (Sprite is not { } sprite || Color.A <= 0)
            return;
        var (size, origin) = (Size, Origin);
        var area = sprite.Area;
        var pixels = sprite.Border;
        var border = pixels / sprite.PixelsPerUnit;
        // Only the drawn border shrinks, not the texel border, so small sprites still show whole
        // corners. Borders of 8 + 8 in a width of 10 scale by 0.625 to 5 + 5, which leaves a
        // middle column of width 0.
        border *= FitBorder(border, size);
        var pixel = new Vector2(1f / sprite.Texture.Width, 1f / sprite.Texture.Height);
        ReadOnlySpan<float> x = [0, border.X, size.X - border.Z, size.X];
        ReadOnlySpan<float> y = [0, border.Y, size.Y - border.W, size.Y];
        ReadOnlySpan<float> u = [area.X, area.X + pixels.X, area.X + area.Width - pixels.Z, area.X + area.Width];
        ReadOnlySpan<float> v = [area.Y, area.Y + pixels.Y, area.Y + area.Height - pixels.W, area.Y + area.Height];
        for (var row = 0; row < 3; row++)
        for (var column = 0; column < 3; column++)
        {
            var part = Part(x, y, column, row);
            // Skips absent borders and a middle that the borders have used up.
            if (part.Width <= 0 || part.Height <= 0)
                continue;
            var (left, bottom) = (part.X - origin.X, part.Y - origin.Y);
            // The second coordinates give the part's place within the whole sprite, from 0 to 1,
            // regardless of slicing.
            batch.Add(
                new(left, bottom, 0),
                new(left, bottom + part.Height, 0),
                new(left + part.Width, bottom + part.Height, 0),
                new(left + part.Width, bottom, 0),
                Scale(Part(u, v, column, row), pixel),
                Color,
                Scale(part, Vector2.One / size)
            );
        }
    }

    private static Rect Part(ReadOnlySpan<float> x, ReadOnlySpan<float> y, int column, int row) =>
        new(x[column], y[row], x[column + 1] - x[column], y[row + 1] - y[row]);

    private static Rect Scale(Rect area, Vector2 by) => new(area.X * by.X, area.Y * by.Y, area.Width * by.X, area.Height * by.Y);

    /// <summary>Returns the scale at which the borders fit into the size, at most 1.</summary>
    private static float FitBorder(Vector4 border, Vector2 size) =>
        MathF.Min(1, MathF.Min(size.X / MathF.Max(border.X + border.Z, 1e-6f), size.Y / MathF.Max(border.Y + border.W, 1e-6f)));
}
