using System.Numerics;

namespace Stage;

/// <summary>The input state of the current and the previous frame, read by Pointer, Keyboard and Screen.</summary>
internal static class InputState
{
    private static readonly InputFrame Nothing = new(540, 960, 96, true, Vector2.Zero, false, false, 0, [], "", []);
    private static IInputDevice? _device;

    /// <summary>A window that has never had the focus is treated as focused.</summary>
    private static bool _hadFocus;

    /// <summary>Queued presses and releases of the primary button that have not been reported yet.</summary>
    private static int _turns;

    /// <summary>The input device's latest report; without a device, an idle window.</summary>
    public static InputFrame Now { get; private set; } = Nothing;

    public static InputFrame Before { get; private set; } = Nothing;

    /// <summary>The primary button's state as reported to the game; it changes at most once per frame.</summary>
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
