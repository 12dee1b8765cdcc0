using Korvat.Analytics;
using Korvat.Client.Network;
using Korvat.Core;
using Korvat.Json;
using Talvo.Balance;
using Talvo.Definitions;
using Talvo.Events;
using Talvo.GameMode;
using Talvo.Objectives;

namespace Talvo;

/// <summary>
/// Today's tasks and their reward track. The client selects them from the balance and the date, exactly as the server does; responses only
/// carry progress and claims.
/// </summary>
public partial class DailyTaskService : IService
{
    private readonly List<DailyTask> _dailyTasks = [];
    private IHttpService _httpService = null!;
    private BalanceService _balanceService = null!;
    private AnalyticsService _analyticsService = null!;
    private TimeService _timeService = null!;
    private DailyTaskEvents _dailyTaskEvents = null!;

    /// <summary>The task day that the list was built for.</summary>
    private DateTime _actualDate;

    /// <summary>UTC time of day at which a task day starts.</summary>
    private TimeSpan _dailyResetTime;

    public int MaxPoints => _dailyTasks.Sum(task => task.SettingsData.Point);

    /// <summary>Time until the next daily tasks.</summary>
    public TimeSpan TimeLeft => TaskDay.AddDays(1) + _dailyResetTime - _timeService.GetServerTime();

    private DateTime TaskDay => (_timeService.GetServerTime() - _dailyResetTime).Date;

    public void Initialize()
    {
        _httpService = ServiceLocator.Get<IHttpService>();
        _balanceService = ServiceLocator.Get<BalanceService>();
        _analyticsService = ServiceLocator.Get<AnalyticsService>();
        _timeService = ServiceLocator.Get<TimeService>();
        _dailyTaskEvents = EventLocator.Find<DailyTaskEvents>();
        _dailyResetTime = ServiceLocator.Get<GlobalOptionsService>().GetTimeSpanValue(GlobalOptionKeys.DAILY_TASK_RESET_TIME);
        _httpService.OnResponseArrived.AddListener(this, OnHTTPResponseArrived);
    }

    /// <summary>Returns the service's own list, which every rebuild refills.</summary>
    public List<DailyTask> GetDailyTasks() => _dailyTasks;

    /// <summary>Sorts the service's own list for display and returns it.</summary>
    public List<DailyTask> GetSortedDailyTasks()
    {
        _dailyTasks.Sort((a, b) => (a.StateOrder, a.GroupOrder, a.ID).CompareTo((b.StateOrder, b.GroupOrder, b.ID)));
        return _dailyTasks;
    }

    public DailyTask? GetDailyTask(uint id) => _dailyTasks.Find(task => task.ID == id);

    /// <summary>Returns the unfinished task that is closest to its target.</summary>
    public DailyTask? GetRecommendedDailyTask() =>
        _dailyTasks.Where(task => task.State == DailyTask.STATE_LOCKED).MaxBy(task => task.ProgressRatio);

    public bool HasUnclaimedTasks() => GetUnclaimedTaskCount() > 0;

    public int GetUnclaimedTaskCount() => _dailyTasks.Count(task => task.State == DailyTask.STATE_UNLOCKED);

    /// <summary>Rebuilds the list without progress if a new task day has started.</summary>
    public void CheckActualDate()
    {
        if (TaskDay <= _actualDate)
            return;

        InitDailyTasks(null);
        _dailyTaskEvents.DailyTasksUpdated.Raise();
    }

    /// <summary>Rebuilds today's tasks and reward track.</summary>
    /// <param name="json">The server's progress and claims; null for a fresh day.</param>
    public void InitDailyTasks(JObject? json)
    {
        var now = _timeService.GetServerTime();
        var settings = _balanceService.DailyTaskSettings.Rows;
        _actualDate = TaskDay;
        _dailyTasks.Clear();
        foreach (var row in CreateLogic().GetDailyTasks(now).Distinct())
        {
            var (progress, claimed) = TrackedTask.ReadState(json, row.ID);
            _dailyTasks.Add(new(_balanceService, row, settings.Values.First(entry => entry.Type == row.Type), progress, claimed));
        }
        _dailyTasks.Sort((a, b) => (a.SettingsData.Order, a.ID).CompareTo((b.SettingsData.Order, b.ID)));

        InitDailyTaskRewards(now);
        foreach (var reward in json?[ServerFields.TASK_REWARDS_CLAIMED].AsArray() ?? JArray.Empty)
            GetRewardByPoint(reward[ServerFields.TASK_POINT])?.SetClaimed();
    }

    public void UpdateDailyTasks(JArray json)
    {
        foreach (var change in json)
            if (GetDailyTask(change[ServerFields.ID]) is { } task && task.UpdateProgress(change[ServerFields.SCORE]))
                _dailyTaskEvents.DailyTaskCompleted.Raise(task);
        _dailyTaskEvents.DailyTasksUpdated.Raise();
    }

    /// <summary>Returns the request field with a run's contribution to today's tasks.</summary>
    public JObject GetFilteredDailyTasks(GmBase gameMode, ObjectiveStats stats)
    {
        CheckActualDate();
        var run = RunConditions.Of(gameMode);
        var tasks = CreateLogic().FilterDailyTasksByConditions(_dailyTasks.Select(task => task.DailyTaskData), run.References, run.Boss);
        return new() { [ServerFields.DAILY_TASKS] = RunReport.ScoresOf(tasks, stats) };
    }

    /// <summary>Returns true if the server accepted the claim; shows an error otherwise.</summary>
    public async Task<bool> ClaimTaskPoints(uint dailyTaskID)
    {
        if (dailyTaskID == 0)
            return false;
        var response = await _httpService.SendBlocking(
            ServerEndpointGroups.OBJECTIVES,
            ServerEndpoints.CLAIM_DAILY_TASK,
            new() { [ServerFields.ID] = dailyTaskID }
        );
        if (!await response.CheckSuccess(LocalizationKeys.FAILEDCLAIMPOINTS))
            return false;
        if (GetDailyTask(dailyTaskID) is { } task && task.SettingsData.Point == response.GetJson()?[ServerFields.TASK_POINT].AsInt(0))
        {
            task.SetClaimed();
            _dailyTaskEvents.TaskPointClaimed.Raise();
            TrackClaim(task);
        }
        return true;
    }

    private DailyTaskLogic CreateLogic() => new(_balanceService.DailyTask.Rows, _balanceService.DailyTaskSettings.Rows);

    private Task OnHTTPResponseArrived(KorvatWebResponse response)
    {
        var json = response.GetJson();
        if (json?[ServerFields.DAILY_TASKS] is JObject state)
        {
            InitDailyTasks(state);
            _dailyTaskEvents.DailyTasksUpdated.Raise();
        }
        if (json?[ServerFields.CHANGED_DAILY_TASKS] is JArray changes)
            UpdateDailyTasks(changes);
        return Task.CompletedTask;
    }

    private void TrackClaim(DailyTask task) =>
        _analyticsService.TrackEvent(
            "DailyTaskPointsClaimed",
            new()
            {
                ["DailyTaskName"] = task.DailyTaskData.Desc,
                ["DailyTaskID"] = $"{task.ID}",
                ["Point"] = $"{task.SettingsData.Point}",
                ["SettingsName"] = task.SettingsData.Desc,
                ["SettingsID"] = $"{task.SettingsData.ID}",
                ["ObjectiveName"] = _balanceService.GetBalanceData(task.DailyTaskData.Objective)?.Desc ?? "",
                ["ObjectiveID"] = task.DailyTaskData.Objective,
            }
        );
}
