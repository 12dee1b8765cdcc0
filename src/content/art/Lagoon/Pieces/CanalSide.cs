/*
 * Assembles one street piece by filling a LagoonStreet with ground, water, houses and props, and
 * then baking it. Positions are in the street's coordinates: x runs from the house wall across the
 * road to the far bank, and z along the piece.
 */
using Talvo.Art.Lagoon.Buildings;
using Talvo.Art.Lagoon.Props;
using Talvo.Art.Streets;

namespace Talvo.Art.Lagoon.Pieces;

/// <summary>Shops and cafes on the left, boats on the right, and a small bridge over to the far bank.</summary>
public static class CanalSide
{
    public static StreetPiece Build()
    {
        var street = new LagoonStreet("CanalSide", seed: 11);
        street.AddRoad();
        street.AddPavement();
        street.AddQuay();
        street.AddCanal();
        street.AddHouses(isFarBank: false);
        street.AddHouses(isFarBank: true, lowest: 10, highest: 11.5f);
        street.Put(new FootBridge(6.7f, 2.2f, 1.5f).Build(), LagoonStreet.QuayEdge, 0.05f, 24);
        // The awnings stand 8.6 apart, from z = 6 to z = 57.6.
        for (var i = 0; i < 7; i++)
            street.Put(Awning.Build(i, 2.7f), LagoonStreet.LeftWall, 2.95f, 6 + i * 8.6f);
        foreach (var z in (ReadOnlySpan<float>)[8.6f, 21.5f, 36, 50, 64])
            street.Put(StreetLamp.Build(), 2.72f, 0, z);
        // The boat lies between quay and far bank, 0.02 above the water level.
        street.Put(new Boat(Color.Hex("23305E"), Color.Hex("B5523F"), Color.Hex("FF6B57")).Build(), 4.65f, -1.08f, 14.5f, yaw: 3);
        street.Put(Pennants.Build(new(-4, 7.6f, 19), new(9.5f, 7.2f, 23)), 0, 0, 0);
        street.Put(Balcony.Build(2.4f), LagoonStreet.LeftWall, 6.2f, 12.5f);
        street.Put(CafeTable.Build(Color.Hex("2FA79B")), -3.35f, 0.12f, 24.6f);
        street.Put(PlantPot.Build(), -3.72f, 0.12f, 10);
        street.Put(MooringPost.Build(Color.Hex("2F74C9")), 3.5f, 0, 18);
        // Baking reads the finished draft, so everything has to be put in before.
        return street.Bake();
    }
}
