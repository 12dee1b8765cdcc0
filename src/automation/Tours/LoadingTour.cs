/*
 * Shows the loading screen four times, each time after removing the recommendation shown before.
 * Tasks come before achievements and those before the timer, so Run completes each kind in that
 * order to uncover the next. Complete notes the old progress in a shared list, from which Run
 * restores it before the last screenshot.
 */
using Korvat.Core;
using Talvo.Balance;
using Talvo.Events;
using Talvo.GUI;

namespace Talvo.Automation.Tours;

/// <summary>The loading screen with each recommendation. The client's progress is changed for it, and restored afterwards.</summary>
internal sealed class LoadingTour : ScreenTour
{
    private readonly List<(TrackedTask Task, float Progress)> _completed = [];
    private int _shown;

    protected override async Task Run()
    {
        await ShowLoading("task");
        // Ends because a completed task is no longer recommended; the achievement loop below works
        // the same way.
        while (ServiceLocator.Get<DailyTaskService>().GetRecommendedDailyTask() is { } task)
            Complete(task);
        await ShowLoading("achievement");
        while (ServiceLocator.Get<AchievementService>().GetRecommendedAchievement() is { } achievement)
            Complete(achievement);
        await ShowLoading("timer");
        foreach (var (task, progress) in _completed)
            task.UpdateProgress(progress);

        var (flags, flagsChanged) = (GameState.Me.Settings.TutorialFlags, EventLocator.Find<UserEvents>().TutorialFlagsChanged);
        // Tells listeners that the tutorial flags went from their real value to 0, and after the
        // screenshot the reverse. The flags in the settings are not assigned here.
        flagsChanged.Raise(flags, 0);
        await ShowLoading("none");
        flagsChanged.Raise(0, flags);
    }

    private void Complete(TrackedTask task)
    {
        // The old progress must be noted before the update overwrites it.
        _completed.Add((task, task.Progress));
        task.UpdateProgress(int.MaxValue);
    }

    /// <summary>Each call shows another environment, with the plane further along its route.</summary>
    private async Task ShowLoading(string state)
    {
        var environments = ServiceLocator.Get<BalanceService>().Environments.Rows.Values.ToList();
        // The counter picks the environment here and is raised in the next statement, where it
        // sets the wait. The first call shows environment 0 after 0.3 s, the third environment 2
        // after 0.9 s; the remainder wraps round if there are fewer environments than calls.
        await Gui.ShowLoadingController(environments[_shown % environments.Count]);
        await Show<GUILoading>(state, settleSeconds: 0.3f * ++_shown);
        await Gui.CloseLoadingController();
        await Closed<GUILoading>();
    }
}
