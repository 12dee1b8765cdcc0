using Korvat.Utils;
using Stage;
using Talvo.Revive;

namespace Talvo.GameLogic;

/// <content>Handles deaths, revives and level completion.</content>
public partial class GameLogicBase
{
    /// <summary>Metres of road to clear in front of the runner after a victory, when obstacles can no longer be avoided.</summary>
    private const float VictoryRunLength = 25;

    /// <summary>True if the last objective was to defeat the boss, whose outro has just played.</summary>
    private bool _bossFightObjectiveComplete;

    public bool NeedRevive { get; set; }
    public bool FreeRevive { get; set; }

    /// <summary>If true, only automatic revives are possible.</summary>
    public bool NeverShowRevivePopup { get; set; }

    public void Revive()
    {
        _character.Revive();
        _laneObjectGenerator.ReviveReset();
        _soundManager.ApplyIngame(0);
    }

    public void ResumeAfterRevive(ReviveResult result) => _ingameController.ShowReviveResult(result);

    private void OnCharacterDied() => TaskRunner.Run(Die());

    private async Task Die()
    {
        _canBePaused = false;
        if (_isEnding)
            return;
        // Without a transition, so that the first tick of the revive countdown is as loud as the others.
        _soundManager.ApplyPause(0);
        if (FreeRevive)
        {
            Revive();
            ResumeWorld();
            ContinueRun();
            return;
        }
        _isEnding = !NeedRevive;
        _abilityManager.DeactivateAllAbilities(instant: true);
        if (!NeedRevive)
        {
            EndGame(GameEnd.Normal);
            return;
        }
        var result = await _reviveManager.GameTimeRevive();
        var isPaused = result == ReviveResult.NoRevive && !NeverShowRevivePopup;
        if (isPaused)
        {
            PauseWorld();
            result = await _reviveManager.PausedRevive();
        }
        if (_isShuttingDown)
            return;
        if (result == ReviveResult.NoRevive)
        {
            EndGame(GameEnd.Normal);
            return;
        }
        Revive();
        if (isPaused)
            ResumeWorld();
        ResumeAfterRevive(result);
        ContinueRun();
    }

    private void ContinueRun()
    {
        _canBePaused = true;
        _abilityManager.EnableAllAbilities();
    }

    private void OnLastObjectiveCompleted() => TaskRunner.Run(CompleteLevel());

    private async Task CompleteLevel()
    {
        _isEnding = true;
        _inputManager.BlockInput = true;
        _character.DisableCollisions();
        _laneObjectGenerator.ClearAhead(VictoryRunLength);
        _character.Cheer();
        if (_bossFightObjectiveComplete)
            await Wait.RealSeconds(1);
        else
            await _cameraManager.CameraEventNode.OnLastObjectiveCompleted();
        if (_isShuttingDown)
            return;
        _abilityManager.DeactivateAllAbilities(instant: true);
        EndGame(GameEnd.Normal);
    }
}
