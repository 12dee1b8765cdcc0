namespace Stage;

/// <summary>The colour channel of a letter sheet that holds a letter.</summary>
internal enum LetterPlane
{
    Normal,
    Bold,

    /// <summary>What the font came without, in both weights.</summary>
    Added,
}
