/*
 * Builds two narrow streets that the runner passes under something: light strings and a gate in
 * one, a pergola in the other. Both methods create a seeded CapitalStreet, lay the road and its
 * surroundings, add the overhead pieces at fixed z positions and finish with Bake. They share the
 * stretch between From and To, which holds the houses of the one and the hedges and frames of the
 * other.
 */
using Talvo.Art.Capital.Buildings;
using Talvo.Art.Capital.Props;
using Talvo.Art.Modelling;
using Talvo.Art.Painting;
using Talvo.Art.Streets;
using Talvo.Art.Streets.Props;

namespace Talvo.Art.Capital.Roads;

/// <summary>Narrow roads with something overhead.</summary>
public static class Alleys
{
    private const float From = 9;
    private const float To = 61;

    /// <summary>Townhouses on both sides, with strings of lights and a gate between them.</summary>
    public static StreetModel BuildMews()
    {
        const float wall = 4;

        // Two thirds of the facade on the near end. After a fork, deeper houses would reach into those of the other branch.
        const float depth = Building.FullDepth * 2 / 3;
        var street = new CapitalStreet("Mews", seed: 23) { LeftRowDepth = CapitalStreet.RightRowDepth };
        street.AddRoad();
        street.AddEnds(From, To);
        street.AddTownhouseFronts(-wall, From, To, depth);
        street.AddTownhouseFronts(wall, From, To, depth);
        // Closes the view at the near end between the backs of the shallower houses and the usual
        // right wall.
        street.AddOfficesAcross(wall + depth, CapitalStreet.RightWall, From);
        // The piers reach 2.8 + 1.3 = 4.1 to either side, slightly into the house fronts at 4, so
        // no gap shows beside the gate.
        street.Put(new Archway(HalfOpening: 2.8f, Springing: 4.4f, Rise: 2.2f, PierWidth: 1.3f, Depth: 1.4f).Build(), 0, 0, z: 35);
        foreach (var z in (ReadOnlySpan<float>)[15, 25, 46, 55])
            street.Put(LightString.Build(new(new(-wall, 7, z), new(wall, 7, z + 2), Sag: 0.8f)));
        return street.Bake();
    }

    /// <summary>A pergola overgrown with wisteria, between tall hedges.</summary>
    public static StreetModel BuildPergola()
    {
        const float halfSpan = 3.1f;
        const float height = 6.2f;
        const float spacing = 8;
        const float crownCenter = 3.8f;
        var street = new CapitalStreet("Pergola", seed: 29) { LeftRowDepth = CapitalStreet.RightRowDepth };
        street.AddRoad();
        street.AddSurroundings();
        var frame = new MeshBuilder();
        frame.AddBeveledBox(
            new(-halfSpan - 0.8f, height, -0.2f),
            new(halfSpan + 0.8f, height + 0.4f, 0.2f),
            bevel: 0.06f,
            CapitalColors.Stone
        );
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            frame.Add(Column.Build(height, radius: 0.24f), Pose.At(side * halfSpan, 0, 0));
        var blossoms = BuildHangingBlossoms(halfSpan);
        // Frames stand at z = 10, 18 and so on up to 58. The beds and benches below are placed in
        // the bays between them, so a new spacing means new positions there.
        for (var z = From + 1; z < To; z += spacing)
        {
            street.PutDetail(blossoms, Pose.At(0, height + 0.1f, z - 0.3f));
            street.Put(frame, 0, 0, z);
            // Matrices apply from left to right. The crown's centre first moves to the origin, so
            // that flattening and rolling happen about it, and only then does the crown go up onto
            // the beam.
            foreach (var side in (ReadOnlySpan<float>)[-1, 1])
                street.PutFoliage(
                    ParkTree.Wisteria.BuildCrown(isNear: true),
                    Pose.At(0, -crownCenter, 0, yaw: street.Random.Between(0, 360))
                        * Matrix4x4.CreateScale(1, 0.6f, 0.8f)
                        * Pose.At(side * street.Random.Between(2, 2.6f), height + 0.5f, z, roll: side * -20)
                );
        }
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        {
            street.Put(Planting.Hedge(To - From, width: 1, height: 2.2f), side * 5, 0, From);
            street.PutDetails(Planting.TulipBed(length: 5, width: 0.9f), side * 3.7f, at: [11.5f, 27.5f, 43.5f]);
            street.PutDetails(Furniture.Bench(), side * 3.7f, at: [22, 38, 54]);
        }
        return street.Bake();
    }

    /// <summary>A fringe of flower clusters that are shorter above the lanes.</summary>
    private static MeshBuilder BuildHangingBlossoms(float halfSpan)
    {
        const int clusters = 12;
        var fringe = new MeshBuilder();
        for (var i = 0; i < clusters; i++)
        {
            // Runs from -1 at the left end to 1 at the right end.
            var across = 2f * i / (clusters - 1) - 1;
            // The square leaves headroom in the middle: clusters there are 0.46 or 0.71 long,
            // those at the ends 1.55 and 1.80. Odd clusters are longer, which makes the fringe
            // uneven.
            var length = 0.45f + 1.1f * across * across + i % 2 * 0.25f;
            var cluster = new MeshBuilder();
            cluster.AddLathe(
                [new(0, -length), new(0.13f, -0.85f * length), new(0.24f, -0.35f * length), new(0.1f, 0)],
                segments: 6,
                ParkTree.Wisteria.Shade.Mix(ParkTree.Wisteria.Light, i % 2 * 0.4f)
            );
            cluster.ProjectTextureFromAllSides(CapitalAtlas.Leaves.Part(0, 0, 0.3f, 0.5f));
            fringe.Add(cluster, Pose.At(across * (halfSpan + 0.6f), 0, 0));
        }
        // Clusters hang down from y = 0, so the movement is zero where they are attached and grows
        // to 0.144 at the lowest tip.
        return fringe.Sway(position => new(position.Y * -0.08f, 0, 0));
    }
}
