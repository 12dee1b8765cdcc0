using System.Numerics;

namespace Stage;

/// <summary>
/// The mouse, whose left button is the touch, or a finger. Places are pixels from the bottom left.
/// A press and its release never fall into one frame: a fast release shows in the next.
/// </summary>
public static class Pointer
{
    private static readonly Touch[] OneTouch = new Touch[1];

    public static Vector2 Position => InputState.Now.Pointer;
    public static bool WentDown => InputState.IsDown && !InputState.WasDown;
    public static bool IsDown => InputState.IsDown;
    public static bool WentUp => !InputState.IsDown && InputState.WasDown;
    public static bool SecondaryWentDown => InputState.Now.Secondary && !InputState.Before.Secondary;
    public static bool SecondaryWentUp => !InputState.Now.Secondary && InputState.Before.Secondary;
    public static float Wheel => InputState.Now.Wheel;

    /// <summary>The ended touch is still listed in its frame.</summary>
    public static IReadOnlyList<Touch> Touches
    {
        get
        {
            if (!IsDown && !WentUp)
                return [];
            OneTouch[0] = new(Phase, Position);
            return OneTouch;
        }
    }

    private static TouchPhase Phase =>
        WentDown ? TouchPhase.Began
        : WentUp ? TouchPhase.Ended
        : InputState.Now.Pointer == InputState.Before.Pointer ? TouchPhase.Stationary
        : TouchPhase.Moved;
}
