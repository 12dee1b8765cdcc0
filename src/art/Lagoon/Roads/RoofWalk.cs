/*
 * Builds the street model of a road that climbs the Hill course to roof height. Build raises the
 * ground, then takes the course's height at z 35 as the level of the roofs. AddHouses, the foot
 * bridge and AddGardens work from that one height, so they move together when the course changes.
 */
using Talvo.Art.Lagoon.Buildings;
using Talvo.Art.Lagoon.Props;
using Talvo.Art.Modelling;
using Talvo.Art.Streets;
using Talvo.Art.Streets.Props;

namespace Talvo.Art.Lagoon.Roads;

/// <summary>The street climbs onto the roofs of boathouses, between potted plants and washing lines.</summary>
public static class RoofWalk
{
    public static StreetModel Build()
    {
        const float foot = 7;
        const float end = LagoonStreet.End;
        var course = RoadLayout.Hill;
        var street = new LagoonStreet("RoofWalk", seed: 71);
        street.AddPavement();
        street.AddQuay();
        street.RaiseGround(LagoonStreet.LeftWall - 0.01f, LagoonStreet.QuayEdge + 0.01f, course);
        street.Put(new Parapet(course, foot, end - foot, LagoonAtlas.Masonry).Build(1), LagoonStreet.QuayEdge, 0, 0);
        street.AddSteppedRoad(course);

        AddHouses(street, course.HeightAt(35));
        street.AddCanal();
        street.AddFarBank(lowest: 10.4f, highest: 11.8f);
        street.Put(new FootBridge(6.7f, 3, 2.2f).Build(), LagoonStreet.QuayEdge, course.HeightAt(35) - 0.3f, 33.5f);
        AddGardens(street, course.HeightAt(35) + LagoonStreet.PavementHeight);
        street.AddMooring([(3, 0), (66, 1)]);
        street.PutBoat(Boats.White, 6, 20, yaw: 1);
        street.PutBoat(Boats.Blue, 7.5f, 52, yaw: 178);
        street.AddPennants(62, 7.4f);
        return street.Bake();
    }

    /// <summary>Adds houses that stand on a stone base as high as the roofs, so that their windows are not below the road.</summary>
    private static void AddHouses(LagoonStreet street, float baseHeight)
    {
        // The base is modelled at x 0 in sections and moved to the left wall as a whole. It ends
        // at baseHeight, where the row of houses begins, so both must use the same value.
        var stoneBase = new MeshBuilder();
        foreach (var (from, to) in AxisAlignedShapes.Sections(0, LagoonStreet.End))
            stoneBase.AddSide(from, to, bottom: 0, baseHeight, x: 0, Color.White, LagoonAtlas.Masonry.Part(0, 0, 1, 0.5f));
        street.Put(stoneBase, LagoonStreet.LeftWall, 0, 0);
        street.AddRow(Pose.At(LagoonStreet.LeftWall, baseHeight, 0), LagoonStreet.End, 9.5f, 11.5f, hasShops: false);
    }

    /// <summary>
    /// Props take the single height roof, not the course at their own z. A new prop therefore
    /// belongs only where the course is as high as at z 35.
    /// </summary>
    private static void AddGardens(LagoonStreet street, float roof)
    {
        foreach (var z in (ReadOnlySpan<float>)[25, 27.5f, 31, 41, 45])
            street.PutPlantPot(-3.7f, z, roof);
        foreach (var (z, cloth) in ((float, string)[])[(29, "FF6B57"), (38, "2FA79B"), (43, "FF6B57")])
            street.PutDetail(CafeTable.Build(Color.Hex(cloth)), Pose.At(-3.4f, roof, z));
        // The lines slant across the street: the far end lies 2 further along, at height 10.2,
        // just under the 10.4 that Build passes as lowest for the far bank.
        foreach (var (z, height) in ((float, float)[])[(26, 7.2f), (46, 7)])
            street.Put(
                Laundry.Build(
                    new(new(LagoonStreet.LeftWall, roof + height, z), new(LagoonStreet.FarBank, 10.2f, z + 2), 0.5f),
                    street.Random
                )
            );
    }
}
