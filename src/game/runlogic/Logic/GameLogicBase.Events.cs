/*
 * Connects the run's modules to the handlers that drive it. SubscribeEvents runs once the modules
 * are initialised; UnSubscribeEvents runs from Destroy or earlier, when the app restarts, and
 * _isListening turns the second call into a no-op. Tutorial runs share the first group of handlers
 * but replace the rest with their own.
 */
using Stage;
using Talvo.Events;

namespace Talvo.GameLogic;

/// <content>Event subscriptions. Most handlers start asynchronous flows.</content>
public partial class GameLogicBase
{
    /// <summary>
    /// Looked up while the object is constructed, so EventLocator must be usable before Init.
    /// </summary>
    private readonly PauseEvents _pauseEvents = EventLocator.Find<PauseEvents>();
    private bool _isListening;

    private void SubscribeEvents()
    {
        // Set before the first subscription, so that a failure partway through still lets
        // UnSubscribeEvents remove what was added.
        _isListening = true;
        _abilityManager.Vehicle.OnActivate += OnVehicleActivated;
        _abilityManager.Vehicle.OnDeactivate += OnVehicleDeactivated;
        if (_abilityManager.HasFlyGadget)
        {
            _abilityManager.Gadget.OnActivate += OnFlyGadgetActivated;
            _abilityManager.Gadget.OnDeactivate += OnFlyGadgetDeactivated;
        }
        _ingameController.SkipIntroEvent += _cinematicManager.SkipCinematic;
        _ingameController.PauseEvent.AddListener(OnPauseRequested);
        _character.VehicleMode += OnVehicleModeEntered;
        _character.VehicleModeEnded += OnVehicleModeLeft;
        _character.BossFightActivate += OnBossFightActivated;
        _character.CharacterPreDie += OnCharacterPreDie;
        _bossManager.BossFightEnd += OnBossFightEnded;
        _pauseEvents.OnAppPausedOrLostFocus.AddListener(OnAppPausedOrLostFocus);
        GameService.OnWillRestartApp.AddListener(OnWillRestartApp);
        // Tutorials skip the three handlers below, so a death there does not start Die with its
        // revive offers, and the last objective does not start CompleteLevel.
        if (_gameData.IsTutorial)
        {
            SubscribeTutorialEvents();
            return;
        }
        _character.CharacterDied += OnCharacterDied;
        _ingameController.GadgetClickedEvent.AddListener(OnGadgetClicked);
        _objectiveEvents.LastObjectiveCompleted.AddListener(OnLastObjectiveCompleted);
    }

    private void UnSubscribeEvents()
    {
        if (!_isListening)
            return;
        _isListening = false;
        if (_abilityManager.HasFlyGadget)
        {
            _abilityManager.Gadget.OnActivate -= OnFlyGadgetActivated;
            _abilityManager.Gadget.OnDeactivate -= OnFlyGadgetDeactivated;
        }
        _ingameController.PauseEvent.RemoveListener(OnPauseRequested);
        _ingameController.GadgetClickedEvent.RemoveListener(OnGadgetClicked);
        _character.CharacterDied -= OnCharacterDied;
        // Assigning null drops the handlers of other subscribers too, not just the one added here.
        _character.VehicleMode = null;
        _character.VehicleModeEnded = null;
        _character.BossFightActivate -= OnBossFightActivated;
        _character.CharacterPreDie -= OnCharacterPreDie;
        _bossManager.BossFightEnd -= OnBossFightEnded;
        _objectiveEvents.LastObjectiveCompleted.RemoveListener(OnLastObjectiveCompleted);
        _pauseEvents.OnAppPausedOrLostFocus.RemoveListener(OnAppPausedOrLostFocus);
        GameService.OnWillRestartApp.RemoveListener(OnWillRestartApp);
    }

    private void OnGadgetClicked()
    {
        // The gadget button appears at the position of the skip button. Ignore clicks that were meant for the latter.
        if (!_inputManager.BlockInput && Clock.Time - _resumeTime > LateClickSeconds)
            _abilityManager.Gadget.Activate();
    }

    /// <summary>
    /// Deactivating ends the abilities in use; disabling lasts until ContinueRun enables them again
    /// after a revive.
    /// </summary>
    private void OnCharacterPreDie()
    {
        _abilityManager.DeactivateAllAbilities(instant: true);
        _abilityManager.DisableAllAbilities();
    }

    /// <summary>
    /// The flag makes flows that are still awaiting stop at their next check. A later Destroy can
    /// repeat both steps without harm.
    /// </summary>
    private void OnWillRestartApp()
    {
        _isShuttingDown = true;
        UnSubscribeEvents();
    }
}
