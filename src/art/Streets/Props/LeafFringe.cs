using Talvo.Art.Modelling;
using Talvo.Art.Painting;

namespace Talvo.Art.Streets.Props;

/// <summary>Leaves along the outline of a crown, which hide the corners of its mesh.</summary>
public static class LeafFringe
{
    /// <summary>Adds leaves to a crown in street coordinates, along its outline as the runner sees it from the road.</summary>
    /// <param name="leaf">The texture of one leaf.</param>
    public static MeshBuilder AddFringe(this MeshBuilder crown, int leaves, UvArea leaf)
    {
        var (low, high) = (
            crown.Vertices.Select(vertex => vertex.Position).Aggregate(Vector3.Min),
            crown.Vertices.Select(vertex => vertex.Position).Aggregate(Vector3.Max)
        );
        var center = (low + high) / 2;
        var view = Vector3.Normalize(new(-0.5f * MathF.Sign(center.X), 0, -1));
        var side = Vector3.Cross(Vector3.UnitY, view);
        var size = (high.Y - low.Y) * MathF.PI / leaves;
        var random = new Random(leaves);
        var fringe = new MeshBuilder();
        for (var i = 0; i < leaves; i++)
        {
            var (sin, cos) = MathF.SinCos((i + random.Between(0, 0.5f)) * MathF.Tau / leaves);
            var outwards = side * cos + Vector3.UnitY * sin;
            AddLeaf(fringe, OutlineOf(crown, center, outwards, view), outwards, view, size * random.Between(0.7f, 1), leaf);
        }
        return crown.Add(fringe);
    }

    /// <summary>Returns the point of the mesh that is farthest from the centre in a direction, as seen along the view.</summary>
    private static Vertex OutlineOf(MeshBuilder crown, Vector3 center, Vector3 outwards, Vector3 view)
    {
        var across = Vector3.Cross(outwards, view);
        var (farthest, outline) = (0f, crown.Vertices[0]);
        for (var i = 0; i < crown.Triangles.Count; i++)
        {
            var first = crown.Vertices[crown.Triangles[i]];
            var second = crown.Vertices[crown.Triangles[i % 3 == 2 ? i - 2 : i + 1]];
            var (start, end) = (Vector3.Dot(first.Position - center, across), Vector3.Dot(second.Position - center, across));
            if (start * end > 0 || start == end)
                continue;
            var point = Mix(first, second, start / (start - end));
            var distance = Vector3.Dot(point.Position - center, outwards);
            if (distance > farthest)
                (farthest, outline) = (distance, point);
        }
        return outline;
    }

    private static Vertex Mix(Vertex first, Vertex second, float share) =>
        first with
        {
            Position = Vector3.Lerp(first.Position, second.Position, share),
            Normal = Vector3.Lerp(first.Normal, second.Normal, share),
            Color = first.Color.Mix(second.Color, share),
            Light = Vector2.Lerp(first.Light, second.Light, share),
        };

    /// <summary>Adds a blunt leaf that faces the view but has the light of the crown around it.</summary>
    private static void AddLeaf(MeshBuilder fringe, Vertex root, Vector3 outwards, Vector3 view, float size, UvArea leaf)
    {
        var along = Vector3.Normalize(outwards - Vector3.UnitY * 0.3f) * size;
        var across = Vector3.Cross(along, view) * 0.65f;
        var first = fringe.Vertices.Count;
        foreach (var (x, y) in ((float, float)[])[(-1, -0.3f), (1, -0.3f), (0.4f, 0.5f), (-0.3f, 0.6f)])
            fringe.AddVertex(root.Position + across * x + along * y, view, root.Color, leaf.At((1 + x) / 2, y + 0.3f));
        fringe.AddQuad(first, first + 1, first + 2, first + 3);
        for (var i = first; i < fringe.Vertices.Count; i++)
            fringe.Vertices[i] = fringe.Vertices[i] with { Normal = root.Normal, Light = root.Light, Sway = root.Sway };
    }
}
