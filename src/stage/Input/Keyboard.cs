namespace Stage;

/// <summary>The keys that the game knows. While a text is typed they all belong to that, and none is reported here.</summary>
public static class Keyboard
{
    public static bool WentDown(KeyCode key) => IsDown(key) && !InputState.Before.KeysDown.Contains(key);

    public static bool IsDown(KeyCode key) => !TextEntry.TakesKeys && InputState.Now.KeysDown.Contains(key);
}
