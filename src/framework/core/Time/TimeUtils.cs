using Stage;

namespace Korvat.Utils;

public static class TimeUtils
{
    /// <summary>Whole minutes of game time since the program started.</summary>
    public static int PlayTimeInMinutes() => (int)(Clock.Time / 60);
}
