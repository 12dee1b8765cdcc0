namespace Stage;

/// <summary>How a pass mixes with what is already in the picture. All but the first write no depth.</summary>
public enum Blending
{
    None,

    /// <summary>Covers by its alpha.</summary>
    Alpha,

    /// <summary>Adds light, scaled by its alpha.</summary>
    Additive,
}
