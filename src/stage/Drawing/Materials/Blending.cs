namespace Stage;

/// <summary>Blend mode of a shader pass. Only <see cref="None"/> writes depth.</summary>
public enum Blending
{
    None,

    /// <summary>Standard alpha blending.</summary>
    Alpha,

    /// <summary>Adds the colour, multiplied by its alpha.</summary>
    Additive,
}
