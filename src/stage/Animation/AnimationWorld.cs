namespace Stage;

/// <summary>All animators, clip players, directors and particles that take part.</summary>
internal static class AnimationWorld
{
    public static void Start(StageOptions options) { }

    /// <summary>Step 5 of a frame.</summary>
    public static void Advance() { }

    public static void Stop() { }
}
