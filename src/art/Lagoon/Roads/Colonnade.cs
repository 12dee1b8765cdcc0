/*
 * Composes a canal street whose left row is interrupted by an arcade. The arcade's own length
 * decides where the houses resume, so the three stretches join without a gap for any number of
 * bays. The canal side and the decoration follow, and Bake ends the work.
 */
using Talvo.Art.Lagoon.Buildings;
using Talvo.Art.Lagoon.Props;
using Talvo.Art.Streets;

namespace Talvo.Art.Lagoon.Roads;

/// <summary>An arcade with shops and a large bridge over the canal.</summary>
public static class Colonnade
{
    private const float From = 13;

    public static StreetModel Build()
    {
        var street = new LagoonStreet("Colonnade", seed: 53);
        var arcade = new Arcade(Facade: 2, Bays: 11, Height: 13.5f);
        var to = From + arcade.Length;
        street.AddRoad();
        street.AddPavement();
        // The walkway lies behind the house line, so it needs paving of its own, 2.5 m deep and as
        // long as the arcade.
        street.AddPaving(LagoonStreet.LeftWall - 2.5f, LagoonStreet.LeftWall, From, to);
        street.AddLeftHouses(0, From);
        street.Put(arcade.Build(), LagoonStreet.LeftWall, LagoonStreet.PavementHeight, From);
        street.AddLeftHouses(to, LagoonStreet.End);

        street.AddQuay();
        street.AddCanal();
        street.AddFarBank(lowest: 11, highest: 12);
        // The bridge at z = 40 falls in the gap between the mooring posts at 32 and 50.
        street.Put(new FootBridge(6.7f, 4, 2.6f).Build(), LagoonStreet.QuayEdge, 0.05f, 40);
        street.AddMooring([(7, 1), (16, 0), (24, 1), (32, 0), (50, 1), (58, 0)]);
        street.PutBoat(Boats.Teal, 4.7f, 12, yaw: 2);
        street.PutBoat(Boats.White, 4.7f, 28, yaw: -3);
        street.PutBoat(Boats.Blue, 7.6f, 35, yaw: 182);
        street.PutBoat(Boats.Teal, 4.7f, 54, yaw: 3);
        street.AddLamps(6, 20, 36, 52, 64);
        // These positions are fixed and do not follow From or the number of bays.
        foreach (var z in (ReadOnlySpan<float>)[16, 22, 28, 34, 40])
            street.PutPlantPot(-3.55f, z);
        street.AddLights(22, 6.2f);
        street.AddPennants(44, 7.5f);
        return street.Bake();
    }
}
