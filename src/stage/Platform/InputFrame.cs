using System.Numerics;

namespace Stage;

/// <summary>One input report: the state of the window, pointer and keys, and the events since the previous report.</summary>
/// <param name="Pointer">In pixels from the bottom left.</param>
/// <param name="Primary">Whether the left button or a finger is down now.</param>
/// <param name="KeysDown">Every key that is down, or was pressed since the previous report.</param>
/// <param name="Clicks">Complete press-release pairs since the previous report that the button state does not show.</param>
/// <param name="KeysPressedAgain">Keys that were down in the previous report and have since been released and pressed again.</param>
/// <param name="PressedAt">The exact position of a press in this report, if the device knows it.</param>
/// <param name="ReleasedAt">The exact position of a release in this report, if the device knows it.</param>
public readonly record struct InputFrame(
    int Width,
    int Height,
    float Dpi,
    bool HasFocus,
    Vector2 Pointer,
    bool Primary,
    bool Secondary,
    float Wheel,
    IReadOnlyCollection<KeyCode> KeysDown,
    string TypedText,
    IReadOnlyList<EditKey> EditKeys,
    int Clicks = 0,
    IReadOnlyCollection<KeyCode>? KeysPressedAgain = null,
    Vector2? PressedAt = null,
    Vector2? ReleasedAt = null
);
