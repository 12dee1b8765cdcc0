/*
 * Runs the daily tasks page: it lists the tasks, lets the player claim their points and then moves
 * the point track. DailyTasksUpdated and a successful claim both lead to RefreshListsAsync, which
 * rebuilds the task rows and then awaits RefreshPointTrack, where points are counted up and
 * reached milestones are claimed. Two flags keep refreshes from overlapping, and IsActive is
 * checked between steps so that the work stops once the page is no longer active.
 */
using Korvat.Core;
using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;
using Korvat.Utils;
using Stage;
using Talvo.Events;

namespace Talvo.GUI;

public sealed record DailyTasksModel : IGUIModel;

/// <summary>The page with today's tasks, the point track that their points fill, and the time until the next tasks.</summary>
public partial class DailyTasksController(DailyTasksModel model) : GUIBaseTabController<DailyTasksModel, GUIDailyTasks>(model), IUpdatable
{
    private const float ClaimEffectSeconds = 0.5f;

    private readonly FrameScheduler _scheduler = ServiceLocator.Get<FrameScheduler>();
    private readonly DailyTaskService _dailyTaskService = ServiceLocator.Get<DailyTaskService>();
    private readonly DailyTaskEvents _dailyTaskEvents = EventLocator.Find<DailyTaskEvents>();
    private readonly Countdown _countdown = new();
    private bool _isRefreshing;
    /// <summary>
    /// Set by each request. A request made during a refresh leaves it true, so the running loop
    /// makes one more pass, however many requests came in.
    /// </summary>
    private bool _isRefreshDue;

    private DailyTaskFields Fields => _gui.Fields.DataRow;

    public void Tick(float dt) => _countdown.Show(Fields.TimeLeft, _dailyTaskService.TimeLeft);

    public void RefreshLists() => TaskRunner.Run(RefreshListsAsync(), MainThread.Scheduler);

    public override Task Destroy()
    {
        _scheduler.Unschedule(this);
        return base.Destroy();
    }

    protected override void InitializeEx()
    {
        _dailyTaskService.CheckActualDate();
        Listen(_dailyTaskEvents.DailyTasksUpdated, RefreshLists);
        // Must be set before RefreshLists. With 40 points the track then opens at 40 instead of
        // counting up from 0.
        _lastRewardScore = _dailyTaskService.GetCurrentDailyTaskPoints();
        _scheduler.Schedule(this);
        Tick(0);
        RefreshLists();
    }

    /// <summary>Refreshes run one after another, because two at once would claim the same reward.</summary>
    private async Task RefreshListsAsync()
    {
        _isRefreshDue = true;
        if (_isRefreshing)
            return;

        _isRefreshing = true;
        try
        {
            while (_isRefreshDue && IsActive())
            {
                // Cleared before the work, not after, so a request that arrives during the awaits
                // is not lost.
                _isRefreshDue = false;
                RefreshTasks();
                await RefreshPointTrack();
            }
        }
        finally
        {
            // Also reset when a refresh throws; otherwise every later request would return early.
            _isRefreshing = false;
        }
    }

    private void RefreshTasks()
    {
        var container = _gui.DailyTaskContainer;
        _gui.DailyTaskList.Clear();
        foreach (var task in _dailyTaskService.GetSortedDailyTasks())
        {
            var row = _gui.DailyTaskList.Append(TaskRowData.TemplateOf(task, container));
            row.Entry = container.Entries[^1];
            row.InitDailyTask(task, _balanceService, _localizationService, _guiService);
            row.InitButtons(task, OnClaimPoints, OnGoThere);
        }
        container.UpdateMask();
    }

    private async Task OnClaimPoints(object sender)
    {
        var row = ((GUIButtonBase)sender).GetRow<DailyTasksData>();
        var (task, card) = (row.dailyTask!, row.ItemModel!);
        // Read while the row is still in the list; a rebuild during the awaits below would take
        // its entry away.
        var start = _guiService.GetDatabindingObject(row.Entry!, row.Reward)!.Position;
        (card.NeedClaimableVFX, card.NeedClaimableBigVFX, card.NeedClaimVFX) = (false, false, true);
        row.Reward.Set(card);
        if (!await _dailyTaskService.ClaimTaskPoints(task.ID))
            return;

        // The list is rebuilt only after the animation. The response to an earlier request may have replaced the row since the tap.
        _gui.DailyTaskList.FirstOrDefault(shown => shown.dailyTask!.ID == task.ID)?.OnClaim.SetVisible(false);
        await Wait.Seconds(ClaimEffectSeconds);
        if (!IsActive())
            return;

        Dictionary<uint, int> points = new() { [_balanceService.GetDailyTaskRewardCurrencyId] = task.SettingsData.Point };
        await _guiService.ShowRewardAsync(0, points, forceShowPopup: false, start, _gui.PointRewardAnimEnd.Position, message: null);
        // Counts the track up to the new points. If a refresh is already running, this only marks
        // another as due.
        await RefreshListsAsync();
    }

    private Task OnGoThere(object sender) => _guiService.OnMissionsButton(forceHome: false);
}
