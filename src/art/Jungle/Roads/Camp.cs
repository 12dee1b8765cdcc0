/*
 * Builds a straight road whose left side opens into a level clearing between From and To, while
 * the right side keeps its stream. The left side is laid in three pieces that share these two
 * bounds, and then the tents, supplies and plants are set on the ground.
 */
using Talvo.Art.Jungle.Props;
using Talvo.Art.Jungle.Ruins;
using Talvo.Art.Modelling;
using Talvo.Art.Streets;
using Talvo.Art.Streets.Props;
using static Talvo.Art.Jungle.JungleStreet;

namespace Talvo.Art.Jungle.Roads;

/// <summary>The explorers' camp in a clearing, with tents, supplies and a radio mast.</summary>
public static class Camp
{
    private const float From = 8;
    private const float To = 60;

    public static StreetModel Build()
    {
        var street = new JungleStreet("Camp", seed: 17);
        street.AddRoad();
        street.AddLeftSide(0, From);
        street.AddClearing(From, To);
        street.AddLeftSide(To);
        street.AddRightSide();
        // Each tent brings two piles of supplies, one 6 m further on the left and one 3 m nearer
        // on the right. The tent at z = 17 has them at z = 23 and 14.
        foreach (var (z, canvas) in ((float, Color)[])[(17, Color.Hex("F08A3E")), (32, JungleColors.Jade), (50, Color.Hex("F2BC3C"))])
        {
            street.Put(Campsite.BuildTent(canvas), -4.7f, 0, z, yaw: -18);
            street.PutDetail(Campsite.BuildSupplies(), Pose.At(-3.3f, 0, z + 6));
            street.PutDetail(Campsite.BuildSupplies(), Pose.At(3.3f, 0, z - 3, yaw: 20));
        }
        street.PutDetail(Monuments.BuildFireBowl(), Pose.At(-3.6f, 0, 28, scale: 1.5f));
        street.PutFoliage(Campsite.BuildRadioMast(), Pose.At(-4.6f, 0, 45));
        street.PutDetail(Woodwork.BuildCanoe(JungleColors.Terracotta), Pose.At(5.9f, WaterLevel, 24, yaw: 10));
        // Plants on the left stand at foot 0 here, not at the terrace height, because the clearing
        // lies level with the road.
        street.AddBushes(x: -7.2f, foot: 0, From, To, spacing: 10);
        street.PutPalms(x: -7, foot: 0, 13, 27, 55);
        street.PutPalms(x: FarBank, foot: 0, 20, 46);
        street.AddFestoon(z: 12, Pennants.Build);
        street.AddFestoon(z: 38, LightString.Build);
        return street.Bake();
    }
}
