/*
 * Builds two variants of a road with holes at the positions in GapLayout. Begin makes what they
 * have in common: the road around the holes, both sides, the pits with their rubble, and the slab
 * over the second hole. Each variant then adds its own scenery and bakes the street. Positions
 * that belong to a hole are offsets from its start, so they follow when the layout changes.
 */
using Talvo.Art.Jungle.Ruins;
using Talvo.Art.Jungle.Textures;
using Talvo.Art.Modelling;
using Talvo.Art.Painting;
using Talvo.Art.Streets;
using Talvo.Art.Streets.Props;
using static Talvo.Art.Jungle.JungleStreet;

namespace Talvo.Art.Jungle.Roads;

/// <summary>The paving has collapsed in two places. A fallen slab crosses the second hole.</summary>
public static class Collapse
{
    /// <summary>Toppled pillars lie beside the holes.</summary>
    public static StreetModel BuildAtRuins()
    {
        var street = Begin("FallenPillars", seed: 53);
        // The bases are sunk by 0.2 so that leaning doesn't lift an edge off the ground: at 14
        // degrees, the edge of a pillar of width 1 rises by only 0.12. The one with a roll of -62
        // is the pillar that has fallen.
        foreach (
            var (x, z, height, roll) in ((float, float, float, float)[])
                [
                    (3.4f, 11, 3.4f, -9),
                    (-3.4f, 18, 4.6f, 8),
                    (3.5f, 31, 5.6f, -14),
                    (-3.4f, 39, 2.6f, 5),
                    (3.5f, 42, 2.4f, -62),
                    (3.4f, 56, 3.8f, -6),
                ]
        )
            street.Put(Monuments.BuildPillar(width: 1, height), x, -0.2f, z, roll: roll);
        street.Put(Monuments.BuildHead(), Pose.At(7.2f, -1.2f, 26, yaw: 20, roll: 16, scale: 1.7f));
        street.PutPalms(x: -5.6f, TerraceHeight, 9, 28, 46, 61);
        street.PutPalms(x: FarBank, foot: 0, 40);
        street.AddLiana(z: 34);
        return street.Bake();
    }

    /// <summary>The roots of giant trees have broken the road.</summary>
    public static StreetModel BuildAtRoots()
    {
        var street = Begin("BrokenPaving", seed: 59);
        // The trees stand on the terrace 3 m past the start of each hole, so that their roots seem
        // to have caused it.
        street.PutGiantTree(x: -5.4f, TerraceHeight, z: GapLayout.Holes[0] + 3, JungleColors.Leaves[3]);
        street.PutGiantTree(x: -5.4f, TerraceHeight, z: GapLayout.Holes[1] + 3, JungleColors.YellowCrown);
        street.PutPyramid(new(HalfWidth: 4, Tiers: 4, TierHeight: 1.6f), 9.2f, WaterLevel, 40);
        street.PutPalms(x: 4.3f, foot: 0, 11, 57);
        // The braziers stand 2 m before each hole, where a runner comes upon them first.
        street.PutBraziers(x: 2.95f, GapLayout.Holes[0] - 2, GapLayout.Holes[1] - 2);
        return street.Bake();
    }

    /// <summary>
    /// Returns the street unbaked, because the callers still add to it.
    /// </summary>
    private static JungleStreet Begin(string name, int seed)
    {
        var street = new JungleStreet(name, seed);
        street.AddRoadAroundHoles();
        street.AddLeftSide();
        street.AddRightSide();
        foreach (var hole in GapLayout.Holes)
        {
            street.AddHole(hole, Walls.Courses(1.8f), wall: Color.Hex("B8B08A"), JungleColors.Stone);
            // The rubble lies along both edges of the road beside the hole. The yaw comes from the
            // street's own random numbers, so another draw before this one would change how the
            // pieces are turned.
            foreach (var (x, z) in ((float, float)[])[(-2.8f, 0.4f), (-2.85f, 3.3f), (2.8f, 1.2f), (2.8f, 3.6f)])
                street.PutDetail(Rubble.Build(), Pose.At(x, 0, hole + z, yaw: street.Random.Between(-40, 40), scale: 1.4f));
        }
        // The slab overlaps both ends of the hole by 0.4, so it rests on the road, and its top is
        // 0.04 above the paving, so the surfaces don't coincide there.
        var slab = new MeshBuilder();
        slab.AddBox(
            new(-GapLayout.BridgeHalfWidth, -0.3f, -0.4f),
            new(GapLayout.BridgeHalfWidth, 0.04f, GapLayout.HoleLength + 0.4f),
            Color.White.Times(0.9f),
            JungleAtlas.Masonry.Part(0, 0, 0.3f, 0.75f)
        );
        street.Put(slab, 0, 0, GapLayout.Holes[1]);
        return street;
    }
}
