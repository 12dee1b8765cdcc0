namespace Stage;

/// <summary>The keys that the game knows.</summary>
public static class Keyboard
{
    public static bool WentDown(KeyCode key) => IsDown(key) && !InputState.Before.KeysDown.Contains(key);

    public static bool IsDown(KeyCode key) => InputState.Now.KeysDown.Contains(key);
}
