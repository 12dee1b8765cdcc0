/*
 * Stacks the gate from the ground up: piers, arch and spandrels, then the frieze between its
 * cornices, and finally the roof with the gable. The layers meet at shared heights, so a changed
 * constant moves the parts on both sides of the joint. The piers and the roof are built for the
 * left side and added again with Pose.Mirrored, which needs no shift because the gate is centred
 * on x = 0. AddEntablature and AddRoof append in the gate's own coordinates, while BuildGable and
 * BuildDisc return meshes that the caller places.
 */
using Talvo.Art.Modelling;
using Talvo.Art.Streets;

namespace Talvo.Art.Lagoon.Buildings;

/// <summary>
/// A stone gate across the road with a tiled roof, a small gable and golden balls. The front is at z = 0, centred on x = 0.
/// </summary>
public static class Gateway
{
    private const float HalfWidth = 3.2f;
    private const float Depth = 1.2f;
    private const float FriezeBottom = 5.7f;
    private const float FriezeTop = 6.25f;
    private const float RoofBottom = 6.5f;
    private const float RoofTop = 7.6f;
    private const float Overhang = 0.28f;

    /// <summary>
    /// The outer edge of the ring reaches x = 3 and y = 5.5. It must stay inside the spandrels,
    /// which end at x = 3.2 and y = 5.6, or their grid would fold over.
    /// </summary>
    private static readonly StoneArch Arch = new(HalfSpan: 2.6f, Springing: 3.6f, Rise: 1.5f, RingWidth: 0.4f, Stones: 17);

    public static MeshBuilder Build()
    {
        var pier = BuildLeftPier();
        var gateway = new MeshBuilder()
            .Add(Arch.Build(near: 0, far: Depth))
            .Add(Arch.BuildSpandrels(HalfWidth, FriezeBottom - 0.1f))
            .Add(pier)
            .Add(pier, Pose.Mirrored);
        AddEntablature(gateway);
        AddRoof(gateway);
        return gateway.Add(BuildGable(), Pose.At(0, RoofBottom, -Overhang));
    }

    private static MeshBuilder BuildLeftPier()
    {
        const float baseTop = 0.6f;
        const float capitalBottom = 3.25f;
        const float middle = (baseTop + capitalBottom) / 2;
        var pier = new MeshBuilder();
        // The shaft is split at y = 1.925 so that the masonry texture repeats instead of
        // stretching over the full height. The boxes need no top, because the next box or band
        // covers it.
        foreach (var (bottom, top) in ((float, float)[])[(baseTop, middle), (middle, capitalBottom)])
            pier.AddBox(
                new(-HalfWidth, bottom, 0),
                new(-Arch.HalfSpan, top, Depth),
                Color.White,
                LagoonAtlas.Masonry.Part(0, 0, 0.3f, 0.5f),
                hasTop: false
            );
        AddBand(0, baseTop, depth: 0.08f);
        AddBand(capitalBottom, capitalBottom + 0.15f, depth: 0.06f);
        AddBand(capitalBottom + 0.15f, Arch.Springing, depth: 0.14f);
        return pier;

        // A band projects by its depth on all four sides, also into the opening. The topmost one
        // ends at the arch's springing, so that the ring rests on it.
        void AddBand(float bottom, float top, float depth) =>
            pier.AddBox(new(-HalfWidth - depth, bottom, -depth), new(-Arch.HalfSpan + depth, top, Depth + depth), LagoonColors.Trim);
    }

    /// <summary>Adds a red frieze with golden discs between two cornices.</summary>
    private static void AddEntablature(MeshBuilder gateway)
    {
        const int discs = 6;
        const float friezeFoot = FriezeBottom + 0.08f;
        gateway.AddBlock(width: 2 * HalfWidth, Depth, friezeFoot, FriezeTop, LagoonColors.Houses[0].Wall.Emissive(0.3f), z: Depth / 2);
        AddCornice(FriezeBottom - 0.1f, friezeFoot, depth: 0.12f);
        AddCornice(FriezeTop, RoofBottom, Overhang);
        // The discs sit in the middle of six equal slots: x = -2.67, -1.6, -0.53 and the same on
        // the right. The 1f keeps the division from being done in integers.
        for (var i = 0; i < discs; i++)
            gateway.Add(BuildDisc(radius: 0.16f), Pose.At(HalfWidth * ((2 * i + 1f) / discs - 1), (friezeFoot + FriezeTop) / 2, 0));

        void AddCornice(float bottom, float top, float depth)
        {
            gateway.AddBeveledBox(
                new(-HalfWidth - depth, bottom, -depth),
                new(HalfWidth + depth, top, Depth + depth),
                bevel: 0.05f,
                Color.White
            );
        }
    }

    private static void AddRoof(MeshBuilder gateway)
    {
        const float halfRidge = 2.3f;
        const float halfEaves = HalfWidth + Overhang + 0.08f;
        const float eavesZ = -Overhang - 0.08f;
        var tiles = LagoonAtlas.RoofTiles.Part(0, 0, 1, 0.5f);
        var half = new MeshBuilder();
        half.AddPanel(
            new(-halfEaves, RoofBottom, eavesZ),
            new(0, RoofBottom, eavesZ),
            new(0, RoofTop, Depth / 2),
            new(-halfRidge, RoofTop, Depth / 2),
            Color.White,
            tiles
        );
        // The hipped end is a triangle, so both upper corners are the same point. It is about half
        // as wide as the front slope (1.92 against 3.56) and therefore takes half the width of the
        // tiles.
        half.AddPanel(
            new(-halfEaves, RoofBottom, Depth - eavesZ),
            new(-halfEaves, RoofBottom, eavesZ),
            new(-halfRidge, RoofTop, Depth / 2),
            new(-halfRidge, RoofTop, Depth / 2),
            Color.White,
            tiles.Part(0, 0, 0.5f, 1)
        );
        // The ball belongs to the half, so mirroring puts one on each end of the ridge.
        AddGoldenBall(half, new(-halfRidge, RoofTop, Depth / 2));
        gateway.Add(half).Add(half, Pose.Mirrored);
    }

    private static MeshBuilder BuildGable()
    {
        const float halfWidth = 1.5f;
        const float height = 1.35f;
        const float frame = 0.16f;
        var gable = new MeshBuilder();
        // Placed at z = -0.28, the gable reaches back to z = 0.72, past the ridge at 0.6, so that
        // no gap opens above the front slope.
        gable.AddExtrusion([new(-halfWidth, 0), new(halfWidth, 0), new(0, height)], near: -0.06f, far: 1, Color.White, LagoonColors.Trim);
        // The factors allow for the slanting sides: the frame is 0.16 wide at the foot and about
        // 0.14 to 0.17 along the slopes.
        gable.AddExtrusion(
            [new(-halfWidth + 2.4f * frame, frame), new(halfWidth - 2.4f * frame, frame), new(0, height - 1.4f * frame)],
            near: -0.08f,
            far: 0,
            LagoonColors.PaintedWood,
            LagoonColors.Trim
        );
        AddGoldenBall(gable, new(0, height, 0.1f));
        return gable.Add(BuildDisc(radius: 0.28f), Pose.At(0, height * 0.4f, -0.08f));
    }

    private static void AddGoldenBall(MeshBuilder mesh, Vector3 foot)
    {
        const float radius = 0.24f;
        mesh.AddBall(foot + new Vector3(0, radius * 0.85f, 0), new(radius), StreetColors.Gold, segments: 7, rings: 5);
    }

    /// <summary>Builds a convex golden disc that faces the runner.</summary>
    private static MeshBuilder BuildDisc(float radius)
    {
        var disc = new MeshBuilder();
        disc.AddLathe([new(radius, 0), new(0, radius * 0.4f)], segments: 8, StreetColors.Gold.Emissive(0.3f));
        // A lathe turns its profile around the y axis, so the finished disc is pitched to make its
        // bulge point towards -z.
        return new MeshBuilder().Add(disc, Pose.Turned(pitch: -90));
    }
}
