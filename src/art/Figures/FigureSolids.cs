using Talvo.Art.Modelling;

namespace Talvo.Art.Figures;

/// <summary>Signed distance operations for modelling figures.</summary>
public static class FigureSolids
{
    private const float SearchStep = 0.04f;
    private static readonly Vector3 Low = new(-1.1f, -0.3f, -0.9f);
    private static readonly Vector3 High = new(1.1f, 2.3f, 0.9f);

    /// <summary>The half space behind a plane; the normal points outwards.</summary>
    public static Solid HalfSpace(Vector3 point, Vector3 normal) => at => Vector3.Dot(at - point, normal);

    public static Solid Above(float height) => at => height - at.Y;

    public static Solid Below(float height) => at => at.Y - height;

    /// <summary>A rope along the points, such as a lock of hair. The radii are evenly spaced along it.</summary>
    public static Solid Strand(Vector3[] points, params float[] radii)
    {
        return Enumerable
            .Range(0, points.Length - 1)
            .Select(i => Solids.Capsule(points[i], points[i + 1], RadiusAt(i), RadiusAt(i + 1)))
            .Aggregate((all, next) => all.With(next, 0.01f));

        float RadiusAt(int point)
        {
            var place = point / (points.Length - 1f) * (radii.Length - 1);
            var before = Math.Min((int)place, radii.Length - 2);
            return float.Lerp(radii[before], radii[before + 1], place - before);
        }
    }

    extension(Solid solid)
    {
        /// <summary>Scales the solid along z.</summary>
        public Solid Flattened(float depth) => at => solid(at with { Z = at.Z / depth }) * MathF.Min(1, depth);

        public Solid Mirrored() => at => solid(at with { X = -at.X });

        /// <summary>Mirrors the solid's right half onto the left.</summary>
        public Solid OnBothSides() => at => solid(at with { X = MathF.Abs(at.X) });

        /// <summary>Finds the bounding box on a coarse grid that covers a figure's volume.</summary>
        public (Vector3 Low, Vector3 High) FindBounds()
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
                ? throw new InvalidOperationException("The solid is empty or lies outside the figure's volume.")
                : (low - new Vector3(SearchStep), high + new Vector3(SearchStep));
        }

        /// <summary>Projects (x, y) along z onto the front (1) or back (-1) surface.</summary>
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
