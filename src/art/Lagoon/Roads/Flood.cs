/*
 * Composes two streets with flooded holes in the road, one with houses and a footbridge, one with
 * an arcade. Begin builds what they share: pavement, quay, the road around the holes, the holes
 * themselves, the plank and the street furniture. The callers add the left side, the canal and the
 * decoration and then bake. The positions of the holes come from GapLayout, so road and holes
 * agree.
 */
using Talvo.Art.Lagoon.Buildings;
using Talvo.Art.Lagoon.Props;
using Talvo.Art.Modelling;
using Talvo.Art.Streets;
using Talvo.Art.Streets.Props;
using static Talvo.Art.Streets.GapLayout;

namespace Talvo.Art.Lagoon.Roads;

/// <summary>Roadworks with two flooded holes. A plank crosses the second hole.</summary>
public static class Flood
{
    public static StreetModel BuildAtCanal()
    {
        var street = Begin("FloodedQuay", seed: 137);
        street.AddLeftHouses();
        street.AddCanal();
        street.AddFarBank();
        // The bridge at z = 33 stands between the mooring posts at 30 and 42.
        street.Put(new FootBridge(6.7f, 2.2f, 1.5f).Build(), LagoonStreet.QuayEdge, 0.05f, 33);
        street.AddMooring([(6, 1), (14, 0), (30, 1), (42, 0), (56, 1), (63, 0)]);
        street.PutBoat(Boats.White, 4.7f, 11, yaw: 3);
        street.PutBoat(Boats.Teal, 7.5f, 52, yaw: 181);
        street.AddPennants(10, 7.4f);
        street.AddPennants(38, 7.4f);
        return street.Bake();
    }

    public static StreetModel BuildAtArcade()
    {
        const float from = 14;
        var street = Begin("FloodedArcade", seed: 139);
        var arcade = new Arcade(Facade: 5, Bays: 13, Height: 13);
        // The houses stop where the arcade begins and resume after its length, so a change of Bays
        // needs no other change here.
        street.AddLeftHouses(0, from);
        street.Put(arcade.Build(), LagoonStreet.LeftWall, LagoonStreet.PavementHeight, from);
        // The arcade's walkway lies behind the house line and gets its own paving, 2.5 m deep.
        street.AddPaving(LagoonStreet.LeftWall - 2.5f, LagoonStreet.LeftWall, from, from + arcade.Length);
        street.AddLeftHouses(from + arcade.Length, LagoonStreet.End);
        street.AddCanal();
        street.AddFarBank(lowest: 11, highest: 12);
        street.AddMooring([(7, 0), (17, 1), (34, 0), (53, 1), (61, 0)]);
        street.PutBoat(Boats.Blue, 4.7f, 36, yaw: -3);
        street.AddLights(15, 6.2f);
        street.AddLights(41, 6.2f);
        return street.Bake();
    }

    private static LagoonStreet Begin(string name, int seed)
    {
        var street = new LagoonStreet(name, seed);
        street.AddPavement();
        street.AddQuay();
        // Takes the place of AddRoad, which would cover the holes.
        street.AddRoadAroundHoles();
        foreach (var hole in Holes)
            AddHole(street, hole);
        // The plank lies over the second hole, so Holes needs at least two entries. It draws from
        // the street's Random after the steps above, so reordering them can change its look.
        street.Put(PlankBridge.Build(LagoonAtlas.Plank, street.Random), 0, 0, Holes[1]);
        street.AddLamps(5, 19, 36, 60);
        foreach (var z in (ReadOnlySpan<float>)[6, 13, 31, 40, 58])
            street.PutPlantPot(-3.72f, z);
        return street;
    }

    /// <summary>Adds a hole with water, and cones and heaps of stones beside it.</summary>
    private static void AddHole(LagoonStreet street, float from)
    {
        street.AddHole(from, LagoonAtlas.Masonry.Part(0, 0, 1, 0.375f), wall: Color.Hex("C99A84"), paving: Color.Hex("E2B692"));
        // These cones stand on the pavement and need its height. Those at x = 2.7 use the default
        // height.
        street.AddConesAtHole(from, x: -2.8f, LagoonStreet.PavementHeight);
        street.AddConesAtHole(from, x: 2.7f);
        // The heaps lie on opposite sides, 1.7 and 2.3 m past the hole's start, at different
        // angles so that they do not look alike.
        foreach (var (x, z, yaw) in ((float, float, float)[])[(-2.8f, 1.7f, 20), (2.7f, 2.3f, -35)])
            street.PutDetail(Rubble.Build(), Pose.At(x, 0.02f, from + z, yaw));
    }
}
