using Korvat.Json;
using Talvo.Objectives;

namespace Talvo.Balance.Data;

internal static class ObjectiveGrid
{
    private const int Count = 2;
    private const int Stars = 3;

    /// <summary>
    /// Parses a level's two objectives with their target for each star, from the columns "objective1value1" and following.
    /// </summary>
    public static Objective?[,] Objectives(this JObject row, uint environment, int firstValue)
    {
        var grid = new Objective?[Count, Stars];
        for (var i = 0; i < Count; i++)
        for (var star = 0; star < Stars; star++)
            grid[i, star] = Objective.CreateObjective(
                i,
                star,
                row[$"refobjective{i + 1}type"],
                row[$"refobjective{i + 1}powerup"],
                environment,
                row["refboss"],
                (int)row[$"objective{i + 1}value{firstValue + star}"]
            );
        return grid;
    }
}
