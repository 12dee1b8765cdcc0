/*
 * Builds a tree as two separate meshes, a crown and a trunk, each in a near and a far version. The
 * crown's shape is meshed from blended balls once per version and shared by all colours; each call
 * then copies it and adds tint, leaf texture, light and sway. Neither mesh takes Size into
 * account.
 */
using Talvo.Art.Modelling;
using Talvo.Art.Painting;

namespace Talvo.Art.Capital.Props;

/// <summary>A round tree, about 5 m high.</summary>
public sealed record ParkTree(Color Light, Color Shade)
{
    public static readonly ParkTree Blossom = new(Light: Color.Hex("FFD9E8"), Shade: Color.Hex("F78CB8").Emissive(0.12f));
    public static readonly ParkTree White = new(Light: Color.Hex("FFFFFF"), Shade: Color.Hex("F8C4D8").Emissive(0.15f));
    public static readonly ParkTree Green = new(Light: Color.Hex("B8E66A"), Shade: Color.Hex("4E9E4A"));
    public static readonly ParkTree Wisteria = new(Light: Color.Hex("F2E4FF").Emissive(0.2f), Shade: Color.Hex("C0A0F5").Emissive(0.3f));

    /// <summary>Scale relative to the usual height.</summary>
    public float Size { get; init; } = 1;

    private const float CrownBottom = 2.3f;
    private const float CrownHeight = 3;
    private const float CrownHalfWidth = 2.4f;

    /// <summary>
    /// The two versions need different cache keys, as they differ in triangle count.
    /// </summary>
    private static readonly Lazy<MeshBuilder> NearCrown = new(() =>
        MeshBuilder.Cached("capital/near-crown", () => BuildCrown(triangles: 84))
    );
    private static readonly Lazy<MeshBuilder> FarCrown = new(() =>
        MeshBuilder.Cached("capital/far-crown", () => BuildCrown(triangles: 40))
    );

    public MeshBuilder BuildCrown(bool isNear)
    {
        // Copies the shared crown into a new builder, so that the tint below does not colour it
        // for other trees.
        var crown = new MeshBuilder().Add((isNear ? NearCrown : FarCrown).Value);
        for (var i = 0; i < crown.Vertices.Count; i++)
        {
            var vertex = crown.Vertices[i];
            var height = (vertex.Position.Y - CrownBottom) / CrownHeight;
            // Blends from Shade at the bottom to Light at the top, and lightens faces that point
            // up. Halfway up, an upward normal gives 0.375 + 0.3 + 0.1 = 0.775. The clamp catches
            // undersides, where the sum drops to about -0.2.
            crown.Vertices[i] = vertex with { Color = Shade.Mix(Light, Math.Clamp(height * 0.75f + vertex.Normal.Y * 0.3f + 0.1f, 0, 1)) };
        }
        crown.ProjectTextureFromAllSides(CapitalAtlas.Leaves).LightByHeight();
        // The sway starts from zero at the crown's bottom, so the leaves there stay with the rigid
        // trunk.
        return crown.Sway(position => new((position.Y - CrownBottom) * 0.02f, 0, 0));
    }

    public static MeshBuilder BuildTrunk(bool isNear)
    {
        const float fork = 1.5f;
        // The trunk ends 0.8 inside the crown, which hides its open top.
        const float top = CrownBottom + 0.8f;
        var trunk = new MeshBuilder();
        trunk.AddLathe([new(0.2f, 0), new(0.1f, top)], segments: isNear ? 5 : 3, CapitalColors.Bark);
        if (isNear)
            foreach (var side in (ReadOnlySpan<float>)[-1, 1])
                trunk.AddTube(
                    [new(0, fork + side * 0.2f, 0), new(side * 0.9f, top, 0)],
                    t => 0.1f - 0.04f * t,
                    segments: 3,
                    CapitalColors.Bark
                );
        trunk.LightByHeight();
        return trunk;
    }

    private static MeshBuilder BuildCrown(int triangles)
    {
        const int clumps = 6;
        const float spread = 1.15f;
        const float blend = 0.2f;
        // The fixed seed gives the near and far crowns the same clumps. Adding or reordering calls
        // to random changes the shape of both.
        var random = new Random(2);
        var solid = Solids.Ball(new(0, 3.7f, 0), radius: 1.45f).With(Solids.Ball(new(0.2f, 4.35f, 0.1f), radius: 1), blend);
        for (var clump = 0; clump < clumps; clump++)
        {
            var (sin, cos) = MathF.SinCos(clump * MathF.Tau / clumps + random.Between(0, 0.4f));
            solid = solid.With(Solids.Ball(new(cos * spread, random.Between(3.4f, 4), sin * spread), random.Between(0.8f, 1)), blend);
        }
        // Used as half extents, so the meshed region runs from y = 0.8 to 6.8 and leaves room
        // around the balls.
        var bounds = new Vector3(CrownHalfWidth, CrownHeight, CrownHalfWidth);
        var center = new Vector3(0, CrownBottom + CrownHeight / 2, 0);
        return MeshSimplifier.Reduce(
            SolidMesher.Build(solid, center - bounds, center + bounds, cell: 0.16f, (_, _) => Color.White),
            triangles,
            solid
        );
    }
}
