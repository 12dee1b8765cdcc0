/*
 * Lists the leagues of an endless event and scrolls to the player's own. InitializeEx walks the
 * event's league ids in reverse, appends a row for each through AppendLeague and ShowRewards, and
 * remembers the row to scroll to once the list is complete.
 */
using Korvat.GUIEngine;
using Korvat.Util;
using Talvo.Balance.Data;
using Talvo.Definitions;
using Talvo.GameMode;

namespace Talvo.GUI;

public sealed record EndlessLeaguesPopupModel(GmEndlessEvent GmFieldTraining) : IGUIModel;

/// <summary>The popup that lists the leagues of an event, highest first, with their score limits and best rewards.</summary>
public class EndlessLeaguesPopupController(EndlessLeaguesPopupModel model)
    : GUIBaseScreenController<EndlessLeaguesPopupModel, GUIEndlessLeaguesPopup>(model)
{
    /// <summary>
    /// A row index in the displayed, reversed order, or -1 if no row matches, in which case the
    /// list is not scrolled.
    /// </summary>
    private int _currentLeagueIndex = -1;

    protected override void InitializeEx()
    {
        _gui.Fields.DataRow.OnClose.SetOnClickTask(OnClose);
        var mode = Model.GmFieldTraining;
        var leagues = mode.LiveOpsEndlessData.References ?? [];
        // A player without a league is treated as being in the first one listed. With ids [11, 12,
        // 13] and no league, 11 is current, the rows run 13, 12, 11, and the index becomes 2.
        var current = mode.GetLeague()?.ID ?? leagues.FirstOrDefault();
        _gui.LeagueList.Clear();
        foreach (var (index, id) in leagues.Reverse().Index())
        {
            AppendLeague(_balanceService.EndlessLeague.Get(id)).CurrentLeagueBackground.SetVisible(id == current);
            if (id == current)
                _currentLeagueIndex = index;
        }
        if (_currentLeagueIndex >= 0)
            _gui.LeagueScrollList.ScrollToRecordY(_currentLeagueIndex);
    }

    private EndlessLeaguesInfo AppendLeague(EndlessLeagueData league)
    {
        var row = _gui.LeagueList.Append();
        row.LeagueName.Set(_localizationService.GetLocalizationName(league.ID));
        row.LeagueIcon.Set(_guiService.LoadSpriteAsset(league));
        row.PromotionInfoText.Set(league.FormatLimits());
        ShowRewards(row, league);
        return row;
    }

    /// <summary>Shows the rewards of a league. If there is only one, its icon is always that of coins.</summary>
    private void ShowRewards(EndlessLeaguesInfo row, EndlessLeagueData league)
    {
        var items = league.RewardReferences;
        // Goes over the slots rather than the rewards, so that unused slots get hidden: with two
        // rewards the third slot disappears. Rewards beyond the last slot are not shown.
        foreach (var (index, (placement, icon, amount)) in row.RewardSlots.Index())
        {
            foreach (var field in (ReadOnlySpan<DataField>)[placement, icon, amount])
                field.SetVisible(index < items.Length);
            if (index >= items.Length)
                continue;

            placement.Set(LocalizationKeys.LEADERBOARD_TOPTITLE, league.FormatPlacements(index));
            icon.Set(_guiService.LoadSpriteAsset(items.Length == 1 ? (uint)CurrencyType.SoftCurrency : items[index]));
            // RewardValues runs parallel to RewardReferences, so the same index gives the amount
            // for the reward.
            amount.Set(FormatUtil.FormatNumber(league.RewardValues[index], shorten: false));
        }
    }
}
