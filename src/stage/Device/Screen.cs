namespace Stage;

/// <summary>The window, as it is in this frame.</summary>
public static class Screen
{
    /// <summary>In pixels, as is <see cref="Height"/>.</summary>
    public static int Width => InputState.Now.Width;
    public static int Height => InputState.Now.Height;

    /// <summary>Where nothing covers the picture: the whole window.</summary>
    public static Rect SafeArea => new(0, 0, Width, Height);

    /// <summary>96 where it is unknown.</summary>
    public static float Dpi => InputState.Now.Dpi > 0 ? InputState.Now.Dpi : 96;
}
