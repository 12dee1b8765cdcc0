/*
 * Builds the two street models in which the canal bends. Begin returns an unbaked street with the
 * shared ground, houses, water and boats; BuildLeft and BuildRight add their own far bank and
 * props. Parts are placed as on a straight street, and Bend is called once they are all in, just
 * before Bake.
 */
using Talvo.Art.Lagoon.Buildings;
using Talvo.Art.Lagoon.Props;
using Talvo.Art.Modelling;
using Talvo.Art.Streets;

namespace Talvo.Art.Lagoon.Roads;

/// <summary>The street follows a bend of the canal.</summary>
public static class QuayBend
{
    public static StreetModel BuildLeft()
    {
        var street = Begin("QuayBend", seed: 83);
        street.AddFarBank();
        street.Put(new FootBridge(6.7f, 2.2f, 1.5f).Build(), LagoonStreet.QuayEdge, 0.05f, 24);
        foreach (var z in (ReadOnlySpan<float>)[10, 26, 44, 60])
            street.AddAwning((int)z, z);
        street.AddBalcony(2.4f, 6.2f, 34);
        street.AddPennants(40, 7.4f);
        street.Bend(RoadLayout.LeftBend.SidewaysAt);
        return street.Bake();
    }

    public static StreetModel BuildRight()
    {
        const float tower = 40;
        // The yard runs from z 36 to 44, so the tower at 40 stands in the middle of its length;
        // 3.4 behind the bank's edge, it is also near the middle of the yard's depth of 7.
        const float yardFrom = tower - 4;
        const float yardLength = 8;
        const float yardBack = LagoonStreet.FarBank + 7;
        var street = Begin("TowerBend", seed: 89);
        street.AddFarBank(0, yardFrom);
        // The far bank leaves out the yard and resumes at z 44, with a corner because the yard
        // lies open beside it.
        street.AddFarBank(yardFrom + yardLength, LagoonStreet.End, beginsAtCorner: true);
        street.AddPaleBand(LagoonStreet.FarBank, yardBack, yardFrom, yardFrom + yardLength, LagoonStreet.FarBankLevel);
        // This wall closes the front of the yard at the water; the row after it closes the back.
        street.AddBankWall(Pose.Mirrored * Pose.At(LagoonStreet.FarBank, LagoonStreet.FarBankLevel, yardFrom), yardLength);
        street.AddRow(Pose.Mirrored * Pose.At(yardBack, LagoonStreet.FarBankLevel, yardFrom), yardLength, 8, 9);
        street.Put(new Campanile(17, 4.4f).Build(), LagoonStreet.FarBank + 3.4f, LagoonStreet.FarBankLevel, tower);
        foreach (var z in (ReadOnlySpan<float>)[8, 20, 38, 52])
            street.AddAwning((int)z, z);
        street.AddBalcony(2.4f, 6.2f, 28);
        street.AddLights(22, 6.2f);
        street.Bend(RoadLayout.RightBend.SidewaysAt);
        return street.Bake();
    }

    /// <summary>Adds the parts that both bends share: shops on the left and boats along the quay.</summary>
    private static LagoonStreet Begin(string name, int seed)
    {
        var street = new LagoonStreet(name, seed);
        street.AddRoad();
        street.AddPavement();
        street.AddLeftHouses();
        street.AddQuay();
        street.AddCanal();
        street.AddMooring([(6, 0), (14, 1), (32, 0), (48, 1), (58, 0)]);
        street.PutBoat(Boats.Blue, 4.7f, 9, yaw: -4);
        street.PutBoat(Boats.Teal, 4.7f, 38, yaw: 3);
        street.PutBoat(Boats.White, 7.5f, 53, yaw: 182);
        street.AddLamps(5, 21, 43, 62);
        foreach (var z in (ReadOnlySpan<float>)[4, 16, 31, 47, 57])
            street.PutPlantPot(-3.72f, z);
        return street;
    }
}
