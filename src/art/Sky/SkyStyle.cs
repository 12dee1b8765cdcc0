namespace Talvo.Art.Sky;

/// <summary>Colours of a painted sky. The sun's position is in fractions of the texture from its top left.</summary>
public sealed record SkyStyle(Color Top, Color Middle, Color Horizon, Color CloudLight, Color CloudBody, Color CloudShade)
{
    public Color Sun { get; init; } = Color.Hex("FFF3C4");
    public Vector2 SunPosition { get; init; } = new(0.62f, 0.80f);

    /// <summary>In pixels.</summary>
    public float SunRadius { get; init; } = 260;

    public bool HasStars { get; init; }
}
