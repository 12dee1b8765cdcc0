namespace Stage;

/// <summary>Restricts the characters that can be typed.</summary>
public enum TextEntryKind
{
    Any,
    WholeNumber,
    Number,
    Email,
}
