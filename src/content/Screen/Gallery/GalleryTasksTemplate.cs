/*
 * Builds the gallery's tasks page: a head panel with an amount, a countdown and a horizontal
 * reward list, and a page list of tasks. Build places the panel and both lists, and passes Reward
 * and Task as the callbacks that lay out their entries. The head's fields come from the row Head,
 * while the entries take theirs from their own rows.
 */
using Talvo.Art.Screen;
using Talvo.DevTools.Gallery;
using static Talvo.Content.Screen.Placement;

namespace Talvo.Content.Screen.Gallery;

internal sealed class GalleryTasksTemplate : ViewTemplate<GUIGalleryTasks>
{
    protected override void Build()
    {
        var fields = Row(view => view.Head);
        var page = InnerPage();
        var head = page.Panel(Places.PageRows(top: 891, bottom: 372));
        head.Image(ScreenIllustration.Clipboard, TopLeft(36, 18, 168, 168));
        head.Headline(fields.Amount, TopLeft(228, 36, 390, 132), HorizontalAlign.Left);
        head.Countdown(LabelText.Localized(fields.Text), TopRight(72, 72, 360, 60), HorizontalAlign.Right);
        head.HorizontalList(Model(view => view.Rewards), Bottom(0, 24, 1008, 288), gap: 0).Entry(222, 288, Reward).Container.EndMargin = 84;
        page.PageList(Model(view => view.Tasks), top: 348).Entry(Places.ColumnWidth, 216, Task);
    }

    private static void Reward(Widget entry, GalleryEntryRow row)
    {
        var step = entry.RewardStep(row.Progress, row.Title, row.Mark, entry.Area);
        // The card is built at its full 240 by 288 and its group is scaled, so all its parts
        // shrink together.
        step.Group(Places.RewardStepCard).Scaled(Places.SmallCard).Card(CardRarity.Rare, row.Icon, Center(0, 0, 240, 288), row.Amount);
    }

    private static void Task(Widget entry, GalleryEntryRow row)
    {
        var task = entry.TaskRow(row.Icon, row.Title, row.Text, row.Progress, row.Amount, entry.Area);
        task.Group(Places.TaskReward)
            .Scaled(Places.SmallCard)
            .Card(CardRarity.Common, ScreenIcon.TaskPoints, Center(0, 0, 240, 288), LabelText.Literal("x20"));
        task.Button(ButtonColor.Blue, "Button_Missions", row.OnGo, Places.TaskButton);
        // Uses the same place as the Missions button, so the two overlap whenever both are
        // visible.
        task.ClaimButton(row.OnClaim, Places.TaskButton);
        task.DoneMark().ShownBy(row.Mark).Hidden();
    }
}
