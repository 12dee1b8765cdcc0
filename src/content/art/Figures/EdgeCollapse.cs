/*
 * Copies a surface into arrays and merges the two ends of an edge into one corner until few enough
 * triangles are left. Prepare sums the plane errors at the corners and queues the edges by cost;
 * Reduce then takes the cheapest, and Try either merges it or drops it. Queue entries are not
 * updated in place: a merge raises the version of the kept corner, which makes its older entries
 * stale, and offers its edges anew. Result settles what is left onto the shape and numbers it
 * afresh.
 */
using System.Numerics;

namespace Talvo.Art.Figures;

/// <summary>
/// Reduces a closed surface to a number of triangles: again and again the edge goes whose loss changes the body least,
/// at rest and bent at its joints.
/// </summary>
public sealed class EdgeCollapse
{
    /// <summary>What bending counts against form: it keeps rows of triangles where a limb bends.</summary>
    private const double BendCost = 0.05;

    private readonly Vector3[] _points;
    private readonly int[] _corners;
    private readonly Quadric[] _errors;
    private readonly Skin[] _skins;
    /// <summary>
    /// Rises when a corner takes in another, so that a queued Collapse with the old number is
    /// skipped.
    /// </summary>
    private readonly int[] _versions;
    private readonly bool[] _isGone;
    private readonly List<int>[] _trianglesOf;
    private readonly Func<Vector3, Skin> _skinAt;
    private readonly PriorityQueue<Collapse, double> _queue = new();
    /// <summary>
    /// Triangles still alive. _corners keeps its length; a triangle is dead once no list in
    /// _trianglesOf holds it.
    /// </summary>
    private int _count;

    private readonly record struct Collapse(int Kept, int Lost, int KeptVersion, int LostVersion, Vector3 Place);

    private EdgeCollapse(Surface surface, Func<Vector3, Skin> skinAt)
    {
        _points = [.. surface.Points];
        _corners = [.. surface.Triangles];
        _count = surface.TriangleCount;
        _skinAt = skinAt;
        _skins = [.. surface.Points.Select(skinAt)];
        _errors = new Quadric[_points.Length];
        _versions = new int[_points.Length];
        _isGone = new bool[_points.Length];
        _trianglesOf = [.. surface.Points.Select(_ => new List<int>(6))];
    }

    /// <summary>
    /// On a closed surface a merge takes two triangles, so the count can end one below the target:
    /// 101 with a target of 100 ends at 99. It stays above the target when the queue runs dry
    /// because the remaining edges were refused.
    /// </summary>
    public static Surface Reduce(Surface surface, int triangles, Shape shape, Func<Vector3, Skin> skinAt)
    {
        var work = new EdgeCollapse(surface, skinAt);
        work.Prepare();
        while (work._count > triangles && work._queue.TryDequeue(out var next, out _))
            work.Try(next);
        return work.Result(shape);
    }

    private void Prepare()
    {
        for (var triangle = 0; triangle < _count; triangle++)
        {
            var (a, b, c) = CornersOf(triangle);
            var normal = Vector3.Cross(_points[c] - _points[a], _points[b] - _points[a]);
            var area = normal.Length();
            foreach (var corner in (ReadOnlySpan<int>)[a, b, c])
            {
                _trianglesOf[corner].Add(triangle);
                // The length of the cross product is twice the triangle's area; as a weight it
                // lets large faces count for more. A triangle with hardly any area has no usable
                // normal, so it adds no plane.
                if (area > 1e-12f)
                    _errors[corner] += Quadric.OfPlane(normal / area, _points[a], area);
            }
        }
        for (var corner = 0; corner < _points.Length; corner++)
            foreach (var neighbour in NeighboursOf(corner))
                if (corner < neighbour)
                    Offer(corner, neighbour);
    }

    private (int A, int B, int C) CornersOf(int triangle) =>
        (_corners[triangle * 3], _corners[triangle * 3 + 1], _corners[triangle * 3 + 2]);

    private HashSet<int> NeighboursOf(int corner)
    {
        var neighbours = new HashSet<int>();
        foreach (var triangle in _trianglesOf[corner])
        {
            var (a, b, c) = CornersOf(triangle);
            neighbours.Add(a);
            neighbours.Add(b);
            neighbours.Add(c);
        }
        neighbours.Remove(corner);
        return neighbours;
    }

    private void Offer(int kept, int lost)
    {
        var error = _errors[kept] + _errors[lost];
        var middle = (_points[kept] + _points[lost]) / 2;
        var length = Vector3.Distance(_points[kept], _points[lost]);
        var best = middle;
        // Where the faces are nearly flat the lowest point can lie far off along them, so it must
        // be less than an edge length from the middle. Otherwise the best of the middle and the
        // two ends is taken.
        if (error.Lowest() is { } lowest && Vector3.Distance(lowest, middle) < length)
            best = lowest;
        foreach (var other in (ReadOnlySpan<Vector3>)[middle, _points[kept], _points[lost]])
            if (error.At(other) < error.At(best))
                best = other;

        var bend = _skins[kept].DifferenceFrom(_skins[lost]);
        // Rounding can push the error just below zero, hence the Max. The error is an area times a
        // squared distance, so length to the fourth has the same unit; the 1e-6 lets short edges
        // go first on flat ground. Length 0.1 and bend 0.5 add (0.000001 + 0.05 * 0.25) * 0.0001,
        // about 0.00000125.
        var cost = Math.Max(0, error.At(best)) + (1e-6 + BendCost * bend * bend) * Math.Pow(length, 4);
        _queue.Enqueue(new(kept, lost, _versions[kept], _versions[lost], best), cost);
    }

    private void Try(Collapse next)
    {
        var (kept, lost, keptVersion, lostVersion, place) = next;
        if (_isGone[kept] || _isGone[lost] || _versions[kept] != keptVersion || _versions[lost] != lostVersion)
            return;
        if (WouldFold(kept, lost, place) || WouldFold(lost, kept, place))
            return;
        // Two ends with more than two common neighbours hold a closed ring: without the edge it would be pinched off.
        if (NeighboursOf(kept).Intersect(NeighboursOf(lost)).Count() != 2)
            return;

        _points[kept] = place;
        _skins[kept] = _skinAt(place);
        _errors[kept] += _errors[lost];
        _versions[kept]++;
        _isGone[lost] = true;
        foreach (var triangle in _trianglesOf[lost])
        {
            var corners = _corners.AsSpan(triangle * 3, 3);
            if (corners.Contains(kept))
            {
                _count--;
                // The list of the lost corner is being walked here, so it must not change; it is
                // cleared after the loop.
                foreach (var corner in corners)
                    if (corner != lost)
                        _trianglesOf[corner].Remove(triangle);
            }
            else
            {
                corners.Replace(lost, kept);
                _trianglesOf[kept].Add(triangle);
            }
        }
        _trianglesOf[lost].Clear();
        foreach (var neighbour in NeighboursOf(kept))
            Offer(kept, neighbour);
    }

    /// <summary>Whether a triangle round the moved corner would turn over or shrink to a line.</summary>
    private bool WouldFold(int moved, int other, Vector3 place)
    {
        foreach (var triangle in _trianglesOf[moved])
        {
            var (a, b, c) = CornersOf(triangle);
            // Triangles that hold both ends vanish with the edge and need no test.
            if (a == other || b == other || c == other)
                continue;
            var before = Vector3.Cross(_points[c] - _points[a], _points[b] - _points[a]);
            var (newA, newB, newC) = (At(a), At(b), At(c));
            var after = Vector3.Cross(newC - newA, newB - newA);
            // The second test refuses a turn of more than about 75 degrees (cosine 0.25), well
            // before the triangle lies upside down.
            if (after.LengthSquared() < 1e-14f || Vector3.Dot(before, after) < 0.25f * before.Length() * after.Length())
                return true;
        }
        return false;

        Vector3 At(int corner) => corner == moved ? place : _points[corner];
    }

    private Surface Result(Shape shape)
    {
        var result = new Surface();
        var places = new int[_points.Length];
        for (var corner = 0; corner < _points.Length; corner++)
        {
            if (_isGone[corner] || _trianglesOf[corner].Count == 0)
                continue;
            var point = shape.Settle(_points[corner], 0.01f);
            places[corner] = result.Add(point, shape.Outward(point));
        }
        var done = new HashSet<int>();
        // A triangle stands in the lists of its three corners; done lets it through once.
        foreach (var triangle in _trianglesOf.SelectMany(triangles => triangles))
            if (done.Add(triangle))
            {
                var (a, b, c) = CornersOf(triangle);
                result.AddTriangle(places[a], places[b], places[c]);
            }
        return result;
    }
}
