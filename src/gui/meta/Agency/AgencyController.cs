/*
 * Runs the hub from opening to closing. InitializeEx schedules Tick, attaches the listeners and
 * buttons, fills the view, and then starts the server requests without waiting for them. Their
 * results come back through events, which refresh the view or show a popup. Popups, the exit
 * dialog and the start of a run share the flag _showAdditionalScreens, so that only one of them is
 * active at a time; whoever clears it calls ResumeAdditionalScreens unless the run starts.
 * CloseAsync sets _isClosed, and Destroy ends the ticking.
 */
using Korvat.Core;
using Korvat.Logging;
using Korvat.Utils;
using Stage;
using Talvo.Definitions;
using Talvo.Events;
using Talvo.GameMode;
using Talvo.Messaging;
using Talvo.Notifications;

namespace Talvo.GUI;

/// <summary>The hub: the home tab with the selected agent and the current endless event, from which the player starts runs.</summary>
public partial class AgencyController(AgencyModel model) : GUIBaseTabScreenController<AgencyModel, GUIAgency>(model), IUpdatable
{
    private const float LaserStartDelay = 1.5f;

    private readonly FrameScheduler _scheduler = ServiceLocator.Get<FrameScheduler>();
    private readonly TimeService _timeService = ServiceLocator.Get<TimeService>();
    private readonly GameModeService _gameModeService = ServiceLocator.Get<GameModeService>();
    private readonly EndlessLeaderboardService _endlessLeaderboardService = ServiceLocator.Get<EndlessLeaderboardService>();
    private readonly DailyLoginRewardService _dailyLoginRewardService = ServiceLocator.Get<DailyLoginRewardService>();
    private readonly MessageService _messageService = ServiceLocator.Get<MessageService>();
    private readonly TalvoPushNotificationService _pushNotificationService = ServiceLocator.Get<TalvoPushNotificationService>();
    private readonly EndlessLeaderboardEvents _endlessLeaderboardEvents = EventLocator.Find<EndlessLeaderboardEvents>();
    private readonly UserEvents _userEvents = EventLocator.Find<UserEvents>();
    private readonly XPSystemEvents _xpSystemEvent = EventLocator.Find<XPSystemEvents>();
    private readonly DailyTaskEvents _dailyTaskEvents = EventLocator.Find<DailyTaskEvents>();
    private readonly DailyLoginRewardEvents _dailyLoginRewardEvents = EventLocator.Find<DailyLoginRewardEvents>();

    /// <summary>Requests and popups can outlast the hub, so their continuations check this flag.</summary>
    private bool _isClosed;
    /// <summary>
    /// Null until InitializeEx, so HasFinishedOpening is false before then. A failed request also
    /// counts as ended, because IsCompleted is true for a faulted task.
    /// </summary>
    private Task? _openingWork;

    /// <summary>True once the agent is shown and the requests for the leaderboard, a level-up and the login reward have ended.</summary>
    public bool HasFinishedOpening => _openingWork?.IsCompleted == true;

    private AgencyFields Fields => _gui.Fields.DataRow;
    private AgencyEvents Buttons => _gui.Events.DataRow;

    public override async Task OnBack()
    {
        // Holds back popups that become due while the exit dialog is open; the resume at the end
        // shows them if the player stays.
        _showAdditionalScreens = false;
        if (await _guiService.ShowWarning(_localizationService.Localize(LocalizationKeys.EXITDIALOG)))
        {
            Log.Info("Application quit called.");
            Application.Quit();
        }

        ResumeAdditionalScreens();
    }

    public override Task CloseAsync()
    {
        // Set before the base class starts closing, so that continuations which run during the
        // closing already see it.
        _isClosed = true;
        return base.CloseAsync();
    }

    public override async Task Destroy()
    {
        await base.Destroy();
        // Undoes the Schedule call in InitializeEx, so that Tick no longer runs on a destroyed
        // view.
        _scheduler.Unschedule(this);
        // Does nothing if no results popup is open.
        await CloseEndlessResults();
    }

    protected override void InitializeEx()
    {
        _scheduler.Schedule(this);
        Listen(_userEvents.InventoryUpdated, RefreshTasksBadge);
        Listen(_dailyTaskEvents.DailyTasksUpdated, RefreshTasksBadge);
        Listen(_guiEvents.GameModeStarted, OnGameModeStarted);
        Listen(_endlessLeaderboardEvents.LeaderboardArriveSuccess, OnLeaderboardArriveSuccess);
        Listen(_xpSystemEvent.LevelChanged, ShowLevelUp);
        Listen(_dailyLoginRewardEvents.RewardClaimable, ShowDailyLogin);

        Buttons.LeaderboardButton.SetOnClickTask(OnLeaderboard);
        Buttons.PlayButton.SetOnClickTask(OnPlay);
        Buttons.TasksButton.SetOnClickTask(OnTask);
        Buttons.MissionsButton.SetOnClickTask(OnMissions);

        RefreshAgencyInfos();
        RefreshTasksBadge();
        RefreshGameMode(Model.EndlessGameMode);
        // Asks only a player who has finished the first steps, shown by a PlayCount above 0, and
        // only while the service has not recorded an earlier request.
        if (_pushNotificationService is { AskedForNotification: false, AskNotification: true } && Model.UserData.PlayCount > 0)
            ShowNotificationAsk();
        // The character and the requests load side by side. The combined task is stored because
        // HasFinishedOpening reads it.
        _openingWork = Task.WhenAll(SetCharacterAsync(), OnAgencyOpened());
        Start(_openingWork);
        Start(_messageService.GetMessagesFromServer(showsFailure: false));
        // The listeners report only what happens from now on. Popups that became due earlier are
        // pending in their services, so they are looked up here once.
        ShowAdditionalScreens();
    }

    /// <summary>
    /// For callers that cannot await, such as event handlers and Tick. The task is passed on with
    /// the main thread's scheduler.
    /// </summary>
    private static void Start(Task task) => TaskRunner.Run(task, MainThread.Scheduler);

    private Task SetCharacterAsync() =>
        Fields.Character3D.SetModelAsync(new(Model.UserData.Settings.SelectedCharacter, PlayLaserAnimation: true, LaserStartDelay));

    private async Task OnAgencyOpened()
    {
        // Between events there is no mode to refresh, so the leaderboard service is asked
        // directly.
        await (Model.EndlessGameMode?.RefreshLeaderboard() ?? _endlessLeaderboardService.GetLeaderboard());
        // A level-up or login reward that is already pending is left to ShowAdditionalScreens, so
        // it is not requested again here. After a pending level-up, ShowLevelUpAsync calls
        // HandleLevelUp itself.
        if (!_guiService.LevelInfo.ShowLevelUp)
            await _guiService.HandleLevelUp(showLevelUp: false);
        if (!_guiService.LoginRewardInfo.ShowDailyLoginReward)
            await _dailyLoginRewardService.CheckDailyLoginReward();
    }

    /// <summary>Sets up notifications; any permission prompt is shown by the platform.</summary>
    private void ShowNotificationAsk()
    {
        _pushNotificationService.Helper.SetupNotifications();
        ServiceLocator.Get<LocalNotificationService>().StartSenders();
        _pushNotificationService.AskedForNotification = true;
    }

    /// <summary>
    /// Runs on opening and after each change of the inventory or the daily tasks, so it has to cope
    /// with an unchanged count. At 0 the button's highlight stops.
    /// </summary>
    private void RefreshTasksBadge()
    {
        var count = _guiService.MainNavigator.UnclaimedTaskRewards;
        Fields.TasksBadge.Set(new BadgeModel(count));
        if (count > 0)
            _gui.StartTaskAnimation();
        else
            _gui.StopTaskAnimation();
    }

    private void RefreshAgencyInfos()
    {
        var fields = _gui.AgencyWarFields.DataRow;
        fields.AgencyInfos.SetVisible(false);
        fields.AgencyName.Set("Valor");
        fields.AgencyPlacement.Set("1st Place");
        fields.AgencyMoreInfo.SetOnClickTask(OnAgencyMoreInfo);
    }

    private Task OnAgencyMoreInfo(object sender) =>
        _guiService.MainNavigator.ChangeNavigatorTab<AgencyWarsController>(new AgencyWarsModel());

    private Task OnTask(object sender) => _guiService.MainNavigator.ChangeNavigatorTab<TasksController>(new TasksModel(null));

    private Task OnMissions(object sender) => _guiService.OnMissionsButton(forceHome: true);

    private Task OnPlay(object sender) =>
        Guarded(async () =>
        {
            if (Model.EndlessGameMode is not { } mode)
                return;

            // Cleared before the start, so that no popup opens over it. If StartGame returns
            // false, the pending popups resume; otherwise the flag stays false, as
            // OnGameModeStarted closes the tab.
            _showAdditionalScreens = false;
            if (!await _guiService.StartGame(Model.UserData.Settings.SelectedCharacter, mode))
                ResumeAdditionalScreens();
        });

    private void OnGameModeStarted() => Start(_guiService.MainNavigator.GuiTabChanger.CloseActualTabAsync());
}
