namespace Stage;

/// <summary>The window's metrics in the current frame.</summary>
public static class Screen
{
    /// <summary>In pixels, like <see cref="Height"/>.</summary>
    public static int Width => InputState.Current.Width;
    public static int Height => InputState.Current.Height;

    /// <summary>The unobstructed area; on the desktop, the whole window.</summary>
    public static Rect SafeArea => new(0, 0, Width, Height);

    /// <summary>96 if unknown.</summary>
    public static float Dpi => InputState.Current.Dpi > 0 ? InputState.Current.Dpi : 96;
}
