namespace Stage;

/// <summary>Keyboard state. Only editing keys are reported while a <see cref="TextEntry"/> is open.</summary>
public static class Keyboard
{
    public static bool WentDown(KeyCode key) =>
        IsDown(key) && (!InputState.Previous.KeysDown.Contains(key) || InputState.Current.KeysPressedAgain?.Contains(key) == true);

    /// <summary>Repeats while the key is held.</summary>
    public static bool WentDown(EditKey key) => InputState.Current.EditKeys.Contains(key);

    public static bool IsDown(KeyCode key) => !TextEntry.CapturesKeyboard && InputState.Current.KeysDown.Contains(key);
}
