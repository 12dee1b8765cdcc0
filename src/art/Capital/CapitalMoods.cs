/*
 * Defines the capital's two moods, each a sky with matching light, fog and water colours, and
 * lists them in All for code that needs the whole set.
 */
using Talvo.Art.Sky;

namespace Talvo.Art.Capital;

public static class CapitalMoods
{
    /// <summary>
    /// The six sky colours are positional, in the order that Noon spells out by name: top, middle,
    /// horizon, then cloud light, body and shade. Swapping two would still compile.
    /// </summary>
    public static readonly Mood Dusk = new(
        "Capital dusk",
        new(Color.Hex("4A55B8"), Color.Hex("C77CC4"), Color.Hex("FFCB94"), Color.Hex("FFE9D6"), Color.Hex("FFBFC0"), Color.Hex("B07CC8"))
        {
            Sun = Color.Hex("FFF0B8"),
            SunPosition = new(0.50f, 0.70f),
            SunRadius = 460,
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
        WaterDeep = Color.Hex("2C2F86"),
        WaterLight = Color.Hex("6C5CC4"),
        Foam = Color.Hex("D8B4F0").Fade(0.35f),
    };

    /// <summary>
    /// Sets no sun, FogNear or FogFar, unlike Dusk, so those keep the defaults of their types.
    /// </summary>
    public static readonly Mood Noon = new(
        "Capital noon",
        new(
            Top: Color.Hex("2478E0"),
            Middle: Color.Hex("62B8F5"),
            Horizon: Color.Hex("D6EEFA"),
            CloudLight: Color.White,
            CloudBody: Color.Hex("EAF2FC"),
            CloudShade: Color.Hex("B0C4EE")
        )
    )
    {
        SunLight = new(1.40f, 1.24f, 0.94f),
        SkyLight = new(0.52f, 0.56f, 0.92f),
        GroundLight = new(0.60f, 0.56f, 0.52f),
        Rim = new(0.7f, 0.9f, 1.1f),
        Fog = Color.Hex("C4E2F8"),
        FogHigh = Color.Hex("7CC0F5"),
        FogMax = 0.68f,
        PaneColor = Mood.BlueSky,
        WaterDeep = Color.Hex("2478C8"),
        WaterLight = Color.Hex("5CC4E8"),
        Foam = Color.Hex("F0FAFF"),
    };

    /// <summary>
    /// Must stay below both moods, because static fields are initialised in textual order and the
    /// list would otherwise capture unset values.
    /// </summary>
    public static readonly IReadOnlyList<Mood> All = [Dusk, Noon];
}
