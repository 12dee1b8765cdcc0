/*
 * Holds one level's scores and stars for the normal and hard difficulties, and picks between them
 * by difficulty.
 */
using Talvo.Definitions;

namespace Talvo.Player;

/// <summary>The player's best results in a level.</summary>
public class LevelStat(uint level, float[] normalScores, int normalStar, float[] hardScores, int hardStar)
{
    public uint Level { get; } = level;

    /// <summary>One score per objective.</summary>
    public float[] NormalScores { get; } = normalScores;
    public float[] HardScores { get; } = hardScores;
    /// <summary>
    /// A negative star count is raised to 0, so -1 reads as no stars.
    /// </summary>
    public int NormalStar { get; } = Math.Max(0, normalStar);
    public int HardStar { get; } = Math.Max(0, hardStar);

    /// <summary>
    /// Returns the stored array itself, so a caller that writes to it changes this record. Any
    /// other difficulty gives null here but 0 in GetStar.
    /// </summary>
    public float[]? GetScores(LevelDifficulty difficulty) =>
        difficulty switch
        {
            LevelDifficulty.Normal => NormalScores,
            LevelDifficulty.Hard => HardScores,
            _ => null,
        };

    public int GetStar(LevelDifficulty difficulty) =>
        difficulty switch
        {
            LevelDifficulty.Normal => NormalStar,
            LevelDifficulty.Hard => HardStar,
            _ => 0,
        };
}
