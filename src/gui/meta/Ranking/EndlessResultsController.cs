/*
 * Walks the player through the results of finished endless events, one claim at a time. Refresh
 * picks a result and stores its event id in Fields.ID, which OnClaim reads to claim the right
 * reward. When ClaimRewardSuccess arrives, the popup either refreshes with the next result or
 * closes. What is shown depends on PromotionType: it decides the headline, the league displayed
 * and whether the celebration is switched on.
 */
using Korvat.Core;
using Korvat.GUIEngine;
using Talvo.Balance.Data;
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

    protected override void InitializeEx()
    {
        Listen(_endlessLeaderboardEvents.ClaimRewardSuccess, ClaimRewardSuccess);
        Fields.OnClaim.SetOnClickTask(OnClaim);
        Fields.OnClose.SetOnClickTask(OnClose);
        Refresh();
    }

    /// <summary>
    /// Yields up to two lines. A league with a minimum score of 0 has no line for staying in, and
    /// the last league has none for promotion, so a league in between gets both.
    /// </summary>
    private static IEnumerable<string> PromotionLines(EndlessLeagueData league)
    {
        if (league.MinimumScore > 0)
            yield return LeagueTexts.FormatScores(LocalizationKeys.ENDLESSSTAYINLABEL, league.MinimumScore);
        if (!league.IsLastLeague())
            yield return LeagueTexts.FormatScores(LocalizationKeys.ENDLESSPROMOTELABEL, league.PromoteScore);
    }

    /// <summary>Returns true if a player in this place gets a better reward than the last player of the group.</summary>
    private static bool IsTopPlace(int position, EndlessLeagueData league) =>
        league.RewardPlayerCounts.Any(lastPlace => position <= lastPlace && lastPlace < EndlessLeaderboard.GroupSize);

    private void Refresh()
    {
        // Entries without a positive position are skipped. If none remains, FirstOrDefault gives a
        // default pair whose value is null, and the popup closes.
        var (eventId, result) = _endlessLeaderboardService.Rewards.FirstOrDefault(entry => entry.Value.Positon > 0);
        if (result == null)
        {
            Close();
            return;
        }

        // Must be set before the player can claim, as it is the only link from the button to the
        // event.
        Fields.ID = eventId;
        Fields.ActualPosition.Set($"{result.Positon}");
        Fields.GroupSize.Set(_localizationService.Format(LocalizationKeys.LEADERBOARDRESULT_GROUPSIZE, EndlessLeaderboard.GroupSize));
        Fields.RewardItem.Set(new ItemDisplayModel(_balanceService.GetBalanceData(result.RewardId), result.Amount));
        // May be null, which the methods below and the switch have to handle.
        var league = _balanceService.EndlessLeague.GetBySubId(result.LeagueId);
        ShowOutcome(result.PromotionType);
        ShowNextLeague(result.PromotionType, league);

        // A promotion always celebrates and a demotion never does. A player who stays celebrates
        // only for a top place: if the group size were 50 and the reward limits 3, 10 and 50,
        // place 10 would count, but place 11 would not, because only the limit for the whole group
        // covers it.
        var isSuccess = result.PromotionType switch
        {
            PromotionType.Promote => true,
            PromotionType.Demote => false,
            _ => league != null && IsTopPlace(result.Positon, league),
        };
        _gui.Confetti.IsActive = _gui.Laurels.IsActive = isSuccess;
    }

    private void ShowOutcome(PromotionType promotion)
    {
        // Staying in the league has no headline, so the null key empties the text and hides the
        // header.
        var key = promotion switch
        {
            PromotionType.Promote => LocalizationKeys.LEADERBOARDRESULT_PROMOTED,
            PromotionType.Demote => LocalizationKeys.LEADERBOARDRESULT_DEMOTED,
            _ => null,
        };
        Fields.PromotionType.Set(key == null ? "" : _localizationService.Localize(key));
        Fields.PromotionType.SetCustomValue(promotion == PromotionType.Demote ? _gui.DemotedColor : _gui.PromotedColor);
        Fields.PromotionHeader.SetVisible(key != null);
    }

    private void ShowNextLeague(PromotionType promotion, EndlessLeagueData? league)
    {
        var leagues = _balanceService.EndlessLeague;
        // The league shown is the one the player moves to, not the one the result was earned in.
        // Staying keeps the same league.
        var next = promotion switch
        {
            PromotionType.Promote => leagues.GetNext(league),
            PromotionType.Demote => leagues.GetPrevious(league),
            _ => league,
        };
        // With no league to show, the icon is hidden and both texts are emptied, so nothing
        // remains from a previous result.
        Fields.LeagueIcon.SetVisible(next != null);
        Fields.LeagueIcon.Set(_guiService.LoadSpriteAsset(next));
        Fields.LeagueName.Set(next == null ? "" : _localizationService.GetLocalizationName(next.ID));
        Fields.PromotionInfo.Set(next == null ? "" : string.Join('\n', PromotionLines(next)));
    }

    /// <summary>
    /// The close button appears when the claim returns false, so that the player can still leave,
    /// and is hidden when it succeeds, since the popup then moves on by itself.
    /// </summary>
    private Task OnClaim(object sender) =>
        Guarded(async () => Fields.OnClose.SetVisible(!await _endlessLeaderboardService.ClaimReward(Fields.ID)));

    /// <summary>
    /// The id is not needed, because Refresh searches the remaining rewards itself.
    /// </summary>
    private void ClaimRewardSuccess(uint id)
    {
        if (_endlessLeaderboardService.HasNewResult())
            Refresh();
        else
            Close();
    }
}
