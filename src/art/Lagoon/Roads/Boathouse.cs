/*
 * Composes a canal street in which a platform covers part of the water between From and To. Build
 * lays out the usual quay, canal and far bank first, and AddPlatform then sets the paving, the
 * walls down to the water and the boathouse on top. Posts, lamps and boats keep to z positions
 * outside the platform.
 */
using Talvo.Art.Lagoon.Buildings;
using Talvo.Art.Lagoon.Props;
using Talvo.Art.Modelling;
using Talvo.Art.Streets;

namespace Talvo.Art.Lagoon.Roads;

/// <summary>A platform beside the quay with an open boathouse.</summary>
public static class Boathouse
{
    private const float From = 34;
    private const float To = 56;
    /// <summary>
    /// The platform reaches from the quay's edge to this x position.
    /// </summary>
    private const float RightEdge = 6.6f;

    public static StreetModel Build()
    {
        var street = new LagoonStreet("Boathouse", seed: 173);
        street.AddRoad();
        street.AddPavement();
        street.AddLeftHouses();
        street.AddQuay();
        street.AddCanal();
        street.AddFarBank(lowest: 11, highest: 12);
        AddPlatform(street);
        street.AddMooring([(4, 0), (12, 1), (20, 0), (61, 1)]);
        street.PutBoat(Boats.Teal, 4.7f, 10, yaw: 2);
        street.PutBoat(Boats.Blue, 7.6f, 21, yaw: 180);
        street.AddLamps(7, 24, 63);
        // The awnings stand at z = 8, 20.4, 32.8, 45.2 and 57.6, each of a different kind.
        for (var awning = 0; awning < 5; awning++)
            street.AddAwning(awning, 8 + awning * 12.4f);
        foreach (var z in (ReadOnlySpan<float>)[4, 15, 28, 41, 53])
            street.PutPlantPot(-3.72f, z);
        street.AddPennants(14, 7.4f);
        return street.Bake();
    }

    private static void AddPlatform(LagoonStreet street)
    {
        street.AddPaleBand(LagoonStreet.QuayEdge, RightEdge, From, To, height: 0);
        street.AddBankWall(Pose.At(RightEdge, 0.02f, From), To - From);
        // The bank wall covers only the long side, so this panel closes the end at z = From, from
        // the paving down to y = -1.4.
        var front = new MeshBuilder();
        front.AddPanel(
            new(LagoonStreet.QuayEdge, -1.4f, From),
            new(RightEdge, -1.4f, From),
            new(RightEdge, 0.02f, From),
            new(LagoonStreet.QuayEdge, 0.02f, From),
            Color.White,
            LagoonAtlas.Masonry.Part(0, 0.625f, 0.5f, 0.875f)
        );
        street.Put(front);
        // The boathouse is 22 - 8 = 14 m long and starts 8 m in, so it ends flush with the
        // platform at To.
        street.Put(Garage.Build(To - From - 8), LagoonStreet.RoadEdge + 0.35f, 0, From + 8);
    }
}
