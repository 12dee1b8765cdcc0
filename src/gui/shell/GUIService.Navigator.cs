using Talvo.GameMode;

namespace Talvo.GUI;

/// <content>Creates the main navigator, and shows it while an open view needs its bars.</content>
public partial class GUIService
{
    /// <summary>Values of <see cref="LastSelectedGameModeScreen"/>.</summary>
    public const int LevelSelectionScreen = 1;

    /// <inheritdoc cref="LevelSelectionScreen"/>
    public const int MissionStartScreen = 2;

    /// <summary>How far the bars stand in front of the view that needs them.</summary>
    private const float NavigatorDepthOffset = 5;

    /// <summary>Set by <see cref="CreateMainNavigator"/>.</summary>
    public MainNavigatorController MainNavigator { get; set; } = null!;

    /// <inheritdoc cref="MainNavigator"/>
    public NavigatorHelper NavigatorHelper { get; set; } = null!;

    /// <summary>The mission screen that the missions button returns to; 0 for the list of episodes.</summary>
    public int LastSelectedGameModeScreen { get; set; }

    public GmBase? LastSelectedGameMode { get; set; }

    public async Task CreateMainNavigator()
    {
        if (MainNavigator != null)
            return;

        _assetManager.ReadAhead(_balanceService.Episodes.SortedData.Select(CoverOf));
        var navigator = MainNavigatorController.GetInstance();
        await navigator.ShowAsync(alignZpos: true);
        (MainNavigator, NavigatorHelper) = (navigator, new(navigator));
    }

    public void ShowMainNavigator(bool visible)
    {
        if (MainNavigator == null || MainNavigator.IsActive() == visible)
            return;

        MainNavigator.SetActive(visible);
        if (visible)
            MainNavigator.RefreshDisplayedValues();
    }

    public void SetLastSelectedGameMode(int screen, GmBase? gameMode) =>
        (LastSelectedGameModeScreen, LastSelectedGameMode) = (screen, gameMode);

    /// <summary>Returns to the last mission screen, or to the list of episodes if that screen's episode is over.</summary>
    /// <param name="forceHome">Always opens the list of episodes.</param>
    public Task OnMissionsButton(bool forceHome) =>
        (forceHome ? 0 : LastSelectedGameModeScreen, LastSelectedGameMode) switch
        {
            (LevelSelectionScreen, GmEpisode episode) when episode.IsAvailableInTime() =>
                MainNavigator.ChangeNavigatorTab<SelectLevelController>(new SelectLevelModel(_userService.Me, episode)),
            (MissionStartScreen, GmEpisode episode) when episode.IsAvailableInTime() =>
                MainNavigator.ChangeNavigatorTab<StartLevelController>(new StartLevelModel(_userService.Me, episode)),
            _ => MainNavigator.ChangeNavigatorTab<MainMenuController>(new MainMenuModel(_userService.Me)),
        };

    private void CheckMainNavigator()
    {
        var page = _guiManager.OpenAllGUIs.LastOrDefault(view => view.NeedTopbar || view.NeedBottombar);
        if (page != null)
            MainNavigator?.SetPositionZ(page.Transform.Position.Z - NavigatorDepthOffset);
        ShowMainNavigator(page != null);
    }
}
