namespace Stage;

/// <summary>Keyboard state. No key is reported while a <see cref="TextEntry"/> is open.</summary>
public static class Keyboard
{
    public static bool WentDown(KeyCode key) => IsDown(key) && !InputState.Previous.KeysDown.Contains(key);

    public static bool IsDown(KeyCode key) => !TextEntry.CapturesKeyboard && InputState.Current.KeysDown.Contains(key);
}
