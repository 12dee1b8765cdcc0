namespace Stage;

/// <summary>All colliders that take part, and the overlaps of the last fixed step.</summary>
internal static class PhysicsWorld
{
    public static void Start(StageOptions options) { }

    /// <summary>The second half of a fixed step: finds overlaps and raises their calls.</summary>
    public static void Step() { }

    public static void Stop() { }
}
