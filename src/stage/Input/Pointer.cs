using System.Numerics;

namespace Stage;

/// <summary>
/// The mouse or a finger; the left button acts as the touch. Positions are pixels from the bottom left. A press and its release are never
/// reported in the same frame.
/// </summary>
public static class Pointer
{
    private static readonly Touch[] OneTouch = new Touch[1];

    public static Vector2 Position => InputState.Current.Pointer;
    public static bool WentDown => InputState.IsDown && !InputState.WasDown;
    public static bool IsDown => InputState.IsDown;
    public static bool WentUp => !InputState.IsDown && InputState.WasDown;
    public static bool SecondaryWentDown => InputState.Current.Secondary && !InputState.Previous.Secondary;
    public static bool SecondaryWentUp => !InputState.Current.Secondary && InputState.Previous.Secondary;
    public static float Wheel => InputState.Current.Wheel;

    /// <summary>
    /// A touch is still listed in the frame in which it ends. It begins and ends at the exact positions if the input device knows them, so that
    /// a swipe shorter than a frame is complete.
    /// </summary>
    public static IReadOnlyList<Touch> Touches
    {
        get
        {
            if (!IsDown && !WentUp)
                return [];
            OneTouch[0] = new(Phase, TouchPosition);
            return OneTouch;
        }
    }

    /// <summary>If the device reports a press and a release in the same frame, the later one takes effect in the next frame.</summary>
    private static Vector2 TouchPosition =>
        (
            WentDown ? InputState.Current.PressedAt ?? InputState.Previous.PressedAt
            : WentUp ? InputState.Current.ReleasedAt ?? InputState.Previous.ReleasedAt
            : null
        ) ?? Position;

    private static TouchPhase Phase =>
        WentDown ? TouchPhase.Began
        : WentUp ? TouchPhase.Ended
        : InputState.Current.Pointer == InputState.Previous.Pointer ? TouchPhase.Stationary
        : TouchPhase.Moved;
}
