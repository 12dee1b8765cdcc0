/*
 * Keeps the hub's view of the endless event current. On each Tick it counts down to the end of the
 * running event, switches to the next event once that has started, or counts down to it. A switch
 * goes through RefreshGameMode, which stores the mode in the model, and then RefreshEndless, which
 * fills in environment, rank and reward. Leaderboards that arrive later enter through
 * OnLeaderboardArriveSuccess and end in RefreshEndless too, followed by the results of the last
 * event if they are still due.
 */
using Talvo.Balance.Data;
using Talvo.Endless.BLL;
using Talvo.GameMode;

namespace Talvo.GUI;

/// <content>The endless event: its countdowns, the player's rank and the leaderboard.</content>
public partial class AgencyController
{
    private readonly Countdown _endCountdown = new();
    private readonly Countdown _nextEventCountdown = new();
    private LiveOpsEndlessData? _nextEvent;
    private Task _inProgressShowingLeaderboard = Task.CompletedTask;

    private DateTime Now => _timeService.GetServerTime();

    /// <summary>
    /// Once the start date has passed, the service is asked on each tick until it returns the new
    /// event's mode. With no next event the date comparison is false, so nothing is refreshed.
    /// </summary>
    public void Tick(float dt)
    {
        if (Model.EndlessGameMode is { } mode && mode.IsEnabledToPlay())
            RefreshTimeLeft(mode);
        else if (_nextEvent?.StartDate <= Now && _gameModeService.GetActualEndlessEvent() is { } started)
        {
            // Must come before RefreshGameMode, which reads the mode's leaderboard to show rank
            // and reward. The real leaderboard is requested last and replaces the placeholder when
            // it arrives.
            started.SetPlaceholder(CreatePlaceholderLeaderboard(started.LiveOpsEndlessData));
            RefreshGameMode(started);
            Start(started.RefreshLeaderboard());
        }
        else if (_nextEvent != null)
            RefreshNoEventRunning(_nextEvent.StartDate - Now);
    }

    /// <summary>
    /// Without a mode only the countdown to the next event is refreshed, and the model keeps the
    /// mode it has.
    /// </summary>
    private void RefreshGameMode(GmEndlessEvent? mode)
    {
        _nextEvent = _balanceService.GetNextEndlessEvent(Now);
        var isRunning = mode?.IsEnabledToPlay() == true;
        Fields.NextEventTimeValue.SetVisible(!isRunning);
        if (mode == null)
        {
            if (_nextEvent != null)
                RefreshNoEventRunning(_nextEvent.StartDate - Now);
            return;
        }

        Model.EndlessGameMode = mode;
        Buttons.PlayButton.SetVisible(isRunning);
        Fields.EnvironmentComponent.SetVisible(isRunning);
        Fields.EndsInTimeComponent.SetVisible(mode.GetStartDate() != default);
        RefreshEndless(null);
    }

    /// <param name="leaderboard">Null uses the leaderboard that the event loaded last.</param>
    private void RefreshEndless(EndlessLeaderboard? leaderboard)
    {
        // A leaderboard can also arrive between events, because the hub requests one on opening
        // even without a mode.
        if (Model.EndlessGameMode is not { } mode)
            return;

        if (mode.EnvironmentData is { } environment)
        {
            Fields.EnvironmentName.Set(_localizationService.GetLocalizationName(environment.ID));
            Fields.EnvironmentArt.Set(_guiService.LoadPoster(mode.LevelData!));
            _guiService.SetBackdrop(mode.LevelData!);
        }

        leaderboard ??= mode.GetLeaderboard();
        // Rank and score must both be positive: rank 12 with score 300 reads "#12", while rank 12
        // with score 0, or a missing record, reads "-".
        Fields.CurrentRank.Set(leaderboard?.GetRecord(Model.UserData.ID) is { Rank: > 0, Score: > 0 } record ? $"#{record.Rank}" : "-");
        if (leaderboard?.League is not { } league)
            return;

        Fields.RewardSlot.SetVisible(true);
        Fields.RewardSlot.Set(new ItemDisplayModel(_balanceService.GetBalanceData(league.RewardReferences[0]), league.RewardValues[0]));
    }

    private void RefreshTimeLeft(GmEndlessEvent mode)
    {
        // Past the end date the last text stays. The progress is set only when the countdown's
        // Show returns true.
        var left = mode.GetEndDate() - Now;
        if (left >= TimeSpan.Zero && _endCountdown.Show(Fields.EndsInTimeValue, left))
            Fields.EndsInProgress.Set(mode.GetProgress());
    }

    private void RefreshNoEventRunning(TimeSpan wait) => _nextEventCountdown.Show(Fields.NextEventTimeValue, wait);

    /// <summary>
    /// Creates a leaderboard that contains only the player, for a new event whose real leaderboard has not been loaded yet.
    /// </summary>
    private EndlessLeaderboard CreatePlaceholderLeaderboard(LiveOpsEndlessData liveOps)
    {
        // The balance may no longer hold the event of the last score.
        var league =
            _endlessLeaderboardService.LastScore is { } last && _balanceService.LiveOpsEndless[(uint)last.EventId] is { } lastEvent
                ? EndlessLeagueBLL.GetNextLeague(_balanceService.GetLeagues(lastEvent.ID), last)
                : 1;
        var (me, settings) = (Model.UserData, Model.UserData.Settings);
        EndlessLeaderboardRecord record = new(
            me.ID,
            score: 0,
            rank: 0,
            settings.SelectedCharacter.ID,
            settings.SelectedNameTag,
            settings.SelectedIcon
        );
        // League 1 is used if there is no last score or its event is gone. Score and rank of 0
        // make the rank read "-" until real data arrives.
        return new(_balanceService.EndlessLeague.GetBySubId(league)!, [record], me, liveOps);
    }

    private void OnLeaderboardArriveSuccess(EndlessLeaderboard leaderboard) => Start(Refresh(leaderboard));

    private async Task Refresh(EndlessLeaderboard leaderboard)
    {
        // A failure to open the leaderboard has already been logged.
        await Task.WhenAny(_inProgressShowingLeaderboard);
        // The hub may have closed during the wait.
        if (_isClosed)
            return;

        RefreshEndless(leaderboard);
        if (HasResultToShow)
            await ShowEndlessResults();
    }

    /// <summary>
    /// The task is kept so that Refresh can wait until the leaderboard tab has opened before it
    /// shows results.
    /// </summary>
    private Task OnLeaderboard(object sender) =>
        Model.EndlessGameMode is { } mode && mode.IsEnabledToPlay()
            ? _inProgressShowingLeaderboard = OpenLeaderboard(mode)
            : Task.CompletedTask;

    private async Task OpenLeaderboard(GmEndlessEvent mode)
    {
        await _guiService.WithWaitingPopup(mode.RefreshLeaderboard);
        await _guiService.MainNavigator.ChangeNavigatorTab<EndlessRankingController>(new EndlessRankingModel(Model.UserData, mode));
    }
}
