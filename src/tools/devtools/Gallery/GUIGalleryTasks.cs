/*
 * Simulates tasks that earn points towards a track of four rewards. FillTask sets up each row's
 * buttons, ShowProgress switches a row between going and claiming, and each claim raises the count
 * from which ShowPoints redraws the track. The count lives in the controller, not in the model.
 */
using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;

namespace Talvo.DevTools.Gallery;

/// <summary>An inner page with a reward track and task rows.</summary>
public sealed class GUIGalleryTasks : GUITab
{
    public DataModel<GalleryEntryRow> Head = new();
    public DataModel<GalleryEntryRow> Rewards = new();
    public DataModel<GalleryEntryRow> Tasks = new();
}

public sealed class GalleryTasksController(GalleryModel model) : GUITabController<GalleryModel, GUIGalleryTasks>(model)
{
    private const int CompletedTasks = 2;
    private const int Goal = 10;

    private int _claimed;

    protected override void InitializeEx()
    {
        _gui.Head.DataRow.Text.Set("time_hours_mins", 13, 42);
        GalleryEntryRow.Fill(_gui.Rewards, count: 4, FillReward);
        GalleryEntryRow.Fill(_gui.Tasks, count: 8, FillTask);
        // Must come after the rewards are filled, because ShowPoints walks their rows.
        ShowPoints();
    }

    private static void FillReward(GalleryEntryRow row, int index)
    {
        row.Icon.Set(GalleryModel.ItemIcon(index * 11));
        row.Amount.Set($"x{(index + 1) * 5}");
        // The thresholds are 20, 40, 60 and 80 points, the same steps that ShowPoints uses.
        row.Title.Set((index + 1) * 20);
    }

    private void FillTask(GalleryEntryRow row, int index)
    {
        row.Icon.Set(GalleryModel.ItemIcon(index + 3));
        row.Title.Set(GalleryModel.Localize("ScoreBooster"));
        row.Text.Set(GalleryModel.Localize("EndlessObjective"));
        // The first two tasks start complete; the others start at 8/10 for index 2 and fall to
        // 3/10 for index 7.
        ShowProgress(row, index < CompletedTasks ? Goal : Goal - index);
        row.OnGo.SetOnClick(_ => ShowProgress(row, Goal));
        row.OnClaim.SetOnClick(_ =>
        {
            // Hiding the button keeps a task from being claimed twice.
            row.OnClaim.SetVisible(false);
            row.Mark.SetVisible(true);
            _claimed++;
            ShowPoints();
        });
    }

    private static void ShowProgress(GalleryEntryRow row, int done)
    {
        row.Amount.Set($"{done}/{Goal}");
        // Without the cast, the integer division would give 0 for any unfinished task.
        row.Progress.Set((float)done / Goal);
        row.OnGo.SetVisible(done < Goal);
        row.OnClaim.SetVisible(done == Goal);
    }

    private void ShowPoints()
    {
        var points = 30 + 20 * _claimed;
        _gui.Head.DataRow.Amount.Set($"{points}/80");
        foreach (var (index, reward) in _gui.Rewards.Index())
        {
            // Each reward covers 20 points. At 30 points the first gets 1.5 and the second 0.5, so
            // the first is marked as reached and the second is half full; later ones get negative
            // values.
            reward.Progress.Set(points / 20f - index);
            reward.Mark.SetVisible(points >= (index + 1) * 20);
        }
    }
}
