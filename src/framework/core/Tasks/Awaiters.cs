using Stage;

namespace Korvat.Utils;

/// <summary>Waits as tasks, for code that returns or combines them; they end on the main thread.</summary>
public static class Awaiters
{
    /// <summary>Game time, which stands while the time scale is 0.</summary>
    public static Task Seconds(float seconds) => Wait.Seconds(seconds).AsTask();

    public static Task RealSeconds(float seconds) => Wait.RealSeconds(seconds).AsTask();
}
