using System.Numerics;

namespace Stage;

/// <summary>What the player's hands did up to this frame; Pointer, Keyboard and Screen read it.</summary>
internal static class InputState
{
    private static readonly InputFrame Nothing = new(540, 960, 96, true, Vector2.Zero, false, false, 0, [], "", []);
    private static IInputDevice? _device;

    /// <summary>A window that never had the focus counts as having it.</summary>
    private static bool _hadFocus;

    /// <summary>Presses and releases of the primary button that the game has not seen yet.</summary>
    private static int _turns;

    /// <summary>The last report of the device. Without one, a window in which nothing happens.</summary>
    public static InputFrame Now { get; private set; } = Nothing;

    public static InputFrame Before { get; private set; } = Nothing;

    /// <summary>The primary button as the game sees it: it changes once a frame at most.</summary>
    public static bool IsDown { get; private set; }

    public static bool WasDown { get; private set; }

    public static void Start(StageOptions options)
    {
        _device = options.Input;
        Now = Before = Nothing;
        _turns = 0;
        TextEntry.Start();
        IsDown = WasDown = _hadFocus = false;
    }

    /// <summary>Step 1 of a frame.</summary>
    public static void Advance()
    {
        Before = Now;
        if (_device != null)
            Now = _device.Read();
        TextEntry.Take(Now);

        _turns += 2 * Now.Clicks + (Now.Primary == Before.Primary ? 0 : 1);
        WasDown = IsDown;
        if (_turns > 0)
        {
            IsDown = !IsDown;
            _turns--;
        }

        _hadFocus |= Now.HasFocus;
        var hasFocus = Now.HasFocus || !_hadFocus;
        if (hasFocus == ScriptWorld.HasFocus)
            return;
        ScriptWorld.ChangeFocus(hasFocus);
        Preferences.Save();
    }

    public static void Stop() => _device = null;
}
