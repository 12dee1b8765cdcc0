/*
 * Builds the frame of the tasks tab: a close button and three page tabs, each bound to its own
 * method of the view.
 */
using Talvo.GUI;

namespace Talvo.Content.Screen.Meta.Tasks;

internal sealed class TasksTemplate : ViewTemplate<GUITasks>
{
    protected override void Build()
    {
        var buttons = Row(view => view.TabMethods);
        var badges = Row(view => view.Fields);
        var tabs = TabPage(
            buttons.OnClose,
            new(Icon: null, "Menu_Tasks", buttons.OnDailyTasks),
            new(Icon: null, "Tasks_Calendar", buttons.OnDailyLoginRewards),
            new(Icon: null, "Tasks_Achievements", buttons.OnAchievements)
        );
        // Indices follow the order of the tabs above, so they must change with it; the calendar,
        // tabs[1], has no badge.
        tabs[0].BadgeSlot(badges.DailyTaskBadge);
        tabs[2].Named("ButtonAchievements").BadgeSlot(badges.AchievementBadge);
    }
}
