namespace Stage;

/// <summary>What may be typed.</summary>
public enum TextEntryKind
{
    Any,
    WholeNumber,
    Number,
    Email,
}
