/*
 * Runs one escort pigeon: its two weapons, its attack and hit cameras, and the animator that moves
 * its slot. The constructor mounts both weapons on the view, but the pigeon counts as disabled
 * until Reset enables it. An attack on the boss drives the animator around the shot, while a lane
 * object attack only fires. _cameraState records which camera the way back to normal has to switch
 * off. KillPigeon hides the pigeon but keeps it, so that Reset can revive it.
 */
using Stage;
using Talvo.Cameras;

namespace Talvo.Bosses;

/// <inheritdoc cref="BossPigeonController"/>
public class TalvoBossPigeonController : BossPigeonController
{
    private static readonly int _attackTriggerHash = Animator.Hash("Attack");
    private static readonly int _idleTriggerHash = Animator.Hash("Idle");

    private readonly BossPigeonView _view;
    private readonly WeaponControl _mainWeapon;
    private readonly WeaponControl _loDeactivator;
    private readonly ActionCamera _attackCamera;
    private readonly ActionCamera _hitCamera;
    private readonly Animator _parentAnimator;
    private CameraState _cameraState;

    public TalvoBossPigeonController(
        WeaponControl mainWeapon,
        WeaponControl laneObjectWeapon,
        BossPigeonView view,
        Animator parentAnimator,
        ActionCamera attackCamera,
        ActionCamera hitCamera,
        CameraManagerBase cameraManager
    )
    {
        (_mainWeapon, _loDeactivator, _view) = (mainWeapon, laneObjectWeapon, view);
        (_parentAnimator, _attackCamera, _hitCamera) = (parentAnimator, attackCamera, hitCamera);
        mainWeapon.Mount(view.WeaponSlot);
        laneObjectWeapon.Mount(view.WeaponSlot);
        view.InitWeaponTarget();
        attackCamera.SetCameraManager(cameraManager);
        hitCamera.SetCameraManager(cameraManager);
        mainWeapon.IsEnabled = true;
    }

    public enum CameraState
    {
        Normal = 0,
        Attack = 1,
        Hit = 2,
    }

    public bool IsEnabled { get; private set; }
    public WeaponTarget Target => _view.Target;

    public Task AttackLaneObject(WeaponTarget target) => _loDeactivator.FireAt(target);

    public async Task AttackBoss(WeaponTarget target)
    {
        _parentAnimator.SetTrigger(_attackTriggerHash);
        // The idle trigger is set only when FireAt completes with true; after false, the attack
        // trigger remains the last one set.
        if (await _mainWeapon.FireAt(target, beforeShot: _view.PlayShoot))
            _parentAnimator.SetTrigger(_idleTriggerHash);
    }

    public async Task ChangeToHitCamera()
    {
        await _hitCamera.EnableCamera();
        _cameraState = CameraState.Hit;
    }

    public async Task ChangeToAttackCamera()
    {
        await _attackCamera.EnableCamera();
        _cameraState = CameraState.Attack;
    }

    public async Task ChangeBackToNormalCamera()
    {
        // In the Normal state there is no camera to switch off, so a repeated call leaves the
        // cameras alone.
        if (_cameraState != CameraState.Normal)
            await (_cameraState == CameraState.Attack ? _attackCamera : _hitCamera).DisableCamera();
        _cameraState = CameraState.Normal;
    }

    public async Task KillPigeon()
    {
        // The view must stay active until the hit effect ends, as disabling its object first would
        // hide the effect.
        await _view.PlayHit();
        SetEnabled(false);
    }

    public void SetEnabled(bool enable) => _view.ViewTransform.SceneObject.IsActive = IsEnabled = enable;

    public void Update(float deltatime)
    {
        if (IsEnabled)
            _mainWeapon.OnUpdate(deltatime);
    }

    public void Reset()
    {
        SetEnabled(true);
        _mainWeapon.Reset();
        _view.ResetView();
    }

    public void Destroy()
    {
        _mainWeapon.Destroy();
        Objects.Destroy(_view.ViewTransform.SceneObject);
    }
}
