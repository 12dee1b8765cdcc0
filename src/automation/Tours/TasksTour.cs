/*
 * Goes through the daily tasks, the achievements and the login calendar, then opens the login
 * reward popup. The states are made by writing progress into the client's own objects and raising
 * the update events that refresh an open page. Each page is reached by a tap from the one before,
 * so the order is fixed. ReloadPlayer replaces the changed progress before the tab is closed.
 */
using Korvat.Core;
using Stage;
using Talvo.Balance;
using Talvo.Events;
using Talvo.GUI;

namespace Talvo.Automation.Tours;

/// <summary>
/// The three pages of the tasks tab and the login reward. The client's progress is changed for it, and restored afterwards.
/// </summary>
internal sealed class TasksTour : ScreenTour
{
    protected override async Task Run()
    {
        await ShowDailyTasks();
        await ShowAchievements();
        await ShowCalendar();
        await GameActions.ReloadPlayer();
        await Tap("OnClose");

        // Opened directly for day 21, whatever the player's own day is. Waiting for its task
        // leaves the hub clear for the next tour.
        var popup = DailyLoginRewardPopupController.ShowDailyLoginPopup(21);
        await Show<GUIDailyLoginRewardPopup>("day-21");
        await Tap("OnClose");
        await Until(() => popup.IsCompleted);
    }

    private async Task ShowDailyTasks()
    {
        var service = ServiceLocator.Get<DailyTaskService>();
        var tasks = service.GetSortedDailyTasks().ToList();
        // Otherwise the page would claim them from the server.
        service.Rewards.ForEach(reward => reward.SetClaimed());
        // Makes one task of each kind: the first complete but unclaimed, the second at 60 percent
        // (30 of 50, for example) and the last claimed. This needs at least three tasks.
        tasks[0].UpdateProgress(float.MaxValue);
        tasks[1].UpdateProgress(tasks[1].DailyTaskData.ObjectiveValue * 0.6f);
        Finish(tasks[^1]);
        await Tap("sprTasksButton");
        await Show<GUIDailyTasks>("claimable", ShortSettleSeconds);
        // The page has settled for the picture before, so the surrounding view needs no further
        // wait.
        await Show<GUITasks>("badges", settleSeconds: 0);

        tasks.ForEach(Finish);
        EventLocator.Find<DailyTaskEvents>().DailyTasksUpdated.Raise();
        await Show<GUIDailyTasks>("all-done", settleSeconds: 2);
    }

    private async Task ShowAchievements()
    {
        var service = ServiceLocator.Get<AchievementService>();
        await Tap("ButtonAchievements");
        await Show<GUIAchievements>("open", ShortSettleSeconds);

        var all = ServiceLocator.Get<BalanceService>().Achievement.Rows.Keys.Select(id => service.GetAchievement(id)!).ToList();
        // Needs at least nine achievements. One reaches its objective exactly and can be claimed,
        // one stops at 37 percent, and the rest are claimed.
        var (claimable, open) = (all[4], all[8]);
        claimable.UpdateProgress(claimable.AchievementData.ObjectiveValue);
        open.UpdateProgress(open.AchievementData.ObjectiveValue * 0.37f);
        foreach (var achievement in all.Except([claimable, open]))
            Finish(achievement);
        EventLocator.Find<AchievementEvents>().AchievementsUpdated.Raise();
        await Show<GUIAchievements>("three-states", ShortSettleSeconds);
    }

    private async Task ShowCalendar()
    {
        var me = GameState.Me;
        var stored = (me.DailyLoginRewardLastDay, me.DailyLoginRewardLastClaimed);
        // Day 0 stands for a player who has never claimed, hence the minimum date; days 9 and 28
        // count as claimed today. The page is left and opened again for each day, so that it reads
        // the new values.
        foreach (var day in (int[])[0, 9, 28])
        {
            (me.DailyLoginRewardLastDay, me.DailyLoginRewardLastClaimed) = (day, day == 0 ? DateTime.MinValue : Clock.UtcNow.Date);
            await Tap("OnDailyLoginRewards");
            await Show<GUIDailyLoginRewards>($"day-{day}", ShortSettleSeconds);
            await Tap("OnDailyTasks");
            await Closed<GUIDailyLoginRewards>();
        }
        (me.DailyLoginRewardLastDay, me.DailyLoginRewardLastClaimed) = stored;
    }

    private static void Finish(TrackedTask task)
    {
        // The progress goes past any objective first, so that the task is complete when it is
        // marked as claimed.
        task.UpdateProgress(int.MaxValue);
        task.SetClaimed();
    }
}
