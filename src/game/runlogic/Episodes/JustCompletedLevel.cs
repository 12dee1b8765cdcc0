using Talvo.Balance.Data;

namespace Talvo.GameMode;

/// <summary>A level that has just got more stars than it had.</summary>
public sealed record JustCompletedLevel(LevelData LevelData, int LastStars, int NewStars)
{
    public int GetCollectedStars() => Math.Max(0, NewStars - LastStars);
}
