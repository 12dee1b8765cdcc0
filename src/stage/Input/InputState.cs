namespace Stage;

/// <summary>What the player's hands did up to this frame; Pointer, Keyboard and Screen read it.</summary>
internal static class InputState
{
    public static void Start(StageOptions options) { }

    /// <summary>Step 1 of a frame.</summary>
    public static void Advance() { }

    public static void Stop() { }
}
