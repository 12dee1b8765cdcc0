using System.Numerics;
using System.Text;
using Raylib_cs;
using Stage;

namespace Talvo.Desktop.Input;

/// <summary>Mouse and keyboard input of the open window. The left button acts as the touch.</summary>
internal sealed class WindowInput : IInputDevice
{
    private static readonly (KeyboardKey Key, KeyCode Code)[] Keys =
    [
        (KeyboardKey.Escape, KeyCode.Escape),
        (KeyboardKey.F2, KeyCode.F2),
        (KeyboardKey.R, KeyCode.R),
        (KeyboardKey.LeftShift, KeyCode.LeftShift),
        (KeyboardKey.RightShift, KeyCode.RightShift),
        (KeyboardKey.Up, KeyCode.Up),
        (KeyboardKey.Down, KeyCode.Down),
        (KeyboardKey.Left, KeyCode.Left),
        (KeyboardKey.Right, KeyCode.Right),
        (KeyboardKey.W, KeyCode.W),
        (KeyboardKey.A, KeyCode.A),
        (KeyboardKey.S, KeyCode.S),
        (KeyboardKey.D, KeyCode.D),
        (KeyboardKey.Space, KeyCode.Space),
        (KeyboardKey.Enter, KeyCode.Return),
        (KeyboardKey.KpEnter, KeyCode.KeypadEnter),
    ];
    private static readonly (KeyboardKey Key, EditKey Edit)[] EditKeys =
    [
        (KeyboardKey.Left, EditKey.Left),
        (KeyboardKey.Right, EditKey.Right),
        (KeyboardKey.Up, EditKey.Up),
        (KeyboardKey.Down, EditKey.Down),
        (KeyboardKey.Home, EditKey.Home),
        (KeyboardKey.End, EditKey.End),
        (KeyboardKey.Backspace, EditKey.Backspace),
        (KeyboardKey.Delete, EditKey.Delete),
        (KeyboardKey.Enter, EditKey.Enter),
        (KeyboardKey.KpEnter, EditKey.Enter),
        (KeyboardKey.Escape, EditKey.Cancel),
    ];
    private readonly float _dpi = ReadDpi();
    private readonly StringBuilder _typed = new();
    private readonly List<EditKey> _edits = [];
    private readonly List<KeyboardKey> _pressed = [];
    private HashSet<KeyCode> _keys = [];
    private HashSet<KeyCode> _lastKeys = [];
    private readonly List<KeyCode> _keysPressedAgain = [];
    private readonly MouseButtonMonitor _buttonMonitor = MouseButtonMonitor.Create();

    /// <summary>Button presses and releases that the operating system has reported, but the window has not yet.</summary>
    private readonly Queue<MouseButtonMonitor.Transition> _transitions = [];
    private int _unmatchedPresses;
    private bool _wasDown;

    public InputFrame Read()
    {
        var size = new Vector2(Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        var pointer = Raylib.GetMousePosition() * size / new Vector2(Raylib.GetScreenWidth(), Raylib.GetScreenHeight());
        var isDown = Raylib.IsMouseButtonDown(MouseButton.Left);
        var clicks = CountClicks(isDown);
        var (pressedAt, releasedAt) = LocateTransitions(isDown, clicks);
        _wasDown = isDown;
        ReadPressedKeys();
        return new InputFrame(
            (int)size.X,
            (int)size.Y,
            _dpi,
            Raylib.IsWindowFocused() && !Raylib.IsWindowMinimized(),
            pointer with
            {
                Y = size.Y - pointer.Y,
            },
            isDown,
            Raylib.IsMouseButtonDown(MouseButton.Right),
            Raylib.GetMouseWheelMove(),
            ReadKeys(),
            ReadText(),
            ReadEdits(),
            clicks,
            _keysPressedAgain,
            pressedAt,
            releasedAt
        );
    }

    /// <summary>
    /// Counts clicks that began and ended between two samples. The system and the window may report the same press a frame apart, so an
    /// unmatched press is held back for one frame.
    /// </summary>
    private int CountClicks(bool isDown)
    {
        var before = _unmatchedPresses;
        _unmatchedPresses = Math.Max(-1, _unmatchedPresses + _buttonMonitor.Take(_transitions) - (isDown && !_wasDown ? 1 : 0));
        if (!Raylib.IsWindowFocused() || !Raylib.IsCursorOnScreen())
            _unmatchedPresses = 0;
        var clicks = Math.Clamp(_unmatchedPresses, 0, Math.Max(0, before));
        _unmatchedPresses -= clicks;
        return clicks;
    }

    /// <summary>Returns the positions of the press and the release that this frame reports, or null.</summary>
    private (Vector2? PressedAt, Vector2? ReleasedAt) LocateTransitions(bool isDown, int clicks)
    {
        var isReleased = clicks > 0 || _wasDown && !isDown;
        var releasedAt = isReleased && _wasDown ? Locate(isPress: false) : null;
        var pressedAt = clicks > 0 || isDown && !_wasDown ? Locate(isPress: true) : null;
        if (isReleased && !_wasDown)
            releasedAt = Locate(isPress: false);
        if (!isDown && _unmatchedPresses <= 0)
            _transitions.Clear();
        return (pressedAt, releasedAt);
    }

    /// <summary>
    /// Returns the position of the next press or release, in pixels from the bottom left of the window. Discards older transitions that
    /// the window has already reported.
    /// </summary>
    private Vector2? Locate(bool isPress)
    {
        while (_transitions.TryDequeue(out var transition))
        {
            if (transition.IsPress != isPress)
                continue;
            var position = transition.Position - Raylib.GetWindowPosition();
            return position with { Y = Raylib.GetRenderHeight() - position.Y };
        }
        return null;
    }

    /// <summary>Unlike mouse buttons, keys that were pressed and released within a frame are queued by the window.</summary>
    private void ReadPressedKeys()
    {
        _pressed.Clear();
        for (var key = Raylib.GetKeyPressed(); key != 0; key = Raylib.GetKeyPressed())
            _pressed.Add((KeyboardKey)key);
    }

    private HashSet<KeyCode> ReadKeys()
    {
        (_keys, _lastKeys) = (_lastKeys, _keys);
        _keys.Clear();
        _keysPressedAgain.Clear();
        foreach (var (key, code) in Keys)
        {
            var isPressed = _pressed.Contains(key);
            if (isPressed || Raylib.IsKeyDown(key))
                _keys.Add(code);
            if (isPressed && _lastKeys.Contains(code))
                _keysPressedAgain.Add(code);
        }
        return _keys;
    }

    /// <summary>Pasted text counts as typed.</summary>
    private string ReadText()
    {
        _typed.Clear();
        for (var codePoint = Raylib.GetCharPressed(); codePoint != 0; codePoint = Raylib.GetCharPressed())
            _typed.Append(new Rune(codePoint));
        if (_pressed.Contains(KeyboardKey.V) && (IsControlDown || IsCommandDown))
            _typed.Append(Raylib.GetClipboardText_());
        return _typed.ToString();
    }

    private static bool IsControlDown => Raylib.IsKeyDown(KeyboardKey.LeftControl) || Raylib.IsKeyDown(KeyboardKey.RightControl);

    private static bool IsCommandDown => Raylib.IsKeyDown(KeyboardKey.LeftSuper) || Raylib.IsKeyDown(KeyboardKey.RightSuper);

    private List<EditKey> ReadEdits()
    {
        _edits.Clear();
        foreach (var (key, edit) in EditKeys)
            if (_pressed.Contains(key) || Raylib.IsKeyPressedRepeat(key))
                _edits.Add(edit == EditKey.Enter && IsControlDown ? EditKey.Submit : edit);
        return _edits;
    }

    /// <summary>Returns 0 if the monitor does not report its physical size.</summary>
    private static float ReadDpi()
    {
        var display = Raylib.GetCurrentMonitor();
        var millimetres = Raylib.GetMonitorPhysicalWidth(display);
        // On macOS, the monitor's width is in points, like the window's.
        var pixels = Raylib.GetMonitorWidth(display) * Raylib.GetRenderWidth() / Raylib.GetScreenWidth();
        return millimetres > 0 ? pixels * 25.4f / millimetres : 0;
    }
}
