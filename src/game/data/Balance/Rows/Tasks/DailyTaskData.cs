using Korvat.Json;

namespace Talvo.Balance.Data;

/// <summary>A task that may be drawn for a day; it belongs to its <see cref="DailyTaskSettingsData"/>.</summary>
public class DailyTaskData(JObject row) : TaskData(row);
