/*
 * Defines the four moods of the lagoon as shared, ready-made values and lists them in All. Each
 * mood combines a sky, built from six colours and optional sun settings, with light, fog, water
 * and grading values for the scene. A property that a mood leaves out keeps the default of its
 * type, so a changed default reaches the moods that don't set it. Lights are given as plain
 * numbers because they may exceed 1, which a hex colour can't express.
 */
using Talvo.Art.Sky;

namespace Talvo.Art.Lagoon;

public static class LagoonMoods
{
    /// <summary>
    /// Sets no sun, fog distances, emission, saturation or contrast, so the defaults apply to
    /// these.
    /// </summary>
    public static readonly Mood Noon = new(
        "Noon",
        new(Color.Hex("1E7FE0"), Color.Hex("58BDF2"), Color.Hex("C9F0F0"), Color.Hex("FFFFFF"), Color.Hex("E4F1FB"), Color.Hex("A9CBEA"))
    )
    {
        SunLight = new(1.62f, 1.36f, 0.98f),
        SkyLight = new(0.50f, 0.49f, 0.90f),
        GroundLight = new(0.66f, 0.48f, 0.46f),
        Rim = new(0.7f, 0.9f, 1.1f),
        Fog = Color.Hex("B4E6F4"),
        FogHigh = Color.Hex("6CC3F3"),
        PaneColor = Mood.BlueSky,
        WaterDeep = Color.Hex("1C86A6"),
        WaterLight = Color.Hex("3FC6C8"),
        Foam = Color.Hex("E9FFFA"),
    };

    /// <summary>
    /// Warm light comes from a red part about three times the blue one (1.70 to 0.56), against
    /// bluish light from the sky.
    /// </summary>
    public static readonly Mood Evening = new(
        "Evening",
        new(Color.Hex("4B43A6"), Color.Hex("E0719E"), Color.Hex("FFC47C"), Color.Hex("FFE3CC"), Color.Hex("FFB3B0"), Color.Hex("A86CC0"))
        {
            Sun = Color.Hex("FFF0B8"),
            SunPosition = new(0.52f, 0.74f),
            SunRadius = 420,
        }
    )
    {
        SunLight = new(1.70f, 0.98f, 0.56f),
        SkyLight = new(0.56f, 0.44f, 0.82f),
        GroundLight = new(0.74f, 0.44f, 0.42f),
        Rim = new(1.3f, 0.8f, 0.7f),
        Fog = Color.Hex("FFBE8C"),
        FogHigh = Color.Hex("E88AAE"),
        FogNear = 28,
        FogFar = 165,
        Emission = 1.2f,
        WaterDeep = Color.Hex("3450B8"),
        WaterLight = Color.Hex("8E86E6"),
        Foam = Color.Hex("E2CCFF").Fade(0.55f),
    };

    /// <summary>
    /// The sun settings serve as a small, pale disc here, with a radius of 130 against 420 in the
    /// evening. Emission is the highest of the four moods, at 2.6.
    /// </summary>
    public static readonly Mood Night = new(
        "Night",
        new(Color.Hex("0B1240"), Color.Hex("20398A"), Color.Hex("5C7CD0"), Color.Hex("8FA8E8"), Color.Hex("5A74C4"), Color.Hex("2E4292"))
        {
            Sun = Color.Hex("CFE0FF"),
            SunPosition = new(0.60f, 0.42f),
            SunRadius = 130,
            HasStars = true,
        }
    )
    {
        SunLight = new(0.42f, 0.56f, 1.02f),
        SkyLight = new(0.24f, 0.30f, 0.66f),
        GroundLight = new(0.30f, 0.24f, 0.42f),
        Rim = new(0.7f, 1, 1.9f),
        Fog = Color.Hex("4E68C4"),
        FogHigh = Color.Hex("2C4298"),
        FogNear = 24,
        FogFar = 150,
        Saturation = 1.16f,
        Contrast = 1.12f,
        Emission = 2.6f,
        WaterDeep = Color.Hex("14306E"),
        WaterLight = Color.Hex("3868C0"),
        Foam = Color.Hex("D4E6FF"),
    };

    /// <summary>
    /// Fog builds up over a short range, from 18 to 72, where Night spans 24 to 150. This mood also
    /// sets FogMax.
    /// </summary>
    public static readonly Mood Mist = new(
        "Mist",
        new(Color.Hex("A9C6D2"), Color.Hex("C9DDE2"), Color.Hex("E6F0EE"), Color.Hex("FFFFFF"), Color.Hex("EAF2F4"), Color.Hex("C4D6DE"))
        {
            Sun = Color.White,
            SunPosition = new(0.58f, 0.66f),
            SunRadius = 320,
        }
    )
    {
        SunLight = new(1.05f, 1.06f, 1.02f),
        SkyLight = new(0.62f, 0.74f, 0.80f),
        GroundLight = new(0.56f, 0.54f, 0.54f),
        Rim = new(0.8f, 0.9f, 1),
        Fog = Color.Hex("DCE9EA"),
        FogHigh = Color.Hex("BFD6DE"),
        FogNear = 18,
        FogFar = 72,
        FogMax = 0.97f,
        Saturation = 0.98f,
        Contrast = 1.05f,
        Emission = 1.4f,
        WaterDeep = Color.Hex("4E8C9A"),
        WaterLight = Color.Hex("9CCAC8"),
        Foam = Color.Hex("F6FFFF"),
    };

    /// <summary>
    /// Must stay below the moods: static fields are initialised in textual order, so a list placed
    /// higher would pick up values that are not set yet.
    /// </summary>
    public static readonly IReadOnlyList<Mood> All = [Noon, Evening, Night, Mist];
}
