using Korvat.Core;
using Korvat.GUIEngine;
using Talvo.Balance.Data;
using Talvo.Balance.Utils;
using Talvo.Definitions;
using Talvo.Events;
using Talvo.GameMode;

namespace Talvo.GUI;

public sealed record EndlessResultsModel : IGUIModel;

/// <summary>
/// The popup with the player's results in endless events that have ended. It shows one at a time, and closes when none is left.
/// </summary>
public class EndlessResultsController(EndlessResultsModel model) : GUIBaseScreenController<EndlessResultsModel, GUIEndlessResults>(model)
{
    private readonly EndlessLeaderboardService _endlessLeaderboardService = ServiceLocator.Get<EndlessLeaderboardService>();
    private readonly EndlessLeaderboardEvents _endlessLeaderboardEvents = EventLocator.Find<EndlessLeaderboardEvents>();

    private ResultFields Fields => _gui.Fields.DataRow;

    public override Task Destroy()
    {
        _endlessLeaderboardEvents.ClaimRewardSuccess.RemoveListener(ClaimRewardSuccess);
        return base.Destroy();
    }

    protected override void InitializeEx()
    {
        _endlessLeaderboardEvents.ClaimRewardSuccess.AddListener(ClaimRewardSuccess);
        Fields.OnClaim.SetOnClickTask(OnClaim);
        Fields.OnClose.SetOnClickTask(OnClose);
        Refresh();
    }

    private static IEnumerable<string> PromotionLines(EndlessLeagueData league)
    {
        if (league.MinimumScore > 0)
            yield return LeagueTexts.FormatScores(LocalizationKeys.ENDLESSSTAYINLABEL, league.MinimumScore);
        if (!league.IsLastLeague())
            yield return LeagueTexts.FormatScores(LocalizationKeys.ENDLESSPROMOTELABEL, league.PromoteScore);
    }

    private void Refresh()
    {
        var (eventId, result) = _endlessLeaderboardService.Rewards.FirstOrDefault(entry => entry.Value.Positon > 0);
        if (result == null)
        {
            Close();
            return;
        }

        Fields.ID = eventId;
        Fields.ActualPosition.Set($"{result.Positon}");
        Fields.RewardItem.Set(new ItemDisplayModel(_balanceService.GetBalanceData(result.RewardId), result.Amount));
        ShowOutcome(result.PromotionType);
        ShowLeague(FindNextLeague(result));
    }

    private void ShowOutcome(PromotionType promotion)
    {
        var key = promotion switch
        {
            PromotionType.Promote => LocalizationKeys.LEADERBOARDRESULT_PROMOTED,
            PromotionType.Demote => LocalizationKeys.LEADERBOARDRESULT_DEMOTED,
            _ => null,
        };
        Fields.PromotionType.Set(key == null ? "" : _localizationService.Localize(key));
        Fields.PromotionType.SetCustomValue(promotion == PromotionType.Demote ? _gui.DemotedColor : _gui.PromotedColor);
        Fields.PromotionHeader.SetVisible(key != null);
        _gui.Confetti.IsActive = promotion != PromotionType.Demote;
    }

    private void ShowLeague(EndlessLeagueData? league)
    {
        Fields.LeagueIcon.SetVisible(league != null);
        Fields.LeagueIcon.Set(_guiService.LoadSpriteAsset(league));
        Fields.LeagueName.Set(league == null ? "" : _localizationService.GetLocalizationName(league.ID));
        Fields.PromotionInfo.Set(league == null ? "" : string.Join('\n', PromotionLines(league)));
    }

    /// <summary>Returns null if the balance no longer holds the event or the league.</summary>
    private EndlessLeagueData? FindNextLeague(EndlessLeaderboardReward result)
    {
        var leagues = _balanceService.EndlessLeague;
        var eventLeagues = _balanceService.LiveOpsEndless[result.EventId]?.References ?? [];
        var league = leagues[eventLeagues.FirstOrDefault(id => BalanceUtils.GetSubID(id) == result.LeagueId)];
        return result.PromotionType switch
        {
            PromotionType.Promote => leagues.GetNext(league),
            PromotionType.Demote => leagues.GetPrevious(league),
            _ => league,
        };
    }

    private Task OnClaim(object sender) =>
        Guarded(async () => Fields.OnClose.SetVisible(!await _endlessLeaderboardService.ClaimReward(Fields.ID)));

    private void ClaimRewardSuccess(uint id)
    {
        if (_endlessLeaderboardService.HasNewResult())
            Refresh();
        else
            Close();
    }
}
