/*
 * Builds two streets whose road is interrupted by holes. AddRoadAroundHoles leaves the openings,
 * and a loop over GapLayout.Holes then lines each one with AddHole and decorates its sides. Both
 * methods put a bridge over the second hole only, so the first has to be jumped or avoided. The
 * positions and sizes of holes and bridges come from GapLayout and are not repeated here.
 */
using Talvo.Art.Capital.Props;
using Talvo.Art.Modelling;
using Talvo.Art.Streets;
using Talvo.Art.Streets.Props;

namespace Talvo.Art.Capital.Roads;

/// <summary>Roads with two water-filled holes; see <see cref="GapLayout"/>.</summary>
public static class Gaps
{
    /// <summary>
    /// A strip over the full width of the masonry texture but only 3/8 of its height, for the low,
    /// wide walls of a hole.
    /// </summary>
    private static readonly UvArea Masonry = CapitalAtlas.Masonry.Part(0, 0, 1, 0.375f);

    /// <summary>A burst water main, marked with cones. Planks cross the second hole.</summary>
    public static StreetModel BuildRoadworks()
    {
        const float from = 9;
        const float to = 61;
        var street = new CapitalStreet("Roadworks", seed: 47);
        street.AddRoadAroundHoles();
        street.AddLeftSide(to: from);
        // Townhouses replace the usual left side between 9 and 61, and the calls before and after
        // it supply the rest.
        street.AddTownhouseFronts(wall: -5, from, to);
        street.AddLeftSide(from: to);
        street.AddRightSide();
        // A hole is given by the z at which it starts, so adding half of HoleLength yields its
        // middle.
        foreach (var hole in GapLayout.Holes)
        {
            street.AddHole(hole, Masonry, wall: Color.Hex("A898C8"), CapitalColors.Stone.Times(0.85f));
            foreach (var x in (ReadOnlySpan<float>)[-2.75f, 2.7f])
            {
                street.AddConesAtHole(hole, x);
                street.PutDetails(Rubble.Build(), x, at: hole + GapLayout.HoleLength / 2);
            }
        }
        // The bridge is modelled from the hole's start, so it is placed at that z without an
        // offset.
        street.Put(PlankBridge.Build(CapitalAtlas.Plank, street.Random), 0, 0, GapLayout.Holes[1]);
        street.PutTrees(ParkTree.Green, x: 5, at: [6, 14, 31, 39, 55, 63]);
        street.AddLamps(x: 2.8f, banner: 1, at: [10, 35, 59]);
        return street.Bake();
    }

    /// <summary>Two ornamental channels cross the road between fountains. A bridge of stone blocks crosses the second.</summary>
    public static StreetModel BuildWaterGarden()
    {
        var street = new CapitalStreet("WaterGarden", seed: 53);
        street.AddRoadAroundHoles();
        street.AddSurroundings();
        foreach (var hole in GapLayout.Holes)
        {
            street.AddHole(hole, Masonry, wall: Color.Hex("8FA0E0"), CapitalColors.Stone.Times(0.85f));
            foreach (var side in (ReadOnlySpan<float>)[-1, 1])
                street.PutFountain(radius: 1.6f, side * 4.3f, hole + GapLayout.HoleLength / 2);
        }
        street.Put(BuildStoneBridge(), 0, 0, GapLayout.Holes[1]);
        street.AddPool(from: 8, to: 62);
        foreach (var x in (ReadOnlySpan<float>)[-4.9f, 5])
            street.PutTrees(ParkTree.White, x, at: [9, 35, 60]);
        foreach (var x in (ReadOnlySpan<float>)[-3.2f, 3.6f])
            street.PutDetails(Planting.Hedge(length: 9), x, at: [10, 31, 54]);
        return street.Bake();
    }

    /// <summary>Builds a bridge across a hole in the middle lane, along z from the hole's start.</summary>
    private static MeshBuilder BuildStoneBridge()
    {
        const float overlap = 0.3f;
        const float edge = GapLayout.BridgeHalfWidth;
        const float top = GapLayout.BridgeHeight;
        // The bridge extends 0.3 onto the road at both ends, so that no slit opens between them.
        const float near = -overlap;
        const float far = GapLayout.HoleLength + overlap;
        var bridge = new MeshBuilder();
        // The box is left open at the top because the textured panel below closes it. Both use the
        // same edge, top, near and far, and have to keep doing so to stay joined.
        bridge.AddBox(new(-edge, -0.3f, near), new(edge, top, far), CapitalColors.Stone.Times(0.85f), hasTop: false);
        // The part of the texture is narrow in the other direction than Masonry, as this surface
        // is long in z and narrow in x.
        bridge.AddPanel(
            new(-edge, top, near),
            new(edge, top, near),
            new(edge, top, far),
            new(-edge, top, far),
            Color.White.Times(0.87f),
            CapitalAtlas.Masonry.Part(0, 0, 0.375f, 1)
        );
        return bridge;
    }
}
