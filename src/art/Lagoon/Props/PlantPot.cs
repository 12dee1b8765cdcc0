/*
 * Models a potted bush as two separate meshes: BuildPot returns a new pot on each call, while Bush
 * is built once on first use and then shared. BuildBush melts balls into one solid, meshes it
 * finely and reduces it. The leaf texture is projected on that result before the blossoms from
 * BuildBlossoms join it, so the blossoms stay free of leaves.
 */
using Talvo.Art.Modelling;

namespace Talvo.Art.Lagoon.Props;

/// <summary>A flowering bush in a clay pot, 1.4 m high.</summary>
public static class PlantPot
{
    private const int BushTriangles = 64;

    private static readonly Color ShadedLeaf = Color.Hex("5DB052");
    private static readonly Color SunnyLeaf = Color.Hex("CDF586");
    private static readonly Color Blossom = Color.Hex("FF8FB0");

    /// <summary>The vertex light of the bush depends only on height, as in the crown of a <see cref="Tree"/>.</summary>
    public static readonly Lazy<MeshBuilder> Bush = new(() =>
        MeshBuilder
            .Cached("lagoon/bush", BuildBush)
            .ProjectTextureFromAllSides(LagoonAtlas.Leaves.Part(0, 0, 0.7f, 0.7f))
            .Add(BuildBlossoms())
    );

    public static MeshBuilder BuildPot()
    {
        const int segments = 7;
        const float rimRadius = 0.34f;
        const float rimTop = 0.52f;
        var pot = new MeshBuilder();
        pot.AddLathe([new(0.19f, 0), new(0.28f, 0.42f)], segments, LagoonColors.Clay);
        // The rim starts at 0.4, slightly below the top of the body at 0.42, so the two overlap in
        // height.
        pot.AddLathe([new(rimRadius, 0.4f), new(rimRadius, rimTop)], segments, LagoonColors.Clay.Lighter(0.15f));
        // A flat disc from the rim to the axis closes the pot with soil.
        pot.AddLathe([new(rimRadius, rimTop), new(0, rimTop)], segments, Color.Hex("6A4A42"));
        return pot;
    }

    private static MeshBuilder BuildBush()
    {
        const int clumps = 5;
        const float spread = 0.22f;
        const float blend = 0.03f;
        var solid = Solids.Ball(new(0, 0.82f, 0), radius: 0.3f).With(Solids.Ball(new(0.03f, 1.16f, 0), radius: 0.22f), blend);
        for (var clump = 0; clump < clumps; clump++)
        {
            // The clumps stand 72 degrees apart at heights 0.78, 0.88, 0.98, 0.78 and 0.88, which
            // keeps the outline uneven.
            var (sin, cos) = MathF.SinCos(clump * MathF.Tau / clumps);
            solid = solid.With(Solids.Ball(new(cos * spread, 0.78f + clump % 3 * 0.1f, sin * spread), radius: 0.18f), blend);
        }
        // The box must enclose the whole solid, or the mesh would be cut off. The balls reach 0.4
        // m sideways and from y = 0.52 to 1.38, so a larger ball may need a larger box. The colour
        // gets sunnier with height and on faces that look up: an upward face at y = 1.3 mixes in
        // 0.8 * 0.6 + 0.4 = 0.88 of SunnyLeaf.
        var bush = MeshSimplifier.Reduce(
            SolidMesher.Build(
                solid,
                new(-0.5f, 0.45f, -0.5f),
                new(0.5f, 1.45f, 0.5f),
                cell: 0.04f,
                (point, normal) => ShadedLeaf.Mix(SunnyLeaf, Math.Clamp((point.Y - 0.5f) * 0.6f + normal.Y * 0.4f, 0, 1))
            ),
            BushTriangles,
            solid
        );
        bush.LightByHeight();
        return bush;
    }

    private static MeshBuilder BuildBlossoms()
    {
        var blossoms = new MeshBuilder();
        foreach (
            var place in (ReadOnlySpan<Vector3>)
                [new(-0.2f, 0.95f, -0.28f), new(0.14f, 1.1f, -0.22f), new(0.3f, 0.85f, -0.2f), new(-0.06f, 1.33f, -0.12f)]
        )
            blossoms.AddBall(place, new(0.06f), Blossom, segments: 4, rings: 2);
        return blossoms;
    }
}
