namespace Talvo.Server.Players;

/// <summary>The best value of each figure; they may come from different runs.</summary>
internal sealed class BestRun
{
    /// <summary>The scores of the level's two objectives.</summary>
    public float Score1 { get; set; }
    public float Score2 { get; set; }
    public int Stars { get; set; }
    public int Coins { get; set; }
    public int ExperienceScore { get; set; }

    public void Improve(float score1, float score2, int stars, int coins, int experienceScore)
    {
        Score1 = Math.Max(Score1, score1);
        Score2 = Math.Max(Score2, score2);
        Stars = Math.Max(Stars, stars);
        Coins = Math.Max(Coins, coins);
        ExperienceScore = Math.Max(ExperienceScore, experienceScore);
    }
}
