/*
 * Builds the street model of a harbour. Between z 12 and 58 the water reaches x 30, and the
 * ordinary canal continues before and after it. Build lays out street, water and houses first,
 * then adds boats, balloons and props; AddHarbourEnd closes the side at To.
 */
using Talvo.Art.Lagoon.Buildings;
using Talvo.Art.Modelling;
using Talvo.Art.Streets;
using Talvo.Art.Streets.Props;

namespace Talvo.Art.Lagoon.Roads;

/// <summary>The canal opens into a harbour with sailing boats and balloons. The open sky suits flights.</summary>
public static class Regatta
{
    private const float From = 12;
    private const float To = 58;
    private const float FarSide = 30;

    /// <summary>
    /// Balloons index this directly with 0 to 3, so it needs at least four entries; the boats wrap
    /// round its length.
    /// </summary>
    private static readonly string[] Sails = ["FF5A4E", "FFC93F", "2FB5A6", "3C8BE0"];

    public static StreetModel Build()
    {
        var street = new LagoonStreet("Regatta", seed: 163);
        street.AddRoad();
        street.AddPavement();
        street.AddLeftHouses();
        street.AddQuay();
        street.AddCanal(0, From);
        street.AddWater(LagoonStreet.QuayEdge - 0.05f, FarSide, From, To);
        street.AddCanal(To, LagoonStreet.End);
        street.AddFarBank(0, From);
        street.AddRowAtWater(Pose.Mirrored * Pose.At(LagoonStreet.FarBank, 0, To), LagoonStreet.End - To, 10, 11.5f, beginsAtCorner: true);
        street.AddRowAtWater(Pose.Mirrored * Pose.At(FarSide, 0, From), To - From, 8, 10);
        AddHarbourEnd(street);
        // Remainders scatter the nine boats without random numbers. For sail 3, x is 7 + 15 % 16 =
        // 22, z is 30.2 and yaw is -30 + 111 % 60 = 21. Over the loop x stays within 7 to 22 and z
        // within 17 to 52.2, inside the harbour.
        for (var sail = 0; sail < 9; sail++)
            street.Put(
                SailBoat.Build(Color.Hex(Sails[sail % Sails.Length])),
                7 + sail * 5 % 16,
                LagoonStreet.WaterLevel,
                From + 5 + sail * 4.4f,
                yaw: -30 + sail * 37 % 60
            );
        foreach (
            var (x, y, z, kind) in ((float, float, float, int)[])
                [(-3.6f, 9.5f, 18, 0), (4.6f, 11, 30, 1), (-3.4f, 10.5f, 43, 2), (5, 9.5f, 54, 3)]
        )
            street.Put(Balloon.Build(Color.Hex(Sails[kind])), x, y, z);
        street.AddLamps(8, 24, 40, 62);
        street.AddMooring([(5, 0), (24, 1), (30, 0), (48, 1), (64, 0)]);
        foreach (var z in (ReadOnlySpan<float>)[6, 20, 33, 46, 60])
            street.AddAwning((int)z, z);
        return street.Bake();
    }

    /// <summary>Adds the houses that face the harbour at its far end.</summary>
    private static void AddHarbourEnd(LagoonStreet street)
    {
        // The row starts one house depth behind the far bank's edge, because the bank houses that
        // begin at To take up that stretch; the wall and reflection below cover it instead.
        street.AddRowAtWater(
            Pose.At(LagoonStreet.FarBank + House.FullDepth, 0, To, yaw: 90),
            FarSide - LagoonStreet.FarBank - House.FullDepth,
            9,
            11
        );
        street.AddBankWall(Pose.At(LagoonStreet.FarBank, LagoonStreet.FarBankLevel, To, yaw: 90), House.FullDepth);
        street.AddReflection(Pose.At(LagoonStreet.FarBank, 0, To, yaw: 90), facade: 0, House.FullDepth, 11);
    }
}
