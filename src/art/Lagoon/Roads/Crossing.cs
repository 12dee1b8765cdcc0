/*
 * Composes a canal street with an 11 m gap in its left side, where a second canal runs away from
 * the road. Build leaves pavement and houses out between From and To, and AddSideCanal fills the
 * gap with water, banks, house fronts and the bridge's edge. The main canal and the decoration are
 * added around it.
 */
using Talvo.Art.Lagoon.Buildings;
using Talvo.Art.Lagoon.Props;
using Talvo.Art.Modelling;
using Talvo.Art.Streets;
using Talvo.Art.Streets.Props;

namespace Talvo.Art.Lagoon.Roads;

/// <summary>The road bridges a side canal that opens the row of houses on the left.</summary>
public static class Crossing
{
    private const float From = 26;
    private const float To = 37;
    private const float SideCanalEnd = -44;

    /// <summary>The x position of the bridge's rail.</summary>
    private const float Rail = -2.8f;

    public static StreetModel Build()
    {
        var street = new LagoonStreet("Crossing", seed: 23);
        street.AddRoad();
        street.AddPavement(0, From);
        street.AddPavement(To, LagoonStreet.End);
        street.AddLeftHouses(0, From);
        // The second row starts at the open gap, so its first house is seen from the side and
        // begins at a corner.
        street.AddLeftHouses(To, LagoonStreet.End, beginsAtCorner: true);
        AddSideCanal(street);
        street.AddQuay();
        street.AddCanal();
        street.AddFarBank();
        street.AddMooring([(6, 1), (14, 0), (22, 1), (45, 0), (52, 1), (60, 0)]);
        street.AddLamps(10, 25, 38, 54);
        street.PutBoat(Boats.White, 4.7f, 10, yaw: 2);
        street.PutBoat(Boats.Blue, 7.5f, 31, yaw: 181);
        street.PutBoat(Boats.Teal, 4.7f, 49, yaw: -3);
        AddShopFronts(street);
        street.AddPennants(12, 7.4f);
        street.AddLights(46, 6.2f);
        return street.Bake();
    }

    private static void AddSideCanal(LagoonStreet street)
    {
        // A yaw of 90 makes things run along +x. This pose starts at the back of the corner house
        // on the far side of the gap.
        var corner = Pose.At(LagoonStreet.LeftWall - House.FullDepth, 0, To, yaw: 90);
        // From the back of the corner house to the rail: LeftWall - FullDepth + cornerLength
        // equals Rail.
        var cornerLength = Rail - LagoonStreet.LeftWall + House.FullDepth;
        // The water runs 0.2 m past the rail so that no gap shows under the bridge's edge.
        street.AddWater(SideCanalEnd, Rail + 0.2f, From, To);
        // This row continues the bank at To, from the canal's end up to the back of the corner
        // house.
        street.AddRowAtWater(Pose.At(SideCanalEnd, 0, To, yaw: 90), LagoonStreet.LeftWall - House.FullDepth - SideCanalEnd, 10, 13);
        // Houses close the view at the canal's end. The row is 11 + 16 = 27 m long and so reaches
        // 8 m past the water on both sides.
        street.AddRowAtWater(Pose.At(SideCanalEnd, 0, From - 8), To - From + 16, 9, 11);
        street.AddReflection(corner, facade: 0, cornerLength, 13);
        street.AddBankWall(corner, cornerLength);
        street.AddBankWall(Pose.Mirrored * Pose.At(Rail, 0.02f, From), To - From);
        street.AddBridgeEdge(Rail - 0.15f, From, To);
        street.Put(Balustrade.Build(To - From), Rail, LagoonStreet.PavementHeight, From);
        // Turned by -90 degrees, the footbridge spans the side canal from From to To.
        street.Put(new FootBridge(To - From, 1.8f, 1.2f).Build(), Pose.At(-21, 0, From, yaw: -90));
        // The boats in the side canal lie along x, hence yaws close to 90 and -90.
        street.PutBoat(Boats.Blue, -8, From + 3.5f, yaw: 92);
        street.PutBoat(Boats.Teal, -15, From + 8.4f, yaw: -88);
        street.PutDetail(MooringPost.Build(Color.Hex("20A39A")), Pose.At(-5.2f, 0, To - 1));
        street.PutDetail(MooringPost.Build(Color.Hex("2F74C9")), Pose.At(-10.5f, 0, To - 1.1f));
        street.Put(Laundry.Build(new(new(-12, 8.6f, From), new(-12.5f, 8.2f, To), 0.7f), street.Random));
    }

    private static void AddShopFronts(LagoonStreet street)
    {
        street.AddAwning(1, 7);
        street.AddAwning(0, 16);
        street.AddAwning(2, 46);
        street.AddAwning(1, 58);
        street.AddBalcony(2.4f, 6.2f, 41.5f);
        // The pots at 24.8 and 38.2 frame the gap, 1.2 m from either edge. Nothing on the pavement
        // may stand between From and To.
        foreach (var z in (ReadOnlySpan<float>)[4, 12, 24.8f, 38.2f, 50, 63])
            street.PutPlantPot(-3.72f, z);
        street.PutOnPavement(CafeTable.Build(Color.Hex("FF6B57")), -3.35f, 20.5f);
    }
}
