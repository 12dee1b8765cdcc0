/*
 * Builds a road between two rows of stone heads, one on the terrace and one in the stream. The
 * places are listed once and used twice: as clearings of the street and as positions of the heads.
 * A head that moves thus takes its clearing along.
 */
using Talvo.Art.Jungle.Ruins;
using Talvo.Art.Modelling;
using Talvo.Art.Streets;
using static Talvo.Art.Jungle.JungleStreet;

namespace Talvo.Art.Jungle.Roads;

/// <summary>Stone heads watch the road from both sides.</summary>
public static class GuardianAvenue
{
    public static StreetModel Build()
    {
        // Y holds the position along the road, not a height. Heads are 16 m apart in both rows,
        // and those in the stream come 3 m earlier.
        Vector2[] onTerrace = [new(-6.1f, 12), new(-6.1f, 28), new(-6.1f, 44), new(-6.1f, 60)];
        Vector2[] inStream = [new(6.6f, 9), new(6.6f, 25), new(6.6f, 41), new(6.6f, 57)];
        // The clearings are set on creation, before the sides are added.
        var street = new JungleStreet("GuardianAvenue", seed: 19) { Clearings = [.. onTerrace, .. inStream] };
        street.AddRoad();
        street.AddLeftSide();
        street.AddRightSide();
        foreach (var place in onTerrace)
            street.Put(Monuments.BuildHead(), Pose.At(place.X, TerraceHeight, place.Y, yaw: -15, scale: 1.2f));
        // These heads stand 0.3 below the surface, so the water closes around their bases.
        foreach (var place in inStream)
            street.Put(Monuments.BuildHead(), Pose.At(place.X, WaterLevel - 0.3f, place.Y, yaw: 12, scale: 1.35f));
        // The tree stands halfway between the heads at z = 28 and 44.
        street.PutGiantTree(x: -6.6f, TerraceHeight, z: 36, JungleColors.PinkCrown);
        street.PutPalms(x: -5.8f, TerraceHeight, 19, 52);
        street.PutPalms(x: FarBank, foot: 0, 33);
        street.PutBraziers(x: -2.95f, 20, 52);
        street.AddLiana(z: 14);
        street.AddLiana(z: 54);
        return street.Bake();
    }
}
