using System.Numerics;

namespace Stage;

/// <summary>What an input device reports: the state of the window, the pointer and the keys, and what happened since its last report.</summary>
/// <param name="Pointer">In pixels from the bottom left.</param>
/// <param name="Primary">Whether the left button, or a finger, is down now.</param>
/// <param name="KeysDown">Every key that is down, or was for a moment.</param>
/// <param name="Clicks">Presses of the primary button that were over, or begun anew, before this report could show them.</param>
public sealed record InputFrame(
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
    int Clicks = 0
);
