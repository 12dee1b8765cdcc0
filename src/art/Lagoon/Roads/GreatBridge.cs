/*
 * Builds the street model of a stepped bridge whose left side opens onto a basin between z 20 and
 * 50. Build creates one LagoonStreet, adds ground, parapets, houses and boats, passes it to
 * AddBasin for the water and the houses round it, and bakes it last. The single Course sets the
 * slope of the raised ground, parapets, stepped road and gateway, so they agree.
 */
using Talvo.Art.Lagoon.Buildings;
using Talvo.Art.Lagoon.Props;
using Talvo.Art.Modelling;
using Talvo.Art.Streets;
using Talvo.Art.Streets.Props;

namespace Talvo.Art.Lagoon.Roads;

/// <summary>A stepped bridge over a wide basin, with a gateway at its top.</summary>
public static class GreatBridge
{
    private static readonly StreetCourse Course = RoadLayout.Hill;

    private const float Foot = 7;
    private const float BasinFrom = 20;
    private const float BasinTo = 50;
    private const float BasinEnd = -34;
    private const float LeftEdge = -2.95f;

    public static StreetModel Build()
    {
        const float end = LagoonStreet.End;
        var street = new LagoonStreet("GreatBridge", seed: 61);
        street.AddPavement(0, Foot);
        street.AddBridgeEdge(LeftEdge, Foot, end - Foot);
        street.AddPavement(end - Foot, end);
        street.AddQuay();
        // The pavements, bridge edge and quay come before this call and take no course; the
        // parapets and stepped road after it receive Course themselves. The margin of 0.01 puts
        // geometry exactly on either edge inside the raised strip.
        street.RaiseGround(LeftEdge - 0.01f, LagoonStreet.QuayEdge + 0.01f, Course);
        var parapet = new Parapet(Course, Foot, end - Foot, LagoonAtlas.Masonry);
        street.Put(parapet.Build(1), LagoonStreet.QuayEdge, 0, 0);
        street.Put(parapet.Build(-1), LeftEdge, 0, 0);
        street.AddSteppedRoad(Course);
        street.Put(Gateway.Build(), 0, Course.HeightAt(35), 34.5f);

        street.AddPaving(LagoonStreet.LeftWall, LeftEdge, Foot, BasinFrom);
        street.AddPaving(LagoonStreet.LeftWall, LeftEdge, BasinTo, end - Foot);
        street.AddLeftHouses(0, BasinFrom);
        street.AddLeftHouses(BasinTo, end, beginsAtCorner: true);
        AddBasin(street);
        street.AddCanal();
        street.AddFarBank();
        street.AddMooring([(4, 1), (66, 0)]);
        street.PutBoat(Boats.Teal, 5.6f, 16, yaw: 2);
        street.PutBoat(Boats.Blue, 7.5f, 48, yaw: 181);
        street.AddPennants(2, 8.2f);
        return street.Bake();
    }

    private static void AddBasin(LagoonStreet street)
    {
        // Two stretches meet at this x: a row of houses from -34 up to it, then a reflection and
        // bank wall that start from it. The wall's length makes it end exactly at LeftEdge.
        var corner = Pose.At(LagoonStreet.LeftWall - House.FullDepth, 0, BasinTo, yaw: 90);
        street.AddWater(BasinEnd, LeftEdge, BasinFrom, BasinTo);
        street.AddRowAtWater(Pose.At(BasinEnd, 0, BasinTo, yaw: 90), LagoonStreet.LeftWall - House.FullDepth - BasinEnd, 10, 13);
        street.AddRowAtWater(Pose.At(BasinEnd, 0, BasinFrom), BasinTo - BasinFrom, 9, 12);
        street.AddReflection(corner, facade: 0, House.FullDepth, 13);
        street.AddBankWall(corner, LeftEdge - LagoonStreet.LeftWall + House.FullDepth);
        street.PutBoat(Boats.White, -7, 27, yaw: 84);
        street.PutBoat(Boats.Blue, -13, 33, yaw: -96);
        street.PutBoat(Boats.Teal, -8.5f, 41, yaw: 92);
        foreach (var (x, kind) in ((float, string)[])[(-6, "2F74C9"), (-9, "20A39A"), (-12, "2F74C9")])
            street.PutDetail(MooringPost.Build(Color.Hex(kind)), Pose.At(x, 0, BasinTo - 1));
    }
}
