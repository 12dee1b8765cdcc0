using Talvo.Balance.Data;
using Talvo.Definitions;

namespace Talvo.Objectives;

/// <summary>Computes the stars earned in a run.</summary>
public static class ObjectiveUtils
{
    /// <summary>Whether all targets of a one-based star are reached. Untracked objectives count as reached.</summary>
    public static bool CheckObjective(ObjectiveStats stats, Objective?[,] objectives, int star)
    {
        for (var i = 0; i < objectives.GetLength(0); i++)
            if (objectives[i, star - 1] is { } target && stats[target]?.GetFullValue() < target.GetFullValue())
                return false;
        return true;
    }

    /// <summary>Returns the number of stars. Each star is checked independently of the previous one.</summary>
    public static int CheckLevel(ObjectiveStats stats, LevelData levelData, LevelDifficulty difficulty)
    {
        var objectives = levelData.GetObjectives(difficulty);
        return Enumerable.Range(1, objectives.GetLength(1)).Count(star => CheckObjective(stats, objectives, star));
    }
}
