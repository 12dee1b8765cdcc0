using Korvat.Json;
using Talvo.Balance.Utils;
using Talvo.Definitions;

namespace Talvo.Balance.Data;

/// <summary>Asks the player to reach a value in an objective, maybe with certain agents, modes or bosses only.</summary>
public class TaskData(JObject row) : BalanceData(row)
{
    public uint Objective { get; } = row["refobjective"];
    public int ObjectiveValue { get; } = row["objectivevalue"];
    public int Order { get; } = row["order"];

    /// <summary>What must be in play for a run to count; ends at the first 0.</summary>
    public uint[] ConditionReferences { get; } = row.Ids("refobjectiverefs");
    public uint BossReference { get; } = row["refboss"];

    /// <summary>An <see cref="ObjectiveType"/>.</summary>
    public uint ObjectiveOneRun { get; } = row["objectiveonerun"];

    public ObjectiveType GetObjectiveType() => (ObjectiveType)ObjectiveOneRun;

    /// <summary>The game mode that the task asks for, or 0.</summary>
    public uint GetGameModeReference() => Array.Find(ConditionReferences, id => BalanceUtils.GetGameDataKind(id) == GameDataKind.GameMode);

    /// <summary>Whether a run with these things in play counts. One with a boss counts only for the tasks of that boss.</summary>
    public bool IsMetBy(JArray conditionReferences, uint bossReference) =>
        (bossReference == 0 || bossReference == BossReference)
        && ConditionReferences.TakeWhile(id => id != 0).All(id => conditionReferences.Contains(id));
}
