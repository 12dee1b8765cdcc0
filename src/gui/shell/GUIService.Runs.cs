using Korvat.Core;
using Korvat.Localization;
using Korvat.Logging;
using Korvat.Utils;
using Stage;
using Talvo.Balance.Data;
using Talvo.Definitions;
using Talvo.Events;
using Talvo.GameMode;
using Talvo.Player;

namespace Talvo.GUI;

/// <content>Starts runs from the menus.</content>
public partial class GUIService
{
    private LoadingController? _loadingController;
    private bool _isPreparingRun;

    /// <summary>True while a tab of the menus is open, also behind popups.</summary>
    public bool IsTabOpen => MainNavigator?.GuiTabChanger.ActualTab != null;

    /// <summary>False from the tap on PLAY until the player has left the result screen.</summary>
    public bool IsInMenus => IsTabOpen && !IsRunStarted;

    /// <summary>True while a run is loading or under way, except while the player waits for a response, such as that to a revive.</summary>
    public bool IsRunInForeground => IsRunLoaded && _waitingWorkCount == 0;

    /// <summary>True from the tap on PLAY until the run is over.</summary>
    private bool IsRunStarted => _isPreparingRun || IsRunLoaded;

    private bool IsRunLoaded => _loadingController != null || ServiceLocator.Get<GameService>()._gameLogic != null;

    /// <summary>Checks the preconditions, spends the energy and starts the run. Returns true if it started.</summary>
    /// <param name="actualCharacterSkin">The selected agent. The mode may require another one.</param>
    /// <param name="gameMode">Null if there is no endless event to play.</param>
    public async Task<bool> StartGame(CharacterSkin actualCharacterSkin, GmBase? gameMode)
    {
        // A second tap can arrive before the request for the energy blocks the screen.
        if (_isPreparingRun)
            return false;
        _isPreparingRun = true;
        try
        {
            if (!await CheckAndPay(actualCharacterSkin, gameMode))
                return false;
        }
        finally
        {
            _isPreparingRun = false;
        }
        EventLocator.Find<GUIEvents>().GameModeStarted.Raise();
        return await TryStartPaidRun(ServiceLocator.Get<GameService>(), gameMode!);
    }

    /// <summary>Whether the runner cannot earn a star because the level's objective needs a vehicle.</summary>
    public static bool IsCarMissing(GmBase gameMode) =>
        gameMode.LevelData?.NeedsVehicle == true && !ServiceLocator.Get<UserService>().Me.Inventory.HasVehicle(gameMode.Runner);

    /// <summary>Offers the mode's energy packs. Completes when the popup is shown, not when it is closed.</summary>
    public async Task ShowOutOfEnergy(GmBase gameMode)
    {
        // A result screen returns to the menus only after its run was refused, and their tab would cover the popup.
        await Wait.Until(() => IsTabOpen);
        await new OutOfEnergyController(new(gameMode)).ShowAsync(alignZpos: true);
    }

    /// <summary>Shows the loading screen while the run is built.</summary>
    public async Task ShowLoadingController(EnvironmentData environment)
    {
        if (_loadingController != null)
            return;

        _loadingController = new(new(environment));
        await _loadingController.ShowAsync(alignZpos: true);
    }

    public async Task CloseLoadingController()
    {
        if (_loadingController == null)
            return;

        await _loadingController.CloseAsync();
        _loadingController = null;
    }

    private static LocalizationService Localization => ServiceLocator.Get<LocalizationService>();

    /// <summary>Returns true if the run can start; its energy is spent then.</summary>
    private async Task<bool> CheckAndPay(CharacterSkin actualCharacterSkin, GmBase? gameMode)
    {
        var me = ServiceLocator.Get<UserService>().Me;
        if (gameMode?.IsEnabledToPlay() != true)
        {
            await PopupText(LocalizationKeys.ENDLESS_EVENTENDED);
            return false;
        }
        if (!await CheckOwned(actualCharacterSkin, me) || !await CheckOwned(gameMode.Runner, me))
            return false;
        if (IsCarMissing(gameMode))
        {
            await PopupText(LocalizationKeys.BRIEFING_NOCAR);
            return false;
        }
        switch (await gameMode.UseEnergy())
        {
            case UseEnergyResult.NotEnoughEnergy:
                TaskRunner.Run(ShowOutOfEnergy(gameMode));
                return false;
            case UseEnergyResult.Error:
                return false;
            default:
                return true;
        }
    }

    private async Task<bool> TryStartPaidRun(GameService game, GmBase gameMode)
    {
        try
        {
            await game.StartGame(gameMode.Runner.ID, gameMode, tutorialService: null);
            return true;
        }
        catch (Exception exception)
        {
            Log.Error("The run cannot start: {0}", exception);
            await PopupClientError(TalvoClientError.DataLoaderError);

            // The tab that started the run has closed itself.
            await MainNavigator.OnAgency(this);
            return false;
        }
    }

    private async Task<bool> CheckOwned(CharacterSkin skin, UserData me)
    {
        if (me.Inventory.HasItem(skin))
            return true;
        await PopupText(LocalizationKeys.STARTGAME_CHARACTERLOCKED, Localization.GetLocalizationName(skin.ID));
        return false;
    }
}
