namespace Talvo.Art.Pigeons;

/// <summary>The plumage and build of a pigeon.</summary>
/// <param name="Tips">The colour of the wing tips and the tail.</param>
public sealed record PigeonLook(Color Back, Color Belly, Color Neck, Color Tips)
{
    /// <summary>Scales the width and height of the trunk.</summary>
    public float Girth { get; init; } = 1;
    public float EyeSize { get; init; } = 1;

    /// <summary>The tail's length in metres.</summary>
    public float TailLength { get; init; } = 0.24f;

    /// <summary>Adds slanted brows.</summary>
    public bool IsFierce { get; init; }
}
