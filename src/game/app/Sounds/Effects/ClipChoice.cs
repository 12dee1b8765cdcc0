using Korvat.Utils;

namespace Talvo.Sounds;

/// <summary>Which of several sounds comes next.</summary>
internal static class ClipChoice
{
    /// <param name="current">-1 for none yet.</param>
    /// <param name="isRandom">Any but the current one; else the next in turn.</param>
    public static int Next(int current, int count, bool isRandom) =>
        isRandom ? RandomUtils.Range(Random.Shared, 0, count, without: current) : (current + 1) % count;
}
