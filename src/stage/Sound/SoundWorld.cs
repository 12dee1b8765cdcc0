namespace Stage;

/// <summary>All sources that play, and the volumes of the mixer.</summary>
internal static class SoundWorld
{
    public static void Start(StageOptions options) { }

    /// <summary>Step 1 of a frame: clocks go on by real time, ended sounds stop.</summary>
    public static void Advance() { }

    public static void Stop() { }
}
