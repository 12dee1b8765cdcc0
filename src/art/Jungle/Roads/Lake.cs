/*
 * Builds a road whose right side widens into a lake between From and To. The right side is laid in
 * three pieces that meet at these bounds, the middle one with a far shore of its own, and the
 * temple, boat, lilies and balloons are then placed over the water.
 */
using Talvo.Art.Jungle.Props;
using Talvo.Art.Modelling;
using Talvo.Art.Streets;
using Talvo.Art.Streets.Props;
using static Talvo.Art.Jungle.JungleStreet;

namespace Talvo.Art.Jungle.Roads;

/// <summary>The stream widens into a lake with an island temple and balloons. The open sky suits flights.</summary>
public static class Lake
{
    private const float From = 10;
    private const float To = 62;
    private const float FarShore = 26;

    public static StreetModel Build()
    {
        var street = new JungleStreet("Lake", seed: 83);
        street.AddRoad();
        street.AddLeftSide();
        street.AddRightSide(0, From);
        street.AddRightSide(From, To, FarShore);
        street.AddRightSide(To);
        // Closes the end of the lake, where the shore jumps back to the usual bank. The right end
        // keeps the trees as far behind the wide shore as they otherwise are behind the far bank.
        street.AddForestAcross(RightForest, FarShore + RightForest - FarBank + ForestDepth, foot: 0, To);
        street.PutPyramid(new(HalfWidth: 5, Tiers: 5, TierHeight: 1.6f), 11.5f, WaterLevel - 0.2f, 50);
        // The lilies stop at z = 44, just before the pyramid, whose front is at 50 - 5 = 45.
        street.AddWaterLilies(NearBank + 1.2f, FarBank, From, to: 44, spacing: 3);
        street.PutDetail(Woodwork.BuildCanoe(JungleColors.Gold), Pose.At(7.5f, WaterLevel, 30, yaw: 35));
        street.PutPalms(x: -6, TerraceHeight, 10, 27, 44, 60);
        // The index picks the colour, so there must be at least as many blossoms as balloons.
        foreach (var (i, center) in ((Vector3[])[new(5.4f, 9.5f, 26), new(-3.6f, 12, 40), new(4.6f, 12.5f, 54)]).Index())
            street.Put(Balloon.Build(JungleColors.Blossoms[i]), center.X, center.Y, center.Z);
        return street.Bake();
    }
}
