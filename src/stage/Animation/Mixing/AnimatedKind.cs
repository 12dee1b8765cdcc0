namespace Stage;

/// <summary>How the values of an animated member are blended.</summary>
internal enum AnimatedKind
{
    Numbers,
    Rotation,

    /// <summary>Not blended: the value with the greater weight wins.</summary>
    Reference,
}
