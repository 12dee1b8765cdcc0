namespace Talvo.Art.Figures.Agents;

/// <summary>An agent's features and expression. Measures are radii or half widths on a head 0.28 wide.</summary>
public sealed record Face
{
    /// <summary>A narrow jaw, a small nose, fine brows and lipstick.</summary>
    public static readonly Face Delicate = new()
    {
        Jaw = 0.092f,
        Chin = 0.026f,
        Cheeks = 0.034f,
        Nose = 0.0125f,
        Neck = 0.048f,
        Iris = Color.Hex("2FBF71"),
        EyeSlant = 0.005f,
        Brow = 0.0055f,
        BrowRaise = 0.008f,
        Mouth = 0.035f,
        Smile = 0.008f,
        Smirk = 0.008f,
        Grin = 0,
        Lipstick = Color.Hex("D42A55"),
    };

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

    /// <summary>How far the inner ends of the eyebrows lie below their highest point; more looks more determined.</summary>
    public float Frown { get; init; } = 0.011f;

    /// <summary>How much higher one eyebrow is than the other.</summary>
    public float BrowRaise { get; init; } = 0.012f;
    public float Mouth { get; init; } = 0.050f;

    /// <summary>How much both corners of the mouth rise.</summary>
    public float Smile { get; init; } = 0.014f;

    /// <summary>How much higher one corner of the mouth is than the other.</summary>
    public float Smirk { get; init; } = 0.014f;

    /// <summary>The height of the gap between the lips, which shows the teeth.</summary>
    public float Grin { get; init; } = 0.016f;

    /// <summary>Returns a copy with raised inner eyebrows and the corners of the closed mouth turned down.</summary>
    public Face Disappointed() => this with { Frown = -0.006f, BrowRaise = 0, Smile = -0.016f, Smirk = 0, Grin = 0 };

    /// <summary>With lipstick, the face also has full lips and long lashes.</summary>
    public Color? Lipstick { get; init; }
}
