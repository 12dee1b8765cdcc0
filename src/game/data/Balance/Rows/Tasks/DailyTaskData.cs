using Korvat.Json;

namespace Talvo.Balance.Data;

/// <summary>A candidate for a day's tasks; it references its <see cref="DailyTaskSettingsData"/>.</summary>
public class DailyTaskData(JObject row) : TaskData(row);
