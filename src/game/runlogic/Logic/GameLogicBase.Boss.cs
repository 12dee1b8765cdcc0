/*
 * Takes the run from the track into a boss fight and back, in two asynchronous flows started by
 * synchronous events. Each flow leaves the track, plays a cinematic, resets the runner and only
 * then resumes the state and the controls. The run can be torn down during an await, so both check
 * _isShuttingDown after waiting, before they touch the world again.
 */
using System.Numerics;
using Korvat.Utils;
using Talvo.Bosses;
using Talvo.Cinematics;
using Talvo.Data;
using Talvo.Events;
using Talvo.Track;

namespace Talvo.GameLogic;

/// <content>Starts and ends boss fights.</content>
public partial class GameLogicBase
{
    /// <summary>A road trigger can ask for a fight in a run that has none.</summary>
    private void OnBossFightActivated()
    {
        if (_bossManager.HasBossFight)
            TaskRunner.Run(StartBossMode());
    }

    private void OnBossFightEnded(bool bossDefeated) => TaskRunner.Run(EndBossMode(bossDefeated));

    private async Task StartBossMode()
    {
        if (_isShuttingDown)
            return;
        _abilityManager.DeactivateAllAbilities(instant: true);
        // Stays blocked for the whole fight; EndBossMode lifts it.
        _abilityManager.Gadget.IsBlocked = true;
        await _pigeonManager.DeactivatePigeons(animate: false, null);
        if (_isShuttingDown)
            return;
        LeaveTrack();
        _world.SpawnStart(Vector3.Zero, Quaternion.Identity, new TalvoWorldPartType(SubEnvironment.BossFightMode), TalvoWorld.ClearedStart);
        await PlayAtFirstRoad(_bossManager.FirstBossFight ? TimelineType.BossIntro : TimelineType.BossShortIntro);
        if (_isShuttingDown)
            return;
        _character.ResetPosition();
        _character.ResetView();
        _bossManager.SpawnBoss();
        ResumeState();
        // EndBossMode turns the curve back on.
        _moodSetter.DisableShaderCurve(resetCurveParams: true);
        _character.CanUpdateControllers(true);
    }

    private async Task EndBossMode(bool bossDefeated)
    {
        if (_isShuttingDown)
            return;
        LeaveTrack();
        _abilityManager.Gadget.IsBlocked = false;
        _world.EndSubEnvironment();
        // BossKilled counts only after a victory: a defeat plays BossWin whatever its value, and a
        // victory without a kill plays BossOutro.
        var isKilled = bossDefeated && _bossManager.BossKilled;
        await PlayAtFirstRoad(
            !bossDefeated ? TimelineType.BossWin
            : isKilled ? TimelineType.BossKilled
            : TimelineType.BossOutro
        );
        if (_isShuttingDown)
            return;
        if (bossDefeated)
        {
            // True only during the raise. If a listener completes the last objective there,
            // CompleteLevel sees the flag before its first await and waits one second instead of
            // playing the camera event.
            _bossFightObjectiveComplete = true;
            EventLocator.Find<BossEvents>().BossDefeated.Raise(_bossManager.BossType);
            _bossFightObjectiveComplete = false;
        }
        else
            EventLocator.Find<BossEvents>().BossFightLost.Raise(_bossManager.BossType);
        _character.ResetPosition();
        _character.ResetView();
        _moodSetter.EnableShaderCurve();
        if (isKilled)
            _character.AfterBossDefeated();
        ResumeState();
        _character.CanUpdateControllers(true);
    }
}
