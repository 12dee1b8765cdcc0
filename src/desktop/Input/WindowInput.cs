using System.Numerics;
using System.Text;
using Raylib_cs;
using Stage;

namespace Talvo.Desktop.Input;

/// <summary>Mouse and keys of the window, which is open by now. The left button is the touch.</summary>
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
    private HashSet<KeyCode> _keys = [];
    private HashSet<KeyCode> _lastKeys = [];
    private bool _wasDown;

    public InputFrame Read()
    {
        var size = new Vector2(Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        var pointer = Raylib.GetMousePosition() * size / new Vector2(Raylib.GetScreenWidth(), Raylib.GetScreenHeight());
        var isDown = Raylib.IsMouseButtonDown(MouseButton.Left);
        var clicks = isDown || _wasDown || !WasTapped() ? 0 : 1;
        _wasDown = isDown;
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
            clicks
        );
    }

    /// <summary>The window forgets a button that was pressed and released between two frames; only its gestures still know.</summary>
    private static bool WasTapped() => Raylib.GetGestureDetected() is Gesture.Tap or Gesture.DoubleTap;

    private HashSet<KeyCode> ReadKeys()
    {
        (_keys, _lastKeys) = (_lastKeys, _keys);
        _keys.Clear();
        foreach (var (key, code) in Keys)
            if (Raylib.IsKeyDown(key))
                _keys.Add(code);
        for (var pressed = Raylib.GetKeyPressed(); pressed != 0; pressed = Raylib.GetKeyPressed())
            foreach (var (key, code) in Keys)
                if ((int)key == pressed)
                    _keys.Add(code);
        return _keys;
    }

    /// <summary>What is pasted counts as typed.</summary>
    private string ReadText()
    {
        _typed.Clear();
        for (var letter = Raylib.GetCharPressed(); letter != 0; letter = Raylib.GetCharPressed())
            _typed.Append(new Rune(letter));
        if (Raylib.IsKeyPressed(KeyboardKey.V) && (Raylib.IsKeyDown(KeyboardKey.LeftControl) || Raylib.IsKeyDown(KeyboardKey.LeftSuper)))
            _typed.Append(Raylib.GetClipboardText_());
        return _typed.ToString();
    }

    private List<EditKey> ReadEdits()
    {
        _edits.Clear();
        foreach (var (key, edit) in EditKeys)
            if (Raylib.IsKeyPressed(key) || Raylib.IsKeyPressedRepeat(key))
                _edits.Add(edit);
        return _edits;
    }

    /// <summary>0 where the display does not tell its size.</summary>
    private static float ReadDpi()
    {
        var display = Raylib.GetCurrentMonitor();
        var millimetres = Raylib.GetMonitorPhysicalWidth(display);
        return millimetres > 0 ? Raylib.GetMonitorWidth(display) * 25.4f / millimetres : 0;
    }
}
