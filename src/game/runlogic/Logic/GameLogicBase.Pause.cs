using Korvat.Utils;
using Stage;

namespace Talvo.GameLogic;

/// <content>Handles pausing. There is one pause at a time, and none during another interruption.</content>
public partial class GameLogicBase
{
    /// <summary>Real seconds in which the sound fades before the game pauses.</summary>
    private const float TimeToPause = 0.2f;

    private bool _canBePaused = true;
    private bool _isPausing;
    private bool _doNotPause;

    /// <summary>Reset when the countdown after a pause starts, which a new request ends.</summary>
    private bool _isPauseRequested;

    /// <summary>Used by tutorials.</summary>
    public bool DoNotPause
    {
        get => _doNotPause;
        set
        {
            _doNotPause = value;
            _ingameController.EnablePause(!value);
        }
    }

    private bool CanPause =>
        !DoNotPause
        && _canBePaused
        && !_isEnding
        && _stateMachine.GetCurrentState() == GameLogicState.Ingame
        && !_character.IsCharacterDead();

    private void OnPauseRequested()
    {
        _isPauseRequested = true;
        TaskRunner.Run(Pause());
    }

    /// <summary>On regaining focus, the run is already paused.</summary>
    private void OnAppPausedOrLostFocus(bool isUnfocused) => OnPauseRequested();

    /// <summary>Catches a loss of focus that happened while no pause was possible: during loading, a cinematic or a death.</summary>
    private void PauseIfUnfocused()
    {
        if (!Application.HasFocus && !_isPausing && CanPause)
            OnPauseRequested();
    }

    private async Task Pause()
    {
        if (_isPausing || !CanPause)
            return;
        _isPausing = true;
        _soundManager.ApplyPause();
        await Wait.RealSeconds(TimeToPause);
        _isPausing = false;
        if (_isShuttingDown)
            return;
        if (CanPause)
            await ShowPause();
        else if (_canBePaused && !_isEnding)
            _soundManager.ApplyIngame(-1);
    }

    private async Task ShowPause()
    {
        ApplyPauseState();
        do
        {
            var resumes = await _ingameController.ShowPause(_gameData.CharacterSkin, _gameData.GameMode, null);
            if (_isShuttingDown)
                return;
            if (!resumes)
            {
                EndGame(GameEnd.Aborted);
                return;
            }
            _ingameController.ShowIngameHud();
            _isPauseRequested = false;
            await _ingameController.ShowCounter(isCancelled: () => _isPauseRequested);
            if (_isShuttingDown)
                return;
        } while (_isPauseRequested);
        ResumeState();
        _inputManager.RaiseBlockedSwipe();
        _soundManager.ApplyIngame(-1);
    }
}
