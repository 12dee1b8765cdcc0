/*
 * Shows the leaderboard of an endless event and keeps its countdown running. Refresh rebuilds the
 * whole list, once on opening with the leaderboard loaded last and again whenever
 * LeaderboardArriveSuccess is raised. The entries are appended in a fixed order of league, rewards
 * and players, and _meIndex counts all of them. Between refreshes the frame scheduler calls Tick,
 * which only updates the time label.
 */
using Korvat.Core;
using Korvat.GUIEngine;
using Korvat.Util;
using Korvat.Utils;
using Stage;
using Talvo.Balance.Data;
using Talvo.Definitions;
using Talvo.Events;
using Talvo.GameMode;
using Talvo.Player;

namespace Talvo.GUI;

public sealed record EndlessRankingModel(UserData UserData, GmEndlessEvent GmFieldTraining) : IGUIModel;

/// <summary>The local player's rank in an event.</summary>
public sealed record EndlessRankingRecord(uint EventId, int Rank);

/// <summary>The tab with the leaderboard of the endless event, below the player's league and its rewards.</summary>
public class EndlessRankingController(EndlessRankingModel model)
    : GUIBaseTabScreenController<EndlessRankingModel, GUIEndlessRanking>(model),
        IUpdatable
{
    /// <summary>
    /// Also limits the entry types requested in AppendRewards to 0 through 3.
    /// </summary>
    public const int TOP_REWARDS_DISPLAYED = 4;

    private readonly FrameScheduler _scheduler = ServiceLocator.Get<FrameScheduler>();
    private readonly TimeService _timeService = ServiceLocator.Get<TimeService>();
    private readonly EndlessLeaderboardEvents _endlessLeaderboardEvents = EventLocator.Find<EndlessLeaderboardEvents>();
    private readonly Countdown _countdown = new();
    /// <summary>
    /// The rank seen at the last refresh that had a leaderboard, kept to detect a change. It is
    /// null if the player was not on it.
    /// </summary>
    private EndlessRankingRecord? _myEndlessRecord;

    /// <summary>The list entry of the local player, or -1.</summary>
    private int _meIndex = -1;

    private EndlessRankingFields Fields => _gui.Fields.DataRow;
    private GmEndlessEvent Mode => Model.GmFieldTraining;

    public void Tick(float dt) => SetTimeLabel();

    public override Task Destroy()
    {
        // Without this the scheduler would keep calling Tick on a tab whose fields are gone.
        _scheduler.Unschedule(this);
        return base.Destroy();
    }

    protected override void InitializeEx()
    {
        Listen(_endlessLeaderboardEvents.LeaderboardArriveSuccess, Refresh);
        Fields.OnBack.SetOnClickTask(_guiService.MainNavigator.OnAgency);
        Fields.OnInfo.SetOnClickTask(OnInfo);
        Refresh(null);
        // Scrolls on opening only. A leaderboard that arrives later rebuilds the list without a
        // scroll of its own.
        if (_meIndex >= 0)
            _gui.PlayerScrollList.ScrollToRecordY(_meIndex);
        _scheduler.Schedule(this);
        // Sets the label at once instead of leaving it unset until the first tick.
        SetTimeLabel();
    }

    /// <param name="leaderboard">Null uses the leaderboard that the event loaded last.</param>
    private void Refresh(EndlessLeaderboard? leaderboard)
    {
        leaderboard ??= Mode.GetLeaderboard();
        // Reset first, because the new leaderboard may not contain the player and the old index
        // would then point at another entry.
        _meIndex = -1;
        _gui.UserList.Clear();
        Fields.EnvironmentSprite.Set(_guiService.LoadPoster(Mode.LevelData!));
        Fields.EnvironmentName.Set(_localizationService.GetLocalizationName(Mode.EnvironmentData!.ID));

        // Without a leaderboard the first league in the sorted balance data stands in, so the top
        // of the page is filled even before any players are known.
        var league = leaderboard?.League ?? _balanceService.EndlessLeague.SortedData[0];
        AppendLeague(league);
        AppendRewards(league);
        // A missing leaderboard makes the expression null, which also differs from true, so the
        // notice covers both "not loaded" and "empty".
        Fields.NoPlayers.SetVisible(leaderboard?.Records.Any() != true);
        if (leaderboard == null)
            return;

        AppendPlayers(leaderboard);
        TrackOwnRank(leaderboard);
    }

    private void AppendLeague(EndlessLeagueData league)
    {
        // Has to come before the league fields are set, since those fields are bound to this
        // entry.
        _gui.UserList.Append(GUIEndlessRanking.LeagueEntry);
        Fields.LeagueIcon.Set(_guiService.LoadSpriteAsset(league));
        Fields.LeagueName.Set(_localizationService.GetLocalizationName(league.ID));
        Fields.ScoreRange.Set(
            league.IsLastLeague()
                ? league.FormatLimits()
                : LeagueTexts.FormatScores(LocalizationKeys.LEADERBOARD_LEAGUESCORE, league.MinimumScore, league.PromoteScore)
        );
    }

    private void AppendRewards(EndlessLeagueData league)
    {
        // The list inside the entry template is bound too, and must be empty when the template is copied.
        _gui.Rewards.Clear();
        _gui.UserList.Append(GUIEndlessRanking.RewardsEntry);
        foreach (var (index, item) in league.RewardReferences.Take(TOP_REWARDS_DISPLAYED).Index())
        {
            // The index also selects the entry template, so each place gets its own step of the
            // podium.
            var row = _gui.Rewards.Append(type: index);
            row.Icon.Set(_guiService.LoadSpriteAsset(item));
            row.Amount.Set(FormatUtil.FormatNumber(league.RewardValues[index], shorten: false));
            row.PlacementRequirement.Set(
                _localizationService.Format(LocalizationKeys.LEADERBOARD_TOPTITLE, league.FormatPlacements(index))
            );
        }
    }

    private void AppendPlayers(EndlessLeaderboard leaderboard)
    {
        foreach (var record in leaderboard.Records)
        {
            // The count before the append is the index of the entry about to be added. League and
            // rewards take 0 and 1, so a player in the third row gets 4.
            if (record.UserId == Model.UserData.ID)
                _meIndex = _gui.UserList.Count;
            _gui.UserList.Append(GUIEndlessRanking.PlayerEntry).Initialize(Model.UserData, record);
        }
    }

    /// <summary>Tracks the player's rank. A change while the tab is open can trigger the rating prompt.</summary>
    private void TrackOwnRank(EndlessLeaderboard leaderboard)
    {
        var previous = _myEndlessRecord;
        _myEndlessRecord = leaderboard.GetRecord(Model.UserData.ID) is { } record ? new(Mode.LiveOpsEndlessData.ID, record.Rank) : null;
        // Records compare by value, so a rank going from 8 to 5 within one event raises the
        // prompt, and so does 5 to 8. The first rank found after opening does not, because the
        // event id goes from null to a value; nor does a switch to another event.
        if (previous?.EventId == _myEndlessRecord?.EventId && previous != _myEndlessRecord)
            TaskRunner.Run(_guiEvents.ShowRateMe.RaiseAsync(RateMeSwitch.AfterLeaderBoardJump), MainThread.Scheduler);
    }

    /// <summary>
    /// Measured against the server's time, so the device clock does not affect the countdown.
    /// </summary>
    private void SetTimeLabel() => _countdown.Show(Fields.EventTimerValue, Mode.GetEndDate() - _timeService.GetServerTime());

    private Task OnInfo(object sender) => ShowScreen<EndlessLeaguesPopupController>(new EndlessLeaguesPopupModel(Mode), alignZpos: true);
}
