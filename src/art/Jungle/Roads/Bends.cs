/*
 * Builds two curved stretches of jungle road. Both start from a street that already has its road
 * and sides, and place their trees, huts and decorations as though the road ran straight along z.
 * Bend then shifts the scene sideways by an amount that depends on z, and Bake turns it into the
 * model.
 */
using Talvo.Art.Jungle.Props;
using Talvo.Art.Modelling;
using Talvo.Art.Streets;
using Talvo.Art.Streets.Props;
using static Talvo.Art.Jungle.JungleStreet;

namespace Talvo.Art.Jungle.Roads;

/// <summary>The road follows a bend of the stream.</summary>
public static class Bends
{
    /// <summary>Bends left under giant trees.</summary>
    public static StreetModel BuildGrove()
    {
        var street = WithBothSides("Grove", seed: 41);
        street.PutGiantTree(x: -5.8f, TerraceHeight, z: 12, JungleColors.Leaves[0]);
        street.PutGiantTree(x: 5.4f, foot: 0, z: 25, JungleColors.Leaves[1]);
        street.PutGiantTree(x: -5.8f, TerraceHeight, z: 40, JungleColors.PinkCrown);
        street.PutGiantTree(x: 5.4f, foot: 0, z: 53, JungleColors.Leaves[3]);
        street.AddBushes(x: 4.4f, foot: 0, from: 12, to: 60, spacing: 16);
        street.AddLiana(z: 23);
        street.AddLiana(z: 51);
        // Bending comes after the last placement, so the coordinates above are those of a straight
        // road.
        street.Bend(RoadLayout.LeftBend.SidewaysAt);
        return street.Bake();
    }

    /// <summary>Bends right past huts on stilts.</summary>
    public static StreetModel BuildVillage()
    {
        var street = WithBothSides("Village", seed: 43);
        // Hut and canoe share a colour, but the hut gets a lighter shade. The canoe floats 6 m
        // before its hut: the hut at z = 17 has its canoe at z = 11.
        foreach (var (z, walls) in ((float, Color)[])[(17, JungleColors.Jade), (35, Color.White), (53, JungleColors.Terracotta)])
        {
            street.Put(Woodwork.BuildStiltHut(walls.Lighter(0.25f)), 6.6f, WaterLevel, z, yaw: 20);
            street.PutDetail(Woodwork.BuildCanoe(walls), Pose.At(5.8f, WaterLevel, z - 6, yaw: -8));
        }
        // These huts stand on the terrace instead of in the water, and their yaw has the opposite
        // sign to that of the huts across the road.
        foreach (var z in (ReadOnlySpan<float>)[24, 48])
            street.Put(Woodwork.BuildStiltHut(JungleColors.Gold), -6.2f, TerraceHeight, z, yaw: -25);
        street.PutPalms(x: -5.6f, TerraceHeight, 9, 35, 60);
        street.AddFestoon(z: 12, LightString.Build);
        street.AddFestoon(z: 42, Pennants.Build);
        street.Bend(RoadLayout.RightBend.SidewaysAt);
        return street.Bake();
    }
}
