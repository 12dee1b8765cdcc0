/*
 * Samples a shape on a regular grid and builds a Surface from the changes of sign. Of runs the
 * steps in a fixed order: Measure fills the distances, PlacePoints puts a point into the cells
 * that the surface crosses, and Connect joins those points by quads. Connect needs the finished
 * points, both for their numbers and because Surface.AddQuad compares their diagonals. The shape
 * is called from several threads at once, so it must bear that.
 */
using System.Numerics;

namespace Talvo.Art.Figures;

/// <summary>
/// Turns a shape into triangles: one point in each cell of a grid that the surface passes, moved onto the surface,
/// and a quad round each grid edge that crosses it. The result is closed.
/// </summary>
public sealed class SurfaceNet
{
    private const float Coarse = 0.04f;
    private static readonly Vector3 Low = new(-1.1f, -0.3f, -0.9f);
    private static readonly Vector3 High = new(1.1f, 2.3f, 0.9f);

    private readonly Shape _shape;
    private readonly float _cell;
    private readonly Vector3 _origin;
    private readonly int _width;
    private readonly int _height;
    private readonly int _depth;
    private readonly float[] _distances;
    /// <summary>
    /// The number of a cell's point in the surface, or -1 without one. A cell goes by the index of
    /// its lowest corner, so this array shares IndexOf with _distances.
    /// </summary>
    private readonly int[] _points;
    private readonly Surface _surface = new();

    private SurfaceNet(Shape shape, float cell)
    {
        _shape = shape;
        _cell = cell;
        var (low, high) = FindBox(shape);
        _origin = low;
        var size = (high - low) / cell;
        // One more corner than cells: a length of 1 with cells of 0.3 needs 4 cells and so 5
        // corners.
        _width = (int)MathF.Ceiling(size.X) + 1;
        _height = (int)MathF.Ceiling(size.Y) + 1;
        _depth = (int)MathF.Ceiling(size.Z) + 1;
        _distances = new float[_width * _height * _depth];
        _points = new int[_distances.Length];
    }

    public static Surface Of(Shape shape, float cell)
    {
        var net = new SurfaceNet(shape, cell);
        net.Measure();
        net.PlacePoints();
        net.Connect();
        return net._surface;
    }

    /// <summary>A box round the whole surface, found on a coarse grid over the room of a figure.</summary>
    private static (Vector3 Low, Vector3 High) FindBox(Shape shape)
    {
        // Low and high start swapped, so that the first hit sets both; if they are still swapped
        // at the end, nothing was found.
        var low = High;
        var high = Low;
        for (var z = Low.Z; z <= High.Z; z += Coarse)
        for (var y = Low.Y; y <= High.Y; y += Coarse)
        for (var x = Low.X; x <= High.X; x += Coarse)
        {
            var point = new Vector3(x, y, z);
            // Samples just outside count too, so thin parts between them are found: in a true
            // distance field a surface point in the room is at most about 0.035 from its nearest
            // sample, half the diagonal of a coarse cell.
            if (shape(point) > Coarse)
                continue;
            low = Vector3.Min(low, point);
            high = Vector3.Max(high, point);
        }
        if (low.X > high.X)
            throw new InvalidOperationException("The shape is empty or stands outside the room of a figure.");
        return (low - new Vector3(Coarse), high + new Vector3(Coarse));
    }

    private int IndexOf(int x, int y, int z) => (z * _height + y) * _width + x;

    private Vector3 PlaceOf(int x, int y, int z) => _origin + new Vector3(x, y, z) * _cell;

    /// <summary>
    /// A task writes to its own z layer of the array, so the tasks need no lock.
    /// </summary>
    private void Measure() =>
        Parallel.For(
            0,
            _depth,
            z =>
            {
                for (var y = 0; y < _height; y++)
                for (var x = 0; x < _width; x++)
                    _distances[IndexOf(x, y, z)] = _shape(PlaceOf(x, y, z));
            }
        );

    private void PlacePoints()
    {
        Array.Fill(_points, -1);
        // Points are numbered here in one thread, then moved in parallel, each in its own slot.
        // The numbers in _points therefore hold for the surface, which is still empty at this
        // time.
        var drafts = new List<Vector3>();
        for (var z = 0; z < _depth - 1; z++)
        for (var y = 0; y < _height - 1; y++)
        for (var x = 0; x < _width - 1; x++)
            if (FindCrossing(x, y, z) is { } point)
            {
                _points[IndexOf(x, y, z)] = drafts.Count;
                drafts.Add(point);
            }

        var settled = new Vector3[drafts.Count];
        var normals = new Vector3[drafts.Count];
        Parallel.For(
            0,
            drafts.Count,
            i =>
            {
                settled[i] = _shape.Settle(drafts[i], _cell);
                normals[i] = _shape.Outward(settled[i]);
            }
        );
        _surface.Points.AddRange(settled);
        _surface.Normals.AddRange(normals);
    }

    /// <summary>The mean of the places where the surface crosses the twelve edges of a cell.</summary>
    private Vector3? FindCrossing(int x, int y, int z)
    {
        var sum = Vector3.Zero;
        var count = 0;
        for (var corner = 0; corner < 8; corner++)
        for (var axis = 0; axis < 3; axis++)
        {
            var step = 1 << axis;
            // The bits of a corner stand for x, y and z. Starting from corners whose bit for the
            // axis is 0 leaves 12 of the 24 pairs, each edge once.
            if ((corner & step) != 0)
                continue;
            var (from, to) = (CornerOf(x, y, z, corner), CornerOf(x, y, z, corner | step));
            if (from.Distance < 0 == to.Distance < 0)
                continue;
            // Distances of -0.01 and 0.03 cross at -0.01 / -0.04, a quarter of the way. The signs
            // differ here, so the divisor can't be 0.
            sum += Vector3.Lerp(from.Place, to.Place, from.Distance / (from.Distance - to.Distance));
            count++;
        }
        return count == 0 ? null : sum / count;
    }

    /// <summary>
    /// Corner 5 is binary 101: one step along x, none along y, one along z.
    /// </summary>
    private (Vector3 Place, float Distance) CornerOf(int x, int y, int z, int corner)
    {
        x += corner & 1;
        y += (corner >> 1) & 1;
        z += corner >> 2;
        return (PlaceOf(x, y, z), _distances[IndexOf(x, y, z)]);
    }

    private void Connect()
    {
        // A quad joins the four cells round an edge, which reach back to x - 1, y - 1 or z - 1, so
        // the loops start at 1. All four hold the crossed edge and therefore have a point; no -1
        // gets into a quad.
        for (var z = 1; z < _depth - 1; z++)
        for (var y = 1; y < _height - 1; y++)
        for (var x = 1; x < _width - 1; x++)
        {
            var inside = _distances[IndexOf(x, y, z)] < 0;
            if (inside != _distances[IndexOf(x + 1, y, z)] < 0)
                AddQuad(inside, IndexOf(x, y - 1, z - 1), IndexOf(x, y, z - 1), IndexOf(x, y, z), IndexOf(x, y - 1, z));
            // The cells go round in cyclic order, y to z, z to x and x to y, so that one flag sets
            // the winding for all three axes.
            if (inside != _distances[IndexOf(x, y + 1, z)] < 0)
                AddQuad(inside, IndexOf(x - 1, y, z - 1), IndexOf(x - 1, y, z), IndexOf(x, y, z), IndexOf(x, y, z - 1));
            if (inside != _distances[IndexOf(x, y, z + 1)] < 0)
                AddQuad(inside, IndexOf(x - 1, y - 1, z), IndexOf(x, y - 1, z), IndexOf(x, y, z), IndexOf(x - 1, y, z));
        }
    }

    private void AddQuad(bool facesForward, int a, int b, int c, int d)
    {
        if (facesForward)
            _surface.AddQuad(_points[d], _points[c], _points[b], _points[a]);
        else
            _surface.AddQuad(_points[a], _points[b], _points[c], _points[d]);
    }
}
