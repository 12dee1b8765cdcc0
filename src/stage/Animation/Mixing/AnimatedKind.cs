namespace Stage;

/// <summary>How values of a member are mixed.</summary>
internal enum AnimatedKind
{
    Numbers,
    Rotation,

    /// <summary>Not at all: the one with more weight is taken.</summary>
    Reference,
}
