/*
 * Fills the result screen of an endless run and plays its intro. InitializeEx takes event and
 * league data from the run's mode, schedules Tick for the countdown, writes scores, leagues and
 * ranking, and then starts PlayIntro, which hides most of them again and reveals them step by
 * step. The ranking is rebuilt whenever a leaderboard arrives. In a warm-up run, a notice replaces
 * the record, promotion and item parts, and the ranking stays hidden.
 */
using Korvat.Core;
using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;
using Korvat.Util;
using Korvat.Utils;
using Stage;
using Talvo.Balance.Data;
using Talvo.Definitions;
using Talvo.Events;
using Talvo.GameLogic;
using Talvo.GameMode;
using Talvo.Score;

namespace Talvo.GUI;

/// <summary>
/// The result of an endless run: the score and its parts, the leagues, the player's neighbours in the ranking, and the rewards.
/// </summary>
public class ResultsEndlessController(ResultsEndlessModel model)
    : ResultsControllerBase<ResultsEndlessModel, GUIResultsEndless>(model),
        IUpdatable
{
    private const int ExcerptRows = 3;

    private readonly TimeService _timeService = ServiceLocator.Get<TimeService>();
    private readonly FrameScheduler _frameScheduler = ServiceLocator.Get<FrameScheduler>();
    private readonly EndlessLeaderboardEvents _endlessLeaderboardEvents = EventLocator.Find<EndlessLeaderboardEvents>();
    private readonly Countdown _countdown = new();

    /// <summary>True for a run whose score is not sent. It earns neither a record nor a place in the ranking.</summary>
    private readonly bool _isWarmUp = !ServiceLocator.Get<EndlessLeaderboardService>().EnabledSendScore;
    /// <summary>
    /// Set in InitializeEx before Tick is scheduled, because Tick reads its EndDate without a null
    /// check.
    /// </summary>
    private LiveOpsEndlessData _liveOpsEndlessData = null!;
    /// <summary>
    /// Null when the mode reports no league; ShowLeagues then leaves the league fields as they are,
    /// apart from the limits text.
    /// </summary>
    private EndlessLeagueData? _endlessLeagueData;

    protected override ResultsFieldsBase SharedFields => Fields;
    protected override (DataModel<RewardItemList>, GUIContainer) Rewards => (_gui.ItemList, _gui.Container);
    protected override (IGameResult, string) BonusSource => (Result, ServerEndpoints.ENDLESS_EVENT_SEND_SCORE);

    private ResultsEndlessFields Fields => _gui.Fields.DataRow;
    private GameResultEndless Result => Model.GameResult;
    private int Score => ScoreController.GetScore(Result.Stats, Result.ScoreMultiplierPercent);
    private bool IsRecord => !_isWarmUp && Result.IsNewRecord();
    /// <summary>
    /// The better of this run and LastScore, so the league checks count the run that has just
    /// ended: 1200 now and 1500 before give 1500.
    /// </summary>
    private int BestScore => Math.Max(Score, Result.LastScore);

    public void Tick(float dt)
    {
        var left = _liveOpsEndlessData.EndDate - _timeService.GetServerTime();
        _countdown.Show(Fields.EndsInTime, left > TimeSpan.Zero ? left : TimeSpan.Zero);
    }

    public override Task Destroy()
    {
        _frameScheduler.Unschedule(this);
        return base.Destroy();
    }

    protected override void InitializeEx()
    {
        base.InitializeEx();
        var mode = Result.GmEndlessEvent;
        (_liveOpsEndlessData, _endlessLeagueData) = (mode.LiveOpsEndlessData, mode.GetLeague());
        Listen(_endlessLeaderboardEvents.LeaderboardArriveSuccess, OnLeaderboardArriveSuccess);
        _frameScheduler.Schedule(this);

        _gui.HighScoreText.IsActive = IsRecord;
        ShowAgent(Result.CharacterSkinID);
        ShowScores();
        ShowLeagues();
        RefreshList(mode.GetLeaderboard());
        _gui.ScrollList.AnimatedAutoScrollEnable = true;
        // PlayIntro starts inside this call and first hides parts that the Show methods have just
        // filled, so it must come after them.
        TaskRunner.Run(PlayIntro());
    }

    private static string Format(int score) => FormatUtil.FormatNumber(score, shorten: false);

    private void ShowScores()
    {
        var stats = Result.Stats;
        Fields.BestScore.Set(LocalizationKeys.RESULTSENDLESS_BEST, Format(BestScore));
        Fields.ActionScoreValue.Set(Format(ScoreController.GetActionScore(stats)));
        ShowExtra(Fields.ActionScoreExtraValue, ScoreController.GetExtraActionScore(stats));
        Fields.DistanceScoreValue.Set(Format(ScoreController.GetDistanceScore(stats)));
        ShowExtra(Fields.DistanceScoreExtraValue, ScoreController.GetExtraDistanceScore(stats));
        Fields.BaseScoreValue.Set(Format(ScoreController.GetBaseScore(stats)));
        ShowExtra(Fields.BaseScoreExtraValue, ScoreController.GetExtraBaseScore(stats));
        Fields.ScoreMultiplier.Set(ServiceLocator.Get<XPSystemService>().GetLevelScoreMultiplierText(_userService.Me.UserLevel));

        // A bonus of zero or less is hidden; its text is still set, to " + 0", so it can't hold a
        // negative number.
        static void ShowExtra(DataField field, int extra)
        {
            field.Set($" + {Format(Math.Max(0, extra))}");
            field.SetVisible(extra > 0);
        }
    }

    private void ShowLeagues()
    {
        Fields.CombinedPromoText.Set(_endlessLeagueData?.FormatLimits() ?? "");
        if (_endlessLeagueData is not { } league)
            return;
        // The first league can't be lost and the last has no promotion, so the matching texts are
        // hidden there. Reaching a limit exactly counts as secure: with a PromoteScore of 5000, a
        // BestScore of 5000 shows PromotionSecure and 4999 shows PromotionNotSecure.
        var (canFall, canRise) = (!league.IsFirstLeague(), !league.IsLastLeague());
        Fields.PromotionSecure.SetVisible(canRise && BestScore >= league.PromoteScore);
        Fields.PromotionNotSecure.SetVisible(canRise && BestScore < league.PromoteScore);
        Fields.YourLeagueSecure.SetVisible(canFall && BestScore >= league.MinimumScore);
        Fields.YourLeagueNotSecure.SetVisible(canFall && BestScore < league.MinimumScore);
        Fields.YourLeagueDescription.SetVisible(canFall);
        Fields.HasMoreLeague.SetVisible(canRise);
        Fields.NoMoreLeague.SetVisible(!canRise);

        Fields.YourLeagueIcon.Set(_guiService.LoadSpriteAsset(league));
        Fields.YourLeagueName.Set(NameOf(league.ID));
        Fields.YourLeagueDescription.Set(LeagueTexts.FormatScores(LocalizationKeys.RESULTSENDLESS_LEAGUE, league.MinimumScore));
        // Icon and name come from the next league, but the score to reach it is the PromoteScore
        // of the current one.
        if (_balanceService.EndlessLeague.GetNext(league) is { } next)
        {
            Fields.PromotionLeagueIcon.Set(_guiService.LoadSpriteAsset(next));
            Fields.PromotionLeagueName.Set(NameOf(next.ID));
            Fields.PromotionLeagueDescription.Set(LeagueTexts.FormatScores(LocalizationKeys.RESULTSENDLESS_PROMOTE, league.PromoteScore));
        }
    }

    private void OnLeaderboardArriveSuccess(EndlessLeaderboard leaderboard) => RefreshList(leaderboard);

    /// <summary>Lists the player between the two nearest rivals.</summary>
    private void RefreshList(EndlessLeaderboard? leaderboard)
    {
        _gui.UserList.Clear();
        var me = _userService.Me;
        var records = leaderboard?.Records ?? [];
        var index = records.FindIndex(record => record.UserId == me.ID);
        // Without a leaderboard, or with the player missing from it, the list stays empty.
        if (index < 0)
            return;
        // The window starts one row above the player, but no later than three rows before the end.
        // With 10 records, index 5 lists 4 to 6 and index 9 lists 7 to 9. For index 0 the start is
        // -1, which Skip treats as 0, so the first three are listed.
        foreach (var record in records.Skip(Math.Min(index - 1, records.Count - ExcerptRows)).Take(ExcerptRows))
            _gui.UserList.Append().Initialize(me, record);
    }

    private async Task PlayIntro()
    {
        try
        {
            ShowRanking(false);
            Hide(Fields.ScoreValue, Fields.BestScore, Fields.PromotionComponents, Fields.ItemComponents, Fields.ButtonsComponent);
            _gui.goAnim!.Get<Animator>()!
                .SetTrigger(IsRecord ? GUIResultsEndless.BestScoreTrigger : GUIResultsEndless.StandardScoreTrigger);
            await IntroStep();
            await CountUp(Fields.ScoreValue, Score);
            if (_isWarmUp)
                await Reveal(Fields.WarmUpNotice);
            else
                await Reveal(Fields.BestScore, Fields.PromotionComponents, Fields.ItemComponents);
            // The waits above may outlast the screen, so it is checked again before the list is
            // touched.
            if (IsActive() && Result.InventoryChanges is { SeparatedChangedItems: var groups })
                ListRewards(
                    groups.GetValueOrDefault(InventoryChangeType.EndlessReward) ?? [],
                    groups.GetValueOrDefault(InventoryChangeType.CollectedBoxContent) ?? []
                );
        }
        finally
        {
            EndIntro();
            // The back key can close the screen during the intro.
            if (IsActive())
                ShowRanking(!_isWarmUp);
        }
    }

    /// <summary>Shows the items from suitcases on separate cards, so that the number of earned coins matches the HUD.</summary>
    private void ListRewards(Dictionary<uint, int> earned, Dictionary<uint, int> found)
    {
        ListRewards(earned);
        // The card count marks the border, which requires the second call to append its cards
        // after the first ones. With 2 earned and 3 found cards, rows 2 to 4 get the suitcase.
        var earnedCards = _gui.ItemList.Count;
        ListRewards(found);
        foreach (var row in _gui.ItemList.Skip(earnedCards))
            row.Suitcase.SetVisible(true);
        Fields.SuitcaseNote.SetVisible(found.Count > 0);
    }

    /// <summary>
    /// Switches the list's visibility and its input together, so that a hidden ranking takes no
    /// input.
    /// </summary>
    private void ShowRanking(bool visible) => _gui.ScrollList.SceneObject.IsActive = _gui.ScrollList.IsInputEnabled = visible;
}
