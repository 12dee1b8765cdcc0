using Korvat.Json;
using Talvo.Balance.Utils;
using Talvo.Definitions;

namespace Talvo.Balance.Data;

/// <summary>A target value for an objective, optionally restricted to certain agents, game modes or a boss.</summary>
public class TaskData(JObject row) : BalanceData(row)
{
    public uint Objective { get; } = row["refobjective"];
    public int ObjectiveValue { get; } = row["objectivevalue"];
    public int Order { get; } = row["order"];

    /// <summary>Ids that must all be among a run's conditions; the list ends at the first 0.</summary>
    public uint[] ConditionReferences { get; } = row.Ids("refobjectiverefs");
    public uint BossReference { get; } = row["refboss"];

    /// <summary>An <see cref="ObjectiveType"/> value.</summary>
    public uint ObjectiveOneRun { get; } = row["objectiveonerun"];

    public ObjectiveType GetObjectiveType() => (ObjectiveType)ObjectiveOneRun;

    /// <summary>Returns the game mode that the task requires, or 0.</summary>
    public uint GetGameModeReference() => Array.Find(ConditionReferences, id => BalanceUtils.GetGameDataKind(id) == GameDataKind.GameMode);

    /// <summary>True if a run with these conditions counts for the task. A run with a boss only counts for that boss's tasks.</summary>
    public bool IsMetBy(JArray conditionReferences, uint bossReference) =>
        (bossReference == 0 || bossReference == BossReference)
        && ConditionReferences.TakeWhile(id => id != 0).All(id => conditionReferences.Contains(id));
}
