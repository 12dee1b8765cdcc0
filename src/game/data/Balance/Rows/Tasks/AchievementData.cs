/*
 * Extends a task with its reward ids and amounts, where a missing or empty list becomes a single
 * 0.
 */
using Korvat.Json;

namespace Talvo.Balance.Data;

public class AchievementData(JObject row) : TaskData(row)
{
    public uint[] Reward1Types { get; } = row.Ids("refreward1types");
    public int[] Reward1Values { get; } = row.Ints("reward1values");
}
