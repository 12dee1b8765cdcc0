/*
 * Declares the view of the tasks tab: its tab buttons, a close button and two badges, which
 * TasksController wires and fills. The constructor maps each page's controller type to its button.
 */
using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;

namespace Talvo.GUI;

/// <summary>The view of the tasks tab. Tutorials point at its child "ButtonAchievements".</summary>
public class GUITasks : GUITabScreen
{
    public TabDataModel<EventFields> TabMethods = new();
    public DataModel<TasksFields> Fields = new();

    /// <summary>
    /// A new page needs an entry here as well as a button field and a handler in TasksController.
    /// </summary>
    public GUITasks() =>
        ScreenHighlightedButtons = new()
        {
            [typeof(DailyTasksController)] = TabMethods.DataRow.OnDailyTasks,
            [typeof(DailyLoginRewardsController)] = TabMethods.DataRow.OnDailyLoginRewards,
            [typeof(AchievementsController)] = TabMethods.DataRow.OnAchievements,
        };

    public class EventFields : DataRow
    {
        public EventField OnDailyTasks = null!;
        public EventField OnDailyLoginRewards = null!;
        public EventField OnAchievements = null!;
        public EventField OnClose = null!;
    }
}

public class TasksFields : DataRow
{
    public DataField DailyTaskBadge = null!;
    public DataField AchievementBadge = null!;
}
