/*
 * Builds the daily tasks page: a head with the collected points, the time left and a row of
 * milestone rewards, above the task list. AddTaskEntries creates the rows of the three task states
 * from the one frame given here, and AddMilestone lays out each reward step. The view receives
 * both containers and the spot where the points animation ends.
 */
using Talvo.Art.Screen;
using Talvo.GUI;
using static Talvo.Content.Screen.Placement;

namespace Talvo.Content.Screen.Meta.Tasks;

internal sealed class DailyTasksTemplate : TaskPageTemplate<GUIDailyTasks>
{
    protected override void Build()
    {
        var fields = Row(view => view.Fields);
        var (head, list) = HeadAndList(Model(view => view.DailyTaskList));
        View.DailyTaskContainer = AddTaskEntries(
            list,
            (entry, row) => entry.TaskRow(row.Sprite, row.Title, row.Description, row.Progress, row.ProgressText, entry.Area)
        );

        var points = head.Image(ScreenIcon.TaskPoints, TopLeft(42, 30, 144, 144))
            .Punching(fields.OverallProgressText, scale: 1.12f, seconds: 0.15f);
        View.PointRewardAnimEnd = points.Rect;
        head.Value("Tooltip_ResourceDailyTask", TopLeft(210, 24, 384, 52)).Tinted(ScreenColors.SecondText);
        head.Headline(fields.OverallProgressText, TopLeft(210, 68, 384, 122), HorizontalAlign.Left);
        head.Value("Tasks_NewIn", TopRight(72, 36, 402, 52), HorizontalAlign.Right).Tinted(ScreenColors.SecondText);
        head.Countdown(fields.TimeLeft, TopRight(72, 96, 402, 60), HorizontalAlign.Right);

        // Without a gap the steps of 294 touch each other, and three of them take 882 of the 1008
        // units.
        View.RewardContainer = head.HorizontalList(Model(view => view.RewardList), Bottom(0, 18, 1008, 288), gap: 0)
            .Entry(294, 288, AddMilestone)
            .Container;
        View.RewardContainer.EndMargin = 84;
    }

    private static void AddMilestone(Widget entry, RewardData row)
    {
        var step = entry.RewardStep(row.Progress, row.Score, row.ProgressCompleted, entry.Area);
        step.ItemSlot(row.Reward, Places.RewardStepCard);
        // The tick's group repeats the card's place and comes after the slot, so that it lies over
        // the item.
        step.Group(Places.RewardStepCard).ReceivedTick(row.ProgressCompleted);
    }
}
