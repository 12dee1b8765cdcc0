/*
 * Connects the buttons of both bars to the tabs that they open. InitializeEx calls InitButtons,
 * which attaches the handlers; NavigatorHelper also calls some of them directly. Most handlers
 * build a model and pass it to ChangeNavigatorTab, which waits for ShowAd before it changes the
 * tab. OnMissions goes through _guiService instead, and the currency handlers act on the store
 * itself if it is already open. The ad depends on the static _tabSwitchGap, which
 * ResetTabSwitchGap restarts.
 */
using Korvat.GUIEngine;
using Stage;
using Talvo.Definitions;

namespace Talvo.GUI;

/// <content>The buttons of the bars, and the tabs that they open.</content>
public partial class MainNavigatorController
{
    private const string InterstitialPlacement = "SwitchTabs";

    /// <summary>The start of the period in which tab switches show no interstitial.</summary>
    private static DateTime _tabSwitchGap = Clock.UtcNow;

    /// <summary>
    /// ShowAd only reads the start time, so the period begins again only through this call. With a
    /// gap of 60 seconds, a reset at 12:00:00 holds back the ad up to and including 12:01:00.
    /// </summary>
    public static void ResetTabSwitchGap() => _tabSwitchGap = Clock.UtcNow;

    /// <summary>Does nothing if that tab is already active, while another change is running, or if a run starts behind the ad.</summary>
    public async Task ChangeNavigatorTab<T>(IGUIModel model)
        where T : IGUIController
    {
        // Remembered before the wait, because the active tab can change while the ad is showing.
        var previous = GuiTabChanger.ActualTab;
        await ShowAd(previous?.GetType(), typeof(T));
        // A different tab now means that something else navigated during the wait, so this older
        // request is dropped instead of replacing the newer tab.
        if (GuiTabChanger.ActualTab == previous)
            await GuiTabChanger.ChangeTab<T>(_gui.Transform, model, _gui);
    }

    /// <summary>Requests an interstitial when an experienced player returns to the hub, unless from one of the hub's own screens.</summary>
    public async Task ShowAd(Type? tabToClose, Type tabToShow)
    {
        // Both limits are strict: with a minimum play count of 5, the fifth play is not enough and
        // the sixth is. A null tabToClose differs from both excluded types, so opening the hub
        // with no previous tab can also request an ad.
        var general = _balanceService.General;
        if (
            tabToShow == typeof(AgencyController)
            && tabToClose != typeof(TasksController)
            && tabToClose != typeof(EndlessRankingController)
            && _tabSwitchGap.AddSeconds(general[General.InterstitialTabSwitchGap].IntValue) < Clock.UtcNow
            && _userService.Me.PlayCount > general[General.MinPlayCountForVideo].IntValue
        )
            await _guiEvents.ShowInterstitialAd.RaiseAsync(InterstitialPlacement);
    }

    public Task OnOptions(object? sender) => ChangeNavigatorTab<OptionsController>(new OptionsModel(_userService.Me));

    public Task OnMessages(object? sender) => ChangeNavigatorTab<MessagesController>(new MessagesModel());

    public Task OnNews(object? sender) =>
        ChangeNavigatorTab<NewsController>(new NewsModel(_userService.Me.News.Articles, ForceWatch: false));

    public Task OnMissions(object? sender) => _guiService.OnMissionsButton(forceHome: false);

    public Task OnAgency(object? sender) =>
        ChangeNavigatorTab<AgencyController>(new AgencyModel(_userService.Me, _gameModeService.GetActualEndlessEvent()));

    public Task OnStore(object? sender) => OpenStore(StoreOpenType.None);

    /// <summary>
    /// An open store is told to show the section itself, because ChangeNavigatorTab would do
    /// nothing for a tab that is already active.
    /// </summary>
    public Task OnStoreSoftCurrency(object? sender) =>
        GuiTabChanger.ActualTab is StoreController store ? store.OpenSoftCurrency() : OpenStore(StoreOpenType.SoftCurrency);

    public Task OnStoreHardCurrency(object? sender) =>
        GuiTabChanger.ActualTab is StoreController store ? store.OpenHardCurrency() : OpenStore(StoreOpenType.HardCurrency);

    public Task OnInventory(object? sender) =>
        ChangeNavigatorTab<InventoryAgentsController>(
            new InventoryAgentsModel(_userService.Me, _userService.Me.Settings.SelectedCharacter, gameMode: null)
        );

    public Task OnPlayerProfile(object? sender) => ChangeNavigatorTab<PlayerProfileTabController>(new PlayerProfileTabModel());

    private Task OpenStore(StoreOpenType section) =>
        ChangeNavigatorTab<StoreController>(new StoreModel(section, SpecialOfferCharacterReference: 0));

    private void InitButtons()
    {
        // Maps the type of the open screen to the button that represents it. The main menu and
        // both level screens share the missions button.
        _gui.ScreenHighlightedButtons = new()
        {
            [typeof(PlayerProfileTabController)] = Bottombar.OnPlayerProfile,
            [typeof(InventoryAgentsController)] = Bottombar.OnInventory,
            [typeof(AgencyController)] = Bottombar.OnAgency,
            [typeof(MainMenuController)] = Bottombar.OnMissions,
            [typeof(SelectLevelController)] = Bottombar.OnMissions,
            [typeof(StartLevelController)] = Bottombar.OnMissions,
            [typeof(StoreController)] = Bottombar.OnStore,
            [typeof(NewsController)] = Topbar.OnNews,
            [typeof(MessagesController)] = Topbar.OnMessages,
            [typeof(OptionsController)] = Topbar.OnOptions,
        };

        Topbar.OnStoreSoftCurrency.SetOnClickTask(OnStoreSoftCurrency);
        Topbar.OnStoreHardCurrency.SetOnClickTask(OnStoreHardCurrency);
        Topbar.OnOptions.SetOnClickTask(OnOptions);
        Topbar.OnMessages.SetOnClickTask(OnMessages);
        Topbar.OnNews.SetOnClickTask(OnNews);

        // The missions button starts hidden but still gets its handler below, so it works if it is
        // made visible later.
        Bottombar.OnMissions.SetVisible(false);
        Bottombar.OnMissionsEditor.SetVisible(false);
        Bottombar.OnStore.SetOnClickTask(OnStore);
        Bottombar.OnInventory.SetOnClickTask(OnInventory);
        Bottombar.OnMissions.SetOnClickTask(OnMissions);
        Bottombar.OnPlayerProfile.SetOnClickTask(OnPlayerProfile);
        Bottombar.OnAgency.SetOnClickTask(OnAgency);
    }
}
