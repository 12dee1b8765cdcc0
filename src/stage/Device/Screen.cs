namespace Stage;

/// <summary>The window's metrics in the current frame.</summary>
public static class Screen
{
    /// <summary>In pixels, like <see cref="Height"/>.</summary>
    public static int Width => InputState.Now.Width;
    public static int Height => InputState.Now.Height;

    /// <summary>The unobstructed area; on the desktop, the whole window.</summary>
    public static Rect SafeArea => new(0, 0, Width, Height);

    /// <summary>96 if unknown.</summary>
    public static float Dpi => InputState.Now.Dpi > 0 ? InputState.Now.Dpi : 96;
}
