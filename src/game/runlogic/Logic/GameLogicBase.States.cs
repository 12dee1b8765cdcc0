using Stage;

namespace Talvo.GameLogic;

/// <content>State changes: pausing, resuming and ending.</content>
public partial class GameLogicBase
{
    private const double LateClickSeconds = 0.4;

    /// <summary>The game time at which the run last continued after a cinematic.</summary>
    private double _resumeTime;

    /// <summary>True once the run is being destroyed; asynchronous flows stop at their next step.</summary>
    private bool _isShuttingDown;

    /// <summary>True once the end of the run is certain.</summary>
    private bool _isEnding;

    /// <summary>True if the run would earn rewards if it ended now. Tutorial runs and gadget tutorials do not, because they are repeated.</summary>
    internal bool PaysNow => _isEnding || !FreeRevive && !_gameData.IsTutorial && _stateMachine.GetCurrentState() != GameLogicState.Init;

    /// <summary>Ends the run; later calls are ignored.</summary>
    public void EndGame(GameEnd end)
    {
        if (_stateMachine.GetCurrentState() == GameLogicState.Ended)
            return;
        _isEnding = true;
        _stateMachine.ChangeToEndstate();
        var result = _resultFactory.CreateResult(end);
        // Only the result screen of a level opens with a fanfare.
        _musicManager.PlayMusic(isGUI: true, makesRoom: result is GameResult { GameEnd: GameEnd.Normal });
        _soundManager.ApplyGui();
        _gameEndedDispatch.Raise(result);
    }

    private void PauseWorld()
    {
        _pauseTime.Active = true;
        _inputManager.BlockInput = true;
        foreach (var module in _gameLogicModules)
            module.OnPause();
    }

    private void ResumeWorld()
    {
        if (_gameData.IsTutorial)
            _ingameController.EnableSkipIntro(false);
        else
            _ingameController.ShowIngameHud();
        _pauseTime.Active = false;
        _inputManager.BlockInput = false;
        foreach (var module in _gameLogicModules)
            module.OnResume();
    }

    private void ApplyPauseState()
    {
        if (_isShuttingDown)
            return;
        _stateMachine.PushState(GameLogicState.Paused);
        _cinematicManager.PauseCinematic();
        PauseWorld();
    }

    private void ApplyCinematicState()
    {
        if (_isShuttingDown)
            return;
        _character.PathTransform.SceneObject.IsActive = false;
        _stateMachine.PushState(GameLogicState.Cinematic);
        _ingameController.HideIngameHudForCinematic();
        _moodSetter.DisableShaderCurve(resetCurveParams: true);
        PauseWorld();
    }

    private void ResumeState()
    {
        if (_isShuttingDown)
            return;
        var last = _stateMachine.PopState();
        var state = _stateMachine.GetCurrentState();
        if (last == GameLogicState.Cinematic && state == GameLogicState.Ingame)
        {
            _moodSetter.EnableShaderCurve();
            _character.PathTransform.SceneObject.IsActive = true;
            _resumeTime = Clock.Time;
        }
        if (state == GameLogicState.Cinematic)
            _cinematicManager.ResumeCinematic();
        else if (state == GameLogicState.Ingame)
            ResumeWorld();
    }
}
