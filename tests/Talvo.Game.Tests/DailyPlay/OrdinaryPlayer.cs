/*
 * Plays the part of a player by calling the client's services directly, without any screen. A
 * session collects gifts, plays missions and endless runs, claims rewards, shops, and claims again
 * for what the shopping completed. The methods that play need an instance, because the two run
 * models carry their sequences from run to run; everything else is static and fetches its service
 * on each use, so it keeps working after the program restarts. A refused purchase or claim fails
 * the test at once.
 */
using Talvo.Balance;
using Talvo.Balance.Data;
using Talvo.GameMode;
using Talvo.Messaging;
using Talvo.Objectives;
using Talvo.Player;
using Talvo.Score;
using static Korvat.Core.ServiceLocator;

namespace Talvo.Game.Tests;

/// <summary>
/// A player who uses the client's services as the menus do. The player takes everything that is free, pays no money, watches no videos and
/// spends no diamonds, and saves coins for a locked agent once its cards are complete.
/// </summary>
internal sealed class OrdinaryPlayer
{
    /// <summary>
    /// Shared by spy missions and the campaign. The fixed seed makes the results repeat from one
    /// test run to the next.
    /// </summary>
    private readonly RunModel _missions = new(seed: 1);

    /// <summary>Has a sequence of its own, so that the distances of each day's endless runs are evenly distributed.</summary>
    private readonly RunModel _endlessRuns = new(seed: 1);

    public static EpisodeData Campaign => Balance.Episodes.Get(Balance.GetEpisodeCampaignID);
    public static List<CharacterSkin> Agents => Me.Inventory.GetAllItem<CharacterSkin>()!;
    public static bool HasFinishedCampaign => Me.Progress.IsStageCompleted(LevelDifficulty.Normal, Campaign);

    /// <summary>
    /// Lazy: each enumeration asks the service again, slot by slot, so a loop sees the effect of
    /// its earlier purchases.
    /// </summary>
    public static IEnumerable<DailyDealServerInfo> Deals =>
        DailyDealSlot.ReadAll(Balance).Select(slot => Get<DailyDealService>().GetDailyDealBySlot(slot.Number)!);

    private static BalanceService Balance => Get<BalanceService>();
    private static MyUserData Me => GameState.Me;

    public static async Task CollectGifts()
    {
        await Get<DailyLoginRewardService>().CheckDailyLoginReward();
        var inbox = Get<MessageService>();
        // The inbox counts as loaded once it knows a message ID, so the account must have received
        // at least one message.
        await Wait.Until(() => inbox.LastMessageID > 0);
        // The copy lets the loop delete messages while it walks them. A message is deleted only if
        // its attachments were claimed.
        foreach (var message in inbox.GetMessages().ToList())
            Assert.True(await inbox.ClaimAttachments(message.ID) && await inbox.DeleteMessage(message.ID));
        var events = Get<EndlessLeaderboardService>();
        foreach (var id in events.Rewards.Keys.ToList())
            Assert.True(await events.ClaimReward(id));
        foreach (var deal in Deals.Where(deal => deal.IsBuyable && deal.DailyDealData.IsFree()))
            await Buy<DailyDealService>(deal.DailyDealData);
        foreach (var offer in Get<SpecialOfferService>().Infos.Values.Where(offer => offer.BundleData.IsFree()).ToList())
            await Buy<SpecialOfferService>(offer.BundleData);
    }

    /// <summary>Plays a level of this week's spy mission that lacks a star, if there is one.</summary>
    public Task PlaySpyMission()
    {
        var mission = Balance
            .Episodes.SortedData.Where(episode => episode.IsSpyMission())
            .Select(episode => Get<GameModeService>().GetActualSpyMission(episode.ID))
            .FirstOrDefault(mission => mission?.IsUnlocked() == true);
        // Covers both having no unlocked mission and having three stars on each level. The
        // campaign takes over, so the session keeps its number of runs.
        if (mission?.LevelDatas.FirstOrDefault(HasStarsLeft) is not { } next)
            return PlayCampaign();
        mission.SelectLevel(next);
        return Play(mission);

        bool HasStarsLeft(LevelData level) => Me.Progress.GetLevelStars(LevelDifficulty.Normal, mission.EpisodeData!.ID, level.ID) < 3;
    }

    /// <summary>Plays the next level, in hard mode once the campaign is finished.</summary>
    public Task PlayCampaign() =>
        Play(
            HasFinishedCampaign
                ? new GmCampaign(Campaign, Me.Progress.GetLastLevelInEpisode(Campaign, LevelDifficulty.Hard), LevelDifficulty.Hard)
                : Get<GameModeService>().CreateCampaign(Campaign)
        );

    private async Task Play(GmEpisode mode)
    {
        // Worked out before the energy is spent, so that the check below proves a single charge:
        // 20 energy at a cost of 5 must leave 15. A refill in between would break it.
        var energyLeft = mode.GetActualEnergy() - mode.GetEnergyPerRun(mode.LevelDifficulty);
        Assert.Equal(UseEnergyResult.Success, await mode.UseEnergy());
        Assert.Equal(energyLeft, mode.GetActualEnergy());
        var stats = _missions.Play(mode);
        Assert.True((await Get<EpisodeService>().CompleteLevel(mode, stats, ScoreController.GetScore(stats, multiplier: 1))).Success);
    }

    public async Task PlayEndless()
    {
        var mode = Get<GameModeService>().GetActualEndlessEvent()!;
        await mode.RefreshLeaderboard();
        var stats = _endlessRuns.Play(mode);
        var multiplier = Get<XPSystemService>()
            .GetAbilitiesOnLevel(Me.UserLevel)
            .GetAbilityValue(AbilityKind.General_AddEndlessScoreMultiplierPercent, 0, 0);
        Assert.True((await mode.SendScore(stats, ScoreController.GetScore(stats, multiplier), 0, 0)).Success);
    }

    public static async Task ClaimRewards()
    {
        while (Get<UserService>().CanLevelUp())
            await Get<XPSystemService>().LevelUp();
        var episodes = Get<EpisodeService>();
        // The index is read again on each pass, so a claim must advance it for the loop to end.
        // With reward 0 claimed and stars for index 2, it claims 1 and 2 and stops at 3.
        foreach (var episode in Balance.Episodes.SortedData)
            while (
                episodes.GetLastClaimedRewardIndex(episode.ID) + 1 is var next
                && next <= episode.GetStarIndex(Me.Progress.GetStageCollectedStars(episode))
            )
                Assert.True((await episodes.ClaimReward(episode.ID, next)).Success);

        var tasks = Get<DailyTaskService>();
        // Task points come first, because they decide which of the rewards below can be claimed.
        foreach (var task in tasks.GetDailyTasks().FindAll(task => task.State == DailyTask.STATE_UNLOCKED))
            Assert.True(await tasks.ClaimTaskPoints(task.ID));
        while (tasks.GetFirstClaimableReward() is { } reward)
            Assert.True(await tasks.ClaimReward(reward.Point));
        var achievements = Get<AchievementService>();
        // Searches afresh after each claim, so an achievement that becomes claimable on the way is
        // taken too.
        while (achievements.GetAchievements().Find(entry => entry.State == Achievement.STATE_UNLOCKED) is { } achievement)
            Assert.True(await achievements.ClaimRewards(achievement.ID));
    }

    public static async Task GoShopping()
    {
        foreach (var box in Balance.MysteryBoxes.SortedData.Where(box => box.HasPrice2()))
            while (Me.Inventory.HasEnoughResource(box, 1, 1))
                await Buy<InventoryService>(box, priceIndex: 1);
        // Coins go into a box only when it advances an unfinished daily task, and then into one
        // box per visit.
        if (HasOpenTask(ObjectiveKeys.OpenLootBox) || HasOpenTask(ObjectiveKeys.SpendSoftCurrency))
            if (Get<DataProviderService>().GetMysteryBoxDataProvider().Filter().FirstOrDefault(CanPayWithCoins) is { } box)
                await Buy<InventoryService>(box);

        foreach (var deal in Deals.Where(deal => deal.IsBuyable && CanPayWithCoins(deal.DailyDealData)))
            if (LockedAgents().Any(agent => Missing(agent).ContainsKey(deal.DailyDealData.RewardID)))
                await Buy<DailyDealService>(deal.DailyDealData);
        // The filter runs just before each purchase. If two agents are complete but the coins
        // cover one, the first is bought and the second then counts as lacking coins.
        foreach (var agent in LockedAgents().Where(agent => Missing(agent).Count == 0))
            await Buy<InventoryService>(agent.BuyPriceBalanceReference);
        // An agent that lacks only coins stops the upgrades, so that the coins are saved for it.
        // One that lacks coins and cards does not, since saving would not unlock it yet.
        if (!LockedAgents().Any(agent => Missing(agent).Keys.All(item => item == Balance.GetSoftCurrencyId)))
            await Upgrade(Me.Settings.SelectedCharacter);

        static IEnumerable<CharacterSkin> LockedAgents() => Agents.Where(agent => !agent.HasItem());
        static Dictionary<uint, int> Missing(CharacterSkin agent) =>
            Me.Inventory.GetBuyableItemNotEnounghResources(agent.BuyPriceBalanceReference, 0, 1);
    }

    /// <summary>Buys the next rank and the next level of each skill, as far as they are affordable.</summary>
    private static async Task Upgrade(CharacterSkin agent)
    {
        // The rank comes before the skills because it limits their levels, so a new rank can open
        // a skill upgrade in the same visit.
        if (Me.Inventory.GetCharacterUpgradeableCount(agent) > 0)
            await Buy<InventoryService>(agent.NextSkinLevel!.BalanceReference);
        foreach (var (index, skill) in agent.Abilities.Index())
            if (agent.IsAbilityUpgradeAllowed(index) && Me.Inventory.HasEnoughResource(skill.NextUpgradeBalanceReference!, 0, 1))
                Assert.True((await Get<InventoryService>().CheckAndUpgrade(skill.NextUpgradeBalanceReference!, 0)).Success);
    }

    /// <summary>
    /// A locked task is one still in progress; ClaimRewards handles the unlocked ones, whose points
    /// are waiting.
    /// </summary>
    private static bool HasOpenTask(ObjectiveKeys objective) =>
        Get<DailyTaskService>()
            .GetDailyTasks()
            .Exists(task => task.State == DailyTask.STATE_LOCKED && task.DailyTaskData.Objective == (uint)objective);

    /// <summary>
    /// The price must be above 0, which rules out free rows and rows that cost no coins at all.
    /// </summary>
    private static bool CanPayWithCoins(BuyableBalanceData row) =>
        row.GetPricevalue(Balance.GetSoftCurrencyId, 0) > 0 && Me.Inventory.HasEnoughResource(row, 0, 1);

    /// <summary>
    /// Asserts success, so callers check first that the row is affordable at the same price index.
    /// </summary>
    private static async Task Buy<TService>(BuyableBalanceData row, int priceIndex = 0)
        where TService : BuyableService =>
        Assert.True((await Get<TService>().CheckAndBuy(row, priceIndex, 1, needRewardPopup: false)).Success);
}
