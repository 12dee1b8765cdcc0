/*
 * Builds a row of barrels along z by turning one barrel from a profile and adding it two or three
 * times with a small sideways offset. The count is drawn before the offsets, so a given random
 * state yields the same row.
 */
using Talvo.Art.Modelling;
using Talvo.Art.Painting;
using Talvo.Art.Streets;

namespace Talvo.Art.Lagoon.Props;

/// <summary>Two or three barrels in a row.</summary>
public static class Barrels
{
    public static MeshBuilder Build(Random random)
    {
        var barrels = new MeshBuilder();
        var barrel = new MeshBuilder();
        var wood = StreetColors.Wood.Emissive(0.12f);
        barrel.AddLathe([new(0.24f, 0), new(0.31f, 0.42f), new(0.24f, 0.84f), new(0, 0.82f)], 8, wood);
        // The hoops lie about 0.03 outside the wood, whose radius is 0.24 to 0.31, so they stay
        // visible.
        foreach (var height in (ReadOnlySpan<float>)[0.16f, 0.62f])
            barrel.AddLathe([new(0.295f, height), new(0.305f, height + 0.06f)], 8, StreetColors.Iron);
        // The upper bound is exclusive, so this gives 2 or 3.
        var count = random.Next(2, 4);
        // A step of 0.68 exceeds the widest diameter, 0.62, so neighbours never touch.
        for (var i = 0; i < count; i++)
            barrels.Add(barrel, Pose.At(random.Between(-0.05f, 0.05f), 0, i * 0.68f));
        return barrels;
    }
}
