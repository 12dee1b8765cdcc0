/*
 * Builds a street with both sides and sets two cascades of different height beside the stream.
 * AddCascade derives the water, the rocks and the greenery from one position and one height, so a
 * cascade can be moved or resized with its arguments alone.
 */
using Talvo.Art.Streets;
using static Talvo.Art.Jungle.JungleStreet;

namespace Talvo.Art.Jungle.Roads;

/// <summary>Two waterfalls drop from cliffs into the stream.</summary>
public static class Falls
{
    public static StreetModel Build()
    {
        var street = WithBothSides("Falls", seed: 13);
        AddCascade(street, x: 7.6f, z: 24, height: 5.5f);
        AddCascade(street, x: 7.2f, z: 50, height: 11);
        street.PutPalms(x: -5.6f, TerraceHeight, 10, 38, 60);
        street.PutGiantTree(x: -6.4f, TerraceHeight, z: 24, JungleColors.YellowCrown);
        // The lilies end at z = 44, before the second cascade at z = 50.
        street.AddWaterLilies(NearBank + 1.2f, FarBank - 2, from: 2, to: 44, spacing: 7);
        street.AddLiana(z: 8);
        return street.Bake();
    }

    /// <summary>
    /// The lip is the given height above the water, so the sheet ends exactly at the stream. The
    /// rock behind it rises higher: for a height of 5.5 its centre is at 2.75 and its radius 4.95,
    /// which puts its top at 7.7.
    /// </summary>
    private static void AddCascade(JungleStreet street, float x, float z, float height)
    {
        street.AddWaterfall(lip: new(x, WaterLevel + height, z + 0.6f), width: 3.6f, height);
        street.PutBoulder(new(x, height * 0.5f, z + 4.6f), new(3, height * 0.9f, 2.6f));
        street.PutCrown(new(x, height + 0.9f, z + 2.6f), new(2.8f, 1.6f, 1.4f));
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        {
            // The flanking rocks hide the edges of the sheet. They reach in to 1.3 from the
            // middle, while the water is 1.8 wide on each side, and stand out 0.8 in front of it.
            street.PutBoulder(new(x + side * 2.5f, height * 0.4f, z + 1.6f), new(1.2f, height * 0.72f, 1.8f));
            street.PutCrown(new(x + side * 2.3f, height, z + 1.6f), new(1.6f, 1.1f, 1.6f));
        }
    }
}
