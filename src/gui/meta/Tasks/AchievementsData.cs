/*
 * Binds one achievement to a list row; AchievementsController calls InitAchievement on each
 * appended row and reads the achievement back when its reward is claimed.
 */
using Korvat.GUIEngine;
using Korvat.Localization;
using Korvat.Util;
using Talvo.Balance;

namespace Talvo.GUI;

/// <summary>The row of an achievement.</summary>
public class AchievementsData : TaskRowData
{
    public Achievement? achievement;
    public DataField ClaimedComponent = null!;
    public DataField ProgressComponent = null!;
    public EventField OnClose = null!;

    public void InitAchievement(
        Achievement achievementParam,
        BalanceService balanceService,
        LocalizationService localizationService,
        GUIService guiService
    )
    {
        achievement = achievementParam;
        var task = achievement.AchievementData;
        // Must run before the title is set below: it writes the plain objective name, which is
        // then replaced by the name with SubID.
        InitObjective(task, achievement.Progress, balanceService, localizationService, guiService);
        // The tiers of an achievement have the same name.
        Title.Set($"{localizationService.GetLocalizationName(task.Objective)} {task.SubID}");
        // Scales percent to a fraction, so 45 becomes 0.45.
        Progress.Set(achievement.ProgressPercentage * 0.01f);
        Description.Set(FormatUtil.FormatText(localizationService.GetLocalizationDescription(task.Objective), task.ObjectiveValue));
        Reward.SetSingleValue(achievement.Reward);
        Reward.SetVisible(achievement.State != TrackedTask.STATE_CLAIMED);
    }
}
