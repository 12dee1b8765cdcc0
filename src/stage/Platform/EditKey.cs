namespace Stage;

/// <summary>Text editing keys other than characters.</summary>
public enum EditKey
{
    Left,
    Right,
    Home,
    End,
    Backspace,
    Delete,
    Enter,

    /// <summary>Ctrl+Enter.</summary>
    Submit,
    Cancel,
}
