namespace Talvo.Art.Modelling;

/// <summary>
/// Meshes a distance field with surface nets: one vertex per grid cell that the surface crosses. Creases are darkened as ambient occlusion.
/// </summary>
public static class SolidMesher
{
    private static readonly (int From, int To)[] CellEdges =
    [
        (0, 1),
        (2, 3),
        (4, 5),
        (6, 7),
        (0, 2),
        (1, 3),
        (4, 6),
        (5, 7),
        (0, 4),
        (1, 5),
        (2, 6),
        (3, 7),
    ];

    /// <param name="low">Minimum corner of a box that contains the whole solid.</param>
    /// <param name="high">Maximum corner of that box.</param>
    /// <param name="cell">Grid cell size in metres.</param>
    /// <param name="colorAt">Returns the colour for a surface point and its normal.</param>
    public static MeshBuilder Build(Solid solid, Vector3 low, Vector3 high, float cell, Func<Vector3, Vector3, Color> colorAt)
    {
        var grid = new Grid(solid, low, high, cell);
        var vertices = new Vertex[grid.Points.Count];
        Parallel.For(0, vertices.Length, i => vertices[i] = ProjectOntoSurface(solid, grid.Points[i], cell, colorAt));

        var builder = new MeshBuilder();
        builder.Vertices.AddRange(vertices);
        grid.Join(builder);
        return builder;
    }

    private static Vertex ProjectOntoSurface(Solid solid, Vector3 point, float cell, Func<Vector3, Vector3, Color> colorAt)
    {
        var step = cell / 2;
        point -= solid.NormalAt(point, step) * Math.Clamp(solid(point), -cell, cell);
        var normal = solid.NormalAt(point, step);
        var color = colorAt(point, normal);
        return new(point, normal, UvArea.Plain.At(0, 0), color.Times(1 - OcclusionAt(solid, point, normal) * 0.55f), Vector2.One);
    }

    /// <summary>Ambient occlusion at a surface point, from 0 to 1.</summary>
    private static float OcclusionAt(Solid solid, Vector3 point, Vector3 normal)
    {
        var (hidden, weight) = (0f, 1f);
        for (var distance = 0.035f; distance < 0.15f; distance += 0.035f, weight *= 0.6f)
            hidden += weight * MathF.Max(0, distance - solid(point + normal * distance));
        return Math.Clamp(hidden * 5, 0, 1);
    }

    private sealed class Grid
    {
        private readonly int _width;
        private readonly int _height;
        private readonly int _depth;
        private readonly float[] _distances;
        private readonly int[] _pointOfCell;

        public List<Vector3> Points { get; } = [];

        public Grid(Solid solid, Vector3 low, Vector3 high, float cell)
        {
            var size = (high - low) / cell;
            (_width, _height, _depth) = ((int)size.X + 2, (int)size.Y + 2, (int)size.Z + 2);
            _distances = new float[_width * _height * _depth];
            _pointOfCell = new int[_distances.Length];
            Parallel.For(
                0,
                _depth,
                z =>
                {
                    for (var y = 0; y < _height; y++)
                    for (var x = 0; x < _width; x++)
                        _distances[IndexOf(x, y, z)] = solid(low + new Vector3(x, y, z) * cell);
                }
            );
            for (var z = 0; z < _depth - 1; z++)
            for (var y = 0; y < _height - 1; y++)
            for (var x = 0; x < _width - 1; x++)
            {
                if (Crossing(x, y, z) is not { } place)
                    continue;
                _pointOfCell[IndexOf(x, y, z)] = Points.Count;
                Points.Add(low + (new Vector3(x, y, z) + place) * cell);
            }
        }

        /// <summary>Adds one quad per grid edge that the surface crosses, joining the four cells around that edge.</summary>
        public void Join(MeshBuilder builder)
        {
            for (var z = 1; z < _depth - 1; z++)
            for (var y = 1; y < _height - 1; y++)
            for (var x = 1; x < _width - 1; x++)
            {
                var here = IndexOf(x, y, z);
                JoinIfCut(builder, here, 1, _width, _width * _height);
                JoinIfCut(builder, here, _width, _width * _height, 1);
                JoinIfCut(builder, here, _width * _height, 1, _width);
            }
        }

        /// <param name="next">Index offset along the axis of the edge.</param>
        /// <param name="sideways">Index offset along the axis that follows in the order x, y, z, x.</param>
        /// <param name="across">Index offset along the third axis.</param>
        private void JoinIfCut(MeshBuilder builder, int here, int next, int sideways, int across)
        {
            var isInside = _distances[here] < 0;
            if (isInside == _distances[here + next] < 0)
                return;
            var (a, c) = (_pointOfCell[here - sideways - across], _pointOfCell[here]);
            var (b, d) = (_pointOfCell[here - across], _pointOfCell[here - sideways]);
            // The winding follows from the side on which the solid lies. In a crease, the normals could contradict it.
            if (isInside)
                (b, d) = (d, b);
            builder.Triangles.AddRange(
                Vector3.DistanceSquared(Points[a], Points[c]) < Vector3.DistanceSquared(Points[b], Points[d])
                    ? [a, b, c, a, c, d]
                    : [b, c, d, b, d, a]
            );
        }

        /// <summary>Returns the average of the surface's intersections with the cell's edges, or null if there are none.</summary>
        private Vector3? Crossing(int x, int y, int z)
        {
            var (sum, count) = (Vector3.Zero, 0);
            foreach (var (from, to) in CellEdges)
            {
                var (near, far) = (DistanceAt(from), DistanceAt(to));
                if (near < 0 == far < 0)
                    continue;
                sum += Vector3.Lerp(CornerOf(from), CornerOf(to), near / (near - far));
                count++;
            }
            return count == 0 ? null : sum / count;

            float DistanceAt(int corner) => _distances[IndexOf(x + (corner & 1), y + (corner >> 1 & 1), z + (corner >> 2))];
        }

        private static Vector3 CornerOf(int corner) => new(corner & 1, corner >> 1 & 1, corner >> 2);

        private int IndexOf(int x, int y, int z) => (z * _height + y) * _width + x;
    }
}
