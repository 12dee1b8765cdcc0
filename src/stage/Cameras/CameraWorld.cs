namespace Stage;

/// <summary>All cameras, rigs and virtual cameras that take part.</summary>
internal static class CameraWorld
{
    public static void Start(StageOptions options) { }

    /// <summary>Step 7 of a frame: the rigs move their cameras.</summary>
    public static void Advance() { }

    public static void Stop() { }
}
