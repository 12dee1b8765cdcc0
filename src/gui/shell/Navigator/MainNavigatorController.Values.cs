/*
 * Writes the values that the bars display. InitializeEx calls InitDisplayedValues, which
 * subscribes to the events and then fills everything once; after that, each event refreshes only
 * the fields that it can affect. The refresh methods take no values from the events, except for
 * the icon: they read the current state from the user and the services, so repeating a call is
 * harmless. HiddenCoins is the one piece of display state kept here, and it changes only the shown
 * amount, not the inventory.
 */
using Korvat.Core;
using Korvat.Util;
using Talvo.Events;
using Talvo.GameMode;
using Talvo.Messaging;

namespace Talvo.GUI;

/// <content>Keeps the currencies, badges and the player's icon up to date.</content>
public partial class MainNavigatorController
{
    private readonly MessageService _messageService = ServiceLocator.Get<MessageService>();
    private readonly NewsService _newsService = ServiceLocator.Get<NewsService>();
    private readonly DailyTaskService _dailyTaskService = ServiceLocator.Get<DailyTaskService>();
    private readonly DailyDealService _dailyDealService = ServiceLocator.Get<DailyDealService>();
    private readonly AchievementService _achievementService = ServiceLocator.Get<AchievementService>();
    private readonly EndlessLeaderboardService _endlessLeaderboardService = ServiceLocator.Get<EndlessLeaderboardService>();
    private readonly UserEvents _userEvents = EventLocator.Find<UserEvents>();
    private readonly EndlessLeaderboardEvents _endlessLeaderboardEvents = EventLocator.Find<EndlessLeaderboardEvents>();
    private readonly DailyTaskEvents _dailyTaskEvents = EventLocator.Find<DailyTaskEvents>();
    private readonly DailyDealEvents _dailyDealEvents = EventLocator.Find<DailyDealEvents>();
    private readonly AchievementEvents _achievementEvents = EventLocator.Find<AchievementEvents>();

    /// <summary>Number of rewards that the player can claim on the tasks tab.</summary>
    public int UnclaimedTaskRewards =>
        _dailyTaskService.GetUnclaimedTaskCount()
        + _dailyTaskService.GetUnclaimedRewardCount()
        + _achievementService.GetUnclaimedRewarCount();

    /// <summary>Coins that the player has received, but that the top bar must not show yet.</summary>
    public int HiddenCoins
    {
        get;
        set
        {
            // Stored before the refresh, because RefreshCurrencies reads it. With 500 coins in the
            // inventory and 120 hidden, the bar shows 380; setting the value back to 0 shows all
            // 500.
            field = value;
            RefreshCurrencies();
        }
    }

    public void RefreshDisplayedValues()
    {
        RefreshCurrencies();
        RefreshAllBadge();
    }

    public void RefreshCurrencies()
    {
        var inventory = _userService.Me.Inventory;
        Topbar.HardCurrency.Set(FormatUtil.FormatNumber(inventory.GetHardCurrency(), shorten: false));
        Topbar.SoftCurrency.Set(FormatUtil.FormatNumber(inventory.GetSoftCurrency() - HiddenCoins, shorten: false));
    }

    /// <summary>
    /// The parameter lets the method listen to ClaimRewardSuccess, and its default lets
    /// RefreshDisplayedValues call it without an argument. The value has no effect.
    /// </summary>
    public void RefreshAllBadge(uint ignored = 0)
    {
        var inventory = _userService.Me.Inventory;
        RefreshMessagesBadge();
        Topbar.NewsBadge.Set(new BadgeModel(_newsService.GetUnreadArticles().Count));
        Topbar.OptionsBadge.Set(new BadgeModel(0));
        Bottombar.PlayerProfileBadge.Set(new BadgeModel(0));
        Bottombar.InventoryBadge.Set(new BadgeModel(inventory.GetAllCharacterUpgradeBadgeCount()));
        RefreshStoreBadge();
        RefreshAgencyBadge();
        Bottombar.MissionsBadge.Set(new BadgeModel(0));
    }

    /// <summary>
    /// The previous icon is part of the signature only because SelectedIconChanged passes both;
    /// just the current one is loaded. For the first display, InitDisplayedValues therefore passes
    /// the same icon twice.
    /// </summary>
    public void RefreshUserIcon(uint previousIcon, uint currentIcon) => Bottombar.PlayerIcon.Set(_guiService.LoadSpriteAsset(currentIcon));

    private void InitDisplayedValues()
    {
        AddListeners();

        var icon = _userService.Me.Settings.SelectedIcon;
        RefreshUserIcon(icon, icon);
        RefreshDisplayedValues();
    }

    private void AddListeners()
    {
        // The amounts are formatted into text when they are set, so a localization refresh has to
        // build them again. The badges receive counts and are left alone.
        Listen(_localizationService.RefreshLocalization, RefreshCurrencies);
        // The inventory feeds both currencies as well as the inventory and store badges, so this
        // event refreshes everything.
        Listen(_userEvents.InventoryUpdated, RefreshDisplayedValues);
        Listen(_userEvents.MessagesArrived, RefreshMessagesBadge);
        Listen(_userEvents.SelectedIconChanged, RefreshUserIcon);
        Listen(_endlessLeaderboardEvents.ClaimRewardSuccess, RefreshAllBadge);
        Listen(_dailyTaskEvents.DailyTaskCompleted, OnTaskChanged);
        Listen(_dailyTaskEvents.DailyTasksUpdated, RefreshAgencyBadge);
        Listen(_dailyTaskEvents.TaskPointClaimed, RefreshAgencyBadge);
        Listen(_dailyTaskEvents.DailyRewardClaimed, RefreshAgencyBadge);
        Listen(_dailyDealEvents.DataArrived, RefreshStoreBadge);
        Listen(_achievementEvents.AchievementClaimed, OnTaskChanged);
    }

    /// <summary>
    /// Drops the task, so that events which pass one can trigger the same full recount as the
    /// events without an argument.
    /// </summary>
    private void OnTaskChanged(TrackedTask task) => RefreshAgencyBadge();

    /// <summary>
    /// Counts only the pending messages, so the badge can be lower than the number of messages in
    /// the list.
    /// </summary>
    private void RefreshMessagesBadge() =>
        Topbar.MessagesBadge.Set(new BadgeModel(_messageService.GetMessages().Count(message => message.IsPending)));

    /// <summary>
    /// Adds two sources: 1 free item in the inventory and 2 free daily deals give a badge of 3. A
    /// change in either needs this refresh, hence the listeners for InventoryUpdated and
    /// DataArrived.
    /// </summary>
    private void RefreshStoreBadge() =>
        Bottombar.StoreBadge.Set(new BadgeModel(_userService.Me.Inventory.FreeItemCount + _dailyDealService.FreeDealCount));

    /// <summary>
    /// Covers the leaderboard as well as the tasks: 2 leaderboard rewards and 3 unclaimed task
    /// rewards give 5.
    /// </summary>
    private void RefreshAgencyBadge() =>
        Bottombar.AgencyBadge.Set(new BadgeModel(_endlessLeaderboardService.Rewards.Count + UnclaimedTaskRewards));
}
