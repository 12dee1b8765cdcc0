using Talvo.Art.Jungle.Props;
using Talvo.Art.Jungle.Ruins;
using Talvo.Art.Modelling;
using Talvo.Art.Streets;
using static Talvo.Art.Jungle.JungleStreet;

namespace Talvo.Art.Jungle.Roads;

/// <summary>The first road of a run: the agent's floatplane lies on the stream before a gate. The road is open behind the runner.</summary>
public static class Trailhead
{
    public static StreetModel Build()
    {
        const float behind = RoadLayout.StartRoadFrom;
        var street = new JungleStreet("Trailhead", seed: 3);
        street.AddRoad(behind);
        street.AddLeftSide(behind);
        street.AddRightSide(behind);
        street.Put(Campsite.BuildFloatplane(), Pose.At(6.6f, WaterLevel, 27, yaw: 24));
        street.Put(Monuments.BuildGreatGate(), 0, 0, 38);
        street.PutPalms(x: -5.6f, TerraceHeight, 14, 27, 54);
        street.PutPalms(x: 4.3f, foot: 0, 50);
        street.PutBraziers(x: -2.95f, 8, 16);
        return street.Bake();
    }
}
