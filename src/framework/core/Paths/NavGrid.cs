using Korvat.Utils;
using Cell = Korvat.Utils.Tuple<int, int>;
using Point = Korvat.Utils.Tuple<float, float>;

namespace Korvat.Model;

/// <summary>A grid of free and blocked cells for pathfinding. Supports one search at a time.</summary>
public sealed class NavGrid
{
    private static readonly (int X, int Y)[] _directions = [(1, 0), (-1, 0), (0, 1), (0, -1), (1, 1), (-1, 1), (1, -1), (-1, -1)];

    private readonly int _divWidth;
    private readonly int _divHeight;
    private readonly bool[] _data;
    private readonly AStar<Cell> _pathFinder;
    private readonly List<Cell> _pathListCache = [];

    public NavGrid(int width, int height, int subdivisions)
    {
        (Width, Height, Subdivisions) = (width, height, subdivisions);
        _divWidth = width * subdivisions;
        _divHeight = height * subdivisions;
        _data = new bool[_divWidth * _divHeight];
        _pathFinder = new() { StepFunction = FindMovementOptions, DistanceFunction = TupleDistance };
    }

    public int Width { get; }

    public int Height { get; }

    /// <summary>Cells per unit along each axis.</summary>
    public int Subdivisions { get; }

    /// <summary>Returns true if the cell containing the point is blocked.</summary>
    public bool Get(float x, float y) => _data[IndexOf(CellAt(x, y))];

    public void Set(float x, float y, bool flag) => _data[IndexOf(CellAt(x, y))] = flag;

    public bool IsInBounds(float x, float y) => IsInGrid(CellAt(x, y));

    /// <summary>
    /// Returns one point per cell of the path, or null if there is no path. Each point's offset within its cell blends from the start
    /// point's offset to the end point's.
    /// </summary>
    public List<Point>? FindPath(float x0, float y0, float x1, float y1)
    {
        if (_pathFinder.Search(CellAt(x0, y0), CellAt(x1, y1)) is not { } cells)
            return null;
        return
        [
            .. cells.Select(
                (cell, i) =>
                    new Point(
                        (float)cell.Item1 / Subdivisions + Offset(x0, x1, (float)i / cells.Count),
                        (float)cell.Item2 / Subdivisions + Offset(y0, y1, (float)i / cells.Count)
                    )
            ),
        ];

        static float Offset(float start, float end, float t) => MathUtils.Lerp(start - MathF.Round(start), end - MathF.Round(end), t);
    }

    /// <summary>Returns the free neighbours of a cell. The list is reused by the next call.</summary>
    public List<Cell> FindMovementOptions(Cell cell)
    {
        _pathListCache.Clear();
        foreach (var (x, y) in _directions)
        {
            var neighbour = new Cell(cell.Item1 + x, cell.Item2 + y);
            if (IsInGrid(neighbour) && !_data[IndexOf(neighbour)])
                _pathListCache.Add(neighbour);
        }
        return _pathListCache;
    }

    /// <summary>Manhattan distance, so a diagonal step costs 2.</summary>
    public float TupleDistance(Cell a, Cell b) => Math.Abs(a.Item1 - b.Item1) + Math.Abs(a.Item2 - b.Item2);

    private Cell CellAt(float x, float y) => new((int)MathF.Floor(x * Subdivisions), (int)MathF.Floor(y * Subdivisions));

    private bool IsInGrid(Cell cell) => cell.Item1 >= 0 && cell.Item1 < _divWidth && cell.Item2 >= 0 && cell.Item2 < _divHeight;

    private int IndexOf(Cell cell) =>
        IsInGrid(cell)
            ? cell.Item1 + cell.Item2 * _divWidth
            : throw new IndexOutOfRangeException($"No cell {cell.Item1}, {cell.Item2} in the grid.");
}
