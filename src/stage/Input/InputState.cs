using System.Numerics;

namespace Stage;

/// <summary>The input state of the current and the previous frame, read by Pointer, Keyboard and Screen.</summary>
internal static class InputState
{
    private static readonly InputFrame Idle = new(540, 960, 96, true, Vector2.Zero, false, false, 0, [], "", []);
    private static IInputDevice? _device;

    /// <summary>A window that has never had the focus is treated as focused.</summary>
    private static bool _hadFocus;

    /// <summary>Queued presses and releases of the primary button that have not been reported yet.</summary>
    private static int _pendingTransitions;

    /// <summary>The input device's latest report; without a device, an idle window.</summary>
    public static InputFrame Current { get; private set; } = Idle;

    public static InputFrame Previous { get; private set; } = Idle;

    /// <summary>The primary button's state as reported to the game; it changes at most once per frame.</summary>
    public static bool IsDown { get; private set; }

    public static bool WasDown { get; private set; }

    public static void Start(StageOptions options)
    {
        _device = options.Input;
        Current = Previous = Idle;
        _pendingTransitions = 0;
        TextEntry.Start();
        IsDown = WasDown = _hadFocus = false;
    }

    /// <summary>Step 1 of a frame.</summary>
    public static void Advance()
    {
        Previous = Current;
        if (_device != null)
            Current = _device.Read();
        TextEntry.Update(Current);

        _pendingTransitions += 2 * Current.Clicks + (Current.Primary == Previous.Primary ? 0 : 1);
        WasDown = IsDown;
        if (_pendingTransitions > 0)
        {
            IsDown = !IsDown;
            _pendingTransitions--;
        }

        _hadFocus |= Current.HasFocus;
        var hasFocus = Current.HasFocus || !_hadFocus;
        if (hasFocus == ScriptWorld.HasFocus)
            return;
        ScriptWorld.ChangeFocus(hasFocus);
        Preferences.Save();
    }

    public static void Stop() => _device = null;
}
