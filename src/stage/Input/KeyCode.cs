namespace Stage;

/// <summary>Keys, identified by their label.</summary>
public enum KeyCode
{
    Escape,
    F2,
    R,
    LeftShift,
    RightShift,
    Up,
    Down,
    Left,
    Right,
    W,
    A,
    S,
    D,
    Space,
    Return,
    KeypadEnter,
}
