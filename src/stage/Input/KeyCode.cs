namespace Stage;

/// <summary>Keys by what stands on them.</summary>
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
