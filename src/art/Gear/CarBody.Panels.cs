using Talvo.Art.Figures;
using Talvo.Art.Modelling;

namespace Talvo.Art.Gear;

/// <content>What lies on the hull: stripes, panel gaps and the radiator grille.</content>
public sealed partial class CarBody
{
    /// <summary>A distance from the centre at which a point is outside the hull in any direction.</summary>
    private const float Outside = 1.1f;

    /// <summary>Adds stripes along the centre of the hull, from the windscreen to the grille and behind the seat.</summary>
    private void AddStripes(MeshBuilder car, Solid hull)
    {
        var backAndDown = Vector3.Normalize(new(0, -1, -0.6f));
        car.Add(Stripe(0.99f, 1.97f, backAndDown)).Add(Stripe(Tail + 0.03f, -0.52f, -Vector3.UnitY));

        MeshBuilder Stripe(float from, float to, Vector3 inward) =>
            Strip(hull, new(0, Outside, from), new(0, Outside, to), inward, _ => 0.26f, look.Trim, lift: 0.018f, columns: 2, rows: 9);
    }

    /// <summary>Adds the gaps around the doors and the bonnet, and the door handles.</summary>
    private void AddSeams(MeshBuilder car, Solid hull)
    {
        const float doorTop = 0.60f;
        const float sill = 0.33f;
        const float handle = 0.50f;
        var gap = look.Paint.Darker(0.5f).Emissive(0.8f);
        var door = Seam(
            -Vector3.UnitX,
            new(Outside, doorTop, 0.44f),
            new(Outside, sill, 0.41f),
            new(Outside, sill, -0.23f),
            new(Outside, doorTop, -0.26f)
        );
        door.Add(Strip(hull, new(Outside, handle, -0.21f), new(Outside, handle, -0.09f), -Vector3.UnitX, _ => 0.025f, Chrome, lift: 0.03f));
        var bonnet = Seam(
            -Vector3.UnitY,
            new(-0.36f, Outside, 0.74f),
            new(-0.30f, Outside, 1.36f),
            new(0.30f, Outside, 1.36f),
            new(0.36f, Outside, 0.74f)
        );
        car.Add(door).Add(door, Pose.Mirrored).Add(bonnet);

        MeshBuilder Seam(Vector3 inward, params ReadOnlySpan<Vector3> points)
        {
            var seam = new MeshBuilder();
            for (var i = 1; i < points.Length; i++)
                seam.Add(Strip(hull, points[i - 1], points[i], inward, _ => 0.02f, gap, lift: 0.021f, rows: 7));
            return seam;
        }
    }

    /// <summary>Adds an oval radiator grille in a chrome ring.</summary>
    private static void AddGrille(MeshBuilder car, Solid hull)
    {
        const float height = 0.41f;
        const float front = 2;
        const int bars = 6;
        AddOval(halfWidth: 0.29f, halfHeight: 0.095f, Chrome, lift: 0.014f);
        AddOval(halfWidth: 0.265f, halfHeight: 0.075f, Rubber, lift: 0.020f);
        for (var bar = 0; bar < bars; bar++)
        {
            var bottom = new Vector3(float.Lerp(-0.2f, 0.2f, bar / (bars - 1f)), height - 0.06f, front);
            var top = bottom with { Y = height + 0.06f };
            car.Add(Strip(hull, bottom, top, -Vector3.UnitZ, _ => 0.018f, Chrome, lift: 0.026f, rows: 2));
        }

        void AddOval(float halfWidth, float halfHeight, Color color, float lift) =>
            car.Add(
                Strip(
                    hull,
                    new(-halfWidth, height, front),
                    new(halfWidth, height, front),
                    -Vector3.UnitZ,
                    along => 2 * halfHeight * (0.3f + 0.7f * MathF.Sqrt(4 * along * (1 - along))),
                    color,
                    lift,
                    columns: 2,
                    rows: 10
                )
            );
    }

    /// <summary>A strip between two points outside the hull, projected onto it.</summary>
    /// <param name="inward">Direction of the projection.</param>
    /// <param name="widthAt">Receives the position along the strip from 0 to 1.</param>
    /// <param name="lift">Distance above the hull, whose mesh is less exact than the solid.</param>
    private static MeshBuilder Strip(
        Solid hull,
        Vector3 from,
        Vector3 to,
        Vector3 inward,
        Func<float, float> widthAt,
        Color color,
        float lift,
        int columns = 1,
        int rows = 1
    )
    {
        var sideways = Vector3.Normalize(Vector3.Cross(to - from, inward));
        return ThinSurface.Of(
            columns,
            rows,
            (across, along) =>
            {
                var point = Vector3.Lerp(from, to, along) + sideways * (widthAt(along) * (across - 0.5f));
                for (var i = 0; i < 60 && hull(point) > 0.0005f; i++)
                    point += inward * hull(point) * 0.8f;
                var outward = hull.NormalAt(point, 0.01f);
                return (point + outward * lift, outward, color);
            }
        );
    }
}
