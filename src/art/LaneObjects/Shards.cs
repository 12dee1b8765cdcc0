using Talvo.Art.Modelling;

namespace Talvo.Art.LaneObjects;

/// <summary>Breaks an obstacle into boards, plates and blocks that have its colours and textures.</summary>
public static class Shards
{
    private const int Count = 14;

    private static readonly Vector3[] Sizes = [new(0.46f, 0.13f, 0.05f), new(0.30f, 0.26f, 0.05f), new(0.16f, 0.16f, 0.16f)];

    /// <summary>
    /// Returns shards that are spread over the obstacle's surface. The vertices of each shard are relative to its centre.
    /// </summary>
    public static IEnumerable<(Vector3 Center, MeshBuilder Shape)> Break(MeshBuilder shape)
    {
        var random = new Random(shape.TriangleCount);
        var total = Enumerable.Range(0, shape.TriangleCount).Sum(triangle => AreaOf(shape, triangle));
        var (passed, made) = (0f, 0);
        for (var triangle = 0; triangle < shape.TriangleCount; triangle++)
        {
            passed += AreaOf(shape, triangle);
            for (; made < Count && passed >= (made + 0.5f) / Count * total; made++)
                yield return Cut(shape, triangle, Sizes[made % Sizes.Length], random);
        }
    }

    /// <summary>Builds a box at a random point of a triangle, with the part of the texture around that point.</summary>
    private static (Vector3 Center, MeshBuilder Shape) Cut(MeshBuilder shape, int triangle, Vector3 size, Random random)
    {
        var (a, b, c) = CornersOf(shape, triangle);
        var (toB, toC) = (random.NextSingle() / 2, random.NextSingle() / 2);
        var center = a.Position + (b.Position - a.Position) * toB + (c.Position - a.Position) * toC;
        var uv = a.Uv + (b.Uv - a.Uv) * toB + (c.Uv - a.Uv) * toC;
        var (low, high) = (Vector2.Min(a.Uv, Vector2.Min(b.Uv, c.Uv)), Vector2.Max(a.Uv, Vector2.Max(b.Uv, c.Uv)));
        var extent =
            Vector3.Max(a.Position, Vector3.Max(b.Position, c.Position)) - Vector3.Min(a.Position, Vector3.Min(b.Position, c.Position));
        var reach = (high - low) * Vector2.Min(new(0.5f), new Vector2(size.X, size.Y) / (2 * extent.Length()));
        var (from, to) = (Vector2.Max(low, uv - reach), Vector2.Min(high, uv + reach));

        var shard = new MeshBuilder();
        shard.AddBox(-size / 2, size / 2, a.Color, new UvArea(from.X, from.Y, to.X, to.Y));
        return (center, shard);
    }

    private static float AreaOf(MeshBuilder shape, int triangle)
    {
        var (a, b, c) = CornersOf(shape, triangle);
        return Vector3.Cross(b.Position - a.Position, c.Position - a.Position).Length() / 2;
    }

    private static (Vertex A, Vertex B, Vertex C) CornersOf(MeshBuilder shape, int triangle) =>
        (
            shape.Vertices[shape.Triangles[3 * triangle]],
            shape.Vertices[shape.Triangles[3 * triangle + 1]],
            shape.Vertices[shape.Triangles[3 * triangle + 2]]
        );
}
