namespace Talvo.Art.Figures.Agents;

/// <summary>An agent's features and expression. Measures are radii or half widths on a head 0.28 wide.</summary>
public sealed record Face
{
    public float Jaw { get; init; } = 0.112f;
    public float Chin { get; init; } = 0.060f;
    public float Cheeks { get; init; } = 0.036f;
    public float Nose { get; init; } = 0.0185f;
    public float Neck { get; init; } = 0.060f;
    public Color Iris { get; init; } = Color.Hex("2F8FE8");

    /// <summary>The part of the eye's upper half that the lid covers.</summary>
    public float Lid { get; init; } = 0.2f;

    /// <summary>How much the outer corners of the eyes rise.</summary>
    public float EyeSlant { get; init; }
    public float Brow { get; init; } = 0.0095f;

    /// <summary>How much higher one eyebrow is than the other.</summary>
    public float BrowRaise { get; init; } = 0.012f;
    public float Mouth { get; init; } = 0.050f;

    /// <summary>How much both corners of the mouth rise.</summary>
    public float Smile { get; init; } = 0.014f;

    /// <summary>How much higher one corner of the mouth is than the other.</summary>
    public float Smirk { get; init; } = 0.014f;

    /// <summary>The height of the gap between the lips, which shows the teeth.</summary>
    public float Grin { get; init; } = 0.016f;

    /// <summary>With lipstick, the face also has full lips and long lashes.</summary>
    public Color? Lipstick { get; init; }
}
