using Talvo.Art.Sky;

namespace Talvo.Art.Capital;

/// <summary>The capital's moods.</summary>
public static class CapitalMoods
{
    public static readonly Mood Dusk = new(
        "Capital dusk",
        new(Color.Hex("4A55B8"), Color.Hex("C77CC4"), Color.Hex("FFCB94"), Color.Hex("FFE9D6"), Color.Hex("FFBFC0"), Color.Hex("B07CC8"))
        {
            Sun = Color.Hex("FFEFC2"),
            SunPosition = new(0.56f, 0.78f),
            SunRadius = 340,
        }
    )
    {
        SunLight = new(1.62f, 1.06f, 0.74f),
        SkyLight = new(0.62f, 0.52f, 0.88f),
        GroundLight = new(0.70f, 0.48f, 0.52f),
        Rim = new(1.3f, 0.85f, 0.8f),
        Fog = Color.Hex("FFC2A2"),
        FogHigh = Color.Hex("E79AC0"),
        FogNear = 26,
        FogFar = 165,
        FogMax = 0.74f,
        WaterDeep = Color.Hex("5A6BC0"),
        WaterLight = Color.Hex("E59AB8"),
        Foam = Color.Hex("FFF0E0"),
    };

    public static readonly IReadOnlyList<Mood> All = [Dusk];
}
