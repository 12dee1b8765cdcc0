using Korvat.Utils;
using Stage;
using Talvo.Track;

namespace Talvo.Bosses;

/// <content>The attacks of both sides. They span many frames, so the fight or the run can end during any await.</content>
public partial class BossManager
{
    /// <summary>Metres around a hit obstacle in which other obstacles break.</summary>
    private const float BlastRadius = 1;
    private const float ProtectionSeconds = 3;

    private readonly List<Collider> _blasted = [];
    private int _chargersPickedUp;

    /// <summary>The boss is attacking a pigeon.</summary>
    internal bool _bossAttackActive;

    /// <summary>A pigeon is attacking the boss.</summary>
    internal bool _pigeonAttackActive;

    /// <summary>A pigeon's attack is waiting for the boss's attack to end.</summary>
    private bool _pigeonAttackScheduled;

    public bool BossIsAlive => _control.CurrentHealt > 0;

    /// <summary>True once the run is destroyed. The async method of an attack may still be running then.</summary>
    private bool IsDestroyed => !_transform.Exists();

    public void ChargerPickup()
    {
        if (!IsBossActive || (_pigeonAttackActive && _control.State == BossState.PrimaryAttack))
            return;
        if (++_chargersPickedUp < _data.BossMode.ChargesPerHit)
            return;
        if (_bossAttackActive)
            _pigeonAttackScheduled = true;
        else
            TaskRunner.Run(Shoot());
    }

    private void OnBossStateChanged(BossState state)
    {
        if (state == BossState.SecondaryAttack)
        {
            _control.StartCharging();
            return;
        }
        if (state == BossState.PrimaryAttack)
            _cameraManager.CameraEventNode.OnBossAttackMove();
        _control.Discharge();
        _chargersPickedUp = 0;
    }

    private void ResumeCharging()
    {
        if (IsBossActive && _control.State == BossState.SecondaryAttack)
            _control.StartCharging();
    }

    private void ApplyHitOnBoss()
    {
        if (IsBossActive)
            TaskRunner.Run(_control.ApplyHit());
    }

    private async Task Shoot()
    {
        _pigeonAttackActive = true;
        try
        {
            _pigeonControl.ActivateNextPigeon();
            _chargersPickedUp -= _data.BossMode.ChargesPerHit;
            _control.Discharge();
            await _pigeonControl.ShootBoss(_control.Target!);
            ResumeCharging();
        }
        finally
        {
            await _pigeonControl.DisableAttackCamera();
            _pigeonAttackActive = false;
        }
        if (BossIsAlive)
            return;

        // The closing cinematic must not interrupt a death or a revive.
        await Wait.Until(() => !IsBossActive || !_characterManager.IsCharacterDead());
        EndBossFight(bossKilled: true);
    }

    private void BossAttackCollider(Collider other)
    {
        if (TriggerUtils.ObstacleOf(other) is { IsBossTarget: true, ObstacleState: LaneObjectObstacle.State.Normal } obstacle)
            TaskRunner.Run(Attack(obstacle));
    }

    private async Task Attack(LaneObjectObstacle obstacle)
    {
        if (!await _control.PrimaryAttack(obstacle.SceneObject.Get<BossObstacleTarget>()) || !IsBossActive)
            return;
        _cameraManager.CameraEventNode.OnBossHitTarget();
        Physics.OverlapSphere(obstacle.Transform.Position, BlastRadius, _blasted);
        foreach (var collider in _blasted)
            if (TriggerUtils.ObstacleOf(collider) is { IsBreakable: true } breakable)
                breakable.SwitchState(LaneObjectObstacle.State.Broken);
    }

    private void OnBossWeaponCharged() => TaskRunner.Run(ShootRandomPigeon());

    /// <summary>Attacks a random pigeon. The off-screen runner passes through obstacles and is moved back afterwards.</summary>
    private async Task ShootRandomPigeon()
    {
        _control.Discharge();
        _bossAttackActive = true;
        _pigeonControl.ActivateNextPigeon();
        var runner = _characterManager.PathTransform;
        var (road, lane, distance) = (runner.Road, runner.Lane, runner.GetDistanceOnRoad());
        try
        {
            _characterManager.CollideToLaneObjects = false;
            _characterManager.SetCharacterProtection(true);
            await _control.SecondaryAttack(_pigeonControl.GetActivePigeonTarget());
            if (IsBossActive)
                await _pigeonControl.KillActivePigeon();
        }
        finally
        {
            if (!IsDestroyed)
                EndBossAttack(road, lane, distance);
        }
        ResumeCharging();
    }

    private void EndBossAttack(Road? road, Lane lane, float distance)
    {
        _characterManager.SetCharacterProtection(false);
        _characterManager.StartTimedCharacterTimedProtection(ProtectionSeconds);
        if (_pigeonControl.AlivePigeons == 0)
            EndBossFight(bossKilled: false);
        else if (IsBossActive)
            _characterManager.PathTransform.SetPosition(road, lane, distance);
        _bossAttackActive = false;
        _characterManager.CollideToLaneObjects = true;
    }
}
