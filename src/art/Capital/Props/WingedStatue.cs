/*
 * Assembles the statue's mesh with the figure's front towards -z. Build starts from a body that is
 * meshed from a signed distance function, then adds wings, a head and a torch, posed in the body's
 * coordinates. Body, face and hair get their colours from their normals through Gild, while the
 * wings, the wreath and the torch carry fixed colours. One wing and one half of the wreath are
 * modelled and then added a second time as mirror images.
 */
using Talvo.Art.Modelling;

namespace Talvo.Art.Capital.Props;

/// <summary>A gilded figure in a pleated robe that spreads its wings and holds up a torch. It is 2.6 m high and faces the runner.</summary>
internal static class WingedStatue
{
    private static readonly Color Bright = Color.Hex("FFE08A");
    private static readonly Color Gold = Color.Hex("F2B43C");
    private static readonly Color Deep = Color.Hex("A8691E");

    public static MeshBuilder Build()
    {
        var statue = MeshBuilder.Cached("capital/statue", BuildFigure);
        var wing = BuildWing();
        statue.Add(wing).Add(wing, Pose.Mirrored);
        // The torch starts at y = 2, just below the end of the raised arm at 2.06, so the fist
        // hides its grip. Its flame ends at 2 + 0.45 + 0.16 = 2.61, which sets the statue's
        // height.
        return statue.Add(BuildHead(), Pose.At(0, 1.97f, -0.01f, pitch: 6)).Add(BuildTorch(), Pose.At(0.40f, 2, -0.10f));
    }

    private static MeshBuilder BuildTorch()
    {
        var torch = new MeshBuilder();
        torch.AddLathe([new(0.02f, 0), new(0.035f, 0.2f), new(0.1f, 0.34f), new(0.07f, 0.36f)], segments: 5, Gold);
        torch.AddBall(new(0, 0.45f, 0), new(0.08f, 0.16f, 0.08f), CapitalColors.Lamplight.Emissive(1), segments: 5, rings: 4);
        return torch;
    }

    private static MeshBuilder BuildFigure()
    {
        const int triangles = 280;
        var body = Solids
            .Ellipsoid(new(0, 1.42f, 0), new(0.23f, 0.25f, 0.16f))
            .With(Solids.Capsule(new(0, 1, 0), new(0, 1.3f, 0), 0.16f, 0.16f), 0.08f)
            .With(Robe, 0.06f)
            .With(Solids.Capsule(new(0, 1.6f, 0), new(0, 1.95f, -0.01f), 0.075f, 0.065f), 0.06f);
        var raisedArm = Solids
            .Capsule(new(0.22f, 1.56f, 0), new(0.40f, 1.72f, -0.06f), 0.085f, 0.07f)
            .With(Solids.Capsule(new(0.40f, 1.72f, -0.06f), new(0.40f, 2.06f, -0.10f), 0.065f, 0.06f), 0.02f);
        var loweredArm = Solids
            .Capsule(new(-0.22f, 1.54f, 0), new(-0.35f, 1.26f, -0.04f), 0.085f, 0.07f)
            .With(Solids.Capsule(new(-0.35f, 1.26f, -0.04f), new(-0.16f, 1.14f, -0.21f), 0.065f, 0.055f), 0.02f);
        var solid = body.With(raisedArm, 0.05f).With(loweredArm, 0.05f);
        // The box has to enclose the solid with a margin: the raised arm ends at 2.06 + 0.06 =
        // 2.12, below the limit of 2.4. It holds about 43 by 90 by 36 cells, far more detail than
        // the few triangles that are kept.
        return MeshSimplifier.Reduce(
            SolidMesher.Build(solid, new(-0.6f, -0.12f, -0.5f), new(0.6f, 2.4f, 0.5f), cell: 0.028f, (_, normal) => Gild(normal)),
            triangles,
            solid
        );
    }

    /// <summary>Signed distance function of a robe whose pleats fade out towards the waist.</summary>
    private static float Robe(Vector3 point)
    {
        const float height = 1.15f;
        const int pleats = 9;
        var share = Math.Clamp(point.Y / height, 0, 1);
        // The angle is 0 at the front, so a ridge faces the runner. Keep the number of pleats
        // whole, or the cosine breaks at the back, where Atan2 jumps from π to -π.
        var pleat = MathF.Cos(MathF.Atan2(point.X, -point.Z) * pleats) * 0.035f * (1 - share);
        // The root draws the robe in quickly above the hem: a quarter of the way up, the radius is
        // already 0.275, halfway between the two ends.
        var radius = float.Lerp(0.40f, 0.15f, MathF.Sqrt(share)) + pleat;
        var aside = new Vector2(point.X, point.Z).Length() - radius;
        // Taking the larger value cuts the robe off at the ground and at the waist. The radial gap
        // overstates the distance to a sloping, pleated surface, so it is scaled down.
        return MathF.Max(aside * 0.8f, MathF.Max(-point.Y, point.Y - height));
    }

    /// <summary>An egg-shaped head without features, with short hair and a laurel wreath.</summary>
    private static MeshBuilder BuildHead()
    {
        var face = new MeshBuilder();
        face.AddBall(default, new(0.125f, 0.17f, 0.14f), Gold, segments: 8, rings: 6);
        // The result is an offset, not a new position. It is zero above the middle and narrows the
        // chin below it: at y = -0.1, x and z shrink by 16 %.
        face.Displace(position => new Vector3(position.X, 0, position.Z) * MathF.Min(0, position.Y * 1.6f));
        var hair = new MeshBuilder();
        hair.AddLathe([new(0.11f, 0.01f), new(0.165f, 0), new(0.15f, 0.1f), new(0, 0.17f)], segments: 9, Gold);
        var wreath = BuildHalfWreath();
        // Gild overwrites vertex colours, so the hair is gilded before the wreath joins it.
        // Otherwise the leaves would lose their light and dark halves.
        var hairdo = Gild(hair, 0.5f).Add(wreath).Add(wreath, Pose.Mirrored);
        return Gild(face, 0).Add(hairdo, Pose.Turned(pitch: 50));
    }

    /// <summary>The laurel leaves on the right side of the head, which point to the forehead.</summary>
    private static MeshBuilder BuildHalfWreath()
    {
        const int leaves = 5;
        var outward = new Vector3(0, 0.3f, -1);
        var leaf = new MeshBuilder();
        var stem = leaf.AddVertex(new(0.06f, 0, 0.01f), outward, Gold);
        var tip = leaf.AddVertex(new(-0.06f, 0.05f, -0.02f), outward, Bright);
        leaf.AddTriangle(stem, tip, leaf.AddVertex(new(0, 0.055f, -0.01f), outward, Bright));
        leaf.AddTriangle(stem, tip, leaf.AddVertex(new(-0.01f, -0.005f, -0.01f), outward, Deep));
        var wreath = new MeshBuilder();
        // The pose moves a leaf out to the hair's radius first and then swings it round the
        // vertical axis, by -20 degrees for the first leaf and -148 for the last.
        for (var i = 0; i < leaves; i++)
            wreath.Add(leaf, Pose.At(0, 0.03f, -0.165f) * Pose.Turned(yaw: -20 - i * 32));
        return wreath;
    }

    /// <summary>
    /// Recolours the mesh in place from its current normals, so a pose applied later does not
    /// change the shading. A shade of 0.5 moves the colours halfway to Deep.
    /// </summary>
    private static MeshBuilder Gild(MeshBuilder mesh, float shade)
    {
        for (var i = 0; i < mesh.Vertices.Count; i++)
            mesh.Vertices[i] = mesh.Vertices[i] with { Color = Gild(mesh.Vertices[i].Normal).Mix(Deep, shade) };
        return mesh;
    }

    /// <summary>Builds the right wing: two rows of feathers in front of a flat plate.</summary>
    private static MeshBuilder BuildWing()
    {
        var wing = new MeshBuilder();
        wing.AddExtrusion(
            [new(0.08f, 1.15f), new(0.55f, 1.2f), new(0.9f, 1.6f), new(1.1f, 2.3f), new(0.75f, 2.05f), new(0.1f, 1.6f)],
            near: 0.17f,
            far: 0.22f,
            Deep,
            Gold
        );
        AddFeathers(count: 9, root: new(0.12f, 1.42f), tip: new(0.85f, 2.0f), near: 0.15f, lengthAt: share => 0.42f + 0.28f * share);
        AddFeathers(count: 6, root: new(0.10f, 1.54f), tip: new(0.78f, 2.06f), near: 0.12f, lengthAt: share => 0.24f + 0.10f * share);
        return wing;

        void AddFeathers(int count, Vector2 root, Vector2 tip, float near, Func<float, float> lengthAt)
        {
            for (var feather = 0; feather < count; feather++)
            {
                // Runs from 0 at the root to 1 at the tip. A row needs at least two feathers, as a
                // single one would divide zero by zero.
                var share = feather / (count - 1f);
                // Squaring the share keeps the inner feathers hanging: the angle goes from -100
                // degrees through -64 at half way to 43 at the tip.
                var (sin, cos) = MathF.SinCos(float.Lerp(-1.75f, 0.75f, share * share));
                var (along, across) = (new Vector2(cos, sin), new Vector2(-sin, cos) * 0.1f);
                var (from, length) = (Vector2.Lerp(root, tip, share), lengthAt(share));
                // Each feather lies 0.002 in front of the one before, so that overlapping feathers
                // never share a plane. The long row ends at 0.134, still behind the short row at
                // 0.12.
                AddFeather(from, from + along * length, across, near - 0.002f * feather);
            }
        }

        void AddFeather(Vector2 from, Vector2 to, Vector2 across, float z)
        {
            var middle = Vector2.Lerp(from, to, 0.8f);
            var (lit, shaded) = (new Vector3(0.1f, 0.5f, -1), new Vector3(0.1f, -0.5f, -1));
            var quill = wing.AddVertex(new(from, z), lit, Gold);
            var end = wing.AddVertex(new(to, z), lit, Bright);
            wing.AddTriangle(quill, wing.AddVertex(new(middle + across, z), lit, Bright), end);
            wing.AddTriangle(quill, end, wing.AddVertex(new(middle - across, z), shaded, Deep));
        }
    }

    /// <summary>
    /// Imitates reflections on polished gold: bright where the normal points up to the sky, dark where it points down to the ground.
    /// </summary>
    private static Color Gild(Vector3 normal)
    {
        // The weights place the light above, in front and a little to the right.
        var height = normal.Y * 0.7f - normal.Z * 0.35f + normal.X * 0.25f;
        // A normal straight up goes 0.7 * 1.2 = 84 % of the way to Bright, one straight down 98 %
        // of the way to Deep.
        return height > 0 ? Gold.Mix(Bright, MathF.Min(1, height * 1.2f)) : Gold.Mix(Deep, MathF.Min(1, -height * 1.4f));
    }
}
