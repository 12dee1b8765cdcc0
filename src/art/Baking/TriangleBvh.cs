/*
 * Finds how far a ray travels before it meets a triangle. The constructor flattens the meshes into
 * one array, and Split recursively sorts ranges of it and appends their nodes, parent first.
 * Raycast then walks the nodes with its own stack, skips boxes that IntersectsBounds rules out and
 * tests the triangles of the remaining leaves with DistanceTo. Node ranges point into the sorted
 * array, so neither collection may change after construction.
 */
using Talvo.Art.Modelling;

namespace Talvo.Art.Baking;

/// <summary>Bounding volume hierarchy over the triangles of several meshes, for ray casts.</summary>
public sealed class TriangleBvh
{
    private const int LeafSize = 6;

    private readonly record struct Triangle(Vector3 Origin, Vector3 FirstEdge, Vector3 SecondEdge)
    {
        public Vector3 Centroid => Origin + (FirstEdge + SecondEdge) / 3;
    }

    /// <summary>
    /// Bounds of a range of triangles. The children are the next node and the node at <paramref name="Second"/>, which is 0 for a leaf.
    /// </summary>
    private readonly record struct Node(Vector3 Min, Vector3 Max, int First, int Count, int Second);

    private readonly Triangle[] _triangles;
    private readonly List<Node> _nodes = [];

    public TriangleBvh(params IEnumerable<MeshBuilder> meshes)
    {
        _triangles = [.. meshes.SelectMany(TrianglesOf)];
        if (_triangles.Length > 0)
            Split(0, _triangles.Length);
    }

    /// <summary>Returns the distance to the nearest hit, or <paramref name="maxDistance"/> if there is none.</summary>
    public float Raycast(Vector3 from, Vector3 direction, float maxDistance)
    {
        if (_nodes.Count == 0)
            return maxDistance;
        var nodes = System.Runtime.InteropServices.CollectionsMarshal.AsSpan(_nodes);
        // Without the offset, a zero component would give an infinite inverse, and infinity times
        // a zero distance to a box plane is NaN.
        var inverse = Vector3.One / (direction + new Vector3(1e-8f));
        // Halving keeps the tree below 32 levels, and each level leaves at most one node waiting,
        // so 64 slots suffice.
        Span<int> stack = stackalloc int[64];
        var count = 1;
        while (count > 0)
        {
            var index = stack[--count];
            ref readonly var node = ref nodes[index];
            if (!IntersectsBounds(node, from, inverse, maxDistance))
                continue;
            if (node.Second > 0)
            {
                stack[count++] = index + 1;
                stack[count++] = node.Second;
                continue;
            }
            // Each hit shortens maxDistance, so boxes beyond it are skipped from then on.
            // Distances count in lengths of the direction, which should therefore be a unit
            // vector.
            for (var i = node.First; i < node.First + node.Count; i++)
                maxDistance = MathF.Min(maxDistance, DistanceTo(_triangles[i], from, direction));
        }
        return maxDistance;
    }

    private static IEnumerable<Triangle> TrianglesOf(MeshBuilder mesh)
    {
        for (var i = 0; i < mesh.Triangles.Count; i += 3)
        {
            var origin = mesh.Vertices[mesh.Triangles[i]].Position;
            var (second, third) = (mesh.Vertices[mesh.Triangles[i + 1]].Position, mesh.Vertices[mesh.Triangles[i + 2]].Position);
            yield return new(origin, second - origin, third - origin);
        }
    }

    private int Split(int first, int count)
    {
        var run = _triangles.AsSpan(first, count);
        var (min, max) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        foreach (var triangle in run)
        {
            var (a, b, c) = (triangle.Origin, triangle.Origin + triangle.FirstEdge, triangle.Origin + triangle.SecondEdge);
            min = Vector3.Min(min, Vector3.Min(a, Vector3.Min(b, c)));
            max = Vector3.Max(max, Vector3.Max(a, Vector3.Max(b, c)));
        }
        var index = _nodes.Count;
        // Added before its children, because Raycast expects the first child at index + 1. With 14
        // triangles the root is node 0, its halves of 7 are nodes 1 and 4, and its Second becomes
        // 4.
        _nodes.Add(new(min, max, first, count, 0));
        if (count <= LeafSize)
            return index;

        var size = max - min;
        var axis =
            size.X > size.Y && size.X > size.Z ? 0
            : size.Y > size.Z ? 1
            : 2;
        run.Sort((a, b) => a.Centroid[axis].CompareTo(b.Centroid[axis]));
        // Cutting by count, not by position, leaves both halves non-empty even if all centroids
        // coincide, so the recursion ends.
        Split(first, count / 2);
        _nodes[index] = _nodes[index] with { Second = Split(first + count / 2, count - count / 2) };
        return index;
    }

    private static bool IntersectsBounds(in Node node, Vector3 from, Vector3 inverse, float maxDistance)
    {
        // A negative direction swaps entry and exit: from x = 10 towards -x, a box from 2 to 4
        // gives 8 and 6, hence the reordering below.
        var (min, max) = ((node.Min - from) * inverse, (node.Max - from) * inverse);
        var (near, far) = (Vector3.Min(min, max), Vector3.Max(min, max));
        return MathF.Max(MathF.Max(near.X, near.Y), MathF.Max(near.Z, 0))
            <= MathF.Min(MathF.Min(far.X, far.Y), MathF.Min(far.Z, maxDistance));
    }

    /// <summary>Two-sided ray-triangle intersection; returns infinity on a miss.</summary>
    private static float DistanceTo(in Triangle triangle, Vector3 from, Vector3 direction)
    {
        var across = Vector3.Cross(direction, triangle.SecondEdge);
        var determinant = Vector3.Dot(triangle.FirstEdge, across);
        if (MathF.Abs(determinant) < 1e-9f)
            return float.PositiveInfinity;
        var offset = from - triangle.Origin;
        var first = Vector3.Dot(offset, across) / determinant;
        var turned = Vector3.Cross(offset, triangle.FirstEdge);
        var second = Vector3.Dot(direction, turned) / determinant;
        var distance = Vector3.Dot(triangle.SecondEdge, turned) / determinant;
        // Both weights must be at least 0 and sum to at most 1, so 0.6 and 0.6 miss. The lower
        // limit on distance ignores a surface the ray starts on.
        return first >= 0 && second >= 0 && first + second <= 1 && distance > 1e-4f ? distance : float.PositiveInfinity;
    }
}
