using Korvat.GUIEngine.Components;
using Talvo.Art.Screen;
using Talvo.GUI;
using static Talvo.Content.Screen.Placement;

namespace Talvo.Content.Screen.Meta.Tasks;

/// <summary>Base class of the pages of the tasks tab: a header panel above a list.</summary>
internal abstract class TaskPageTemplate<TView> : ViewTemplate<TView>
    where TView : GUITab, new()
{
    private const float HeadBottom = 372;
    private const float RowHeight = 216;

    protected (Widget Head, ListWidget<TRow> List) HeadAndList<TRow>(ModelBinding<TRow> model)
    {
        var page = InnerPage();
        var list = page.PageList(model, top: HeadBottom - Places.Gap);
        return (page.Panel(Places.PageRows(top: 891, HeadBottom)), list);
    }

    /// <summary>Fills a header with a large illustration on rays, and a title, a headline and a hint beside it.</summary>
    protected static void AddPoster(Widget head, ScreenIllustration illustration, string title, LabelText headline, string hint)
    {
        const float left = 480;
        const float width = 534;
        var art = head.Group(Left(54, 0, 372, 372));
        art.Rays(ScreenColors.Gold, Center(0, 0, 540, 540));
        art.Image(illustration, art.Area).Popping(delay: 0.05f);
        head.Title(title, TopLeft(left, 72, width, 72), HorizontalAlign.Left).UpperCase();
        head.Headline(headline, TopLeft(left, 156, width, 168), HorizontalAlign.Left).Tinted(ScreenColors.Gold);
        head.Body(hint, TopLeft(left, 336, width, 120), HorizontalAlign.Left).Wrapped(VerticalAlign.Top).Tinted(ScreenColors.SecondText);
    }

    /// <summary>Adds the entry templates of an open, a claimable and a claimed task, in the order of the states.</summary>
    /// <param name="addFrame">Adds the row's background, icon, texts and progress bar.</param>
    protected static GUIContainer AddTaskEntries<TRow>(ListWidget<TRow> list, Action<Widget, TRow> addFrame)
        where TRow : TaskRowData
    {
        AddEntry((entry, row) => entry.SquareButton(ScreenIcon.Missions, row.OnGoThere, Right(76, 0, 148, 148)));
        AddEntry(
            (entry, row) =>
                entry
                    .ClaimButton(row.OnClaim, Places.TaskButton with { Size = new(Places.TaskButton.Size.X, 130) })
                    .Pulsing(scale: 1.04f, seconds: 1.2f)
        );
        list.Entry(
            Places.ColumnWidth,
            RowHeight,
            (entry, row) =>
            {
                addFrame(entry, row);
                entry.DoneMark();
            }
        );
        return list.Container;

        void AddEntry(Action<Widget, TRow> addButton) =>
            list.Entry(
                Places.ColumnWidth,
                RowHeight,
                (entry, row) =>
                {
                    addFrame(entry, row);
                    entry.ItemSlot(row.Reward, Places.TaskReward);
                    addButton(entry, row);
                }
            );
    }
}
