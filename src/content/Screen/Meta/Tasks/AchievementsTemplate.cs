/*
 * Builds the achievements page: a poster with the overall progress above a task list, whose rows
 * AddTaskEntries creates for each state by calling AddFrame.
 */
using Talvo.Art.Screen;
using Talvo.GUI;
using static Talvo.Content.Screen.Placement;

namespace Talvo.Content.Screen.Meta.Tasks;

internal sealed class AchievementsTemplate : TaskPageTemplate<GUIAchievements>
{
    protected override void Build()
    {
        var (head, list) = HeadAndList(Model(view => view.AchievementList));
        AddPoster(
            head,
            ScreenIllustration.Trophy,
            "Tasks_Achievements",
            Row(view => view.Fields).OverallProgress,
            "Tasks_AchievementsHint"
        );
        View.Container = AddTaskEntries(list, AddFrame);
    }

    /// <summary>A task row whose icon lies on a medal.</summary>
    private static void AddFrame(Widget entry, AchievementsData row)
    {
        var frame = entry.TaskRow(row.Sprite, row.Title, row.Description, row.Progress, row.ProgressText, entry.Area);
        // Index 0 puts the medal behind the icon and moves the icon to child 1, which is then
        // scaled down, so this order matters.
        frame.Sprite(ScreenSprite.Medal, Left(14, -8, 133, 152)).Rect.SiblingIndex = 0;
        frame.Child(1).Scaled(0.62f);
    }
}
