using System.Numerics;

namespace Stage;

/// <summary>
/// A sphere around the camera. Its texture repeats three times horizontally and spans from just below the horizon to about 30 degrees above
/// it.
/// </summary>
internal static class SkyDome
{
    private const int Columns = 36;
    private const float Radius = 260;

    /// <summary>Lowers the horizon below eye level, to where fog hides the end of the road.</summary>
    private const float Drop = 14;

    /// <summary>The top texture coordinate. At 1, the repeating texture would blend its top row with its bottom row.</summary>
    private const float TopEdge = 0.98f;

    /// <summary>Elevation of each vertex row in degrees. The first and last rows stretch the texture's edges to the poles.</summary>
    private static readonly float[] Rows = [-90, -5, 0, 6, 11, 16, 22, 27, 32, 90];
    private static readonly Mesh Dome = Build();

    public static DrawItem Over(Vector3 eye, Material sky) =>
        new(
            Dome,
            sky,
            null,
            Matrix4x4.CreateRotationY(Graphics.SkyRotation * MathF.PI / 180) * Matrix4x4.CreateTranslation(eye - Drop * Vector3.UnitY),
            null
        );

    private static Mesh Build()
    {
        var vertices = new List<Vector3>();
        var uvs = new List<Vector2>();
        var triangles = new List<int>();
        foreach (var height in Rows)
            for (var column = 0; column <= Columns; column++)
            {
                var (east, north) = MathF.SinCos(column * MathF.Tau / Columns);
                var (up, level) = MathF.SinCos(height * MathF.PI / 180);
                vertices.Add(new Vector3(east * level, up, north * level) * Radius);
                uvs.Add(new(column * 3f / Columns + 0.5f, Math.Clamp((height + 5) / 37, 0, TopEdge)));
            }
        for (var row = 0; row < Rows.Length - 1; row++)
        for (var column = 0; column < Columns; column++)
        {
            var (low, high) = (row * (Columns + 1) + column, (row + 1) * (Columns + 1) + column);
            triangles.AddRange([low, low + 1, high + 1, low, high + 1, high]);
        }
        return new()
        {
            Name = "Sky",
            Vertices = [.. vertices],
            Uvs = [.. uvs],
            Triangles = [.. triangles],
        };
    }
}
