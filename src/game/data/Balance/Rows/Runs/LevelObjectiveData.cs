using Korvat.Json;
using Talvo.Objectives;

namespace Talvo.Balance.Data;

/// <summary>Row of a table that the game does not load.</summary>
public class LevelObjectiveData(JObject row) : SortedBalanceData(row)
{
    public Objective?[,] Objectives { get; } = row.Objectives(environment: 0, firstValue: 1);
    public uint BossReference { get; } = row["refboss"];
}
