using Korvat.Logging;

namespace Talvo.GUI;

/// <summary>Opens a tab of the main navigator by its <see cref="NavigatorTabType"/>.</summary>
public class NavigatorHelper(MainNavigatorController mainNavigatorController)
{
    private static NavigatorTabType _defaultTab = NavigatorTabType.None;

    /// <summary>Lets a tutorial replace the tab on which the menus open; <see cref="NavigatorTabType.None"/> clears the override.</summary>
    public static void SetDefaultTab(NavigatorTabType navigatorTab) => _defaultTab = navigatorTab;

    public Task OpenTabOrDefaultAsync(NavigatorTabType navigatorTab, object? sender) =>
        OpenTab(_defaultTab == NavigatorTabType.None ? navigatorTab : _defaultTab, sender);

    /// <summary>Only the tabs on which the menus can start are supported.</summary>
    public Task OpenTab(NavigatorTabType navigatorTab, object? sender) =>
        navigatorTab switch
        {
            NavigatorTabType.News => mainNavigatorController.OnNews(sender),
            NavigatorTabType.PlayerProfile => mainNavigatorController.OnPlayerProfile(sender),
            NavigatorTabType.InventoryAgents => mainNavigatorController.OnInventory(sender),
            NavigatorTabType.Agency => mainNavigatorController.OnAgency(sender),
            NavigatorTabType.Store => mainNavigatorController.OnStore(sender),
            _ => ReportUnsupported(navigatorTab),
        };

    private static Task ReportUnsupported(NavigatorTabType navigatorTab)
    {
        Log.Error("Not implemented open for: {0}", navigatorTab);
        return Task.CompletedTask;
    }
}
