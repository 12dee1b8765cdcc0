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
        var street = WithBothSides("GuardianAvenue", seed: 19);
        foreach (var z in (ReadOnlySpan<float>)[12, 28, 44, 60])
        {
            street.Put(Monuments.BuildHead(), Pose.At(-5.2f, TerraceHeight, z, yaw: -22, scale: 1.35f));
            street.Put(Monuments.BuildHead(), Pose.At(4.7f, WaterLevel, z - 3, yaw: 22, scale: 1.35f));
        }
        street.PutGiantTree(x: -6.6f, TerraceHeight, z: 36, JungleColors.PinkCrown);
        street.PutPalms(x: -5.8f, TerraceHeight, 19, 52);
        street.PutPalms(x: FarBank, foot: 0, 33);
        street.PutBraziers(x: -2.95f, 20, 52);
        street.AddLiana(z: 14);
        street.AddLiana(z: 54);
        return street.Bake();
    }
}
