using Stage;

namespace Korvat.Utils;

/// <summary>Delays as tasks that complete on the main thread.</summary>
public static class Awaiters
{
    /// <summary>Waits in game time, which stops while the time scale is 0.</summary>
    public static Task Seconds(float seconds) => Wait.Seconds(seconds).AsTask();

    public static Task RealSeconds(float seconds) => Wait.RealSeconds(seconds).AsTask();
}
