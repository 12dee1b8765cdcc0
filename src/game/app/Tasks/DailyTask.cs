using Talvo.Balance;
using Talvo.Balance.Data;

namespace Talvo;

/// <summary>One of today's tasks. Claiming it earns the points of its <see cref="SettingsData"/>.</summary>
public class DailyTask(
    BalanceService balanceService,
    DailyTaskData taskData,
    DailyTaskSettingsData settingsData,
    float progress,
    bool claimed
) : TrackedTask(taskData, progress, claimed)
{
    public DailyTaskData DailyTaskData { get; } = taskData;
    public DailyTaskSettingsData SettingsData { get; } = settingsData;
    public int GroupOrder { get; } = balanceService.DailyTaskSettings[taskData.Reference]?.Order ?? 0;

    /// <summary>Id of the row whose description the screens append to the task's text, or 0.</summary>
    public uint GameModeRestrictionID { get; } = balanceService.DailyTaskSettings[taskData.Reference]?.ID ?? 0;

    public override bool UpdateProgress(float progress) => base.UpdateProgress(Math.Min(progress, DailyTaskData.ObjectiveValue));
}
