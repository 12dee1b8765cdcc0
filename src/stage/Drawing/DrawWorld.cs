namespace Stage;

/// <summary>Everything that can be drawn.</summary>
internal static class DrawWorld
{
    public static void Start(StageOptions options) { }

    /// <summary>Step 8 of a frame: cameras in their order, canvases on top.</summary>
    public static void Draw() { }

    public static void Stop() { }
}
