/*
 * Composes the plain canal street: road, pavement and houses, then quay, canal and far bank, then
 * the decoration, and finally Bake, which turns it all into the model. AddShopFronts holds what
 * belongs to the houses and the pavement on the left.
 */
using Talvo.Art.Lagoon.Buildings;
using Talvo.Art.Lagoon.Props;
using Talvo.Art.Streets;

namespace Talvo.Art.Lagoon.Roads;

/// <summary>Shops and cafes on the left, boats on the right, and a footbridge to the far bank.</summary>
public static class CanalSide
{
    public static StreetModel Build()
    {
        var street = new LagoonStreet("CanalSide", seed: 11);
        street.AddRoad();
        street.AddPavement();
        street.AddLeftHouses();
        street.AddQuay();
        street.AddCanal();
        street.AddFarBank();
        // The bridge starts at the quay's edge. The mooring posts and lamps leave it free: none
        // stands between z = 23 and 41.
        street.Put(new FootBridge(6.7f, 2.2f, 1.5f).Build(), LagoonStreet.QuayEdge, 0.05f, 34);
        AddShopFronts(street);
        street.AddMooring([(5.4f, 0), (11.8f, 1), (18, 0), (41, 1), (48, 0), (62, 1)]);
        street.AddLamps(8.6f, 23, 44, 58);
        // Boats lie in two lanes. Those near x = 4.7 point along the street and those near 7.6 the
        // other way, each a few degrees off so they look adrift.
        street.PutBoat(Boats.Blue, 4.65f, 14.5f, yaw: 3);
        street.PutBoat(Boats.Teal, 7.7f, 22, yaw: 183);
        street.PutBoat(Boats.White, 4.7f, 45, yaw: -4);
        street.PutBoat(Boats.Blue, 7.6f, 56, yaw: 176);
        street.AddPennants(19, 7.2f);
        street.AddPennants(50, 7.6f);
        return street.Bake();
    }

    private static void AddShopFronts(LagoonStreet street)
    {
        // The awnings come every 10.2 m, from z = 6.5 to 57.5. The cafe tables at 24.6 and 28.4
        // stand around the third one, at 26.9.
        for (var awning = 0; awning < 6; awning++)
            street.AddAwning(awning, 6.5f + awning * 10.2f);
        street.AddBalcony(2.4f, 6.2f, 12.5f);
        street.AddBalcony(2.6f, 6.3f, 30);
        street.AddBalcony(2, 9.2f, 46);
        foreach (var z in (ReadOnlySpan<float>)[3.5f, 10.5f, 20, 33.5f, 43, 60])
            street.PutPlantPot(-3.72f, z);
        street.PutOnPavement(CafeTable.Build(Color.Hex("2FA79B")), -3.35f, 24.6f);
        street.PutOnPavement(CafeTable.Build(Color.Hex("FF6B57")), -3.35f, 28.4f);
        street.PutOnPavement(CafeTable.Build(Color.Hex("2FA79B")), -3.35f, 53);
    }
}
