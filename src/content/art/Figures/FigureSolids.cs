using Talvo.Art.Modelling;

namespace Talvo.Art.Figures;

/// <summary>What bodies need beyond the simple solids.</summary>
public static class FigureSolids
{
    private const float SearchStep = 0.04f;
    private static readonly Vector3 Low = new(-1.1f, -0.3f, -0.9f);
    private static readonly Vector3 High = new(1.1f, 2.3f, 0.9f);

    /// <summary>All that lies on one side of a plane; the normal points out of it.</summary>
    public static Solid HalfSpace(Vector3 point, Vector3 normal) => at => Vector3.Dot(at - point, normal);

    public static Solid Above(float height) => at => height - at.Y;

    public static Solid Below(float height) => at => at.Y - height;

    extension(Solid solid)
    {
        /// <summary>Pressed together along z, to a share of its depth.</summary>
        public Solid Flattened(float depth) => at => solid(at with { Z = at.Z / depth }) * MathF.Min(1, depth);

        public Solid Mirrored() => at => solid(at with { X = -at.X });

        /// <summary>The right half of a solid, and its mirror image on the left.</summary>
        public Solid OnBothSides() => at => solid(at with { X = MathF.Abs(at.X) });

        /// <summary>A box round a body that stands in the room of a figure, found on a coarse grid.</summary>
        public (Vector3 Low, Vector3 High) FindBox()
        {
            var (low, high) = (High, Low);
            for (var z = Low.Z; z <= High.Z; z += SearchStep)
            for (var y = Low.Y; y <= High.Y; y += SearchStep)
            for (var x = Low.X; x <= High.X; x += SearchStep)
            {
                var point = new Vector3(x, y, z);
                if (solid(point) > SearchStep)
                    continue;
                low = Vector3.Min(low, point);
                high = Vector3.Max(high, point);
            }
            return low.X > high.X
                ? throw new InvalidOperationException("The body is empty or stands outside the room of a figure.")
                : (low - new Vector3(SearchStep), high + new Vector3(SearchStep));
        }

        /// <summary>The outermost point in front of (1) or behind (-1) a place given as (x, y).</summary>
        public Vector3 Project(Vector2 place, int side)
        {
            var depth = 0.6f;
            for (var i = 0; i < 120 && depth > -0.1f; i++)
            {
                var distance = solid(new(place, depth * side));
                if (distance < 0.0004f)
                    break;
                depth -= distance * 0.8f;
            }
            return new(place, depth * side);
        }
    }
}
