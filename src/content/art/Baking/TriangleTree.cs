/*
 * Answers how far a ray can travel before it meets a triangle. The constructor flattens the meshes
 * into one array, and Split recursively sorts and halves it while it lists the nodes, parents
 * before children. FreeWay then walks the nodes with a small stack, skips boxes that Meets rules
 * out and tests the triangles of the leaves. Nothing changes the tree after construction.
 */
using Talvo.Art.Modelling;

namespace Talvo.Art.Baking;

/// <summary>Bounding volume hierarchy over the triangles of several meshes, for ray casts.</summary>
public sealed class TriangleTree
{
    private const int LeafSize = 6;

    private readonly record struct Triangle(Vector3 Corner, Vector3 FirstEdge, Vector3 SecondEdge)
    {
        public Vector3 Middle => Corner + (FirstEdge + SecondEdge) / 3;
    }

    /// <summary>
    /// Bounds of a range of triangles. The children are the next node and the node at <paramref name="Second"/>, which is 0 for a leaf.
    /// </summary>
    private readonly record struct Node(Vector3 Low, Vector3 High, int First, int Count, int Second);

    /// <summary>
    /// Split reorders this array, so that the triangles of each node lie side by side.
    /// </summary>
    private readonly Triangle[] _triangles;
    private readonly List<Node> _nodes = [];

    public TriangleTree(params IEnumerable<MeshBuilder> meshes)
    {
        _triangles = [.. meshes.SelectMany(TrianglesOf)];
        if (_triangles.Length > 0)
            Split(0, _triangles.Length);
    }

    /// <summary>Returns the distance to the nearest hit, or <paramref name="maxDistance"/> if there is none.</summary>
    public float FreeWay(Vector3 from, Vector3 direction, float reach)
    {
        // Without triangles there is not even a root to visit.
        if (_nodes.Count == 0)
            return reach;
        var nodes = System.Runtime.InteropServices.CollectionsMarshal.AsSpan(_nodes);
        // The offset keeps a zero component from dividing by zero; its inverse becomes 1e8
        // instead.
        var inverse = Vector3.One / (direction + new Vector3(1e-8f));
        // Each level pops one node and pushes two, so the stack grows by one per level. Halving an
        // int count gives fewer than 32 levels.
        Span<int> waiting = stackalloc int[64];
        // The zeroed first entry already stands for the root, node 0.
        var count = 1;
        while (count > 0)
        {
            var index = waiting[--count];
            ref readonly var node = ref nodes[index];
            if (!Meets(node, from, inverse, reach))
                continue;
            if (node.Second > 0)
            {
                waiting[count++] = index + 1;
                waiting[count++] = node.Second;
                continue;
            }
            // A hit shortens the reach, which rules out farther nodes that are still waiting.
            // Distances count in lengths of the direction vector.
            for (var i = node.First; i < node.First + node.Count; i++)
                reach = MathF.Min(reach, DistanceTo(_triangles[i], from, direction));
        }
        return reach;
    }

    private static IEnumerable<Triangle> TrianglesOf(MeshBuilder mesh)
    {
        for (var i = 0; i < mesh.Triangles.Count; i += 3)
        {
            var corner = mesh.Corners[mesh.Triangles[i]].Position;
            var (second, third) = (mesh.Corners[mesh.Triangles[i + 1]].Position, mesh.Corners[mesh.Triangles[i + 2]].Position);
            yield return new(corner, second - corner, third - corner);
        }
    }

    private int Split(int first, int count)
    {
        var run = _triangles.AsSpan(first, count);
        var (low, high) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        foreach (var triangle in run)
        {
            var (a, b, c) = (triangle.Corner, triangle.Corner + triangle.FirstEdge, triangle.Corner + triangle.SecondEdge);
            low = Vector3.Min(low, Vector3.Min(a, Vector3.Min(b, c)));
            high = Vector3.Max(high, Vector3.Max(a, Vector3.Max(b, c)));
        }
        var index = _nodes.Count;
        // Added before its children, so that the first child lands at index + 1. Second can be 0
        // for a leaf because node 0 is the root and no node's child.
        _nodes.Add(new(low, high, first, count, 0));
        if (count <= LeafSize)
            return index;

        var size = high - low;
        var axis =
            size.X > size.Y && size.X > size.Z ? 0
            : size.Y > size.Z ? 1
            : 2;
        run.Sort((a, b) => a.Middle[axis].CompareTo(b.Middle[axis]));
        Split(first, count / 2);
        // With 13 triangles, the root's halves hold 6 and 7: node 1 is a leaf, and node 2 splits
        // again into nodes 3 and 4. The root's Second is 2.
        _nodes[index] = _nodes[index] with { Second = Split(first + count / 2, count - count / 2) };
        return index;
    }

    private static bool Meets(in Node node, Vector3 from, Vector3 inverse, float reach)
    {
        // Distances along the ray to the box's planes; a negative direction swaps them, hence the
        // Min and Max below. The ray meets the box if it enters the last slab before it leaves the
        // first, between 0 and reach.
        var (low, high) = ((node.Low - from) * inverse, (node.High - from) * inverse);
        var (near, far) = (Vector3.Min(low, high), Vector3.Max(low, high));
        return MathF.Max(MathF.Max(near.X, near.Y), MathF.Max(near.Z, 0)) <= MathF.Min(MathF.Min(far.X, far.Y), MathF.Min(far.Z, reach));
    }

    /// <summary>Two-sided ray-triangle intersection; returns infinity on a miss.</summary>
    private static float DistanceTo(in Triangle triangle, Vector3 from, Vector3 direction)
    {
        var across = Vector3.Cross(direction, triangle.SecondEdge);
        var determinant = Vector3.Dot(triangle.FirstEdge, across);
        if (MathF.Abs(determinant) < 1e-9f)
            return float.PositiveInfinity;
        var offset = from - triangle.Corner;
        var first = Vector3.Dot(offset, across) / determinant;
        var turned = Vector3.Cross(offset, triangle.FirstEdge);
        var second = Vector3.Dot(direction, turned) / determinant;
        var distance = Vector3.Dot(triangle.SecondEdge, turned) / determinant;
        // The first two values are the hit's shares of the edges, and lie inside the triangle if
        // neither is negative and their sum is at most 1. The minimum distance ignores the surface
        // that a ray starts on.
        return first >= 0 && second >= 0 && first + second <= 1 && distance > 1e-4f ? distance : float.PositiveInfinity;
    }
}
