using Talvo.Art.Sky;

namespace Talvo.Art.Jungle;

/// <summary>The jungle's moods.</summary>
public static class JungleMoods
{
    public static readonly Mood Morning = new(
        "Jungle morning",
        new(Color.Hex("2F9BD6"), Color.Hex("86D8D2"), Color.Hex("FBF3BE"), Color.Hex("FFFFFF"), Color.Hex("F2FAE0"), Color.Hex("A9D8C0"))
    )
    {
        SunLight = new(1.62f, 1.42f, 0.84f),
        SkyLight = new(0.44f, 0.66f, 0.64f),
        GroundLight = new(0.46f, 0.52f, 0.32f),
        Rim = new(0.9f, 1.3f, 0.8f),
        Fog = Color.Hex("E6F3B8"),
        FogHigh = Color.Hex("9FDDBE"),
        FogNear = 20,
        FogFar = 135,
        FogMax = 0.84f,
        Saturation = 1.12f,
        WaterDeep = Color.Hex("1E8F86"),
        WaterLight = Color.Hex("5ED6B0"),
        Foam = Color.Hex("F4FFE6"),
    };

    public static readonly IReadOnlyList<Mood> All = [Morning];
}
