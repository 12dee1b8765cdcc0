/*
 * Builds the street model of a square to the left of the road, from z 14 to 54. AddSurroundings
 * sets the houses at the back, the church at the far end and the houses after it; AddPaving then
 * fills the floor between the back and the left wall. Build furnishes the square and adds the quay
 * side before it bakes the street.
 */
using Talvo.Art.Lagoon.Buildings;
using Talvo.Art.Lagoon.Props;
using Talvo.Art.Modelling;
using Talvo.Art.Streets;

namespace Talvo.Art.Lagoon.Roads;

/// <summary>A square with a well, trees and a market, closed by a church.</summary>
public static class Square
{
    private const float From = 14;
    private const float To = 54;

    /// <summary>The x position of the houses at the back of the square.</summary>
    private const float Back = -15.4f;

    public static StreetModel Build()
    {
        var street = new LagoonStreet("Square", seed: 37);
        street.AddRoad();
        street.AddPavement();
        street.AddLeftHouses(0, From);
        AddSurroundings(street);
        AddPaving(street);
        street.Put(Well.Build(), -8.8f, LagoonStreet.PavementHeight, 40);
        street.PutTree(-7.2f, 24);
        street.PutTree(-8.4f, 46, yaw: 120);
        for (var stall = 0; stall < 3; stall++)
            street.PutOnPavement(MarketStall.Build(stall, street.Random), -5.4f, 27.5f + stall * 4.4f);
        street.PutOnPavement(CafeTable.Build(Color.Hex("2FA79B")), -5.6f, 42);
        street.PutOnPavement(CafeTable.Build(Color.Hex("FF6B57")), -7.8f, 40.5f);
        street.PutOnPavement(CafeTable.Build(Color.Hex("2FA79B")), -5.2f, 49);

        street.AddQuay();
        street.AddCanal();
        street.AddFarBank();
        street.AddMooring([(20, 0), (24, 0), (28, 0), (32, 0), (36, 0), (56, 1)]);
        foreach (var z in (ReadOnlySpan<float>)[22, 30, 38])
            street.PutBoat(Boats.Blue, 4.7f, z, yaw: 2);
        street.PutBoat(Boats.White, 7.6f, 50, yaw: 178);
        street.AddLamps(9, 17, 42, 60);
        street.AddPennants(8, 7.4f);
        street.AddLights(59, 6.2f);
        return street.Bake();
    }

    private static void AddSurroundings(LagoonStreet street)
    {
        // The row starts one house depth before the square and its length adds that depth again,
        // so it ends at To + Church.Depth, where the left houses resume beyond the church.
        street.AddRow(Pose.At(Back, 0, From - House.FullDepth), To - From + House.FullDepth + Church.Depth, 9, 11.5f);
        street.Put(Church.Build(), Pose.At(LagoonStreet.LeftWall - Church.Width, 0, To, yaw: 90));
        street.AddLeftHouses(To + Church.Depth, LagoonStreet.End);
    }

    /// <summary>Adds red paving between white bands.</summary>
    private static void AddPaving(LagoonStreet street)
    {
        const float band = 0.45f;
        // Five pairs of band and field fill the width exactly, so a new Back changes the fields
        // and not the bands.
        const float field = (LagoonStreet.LeftWall - Back) / 5 - band;
        for (var i = 0; i < 5; i++)
        {
            // Strips run from the left wall towards the back; each starts where the field before
            // it ended, and the fifth field ends at Back.
            var right = LagoonStreet.LeftWall - i * (field + band);
            street.AddPaleBand(right - band, right, From, To);
            street.AddPaving(right - band - field, right - band, From, To);
        }
    }
}
