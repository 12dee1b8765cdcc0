/*
 * Gives tutorials their own way to pause, revive and end a run, using the same state stack as
 * ordinary pauses. A tutorial death pushes Paused and is reported to the tutorial service;
 * TutorialRevive pops that state before reviving the runner. SubscribeTutorialEvents takes over
 * deaths and gadget clicks, and OnTutorialEnded releases them and ends the run without a result.
 */
using Talvo.Revive;
using Talvo.Tutorials;

namespace Talvo.GameLogic;

/// <content>Tutorial hooks. In the tutorial run, the tutorial controls deaths, the gadget and the end.</content>
public partial class GameLogicBase
{
    public bool DoNotSpawnPowerup
    {
        get => _powerupManager.DoNotSpawn;
        set => _powerupManager.DoNotSpawn = value;
    }

    /// <summary>Pauses the game for a tutorial step without blocking taps.</summary>
    public void PauseTutorial()
    {
        // Pushing Paused twice leaves one entry, so repeated pauses need a single ResumeTutorial.
        _stateMachine.PushState(GameLogicState.Paused);
        _cinematicManager.PauseCinematic();
        _pauseTime.Active = true;
        foreach (var module in _gameLogicModules)
            module.OnPause();
        // Stands in for BlockInput, which PauseWorld would set; ResumeTutorial enables this input
        // again.
        _character.DisableGeneralInput();
    }

    public void ResumeTutorial()
    {
        if (_isShuttingDown)
            return;
        ResumeState();
        // Hidden after ResumeState, because ResumeWorld shows the whole HUD when the run is not
        // the tutorial run.
        _ingameController.EnableTopbar(false);
        _ingameController.EnableGadgetDisplay(false);
        _ingameController.EnableVehicleDisplay(false);
        UnsubscribeObjectives();
        _character.EnableGeneralInput();
    }

    public void TutorialRevive()
    {
        // Comes first because the death left Paused on the stack; the world must run again before
        // the revive.
        ResumeTutorial();
        Revive();
        ResumeAfterRevive(ReviveResult.FreeReviveChance);
        _abilityManager.EnableAllAbilities();
    }

    public void OnTutorialEnded()
    {
        // Set before the state changes, so that pausing and the vehicle outro are already ruled
        // out when listeners hear of the end.
        _isEnding = true;
        UnSubscribeEvents();
        UnSubscribeTutorialEvents();
        _stateMachine.ChangeToEndstate();
        _soundManager.ApplyGui();
        _musicManager.PlayMusic(isGUI: true);
        // Null tells listeners that this run has no result; EndGame would create one.
        _gameEndedDispatch.Raise(null);
    }

    public void ChargeTutorialGadget() => _abilityManager.Gadget.ForceChargeForTutorial();

    public void ShowGadgetDisplay(bool show)
    {
        _ingameController.EnableGadgetDisplay(show);
        if (show)
            _ingameController.MoveFrontGadgetComponent();
    }

    public void ShowVehicleDisplay(bool show) => _ingameController.EnableVehicleDisplay(show);

    public void UnSubscribeTutorialEvents()
    {
        _character.CharacterDied -= OnTutorialCharacterDied;
        _ingameController.GadgetClickedEvent.RemoveListener(OnTutorialGadgetClicked);
    }

    private void SubscribeTutorialEvents()
    {
        // Makes CanPause false, so neither a pause request nor a loss of focus opens the pause
        // menu.
        _canBePaused = false;
        _character.CharacterDied += OnTutorialCharacterDied;
        _ingameController.GadgetClickedEvent.AddListener(OnTutorialGadgetClicked);
        UnsubscribeObjectives();
        _abilityManager.Gadget.ForceCooldownForTutorial();
    }

    private void OnTutorialGadgetClicked()
    {
        // The tutorial service decides whether the click counts; the gadget stays inactive if it
        // returns false. The service must exist here.
        if (_gameData.TutorialServiceIngame!.OnIngameTutorialEvent(IngameTutorialStep.Events.ActivateGadget))
            _abilityManager.Gadget.Activate();
    }

    private void OnTutorialCharacterDied()
    {
        // Pauses before reporting, so that a revive triggered by the Die event finds the Paused
        // state to pop.
        PauseTutorial();
        _gameData.TutorialServiceIngame!.OnIngameTutorialEvent(IngameTutorialStep.Events.Die);
    }

    private void HideForTutorial()
    {
        _ingameController.EnableTopbar(false);
        _ingameController.EnableScoreComponent(false);
        _ingameController.EnableSkillComponents(false);
        _ingameController.EnableSkipIntro(false);
    }

    /// <summary>The level's objectives are not shown and do not end the tutorial run.</summary>
    private void UnsubscribeObjectives()
    {
        // Removes the listeners of other classes too, not just this one's. ResumeTutorial repeats
        // it to drop any added since.
        _objectiveEvents.LastObjectiveCompleted.RemoveAllListeners();
        _objectiveEvents.ObjectiveChanged.RemoveAllListeners();
        _objectiveEvents.ObjectiveCompleted.RemoveAllListeners();
        _objectiveEvents.StarChanged.RemoveAllListeners();
    }
}
