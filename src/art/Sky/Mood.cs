namespace Talvo.Art.Sky;

/// <summary>
/// Lighting, fog, colour grading and sky of an environment. Light colours may exceed 1. For a new mood, pick the fog colour first, make the
/// horizon nearly the same, and tint the sun towards it and the sky light towards its complement. Sunlit ground should be about three times
/// as bright as shaded ground.
/// </summary>
public sealed record Mood(string Name, SkyStyle Sky)
{
    /// <summary>The <see cref="PaneColor"/> for a blue sky.</summary>
    public static readonly Color BlueSky = new(0.10f, 0.33f, 0.68f, 0.9f);

    public required Color SunLight { get; init; }

    /// <summary>Ambient light on upward-facing surfaces.</summary>
    public required Color SkyLight { get; init; }

    /// <summary>Ambient light on downward-facing surfaces.</summary>
    public required Color GroundLight { get; init; }
    public required Color Rim { get; init; }

    public required Color Fog { get; init; }

    /// <summary>Fog colour above the horizon.</summary>
    public required Color FogHigh { get; init; }
    public float FogNear { get; init; } = 34;
    public float FogFar { get; init; } = 170;
    public float FogMax { get; init; } = 0.80f;

    public float Saturation { get; init; } = 1.14f;
    public float Contrast { get; init; } = 1.08f;

    /// <summary>Emission strength of windows and lamps.</summary>
    public float Emission { get; init; } = 0.35f;

    /// <summary>
    /// Linear colour of the sky's reflection in windows by day. Its alpha is the share of the window's own light that the reflection
    /// replaces.
    /// </summary>
    public Color PaneColor { get; init; }

    public required Color WaterDeep { get; init; }
    public required Color WaterLight { get; init; }

    /// <summary>Alpha is the opacity.</summary>
    public required Color Foam { get; init; }
}
