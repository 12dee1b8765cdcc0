/*
 * Shows the result screens of levels and of endless runs from results put together here, so no
 * game has to be played. Level and Endless turn a few numbers into a complete result, including
 * rewards, score and, for endless runs, a small leaderboard. Visit passes the result to
 * ResultFactory for the matching screen, waits until it is ready, shows it and closes it. Run
 * leaves the hub first and ends at the agency, and switches score sending off for the training
 * state.
 */
using Korvat.Core;
using Korvat.GUIEngine.Components;
using Korvat.Json;
using Talvo.Ads;
using Talvo.Balance;
using Talvo.Definitions;
using Talvo.GameLogic;
using Talvo.GameMode;
using Talvo.GUI;
using Talvo.Objectives;
using Talvo.Score;

namespace Talvo.Automation.Tours;

/// <summary>Both result screens, with made-up results.</summary>
internal sealed class ResultsTour : ScreenTour
{
    /// <summary>
    /// One name contains formatting tags and the names differ in length, so the rows show how such
    /// text is displayed.
    /// </summary>
    private static readonly string[] RivalNames = ["Nightingale", "<b>Mr. Nobody</b>", "Marmalade Fox 1987"];

    private static BalanceService Balance => ServiceLocator.Get<BalanceService>();

    /// <summary>
    /// Builds a new object at every access, which lets Endless add an entry without affecting the
    /// other results.
    /// </summary>
    private static InventoryChanges Rewards =>
        new()
        {
            SeparatedChangedItems =
            {
                [InventoryChangeType.LevelReward] = new()
                {
                    [(uint)CurrencyType.SoftCurrency] = 1240,
                    [(uint)CurrencyType.XPCurrency] = 85,
                },
                [InventoryChangeType.DropChance] = new() { [(uint)CurrencyType.Material24Currency] = 2 },
                [InventoryChangeType.FirstLevelReward] = new() { [(uint)CurrencyType.HardCurrency] = 5 },
                [InventoryChangeType.EndlessReward] = new()
                {
                    [(uint)CurrencyType.SoftCurrency] = 2310,
                    [(uint)CurrencyType.XPCurrency] = 240,
                },
            },
        };

    protected override async Task Run()
    {
        await GameActions.LeaveHub();
        await Visit<GUIResults>("three-stars", Level(index: 2, stars: 3, CharacterSkinType.Rennik1, Rewards));
        await Visit<GUIResults>("two-stars", Level(index: 7, stars: 2, CharacterSkinType.Yarla1, Rewards));
        await Visit<GUIResults>("one-star-bonus-used", Level(index: 11, stars: 1, CharacterSkinType.Dravel1, Rewards), isBonusUsed: true);
        // With 0 stars the level counts as lost: the score becomes 0 and there are no rewards.
        await Visit<GUIResults>("lost-next-off-no-rewards", Level(index: 20, stars: 0, CharacterSkinType.Rennik2, rewards: null));
        await Visit<GUIResultsEndless>("record", Endless(league: 3, distance: 2400, lastScore: 4100));
        await Visit<GUIResultsEndless>("first-league", Endless(league: 1, distance: 300, lastScore: 1900));
        await Visit<GUIResultsEndless>("last-league", Endless(league: 5, distance: 420_000, lastScore: 2_345_678));
        var leaderboards = ServiceLocator.Get<EndlessLeaderboardService>();
        // The service is shared with the rest of the client, so sending is switched on again right
        // after the shot.
        leaderboards.EnabledSendScore = false;
        // A distance of 0 also removes the rewards and sets the transaction log ID to 0.
        await Visit<GUIResultsEndless>("first-training-no-rows", Endless(league: 2, distance: 0, lastScore: 0));
        leaderboards.EnabledSendScore = true;
        await Gui.MainNavigator.OnAgency(this);
    }

    private async Task Visit<TView>(string state, IGameResult result, bool isBonusUsed = false)
        where TView : GUIBase
    {
        var screen = ResultFactory.CreateResultController(result);
        await screen.ShowAsync(alignZpos: true);
        // The bonus event below must wait for this, as it is meant for a screen that has finished
        // presenting its result.
        await Until(() => GameState.IsResultReady);
        // No advert is played; raising its success event by hand puts the screen in the state
        // after the bonus.
        if (isBonusUsed)
            ServiceLocator.Get<AdService>().BonusRewardSuccess.Raise(true);
        await Show<TView>(state, settleSeconds: 0.5f);
        await screen.CloseAsync();
    }

    /// <summary>
    /// The score is exactly the value needed for the given stars: 2 stars read column 1 of the
    /// first objective row. 0 stars must skip that lookup, because the column would be -1. The
    /// index counts from 0 in the campaign's levels.
    /// </summary>
    private static GameResult Level(int index, int stars, CharacterSkinType agent, InventoryChanges? rewards)
    {
        var campaign = Balance.Episodes.Get(Balance.GetEpisodeCampaignID);
        var level = Balance.Levels.Get(campaign.LevelReferences[index]);
        return new()
        {
            Stats = [],
            GmEpisode = new GmCampaign(campaign, level, LevelDifficulty.Normal),
            LevelData = level,
            CharacterSkinID = (uint)agent,
            Stars = stars,
            Score = stars == 0 ? 0 : (int)level.GetObjectives(LevelDifficulty.Normal)[0, stars - 1]!.Value,
            InventoryChanges = rewards,
            TransactionLogId = 1,
        };
    }

    /// <summary>
    /// The league counts from 1, so league 3 reads index 2 of the sorted leagues. It must lie
    /// between 1 and their number.
    /// </summary>
    private static GameResultEndless Endless(int league, int distance, int lastScore)
    {
        var me = GameState.Me;
        var agent = me.Settings.SelectedCharacter.ID;
        // The action score follows from the distance: 2400 gives 3600, with an extra value of 300.
        // The division by 8 is on integers, so 300 gives 37.
        var stats = new ObjectiveStats
        {
            [new(ObjectiveKeys.Distance)] = new() { Value = distance },
            [new(ObjectiveKeys.ActionScore)] = new() { Value = distance * 1.5f, ExtraValue = distance / 8 },
        };
        var rewards = Rewards;
        rewards.SeparatedChangedItems[InventoryChangeType.CollectedBoxContent] = new() { [(uint)CurrencyType.SoftCurrency] = 60 };
        // The leaderboard holds the better of the last score and this run's, so a weak run does
        // not lower the player's row.
        var best = Math.Max(lastScore, ScoreController.GetScore(stats, multiplier: 1));
        // The factors are 1.25, 1.09 and 0.93, so a best score of 1000 meets rivals with 1250,
        // 1090 and 930. The player comes third of four whenever the best score is above 0.
        var records = RivalNames.Select((name, index) => Rival(name, index, best * (1.25f - 0.16f * index))).ToList();
        records.Add(new(me.ID, best, rank: 0, agent, playerNametag: 0, playerIcon: 0));
        var weekly = ServiceLocator.Get<GameModeService>().GetActualEndlessEvent()!.LiveOpsEndlessData;
        return new()
        {
            Stats = stats,
            GmEndlessEvent = new(weekly, new(Balance.EndlessLeague.SortedData[league - 1], records, me, weekly)),
            ScoreMultiplierPercent = 1,
            CharacterSkinID = agent,
            LastScore = lastScore,
            InventoryChanges = distance > 0 ? rewards : null,
            TransactionLogId = distance > 0 ? 1 : 0,
        };
    }

    /// <summary>
    /// Goes through JSON because the constructor used for the player's record takes no name. The
    /// IDs are -1, -2 and -3, so the rivals stay distinct.
    /// </summary>
    private static EndlessLeaderboardRecord Rival(string name, int index, float score) =>
        new(
            new JObject
            {
                [ServerFields.USER_ID] = -1 - index,
                [ServerFields.NAME] = name,
                [ServerFields.CHARACTER_ID] = (uint)CharacterSkinType.Yarla1,
                [ServerFields.PLAYER_NAMETAG] = (uint)CurrencyType.PlayerNametag3Currency,
                [ServerFields.PLAYER_ICON] = (uint)CurrencyType.PlayerIcon2Currency,
                [ServerFields.SCORE] = score,
            }
        );
}
