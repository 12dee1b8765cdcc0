using Korvat.Json;
using Talvo.Objectives;

namespace Talvo.Balance.Data;

/// <summary>A time-limited endless event, played for the highest score in the referenced leagues.</summary>
public class LiveOpsEndlessData(JObject row) : SortedBalanceData(row)
{
    public uint EnvironmentReference { get; } = row["refenv"];
    public DateTime StartDate { get; } = row.Date("startdate");
    public DateTime EndDate { get; } = row.Date("enddate");
    public Objective Objective { get; } = Objective.CreateObjective(0, 0, row["refobjective1type"], 0, 0, 0, 0);

    /// <summary>The event's game mode picks one of these moods at random when it is created.</summary>
    public int[] Moods { get; } = row.Ints("moods");
    public uint Ability { get; } = row["refability"];

    /// <summary>The item that the ability applies to.</summary>
    public uint AbilityReference { get; } = row["refabilityref"];
    public int AbilityValue { get; } = row["abilityvalue"];
    public float StartDifficulty { get; } = row["startdifficulty"];
    public float EndDifficulty { get; } = row["enddifficulty"];
    public float DifficultyPerMinute { get; } = row["difficultyperminute"];
    public int RewardingSchemeFrequency { get; } = row["rewardingschemefrequency"];

    public bool IsAvailableInTime(DateTime time) => StartDate <= time && time < EndDate;

    /// <summary>Returns the elapsed fraction of the event, from 0 to 1.</summary>
    public float GetProgress(DateTime now) =>
        now <= StartDate ? 0
        : now >= EndDate ? 1
        : (float)(now - StartDate).Ticks / (EndDate - StartDate).Ticks;
}
