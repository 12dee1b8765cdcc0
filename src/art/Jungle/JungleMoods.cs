/*
 * Defines the jungle's two lighting moods as shared, ready-made values: sky colours first, then
 * light, fog, grading and water. Properties that a mood leaves out keep the defaults of Mood, so
 * the two don't set the same list.
 */
using Talvo.Art.Sky;

namespace Talvo.Art.Jungle;

public static class JungleMoods
{
    public static readonly Mood Morning = new(
        "Jungle morning",
        new(Color.Hex("2F9BD6"), Color.Hex("86D8D2"), Color.Hex("FBF3BE"), Color.Hex("FFFFFF"), Color.Hex("F2FAE0"), Color.Hex("A9D8C0"))
    )
    {
        SunLight = new(1.58f, 1.38f, 0.78f),
        SkyLight = new(0.46f, 0.66f, 0.86f),
        GroundLight = new(0.46f, 0.52f, 0.32f),
        Rim = new(0.9f, 1.3f, 0.8f),
        Fog = Color.Hex("E6F3B8"),
        FogHigh = Color.Hex("9FDDBE"),
        FogNear = 26,
        FogFar = 175,
        FogMax = 0.76f,
        Saturation = 1.12f,
        WaterDeep = Color.Hex("1E8F86"),
        WaterLight = Color.Hex("5ED6B0"),
        Foam = Color.Hex("F4FFE6"),
    };

    public static readonly Mood Moonlight = new(
        "Jungle moonlight",
        new(Color.Hex("101A52"), Color.Hex("1D4C96"), Color.Hex("4FB0C4"), Color.Hex("A8DCF0"), Color.Hex("5C94CC"), Color.Hex("2C5498"))
        {
            Sun = Color.Hex("DFFBFF"),
            SunPosition = new(0.56f, 0.42f),
            SunRadius = 150,
            HasStars = true,
        }
    )
    {
        // Blue outweighs red here, the reverse of the morning's sun. Components may exceed 1, so
        // these are light strengths rather than hex colours.
        SunLight = new(0.50f, 0.82f, 1.22f),
        SkyLight = new(0.24f, 0.38f, 0.80f),
        GroundLight = new(0.30f, 0.26f, 0.42f),
        Rim = new(0.6f, 1.4f, 1.7f),
        Fog = Color.Hex("3C92B4"),
        FogHigh = Color.Hex("245A9E"),
        FogNear = 22,
        FogFar = 160,
        Saturation = 1.16f,
        Contrast = 1.12f,
        Emission = 2.2f,
        WaterDeep = Color.Hex("0F4878"),
        WaterLight = Color.Hex("2AA8C0"),
        Foam = Color.Hex("C8FFF6"),
    };

    /// <summary>
    /// Must stay below both moods: static fields are initialised in textual order, so placed above
    /// them the list would hold nulls.
    /// </summary>
    public static readonly IReadOnlyList<Mood> All = [Morning, Moonlight];
}
