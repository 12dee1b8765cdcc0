/*
 * Binds one daily task to a list row. DailyTasksController sets Entry, calls InitDailyTask, and
 * reads the task and the card back from the row when points are claimed.
 */
using Korvat.Localization;
using Korvat.Util;
using Stage;
using Talvo.Balance;

namespace Talvo.GUI;

/// <summary>The row of a daily task.</summary>
public class DailyTasksData : TaskRowData
{
    /// <summary>The row's object in a list.</summary>
    public SceneObject? Entry;

    /// <summary>The card of the task's points.</summary>
    public ItemDisplayModel? ItemModel;
    public DailyTask? dailyTask;

    public void InitDailyTask(
        DailyTask dailyTaskParam,
        BalanceService balanceService,
        LocalizationService localizationService,
        GUIService guiService
    )
    {
        dailyTask = dailyTaskParam;
        var task = dailyTask.DailyTaskData;
        InitObjective(task, dailyTask.Progress, balanceService, localizationService, guiService);
        // Passed on without scaling, unlike the percentage of an achievement row.
        Progress.Set(dailyTask.ProgressRatio);

        var description = FormatUtil.FormatText(localizationService.GetLocalizationDescription(task.Objective), task.ObjectiveValue);
        var restriction = localizationService.GetLocalizationDescription(dailyTask.GameModeRestrictionID);
        // An empty restriction text would leave a trailing space, which TrimEnd removes.
        Description.Set($"{description} {restriction}".TrimEnd());

        // Kept in a field because the claim handler changes its effect flags and sets it on Reward
        // again.
        ItemModel = new(balanceService.GetBalanceData(balanceService.GetDailyTaskRewardCurrencyId), dailyTask.SettingsData.Point);
        Reward.Set(ItemModel);
    }
}
