namespace Stage;

/// <summary>Text editing keys other than characters.</summary>
public enum EditKey
{
    Left,
    Right,
    Up,
    Down,
    Home,
    End,
    Backspace,
    Delete,
    Enter,

    /// <summary>Ctrl+Enter.</summary>
    Submit,
    Cancel,
}
