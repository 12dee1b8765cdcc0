namespace Korvat.GUIEngine.Components;

/// <summary>Operations on the world-space clip rectangles of the GUI shaders: min x, min y, max x, max y.</summary>
public static class ClipRect
{
    public static readonly ShaderId MaskId = "_Mask";

    /// <summary>Clips nothing.</summary>
    public static readonly Vector4 Unbounded = new(-1e9f, -1e9f, 1e9f, 1e9f);

    public static void Apply(Renderer? renderer, Vector4 rect)
    {
        if (renderer.Exists())
            renderer.Overrides.Set(MaskId, rect);
    }

    internal static Vector4 Around(Vector2 center, Vector2 size)
    {
        var (min, max) = (center - Vector2.Abs(size) / 2, center + Vector2.Abs(size) / 2);
        return new(min, max.X, max.Y);
    }

    internal static Vector4 Intersect(Vector4 a, Vector4 b) =>
        new(MathF.Max(a.X, b.X), MathF.Max(a.Y, b.Y), MathF.Min(a.Z, b.Z), MathF.Min(a.W, b.W));

    internal static bool Contains(Vector4 rect, Vector2 point) =>
        point.X >= rect.X && point.Y >= rect.Y && point.X <= rect.Z && point.Y <= rect.W;
}
