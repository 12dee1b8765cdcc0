/*
 * Builds a straight street with both sides and decorates it with fixed placements before baking.
 * The palms on the terrace leave out the stretch from z = 39.6 to 48.4, which the pyramid takes
 * up.
 */
using Talvo.Art.Jungle.Ruins;
using Talvo.Art.Streets;
using static Talvo.Art.Jungle.JungleStreet;

namespace Talvo.Art.Jungle.Roads;

/// <summary>The processional way: braziers, palms, a small pyramid on the terrace and a gate.</summary>
public static class Terraces
{
    public static StreetModel Build()
    {
        var street = WithBothSides("Terraces", seed: 11);
        street.PutPyramid(new(HalfWidth: 4.4f, Tiers: 5, TierHeight: 1.6f), -8.8f, TerraceHeight, 44);
        street.Put(Monuments.BuildGate(), 0, 0, 57);
        street.PutPalms(x: -5.6f, TerraceHeight, 7, 19, 29, 64);
        street.PutPalms(x: FarBank, foot: 0, 16, 34, 52);
        street.PutBraziers(x: 2.95f, 7, 19, 31, 44);
        // The margins of 1.2 and 2 keep the lilies off the two banks.
        street.AddWaterLilies(NearBank + 1.2f, FarBank - 2, from: 4, to: 60, spacing: 12);
        street.AddLiana(z: 22);
        return street.Bake();
    }
}
