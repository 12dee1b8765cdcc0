using Talvo.Art.LaneObjects;
using Talvo.Art.Modelling;

namespace Talvo.Art.Pigeons;

/// <summary>
/// Builds the meshes of a pigeon in flight, about 0.8 m long. It faces +z with its chest raised, so that a camera behind it sees its back
/// and the upper side of its wings. Gear is added to the body's builder.
/// </summary>
public sealed class Pigeon(PigeonLook look)
{
    /// <summary>Degrees by which the trunk and the wings are pitched up.</summary>
    public const float Pitch = 28;
    public const float HeadRadius = 0.135f;
    private const int TrunkTriangles = 400;

    public static readonly Vector3 Head = new(0, 0.24f, 0.15f);

    /// <summary>Attachment point of the right wing; the left wing is mirrored.</summary>
    public static readonly Vector3 Shoulder = new(0.12f, 0.08f, 0.01f);

    private static readonly Matrix4x4 Pitched = Pose.Turned(pitch: -Pitch);
    private static readonly Color Horn = Color.Hex("FFB02E");
    private static readonly Color Ink = Color.Hex("10172E");

    /// <summary>The pose of gear on the back: y points away from the back, and z towards the head.</summary>
    public Matrix4x4 OnBack => Matrix4x4.CreateTranslation(0, 0.15f * look.Girth, -0.04f) * Pitched;

    public MeshBuilder BuildBody()
    {
        var body = MeshBuilder.Cached("pigeons/trunk", BuildTrunk, inputs: $"{look}");
        body.AddTube([Head + new Vector3(0, -0.02f, 0.11f), Head + new Vector3(0, -0.085f, 0.28f)], t => 0.062f - 0.058f * t, 6, Horn);
        var half = BuildEye();
        half.AddTube([new(0.06f, -0.12f * look.Girth, 0), new(0.07f, -0.16f * look.Girth - 0.07f, 0)], t => 0.014f + 0.016f * t, 4, Horn);
        body.Add(half).Add(half, Pose.Mirrored);
        for (var feather = -2; feather <= 2; feather++)
        {
            var pose = Pose.At(0, 0.03f - Math.Abs(feather) * 0.006f, -0.2f, yaw: 90 + feather * 19);
            body.Add(BuildFeather(look.TailLength + 0.06f), pose * Pitched);
        }
        return body;
    }

    /// <summary>Builds the spread right wing, level and with the shoulder at the origin.</summary>
    public MeshBuilder BuildWing()
    {
        var wing = new MeshBuilder();
        wing.AddBall(new(0.13f, 0.02f, 0), new(0.19f, 0.035f, 0.085f), look.Back, 7, 4);
        for (var feather = 0; feather < 6; feather++)
        {
            var t = feather / 5f;
            var pose = Pose.At(float.Lerp(0.17f, 0.02f, t), -0.005f * feather, 0.02f, yaw: float.Lerp(-4, 76, t));
            wing.Add(BuildFeather(float.Lerp(0.43f, 0.27f, t)), pose);
        }
        return wing;
    }

    /// <summary>Builds the lit cell that marks a pigeon as the agency's, for <see cref="OnBack"/>.</summary>
    public static MeshBuilder BuildCell()
    {
        var cell = new MeshBuilder();
        cell.AddBox(new(-0.06f, -0.04f, -0.07f), new(0.06f, 0.035f, 0.07f), Color.Hex("2A3560"));
        cell.AddBox(new(-0.04f, 0.03f, -0.05f), new(0.04f, 0.048f, 0.05f), LaneObjectColors.Forward.Emissive(1));
        return cell;
    }

    private MeshBuilder BuildTrunk()
    {
        var level = Solids
            .Ellipsoid(Vector3.Zero, new(0.165f * look.Girth, 0.155f * look.Girth, 0.22f))
            .With(Solids.Ellipsoid(new(0, 0.03f, -0.2f), new(0.085f, 0.04f, 0.10f)), 0.05f);
        Solid trunk = point => level(Level(point));
        var solid = trunk.With(Solids.Ball(Head, HeadRadius), 0.06f);
        var fine = SolidMesher.Build(solid, new(-0.3f, -0.3f, -0.42f), new(0.3f, 0.44f, 0.36f), 0.014f, (point, _) => ColorAt(point));
        return MeshSimplifier.Reduce(fine, TrunkTriangles, solid);
    }

    private static Vector3 Level(Vector3 point) => Vector3.Transform(point, Matrix4x4.Transpose(Pitched));

    private Color ColorAt(Vector3 point) =>
        Vector3.Dot(point - Head, Vector3.Normalize(Head)) switch
        {
            > -0.07f => look.Back,
            > -0.15f => look.Neck,
            _ => Level(point).Y > -0.01f ? look.Back : look.Belly,
        };

    private MeshBuilder BuildEye()
    {
        var eye = new MeshBuilder();
        eye.AddBall(Vector3.Zero, new(0.048f, 0.054f, 0.03f), Color.White, 8, 4);
        eye.AddBall(new(-0.008f, 0, 0.018f), new(0.028f, 0.034f, 0.018f), Ink, 6, 4);
        eye.AddBall(new(-0.002f, 0.014f, 0.034f), new(0.01f, 0.01f, 0.006f), Color.White.Emissive(1), 4, 2);
        if (look.IsFierce)
            eye.AddTube([new(-0.055f, 0.018f, 0.03f), new(0.05f, 0.062f, 0.015f)], _ => 0.018f, 4, Ink);
        return new MeshBuilder().Add(eye, Pose.At(Head.X + 0.066f, Head.Y + 0.03f, Head.Z + 0.1f, yaw: 30, scale: look.EyeSize));
    }

    /// <summary>Builds a two-sided feather along x, curved upwards, with a pale band before its tip.</summary>
    private MeshBuilder BuildFeather(float length)
    {
        (float At, float HalfWidth, Color Color)[] stations =
        [
            (0, 0.04f, look.Back),
            (0.45f, 0.062f, look.Back),
            (0.66f, 0.064f, look.Back.Mix(look.Belly, 0.45f)),
            (0.82f, 0.056f, look.Tips),
            (1, 0.016f, look.Tips),
        ];
        var feather = new MeshBuilder();
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        {
            var first = feather.Vertices.Count;
            foreach (var (at, halfWidth, color) in stations)
            {
                var height = MathF.Sin(at * 1.5f) * 0.045f + side * 0.005f;
                feather.AddVertex(new(at * length, height, -halfWidth), new(-0.15f, side, -0.25f), color);
                feather.AddVertex(new(at * length, height, halfWidth), new(-0.15f, side, 0.25f), color);
            }
            for (var vertex = first; vertex < feather.Vertices.Count - 2; vertex += 2)
                feather.AddQuad(vertex, vertex + 1, vertex + 3, vertex + 2);
        }
        return feather;
    }
}
