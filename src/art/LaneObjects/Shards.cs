using Talvo.Art.Modelling;

namespace Talvo.Art.LaneObjects;

/// <summary>Splits a mesh into up to six shards, each centred on its own origin.</summary>
public static class Shards
{
    private const int Columns = 3;
    private const int Rows = 2;

    public static IEnumerable<(Vector3 Center, MeshBuilder Shape)> Break(MeshBuilder shape)
    {
        var vertices = shape.Vertices;
        var (low, high) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        foreach (var vertex in vertices)
            (low, high) = (Vector3.Min(low, vertex.Position), Vector3.Max(high, vertex.Position));

        var shards = new MeshBuilder[Columns * Rows];
        for (var shard = 0; shard < shards.Length; shard++)
            shards[shard] = new();
        for (var i = 0; i < shape.Triangles.Count; i += 3)
        {
            var (a, b, c) = (vertices[shape.Triangles[i]], vertices[shape.Triangles[i + 1]], vertices[shape.Triangles[i + 2]]);
            var relative = ((a.Position + b.Position + c.Position) / 3 - low) / (high - low);
            var shard = shards[Math.Min((int)(relative.X * Columns), Columns - 1) + Columns * Math.Min((int)(relative.Y * Rows), Rows - 1)];
            var first = shard.Vertices.Count;
            shard.Vertices.AddRange([a, b, c]);
            shard.Triangles.AddRange([first, first + 1, first + 2]);
        }
        foreach (var shard in shards.Where(shard => shard.Triangles.Count > 0))
        {
            var center = shard.Vertices.Aggregate(Vector3.Zero, (sum, vertex) => sum + vertex.Position) / shard.Vertices.Count;
            shard.Displace(_ => -center);
            yield return (center, shard);
        }
    }
}
