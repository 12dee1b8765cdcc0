using Talvo.Balance.Data;

namespace Talvo.GameMode;

/// <summary>A level whose star count has just increased.</summary>
public sealed record JustCompletedLevel(LevelData LevelData, int LastStars, int NewStars)
{
    public int GetCollectedStars() => Math.Max(0, NewStars - LastStars);
}
