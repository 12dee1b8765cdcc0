namespace Stage;

/// <summary>Keys that change a text in another way than by typing.</summary>
public enum EditKey
{
    Left,
    Right,
    Home,
    End,
    Backspace,
    Delete,
    Enter,

    /// <summary>Enter together with Ctrl.</summary>
    Submit,
    Cancel,
}
