using Talvo.Balance.Data;
using Talvo.Definitions;

namespace Talvo.Objectives;

/// <summary>Tells the stars that a run has earned.</summary>
public static class ObjectiveUtils
{
    /// <summary>Whether every target of a star, from 1 on, is reached. What is not counted does not stand in the way.</summary>
    public static bool CheckObjective(ObjectiveStats stats, Objective?[,] objectives, int star)
    {
        for (var i = 0; i < objectives.GetLength(0); i++)
            if (objectives[i, star - 1] is { } target && stats[target]?.GetFullValue() < target.GetFullValue())
                return false;
        return true;
    }

    /// <summary>The number of stars. Each counts by itself, whether or not the one before is reached.</summary>
    public static int CheckLevel(ObjectiveStats stats, LevelData levelData, LevelDifficulty difficulty)
    {
        var objectives = levelData.GetObjectives(difficulty);
        return Enumerable.Range(1, objectives.GetLength(1)).Count(star => CheckObjective(stats, objectives, star));
    }
}
