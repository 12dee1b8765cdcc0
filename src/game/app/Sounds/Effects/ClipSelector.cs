using Korvat.Utils;
using Stage;

namespace Talvo.Sounds;

/// <summary>Selects the index of the next clip.</summary>
internal static class ClipSelector
{
    /// <param name="current">Index of the current clip, or -1.</param>
    /// <param name="isRandom">True picks any other clip at random; false picks the next in order.</param>
    public static int Next(int current, int count, bool isRandom) =>
        isRandom ? RandomUtils.Range(CosmeticRandom.Generator, 0, count, without: current) : (current + 1) % count;
}
