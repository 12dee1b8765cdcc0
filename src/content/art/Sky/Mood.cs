namespace Talvo.Art.Sky;

/// <summary>
/// One look of an environment: its light, haze, colours and sky. Light may be brighter than white.
/// For a new one, pick the haze first, make the foot of the sky nearly the same colour, tint the sun towards it and the
/// light of the sky towards its opposite. Ground in the sun should be about three times as bright as in the shade.
/// </summary>
public sealed record Mood(string Name, SkyStyle Sky)
{
    public required Color SunLight { get; init; }

    /// <summary>What falls on surfaces that look up, also in the shade.</summary>
    public required Color SkyLight { get; init; }

    /// <summary>What falls on surfaces that look down.</summary>
    public required Color GroundLight { get; init; }
    public required Color Rim { get; init; }

    public required Color Fog { get; init; }

    /// <summary>Above the horizon, where houses melt into the sky.</summary>
    public required Color FogHigh { get; init; }
    public float FogNear { get; init; } = 34;
    public float FogFar { get; init; } = 170;
    public float FogMost { get; init; } = 0.80f;

    public float Saturation { get; init; } = 1.14f;
    public float Contrast { get; init; } = 1.08f;

    /// <summary>How bright windows and lamps are by themselves.</summary>
    public float Shine { get; init; } = 0.35f;

    public required Color WaterDeep { get; init; }
    public required Color WaterLight { get; init; }
    public required Color Foam { get; init; }
}
