/*
 * Models the pigeon as a body mesh and a right wing mesh that the caller attaches at Shoulder. The
 * trunk is meshed from blended solids, coloured by position and simplified, and it is requested
 * through a cache because that is the costly step. Beak, eyes, headband, back cell and tail
 * feathers are simple shapes added to it afterwards. Their coordinates are fitted by hand to the
 * trunk's surface, so a change to the solids means checking them all.
 */
using Talvo.Art.Modelling;

namespace Talvo.Art.LaneObjects;

/// <summary>The helper pigeon, with a red headband and a glowing cell on its back. It faces +z; the wings are separate meshes.</summary>
public static class Pigeon
{
    private const int Triangles = 500;

    /// <summary>Attachment point of the right wing; the left wing is mirrored.</summary>
    public static readonly Vector3 Shoulder = new(0.11f, 0.07f, 0.04f);

    private static readonly Color Back = Color.Hex("7F9CD8");
    private static readonly Color Belly = Color.Hex("EDF3FF");
    private static readonly Color Neck = Color.Hex("3FCFB4");
    private static readonly Color Feather = Color.Hex("2E4A96");
    private static readonly Color Band = Color.Hex("FF4E48");

    public static MeshBuilder BuildBody()
    {
        // Only the trunk is built under this cache key; the parts below are added on every call.
        var body = MeshBuilder.Cached("lane-objects/pigeon", BuildTrunk);
        body.AddBall(new(0, 0.150f, 0.290f), new(0.030f, 0.026f, 0.058f), Color.Hex("FFA02E"), 7, 5);
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            AddEye(body, side);
        AddBand(body);
        body.AddBeveledBox(new(-0.06f, 0.11f, -0.13f), new(0.06f, 0.185f, 0.01f), 0.022f, Color.Hex("3A4666"), 0.2f);
        body.AddBeveledBox(new(-0.036f, 0.182f, -0.10f), new(0.036f, 0.194f, -0.02f), 0.005f, LaneObjectColors.Forward.Emissive(1), 0.3f);
        // Places run from -2 to 2, with 0 in the middle, so the fan is symmetrical.
        for (var feather = -2; feather <= 2; feather++)
            AddTailFeather(body, feather);
        return body;
    }

    /// <summary>Builds the spread right wing of five feathers, with the shoulder at the origin.</summary>
    public static MeshBuilder BuildWing()
    {
        var wing = new MeshBuilder();
        for (var feather = 0; feather < 5; feather++)
        {
            var t = feather / 4f;
            // Feathers go from long and nearly sideways to short and swept: 0.52 at 6 degrees,
            // 0.38 at 42 degrees in the middle, 0.24 at 78 degrees. Each lies 0.006 lower than the
            // one before, which keeps overlapping feathers from sharing a plane.
            wing.Add(BuildWingFeather(float.Lerp(0.52f, 0.24f, t)), Pose.At(0, -0.006f * feather, 0, yaw: float.Lerp(6, 78, t)));
        }
        return wing;
    }

    private static MeshBuilder BuildTrunk()
    {
        var solid = Solids
            .Ellipsoid(Vector3.Zero, new(0.165f, 0.155f, 0.215f))
            .With(Solids.Ball(new(0, 0.165f, 0.165f), 0.118f), 0.06f)
            .With(Solids.Ellipsoid(new(0, 0.03f, -0.22f), new(0.085f, 0.035f, 0.10f)), 0.05f);
        // The bounds must enclose the whole solid. The head reaches 0.283 in y and z, and the tail
        // reaches -0.32 in z, so both fit with some room.
        var fine = SolidMesher.Build(solid, new(-0.25f, -0.22f, -0.42f), new(0.25f, 0.34f, 0.34f), 0.014f, (point, _) => ColorAt(point));
        return MeshSimplifier.Reduce(fine, Triangles, solid);
    }

    /// <summary>
    /// Picks the colour by region, and the order of the tests matters. At z 0.12 the neck band
    /// covers y 0.065 to 0.165, but the head starts at 0.161 and wins there.
    /// </summary>
    private static Color ColorAt(Vector3 point)
    {
        var isHead = point.Z > 0.07f && point.Y > 0.185f - point.Z * 0.2f;
        if (isHead)
            return Back;
        var alongNeck = point.Y - 0.12f + (point.Z - 0.12f) * 0.55f;
        if (point.Z > 0.02f && alongNeck is > -0.055f and < 0.045f)
            return Neck;
        // Behind z -0.26 the tail takes the back colour on its underside too.
        return point.Y > 0.035f || point.Z < -0.26f ? Back : Belly;
    }

    /// <summary>
    /// Each ball reaches further forward than the previous one, to z 0.276, 0.286 and 0.290, so
    /// pupil and highlight are not buried in the white.
    /// </summary>
    private static void AddEye(MeshBuilder body, float side)
    {
        body.AddBall(new(side * 0.070f, 0.190f, 0.250f), new(0.038f, 0.042f, 0.026f), Color.White, 7, 5);
        body.AddBall(new(side * 0.075f, 0.190f, 0.268f), new(0.023f, 0.027f, 0.018f), Color.Hex("10172E"), 6, 4);
        body.AddBall(new(side * 0.072f, 0.202f, 0.284f), new(0.008f, 0.008f, 0.006f), Color.White.Emissive(1), 5, 3);
    }

    /// <summary>Adds the headband and its two loose ends.</summary>
    private static void AddBand(MeshBuilder body)
    {
        // Fifteen points over fourteen steps make the last point repeat the first, which closes
        // the ring.
        body.AddTube([.. Enumerable.Range(0, 15).Select(PointAt)], _ => 0.020f, 5, Band);
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            body.AddTube(
                [new(0, 0.228f, 0.045f), new(side * 0.03f, 0.21f, -0.02f), new(side * 0.055f, 0.225f, -0.09f)],
                t => 0.014f - 0.006f * t,
                4,
                Band
            );

        static Vector3 PointAt(int step)
        {
            var (sin, cos) = MathF.SinCos(step / 14f * MathF.Tau);
            // The ring is 0.010 lower at the forehead and 0.010 higher at the back, where the
            // loose ends start. At y 0.228 the head's radius is about 0.100, so a tube of radius
            // 0.020 around 0.119 just touches it.
            return new(0.119f * cos, 0.228f - 0.010f * sin, 0.160f + 0.112f * sin);
        }
    }

    private static void AddTailFeather(MeshBuilder body, int place)
    {
        var feather = new MeshBuilder();
        // Places -2, 0 and 2 are dark. Comparing with 0 also works for negative places, whose
        // remainder is -1 or 0.
        feather.AddBox(new(-0.034f, -0.007f, -0.19f), new(0.034f, 0.007f, 0.02f), place % 2 == 0 ? Feather : Back);
        body.Add(feather, Pose.At(place * 0.012f, 0.035f - Math.Abs(place) * 0.004f, -0.27f, yaw: place * 11));
    }

    /// <summary>Builds a feather along x, curved upwards, with a dark tip.</summary>
    private static MeshBuilder BuildWingFeather(float length)
    {
        var feather = new MeshBuilder();
        // Builds a lower and an upper sheet 0.014 apart, each with its own vertices so that their
        // normals can differ.
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        {
            var first = feather.Vertices.Count;
            for (var step = 0; step <= 5; step++)
            {
                var t = step / 5f;
                // Full width lasts until t 0.8, then shrinks to 0.16 of it at the tip.
                var taper = t < 0.8f ? 1 : 1 - (t - 0.8f) * 4.2f;
                var half = 0.066f * taper * (0.7f + 0.5f * MathF.Min(1, t * 3));
                var height = MathF.Sin(t * 1.5f) * 0.045f + side * 0.007f;
                var color =
                    t > 0.70f ? Feather
                    : t > 0.44f ? Belly
                    : Back;
                feather.AddVertex(new(t * length, height, -half), new(-0.15f, side, -0.25f), color);
                feather.AddVertex(new(t * length, height, half), new(-0.15f, side, 0.25f), color);
            }
            // Six pairs of vertices per sheet give five quads, each joining one pair to the next.
            for (var vertex = first; vertex < first + 10; vertex += 2)
                feather.AddQuad(vertex, vertex + 1, vertex + 3, vertex + 2);
        }
        return feather;
    }
}
