/*
 * Reduces a mesh by merging the two ends of an edge again and again, cheapest first. Reduce copies
 * the mesh into arrays, Measure sums up the error planes at each corner and queues the edges,
 * CollapseDownTo applies them, and Result builds a new mesh fitted to the solid. Triangles and
 * corners are only marked as gone, so indices stay valid throughout. Queue entries are not updated
 * either: outdated ones are recognised by their change counts and dropped when they come up.
 */
namespace Talvo.Art.Modelling;

/// <summary>Simplifies a closed mesh by quadric edge collapse. Colour borders are preserved.</summary>
public sealed class MeshSimplifier
{
    /// <summary>
    /// Compared with the squared distance of two colours: a difference of 0.1 in one channel gives
    /// 0.01 and is no border, 0.12 gives 0.0144 and is one.
    /// </summary>
    private const float ColorBorder = 0.012f;

    /// <summary>Weight of the deformation cost relative to the shape error.</summary>
    private const double BendCost = 0.05;

    private readonly Vector3[] _positions;
    private readonly Color[] _colors;
    /// <summary>
    /// Three corner indices per triangle, rewritten in place as corners merge.
    /// </summary>
    private readonly int[] _triangles;
    private readonly bool[] _isTriangleGone;
    private readonly bool[] _isCornerGone;
    /// <summary>
    /// How many merges each corner has taken in. A queued collapse whose counts differ was priced
    /// with old errors and positions.
    /// </summary>
    private readonly int[] _changes;
    private readonly ErrorQuadric[] _errors;
    /// <summary>
    /// The triangles round each corner. Lists may still name triangles that are gone, so check
    /// _isTriangleGone when reading them.
    /// </summary>
    private readonly List<int>[] _trianglesOf;
    private readonly PriorityQueue<Collapse, double> _collapses = new();
    private readonly Func<Vector3, Vector3, float>? _bend;

    private readonly record struct Collapse(int Kept, int Lost, int KeptChanges, int LostChanges, Vector3 Place);

    private MeshSimplifier(MeshBuilder mesh, Func<Vector3, Vector3, float>? bend)
    {
        _bend = bend;
        _positions = [.. mesh.Corners.Select(corner => corner.Position)];
        _colors = [.. mesh.Corners.Select(corner => corner.Color)];
        _triangles = [.. mesh.Triangles];
        _isTriangleGone = new bool[mesh.TriangleCount];
        _isCornerGone = new bool[_positions.Length];
        _changes = new int[_positions.Length];
        _errors = new ErrorQuadric[_positions.Length];
        _trianglesOf = [.. _positions.Select(_ => new List<int>(6))];
    }

    /// <param name="solid">The distance field that the mesh was generated from; it provides exact positions and normals.</param>
    /// <param name="bend">For skinned meshes: how differently two points deform, from 0 to 1. Triangles stay small where the value is
    /// high.</param>
    public static MeshBuilder Reduce(MeshBuilder mesh, int triangles, Solid solid, Func<Vector3, Vector3, float>? bend = null)
    {
        // A mesh that is small enough comes back as the same object, without being fitted to the
        // solid.
        if (mesh.TriangleCount <= triangles)
            return mesh;
        var simplifier = new MeshSimplifier(mesh, bend);
        simplifier.Measure();
        simplifier.CollapseDownTo(triangles);
        return simplifier.Result(solid);
    }

    /// <summary>
    /// Needs two passes: an offer's cost depends on the errors of both ends, which are complete
    /// only once all triangles have been added.
    /// </summary>
    private void Measure()
    {
        for (var triangle = 0; triangle < _isTriangleGone.Length; triangle++)
        {
            var corners = CornersOf(triangle);
            foreach (var corner in corners)
                _trianglesOf[corner].Add(triangle);
            var normal = FacingOf(triangle);
            // Twice the triangle's area, which weights its plane so that large faces count more
            // than slivers.
            var area = normal.Length();
            if (area < 1e-12f)
                continue;
            normal /= area;
            foreach (var corner in corners)
                _errors[corner] += ErrorQuadric.OfPlane(normal, _positions[corners[0]], area);
            HoldColorBorder(corners, normal);
        }
        // Neighbouring triangles of a closed mesh run along their shared edge in opposite
        // directions, so asking for the smaller index first offers it once.
        for (var triangle = 0; triangle < _isTriangleGone.Length; triangle++)
        for (var i = 0; i < 3; i++)
            if (CornersOf(triangle)[i] < CornersOf(triangle)[(i + 1) % 3])
                Offer(CornersOf(triangle)[i], CornersOf(triangle)[(i + 1) % 3]);
    }

    /// <summary>
    /// A triangle with one differently coloured vertex touches a colour border; a constraint plane through the other two holds them in
    /// place.
    /// </summary>
    private void HoldColorBorder(ReadOnlySpan<int> corners, Vector3 normal)
    {
        for (var odd = 0; odd < 3; odd++)
        {
            var (from, to) = (corners[(odd + 1) % 3], corners[(odd + 2) % 3]);
            // With one red and two white corners, only the red one passes as odd, and the edge
            // between the white ones is held. Three different colours hold nothing here.
            if (IsBorder(from, to) || !IsBorder(corners[odd], from) || !IsBorder(corners[odd], to))
                continue;
            var along = _positions[to] - _positions[from];
            // The plane contains the edge and stands upright on the triangle, so sliding along the
            // border costs nothing but leaving it sideways does.
            var plane = ErrorQuadric.OfPlane(Vector3.Normalize(Vector3.Cross(along, normal)), _positions[from], along.LengthSquared() * 6);
            _errors[from] += plane;
            _errors[to] += plane;
        }
    }

    private void Offer(int a, int b)
    {
        // Ends of different colour are never merged, so the kept corner's colour remains right for
        // both.
        if (IsBorder(a, b))
            return;
        var errors = _errors[a] + _errors[b];
        var middle = (_positions[a] + _positions[b]) / 2;
        var length = Vector3.Distance(_positions[a], _positions[b]);
        var best = middle;
        // On nearly flat surfaces the best point can be missing or far off, so it counts only
        // within 1.5 edge lengths of the middle. The middle and both ends are the other
        // candidates.
        if (errors.BestPoint() is { } point && Vector3.Distance(point, middle) < length * 1.5f)
            Compare(point);
        Compare(_positions[a]);
        Compare(_positions[b]);
        // Where the surface is flat the error is 0 all over; the tiny extra term then lets short
        // edges go first.
        var cost = errors.ErrorAt(best) + 1e-9 * length * length;
        // Grows with the fourth power of the length: at a bend of 1, a length of 0.1 costs
        // 0.000005 and 0.2 costs sixteen times that.
        if (_bend != null)
            cost += BendCost * Math.Pow(_bend(_positions[a], _positions[b]) * length * length, 2);
        _collapses.Enqueue(new(a, b, _changes[a], _changes[b], best), cost);

        void Compare(Vector3 place)
        {
            if (errors.ErrorAt(place) < errors.ErrorAt(best))
                best = place;
        }
    }

    private void CollapseDownTo(int triangles)
    {
        // A collapse usually removes two triangles, so the count can end just below the target. It
        // stays above it if the queue runs out first.
        var left = _isTriangleGone.Length;
        while (left > triangles && _collapses.TryDequeue(out var collapse, out _))
        {
            var (kept, lost) = (collapse.Kept, collapse.Lost);
            var isStale =
                _isCornerGone[kept]
                || _isCornerGone[lost]
                || _changes[kept] != collapse.KeptChanges
                || _changes[lost] != collapse.LostChanges;
            // A rejected edge is not queued again by itself; it returns when one of its ends takes
            // in another corner and Apply offers that corner's edges anew.
            if (isStale || Folds(kept, lost, collapse.Place) || Folds(lost, kept, collapse.Place) || CommonNeighbours(kept, lost) > 2)
                continue;
            left -= Apply(collapse);
        }
    }

    /// <summary>True if moving the vertex would flip one of its triangles.</summary>
    private bool Folds(int moved, int other, Vector3 place)
    {
        foreach (var triangle in _trianglesOf[moved])
        {
            var corners = CornersOf(triangle);
            // Triangles that hold both ends vanish in the collapse, so they can't fold.
            if (_isTriangleGone[triangle] || corners.Contains(other))
                continue;
            var before = FacingOf(triangle);
            var old = _positions[moved];
            // The corner is moved only to measure the new facing and put back at once, before
            // either way out of the loop.
            _positions[moved] = place;
            var after = FacingOf(triangle);
            _positions[moved] = old;
            // Stricter than a flip: a cosine below 0.25, a turn of more than about 75 degrees, is
            // refused, and so is a triangle shrunk to almost nothing.
            if (after.LengthSquared() < 1e-14f || Vector3.Dot(before, after) < 0.25f * before.Length() * after.Length())
                return true;
        }
        return false;
    }

    /// <summary>Collapsing an edge with more than two common neighbours would make the mesh non-manifold.</summary>
    private int CommonNeighbours(int a, int b)
    {
        // The sets contain the corner itself, as it belongs to its own triangles, so both ends are
        // taken out before counting.
        var common = NeighboursOf(a);
        common.IntersectWith(NeighboursOf(b));
        common.Remove(a);
        common.Remove(b);
        return common.Count;
    }

    private HashSet<int> NeighboursOf(int corner)
    {
        var neighbours = new HashSet<int>();
        foreach (var triangle in _trianglesOf[corner])
            if (!_isTriangleGone[triangle])
                foreach (var other in CornersOf(triangle))
                    neighbours.Add(other);
        return neighbours;
    }

    /// <summary>
    /// Merges the lost corner into the kept one and returns how many triangles vanished. Errors and
    /// change count must be updated before the new offers, which read both.
    /// </summary>
    private int Apply(Collapse collapse)
    {
        var (kept, lost) = (collapse.Kept, collapse.Lost);
        _positions[kept] = collapse.Place;
        _errors[kept] += _errors[lost];
        _isCornerGone[lost] = true;
        _changes[kept]++;
        var gone = 0;
        foreach (var triangle in _trianglesOf[lost])
        {
            if (_isTriangleGone[triangle])
                continue;
            var corners = _triangles.AsSpan(triangle * 3, 3);
            if (corners.Contains(kept))
            {
                _isTriangleGone[triangle] = true;
                gone++;
                continue;
            }
            // The span looks into _triangles, so this changes the mesh itself.
            corners.Replace(lost, kept);
            _trianglesOf[kept].Add(triangle);
        }
        _trianglesOf[kept].RemoveAll(triangle => _isTriangleGone[triangle]);
        foreach (var neighbour in NeighboursOf(kept))
            if (neighbour != kept)
                Offer(kept, neighbour);
        return gone;
    }

    /// <summary>
    /// Corners are taken over when a remaining triangle first uses them, so lost ones drop out and
    /// shared ones stay shared.
    /// </summary>
    private MeshBuilder Result(Solid solid)
    {
        var result = new MeshBuilder();
        var newIndex = new Dictionary<int, int>();
        for (var triangle = 0; triangle < _isTriangleGone.Length; triangle++)
            if (!_isTriangleGone[triangle])
                result.AddTriangle(Take(triangle * 3), Take(triangle * 3 + 1), Take(triangle * 3 + 2));
        return result;

        int Take(int i)
        {
            var corner = _triangles[i];
            if (newIndex.TryGetValue(corner, out var index))
                return index;
            const float step = 0.004f;
            var place = _positions[corner];
            // Pulls the corner back to the solid's surface, but by 0.01 at most: a distance of
            // 0.03 still moves it by 0.01. The normal is then taken at the new place.
            place -= solid.NormalAt(place, step) * Math.Clamp(solid(place), -0.01f, 0.01f);
            return newIndex[corner] = result.AddCorner(place, solid.NormalAt(place, step), _colors[corner]);
        }
    }

    private ReadOnlySpan<int> CornersOf(int triangle) => _triangles.AsSpan(triangle * 3, 3);

    /// <summary>
    /// The normal by winding, not normalised; its length is twice the area, which Measure uses as
    /// weight.
    /// </summary>
    private Vector3 FacingOf(int triangle)
    {
        var corners = CornersOf(triangle);
        return Vector3.Cross(_positions[corners[1]] - _positions[corners[0]], _positions[corners[2]] - _positions[corners[0]]);
    }

    private bool IsBorder(int a, int b)
    {
        var (first, second) = (_colors[a], _colors[b]);
        var (red, green, blue) = (first.R - second.R, first.G - second.G, first.B - second.B);
        return red * red + green * green + blue * blue > ColorBorder;
    }
}
