/*
 * Models a tree as a trunk with its stone ring, built anew by BuildTrunk, and a crown that is
 * built once on first use. BuildCrown blends balls into a solid, meshes it, reduces the mesh,
 * lights it and adds the sway. Both parts use the same origin at street level, so they fit
 * together when placed with the same pose.
 */
using Talvo.Art.Modelling;
using Talvo.Art.Streets;

namespace Talvo.Art.Lagoon.Props;

/// <summary>
/// A leafy tree in a stone ring, about 6 m high. The vertex light of the crown depends only on height, because ray-traced light would look
/// spotty on it.
/// </summary>
public static class Tree
{
    /// <summary>
    /// The mesher's box starts here, and both the leaf colour and the sway are measured from this
    /// height. The lowest ball ends at 4.1 - 1.55 = 2.55, just above it.
    /// </summary>
    private const float CrownBottom = 2.4f;
    private const int CrownTriangles = 88;

    private static readonly Color ShadedLeaf = Color.Hex("4E9E4A");
    private static readonly Color SunnyLeaf = Color.Hex("C4EC78");

    /// <summary>The crown is expensive to build, so all trees share it.</summary>
    public static readonly Lazy<MeshBuilder> Crown = new(() =>
        MeshBuilder.Cached("lagoon/crown", BuildCrown).ProjectTextureFromAllSides(LagoonAtlas.Leaves)
    );

    private static MeshBuilder BuildCrown()
    {
        const int clumps = 7;
        const float spread = 1.25f;
        const float blend = 0.12f;
        var solid = Solids
            .Ball(new(0, 4.1f, 0), radius: 1.55f)
            .With(Solids.Ball(new(0.3f, 5.2f, 0.1f), radius: 0.85f), blend)
            .With(Solids.Ball(new(-0.55f, 4.95f, -0.4f), radius: 0.75f), blend);
        for (var clump = 0; clump < clumps; clump++)
        {
            var (sin, cos) = MathF.SinCos(clump * MathF.Tau / clumps);
            // Heights repeat every three clumps (3.7, 4.05, 4.4) and radii every two (0.72, 0.88),
            // so neighbours differ in size.
            var center = new Vector3(cos * spread, 3.7f + clump % 3 * 0.35f, sin * spread);
            solid = solid.With(Solids.Ball(center, radius: 0.72f + clump % 2 * 0.16f), blend);
        }
        // The widest clumps reach 1.25 + 0.88 = 2.13 m from the axis and the top ball reaches y =
        // 6.05. Keep the box larger than that, or the crown is cut off.
        var fine = SolidMesher.Build(
            solid,
            new(-2.4f, CrownBottom, -2.4f),
            new(2.4f, 6.4f, 2.4f),
            cell: 0.12f,
            (point, normal) =>
                ShadedLeaf.Mix(SunnyLeaf, Math.Clamp((point.Y - CrownBottom) * 0.17f + normal.Y * 0.35f + normal.X * 0.15f, 0, 1))
        );
        var crown = MeshSimplifier.Reduce(fine, CrownTriangles, solid);
        crown.LightByHeight();
        // The sway grows from zero at CrownBottom to about 0.07 at the top, along x only.
        return crown.Sway(position => new((position.Y - CrownBottom) * 0.02f, 0, 0));
    }

    public static MeshBuilder BuildTrunk()
    {
        var trunk = new MeshBuilder();
        // The trunk ends at 3.2 m, inside the crown, so its open end stays hidden.
        trunk.AddTube([new(0, 0, 0), new(0.06f, 1.4f, 0), new(-0.04f, 3.2f, 0)], t => 0.2f - 0.08f * t, 7, Color.Hex("9A6A50"));
        trunk.AddLathe(
            [new(0.95f, 0), new(0.95f, 0.42f), new(0.75f, 0.42f), new(0.75f, 0.3f)],
            8,
            StreetColors.PaleStone,
            isFaceted: true,
            firstAngle: 22.5f
        );
        // The soil begins where the ring's inner side ends, at radius 0.75 and height 0.3. It
        // needs the same 8 segments and first angle as the ring for the corners to meet.
        trunk.AddLathe([new(0.75f, 0.3f), new(0, 0.36f)], 8, Color.Hex("7A5A4A"), firstAngle: 22.5f);
        return trunk;
    }
}
