/*
 * Reduces a mesh by repeatedly merging the two ends of its cheapest edge. Reduce copies the mesh
 * into arrays, ComputeQuadrics sums the plane errors of each vertex and queues the edges,
 * CollapseDownTo applies collapses until the target is met or the queue is empty, and Result
 * gathers what is left in a new MeshBuilder. Triangles and vertices keep their indices throughout
 * and are only flagged as removed. Queue entries are not updated in place either; version numbers
 * tell which ones are outdated.
 */
namespace Talvo.Art.Modelling;

/// <summary>Simplifies a closed mesh by quadric edge collapse. Colour borders are preserved.</summary>
public sealed class MeshSimplifier
{
    /// <summary>
    /// Compared with a squared RGB distance: a difference of 0.11 in one channel gives 0.0121 and
    /// is a border, 0.1 gives 0.01 and is not.
    /// </summary>
    private const float ColorBorder = 0.012f;

    /// <summary>Weight of the deformation cost relative to the shape error.</summary>
    private const double BendCost = 0.05;

    private readonly Vector3[] _positions;
    private readonly Color[] _colors;
    private readonly int[] _triangles;
    private readonly bool[] _isTriangleRemoved;
    private readonly bool[] _isVertexRemoved;
    /// <summary>
    /// Counts the moves of each vertex. A queued collapse holds the counts it was priced with, so a
    /// mismatch means that its cost and position are outdated.
    /// </summary>
    private readonly int[] _versions;
    private readonly ErrorQuadric[] _errors;
    /// <summary>
    /// May still list removed triangles, so readers must check _isTriangleRemoved.
    /// </summary>
    private readonly List<int>[] _trianglesOf;
    private readonly PriorityQueue<Collapse, double> _collapses = new();
    private readonly Func<Vector3, Vector3, float>? _bend;

    private readonly record struct Collapse(int Survivor, int Removed, int SurvivorVersion, int RemovedVersion, Vector3 Position);

    private MeshSimplifier(MeshBuilder mesh, Func<Vector3, Vector3, float>? bend)
    {
        _bend = bend;
        _positions = [.. mesh.Vertices.Select(vertex => vertex.Position)];
        _colors = [.. mesh.Vertices.Select(vertex => vertex.Color)];
        _triangles = [.. mesh.Triangles];
        _isTriangleRemoved = new bool[mesh.TriangleCount];
        _isVertexRemoved = new bool[_positions.Length];
        _versions = new int[_positions.Length];
        _errors = new ErrorQuadric[_positions.Length];
        _trianglesOf = [.. _positions.Select(_ => new List<int>(6))];
    }

    /// <param name="solid">The distance field that the mesh was generated from; it provides exact positions and normals.</param>
    /// <param name="bend">For skinned meshes: how differently two points deform, from 0 to 1. Triangles stay small where the value is
    /// high.</param>
    public static MeshBuilder Reduce(MeshBuilder mesh, int triangles, Solid solid, Func<Vector3, Vector3, float>? bend = null)
    {
        // Here the caller gets its own instance back rather than a copy.
        if (mesh.TriangleCount <= triangles)
            return mesh;
        // Only positions, colours and indices are taken over. Texture coordinates, baked light and
        // sway are lost, so set them after simplifying.
        var simplifier = new MeshSimplifier(mesh, bend);
        simplifier.ComputeQuadrics();
        simplifier.CollapseDownTo(triangles);
        return simplifier.Result(solid);
    }

    private void ComputeQuadrics()
    {
        for (var triangle = 0; triangle < _isTriangleRemoved.Length; triangle++)
        {
            var vertices = VerticesOf(triangle);
            // Registered before the area check, because a degenerate triangle adds no plane but
            // still counts for adjacency.
            foreach (var vertex in vertices)
                _trianglesOf[vertex].Add(triangle);
            var normal = AreaNormalOf(triangle);
            var area = normal.Length();
            if (area < 1e-12f)
                continue;
            normal /= area;
            foreach (var vertex in vertices)
                _errors[vertex] += ErrorQuadric.OfPlane(normal, _positions[vertices[0]], area);
            HoldColorBorder(vertices, normal);
        }
        // Needs a second pass, since the cost of an edge reads the finished errors of both ends.
        // In a closed mesh the two triangles at an edge run through it in opposite directions, so
        // the index comparison queues it once.
        for (var triangle = 0; triangle < _isTriangleRemoved.Length; triangle++)
        for (var i = 0; i < 3; i++)
            if (VerticesOf(triangle)[i] < VerticesOf(triangle)[(i + 1) % 3])
                EnqueueCollapse(VerticesOf(triangle)[i], VerticesOf(triangle)[(i + 1) % 3]);
    }

    /// <summary>
    /// A triangle with one differently coloured vertex touches a colour border; a constraint plane through the other two holds them in
    /// place.
    /// </summary>
    private void HoldColorBorder(ReadOnlySpan<int> vertices, Vector3 normal)
    {
        for (var odd = 0; odd < 3; odd++)
        {
            var (from, to) = (vertices[(odd + 1) % 3], vertices[(odd + 2) % 3]);
            if (IsBorder(from, to) || !IsBorder(vertices[odd], from) || !IsBorder(vertices[odd], to))
                continue;
            var along = _positions[to] - _positions[from];
            // The plane contains the edge and stands upright on the triangle, so sliding along the
            // border is free while leaving it sideways is costly.
            var plane = ErrorQuadric.OfPlane(Vector3.Normalize(Vector3.Cross(along, normal)), _positions[from], along.LengthSquared() * 6);
            _errors[from] += plane;
            _errors[to] += plane;
        }
    }

    private void EnqueueCollapse(int a, int b)
    {
        // Border edges are not queued, so differently coloured vertices do not merge directly and
        // the survivor can keep its own colour.
        if (IsBorder(a, b))
            return;
        var errors = _errors[a] + _errors[b];
        var middle = (_positions[a] + _positions[b]) / 2;
        var length = Vector3.Distance(_positions[a], _positions[b]);
        var best = middle;
        // On nearly flat or straight parts the optimum can lie far away, so it only competes
        // within 1.5 edge lengths of the middle. The middle wins ties, as Compare requires a
        // strictly smaller error.
        if (errors.BestPoint() is { } point && Vector3.Distance(point, middle) < length * 1.5f)
            Compare(point);
        Compare(_positions[a]);
        Compare(_positions[b]);
        // The tiny length term orders edges without shape error, such as those in flat areas, from
        // short to long.
        var cost = errors.ErrorAt(best) + 1e-9 * length * length;
        // Grows with the fourth power of the length: at a bend of 1, a length of 0.1 adds 0.05 *
        // 0.01² = 5e-6, and twice the length adds 16 times that.
        if (_bend != null)
            cost += BendCost * Math.Pow(_bend(_positions[a], _positions[b]) * length * length, 2);
        _collapses.Enqueue(new(a, b, _versions[a], _versions[b], best), cost);

        void Compare(Vector3 position)
        {
            if (errors.ErrorAt(position) < errors.ErrorAt(best))
                best = position;
        }
    }

    private void CollapseDownTo(int triangles)
    {
        var left = _isTriangleRemoved.Length;
        // The result can stay above the target if the queue runs dry, or end slightly below it,
        // because one collapse usually removes two triangles.
        while (left > triangles && _collapses.TryDequeue(out var collapse, out _))
        {
            var (survivor, removed) = (collapse.Survivor, collapse.Removed);
            var isStale =
                _isVertexRemoved[survivor]
                || _isVertexRemoved[removed]
                || _versions[survivor] != collapse.SurvivorVersion
                || _versions[removed] != collapse.RemovedVersion;
            // Both ends move to the new position, so the triangles of each are tested. A rejected
            // edge is dropped and only returns if a later collapse at one of its ends queues it
            // again.
            if (
                isStale
                || FlipsTriangle(survivor, removed, collapse.Position)
                || FlipsTriangle(removed, survivor, collapse.Position)
                || CommonNeighbours(survivor, removed) > 2
            )
                continue;
            left -= Apply(collapse);
        }
    }

    /// <summary>True if moving the vertex would flip one of its triangles.</summary>
    private bool FlipsTriangle(int moved, int other, Vector3 position)
    {
        foreach (var triangle in _trianglesOf[moved])
        {
            var vertices = VerticesOf(triangle);
            // Triangles that contain both ends vanish in the collapse, so their orientation does
            // not matter.
            if (_isTriangleRemoved[triangle] || vertices.Contains(other))
                continue;
            var before = AreaNormalOf(triangle);
            var old = _positions[moved];
            // Moved only for the measurement; the old position must be back before any return.
            _positions[moved] = position;
            var after = AreaNormalOf(triangle);
            _positions[moved] = old;
            // Rejects triangles that shrink to almost nothing or turn by more than about 75
            // degrees (cosine 0.25), which is stricter than a real flip.
            if (after.LengthSquared() < 1e-14f || Vector3.Dot(before, after) < 0.25f * before.Length() * after.Length())
                return true;
        }
        return false;
    }

    /// <summary>Collapsing an edge with more than two common neighbours would make the mesh non-manifold.</summary>
    private int CommonNeighbours(int a, int b)
    {
        // Each set also holds its own vertex, hence the removal of a and b. A regular edge leaves
        // two: the opposite corners of its two triangles.
        var common = NeighboursOf(a);
        common.IntersectWith(NeighboursOf(b));
        common.Remove(a);
        common.Remove(b);
        return common.Count;
    }

    private HashSet<int> NeighboursOf(int vertex)
    {
        var neighbours = new HashSet<int>();
        foreach (var triangle in _trianglesOf[vertex])
            if (!_isTriangleRemoved[triangle])
                foreach (var other in VerticesOf(triangle))
                    neighbours.Add(other);
        return neighbours;
    }

    private int Apply(Collapse collapse)
    {
        var (survivor, removed) = (collapse.Survivor, collapse.Removed);
        _positions[survivor] = collapse.Position;
        // The survivor inherits the planes of all vertices merged into it, so error accumulates
        // over successive collapses.
        _errors[survivor] += _errors[removed];
        _isVertexRemoved[removed] = true;
        // Must precede the queueing below, so that new entries carry the current version and older
        // ones become stale.
        _versions[survivor]++;
        var gone = 0;
        foreach (var triangle in _trianglesOf[removed])
        {
            if (_isTriangleRemoved[triangle])
                continue;
            // A writable view into _triangles, so Replace below rewires the triangle itself.
            var vertices = _triangles.AsSpan(triangle * 3, 3);
            if (vertices.Contains(survivor))
            {
                _isTriangleRemoved[triangle] = true;
                gone++;
                continue;
            }
            vertices.Replace(removed, survivor);
            _trianglesOf[survivor].Add(triangle);
        }
        _trianglesOf[survivor].RemoveAll(triangle => _isTriangleRemoved[triangle]);
        foreach (var neighbour in NeighboursOf(survivor))
            if (neighbour != survivor)
                EnqueueCollapse(survivor, neighbour);
        return gone;
    }

    private MeshBuilder Result(Solid solid)
    {
        var result = new MeshBuilder();
        var newIndex = new Dictionary<int, int>();
        // Indices are added directly, which keeps the winding instead of deriving it from the
        // normals as AddTriangle does.
        for (var triangle = 0; triangle < _isTriangleRemoved.Length; triangle++)
            if (!_isTriangleRemoved[triangle])
                result.Triangles.AddRange([CopyVertex(triangle * 3), CopyVertex(triangle * 3 + 1), CopyVertex(triangle * 3 + 2)]);
        return result;

        int CopyVertex(int i)
        {
            var vertex = _triangles[i];
            if (newIndex.TryGetValue(vertex, out var index))
                return index;
            const float step = 0.004f;
            var position = _positions[vertex];
            // Pulls the vertex back towards the surface, by at most 0.01: at a distance of 0.03 it
            // stays about 0.02 off. The normal is then sampled again at the new place.
            position -= solid.NormalAt(position, step) * Math.Clamp(solid(position), -0.01f, 0.01f);
            return newIndex[vertex] = result.AddVertex(position, solid.NormalAt(position, step), _colors[vertex]);
        }
    }

    private ReadOnlySpan<int> VerticesOf(int triangle) => _triangles.AsSpan(triangle * 3, 3);

    /// <summary>
    /// Its length is twice the area. It points opposite to MeshBuilder.FacingOf, which swaps the
    /// operands, so do not use it as the front side.
    /// </summary>
    private Vector3 AreaNormalOf(int triangle)
    {
        var vertices = VerticesOf(triangle);
        return Vector3.Cross(_positions[vertices[1]] - _positions[vertices[0]], _positions[vertices[2]] - _positions[vertices[0]]);
    }

    private bool IsBorder(int a, int b)
    {
        var (first, second) = (_colors[a], _colors[b]);
        var (red, green, blue) = (first.R - second.R, first.G - second.G, first.B - second.B);
        return red * red + green * green + blue * blue > ColorBorder;
    }
}
