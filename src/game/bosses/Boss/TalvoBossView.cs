/*
 * Turns the controller's calls into animator parameters, smoke objects and camera changes. Damage
 * arrives through SetDmgLvl, which stores the level and shows at most one smoke object. Hits and
 * weapon changes only set triggers and do not wait for the animation, while the camera methods
 * return the action camera's own task. The weapon animators and the camera are optional, and calls
 * that need a missing one do nothing.
 */
using Stage;
using Talvo.Cameras;

namespace Talvo.Bosses;

/// <summary>A boss that shows its damage as smoke.</summary>
public class TalvoBossView : BossView
{
    /// <summary>
    /// These names must match the parameters in the animators.
    /// </summary>
    private static readonly int _forwardPitchHash = Animator.Hash("ForwardMotion");
    private static readonly int _dmgHash = Animator.Hash("DamageTrigger");
    private static readonly int _activateWeaponHash = Animator.Hash("Activate");
    private static readonly int _deactivateWeaponHash = Animator.Hash("Deactivate");

    [Authored]
    internal TalvoWeaponSlot[] _primaryWeaponSlots = [];

    [Authored]
    internal TalvoWeaponSlot[] _secondaryWeaponSlots = [];

    [Authored]
    internal TalvoWeaponTarget _target = null!;

    [Authored]
    internal ActionCamera? _camera;

    /// <summary>One object for each damage level from 1 on. The last one also serves the maximum level.</summary>
    [Authored]
    internal SceneObject[] _vfxSmokeLevels = [];

    private int _dmgLvl;

    /// <summary>
    /// One more than the smoke objects, so that the top level is kept for zero health: 3 objects
    /// give a maximum of 4.
    /// </summary>
    public override int MaxDmgLvl => _vfxSmokeLevels.Length + 1;
    public override int DmgLvl => _dmgLvl;
    public override WeaponTarget Target => _target;
    public override WeaponSlot[] PrimaryWeaponSlots => _primaryWeaponSlots;
    public override WeaponSlot[] SecondaryWeaponSlots => _secondaryWeaponSlots;

    public override void ActivatePrimaryWeapon(bool activate) => SetDeployed(PrimaryWeaponAnimator, activate);

    public override void ActivateSecondaryWeapon(bool activate) => SetDeployed(SecondaryWeaponAnimator, activate);

    public override void SetCameraManager(CameraManagerBase cameraManager) => _camera?.SetCameraManager(cameraManager);

    public override void BlendPitch(float pitch) => BossAnimator.SetFloat(_forwardPitchHash, pitch);

    public override Task PlayHit()
    {
        BossAnimator.SetTrigger(_dmgHash);
        // Complete at once, so the controller applies the damage without waiting for the
        // animation.
        return Task.CompletedTask;
    }

    public override Task PlayAttack() => Task.CompletedTask;

    public override void SetDmgLvl(int level)
    {
        // Maps the maximum level to the last object: with 3 objects, level 4 is stored as 3, and
        // DmgLvl then returns 3.
        _dmgLvl = Math.Clamp(level, 0, _vfxSmokeLevels.Length);
        // Level 2 shows only the second object, and level 0 hides them all, which clears the smoke
        // for a new fight.
        for (var i = 0; i < _vfxSmokeLevels.Length; i++)
            _vfxSmokeLevels[i].IsActive = i + 1 == _dmgLvl;
    }

    public override Task ChangeToAttackCamera() => _camera?.EnableCamera() ?? Task.CompletedTask;

    public override Task ChangeToNormalCamera() => _camera?.DisableCamera() ?? Task.CompletedTask;

    /// <summary>Deploys or retracts a weapon. The opposite animator trigger may still be pending and must not undo the change.</summary>
    private static void SetDeployed(Animator? weapon, bool isDeployed)
    {
        weapon?.ResetTrigger(isDeployed ? _deactivateWeaponHash : _activateWeaponHash);
        weapon?.SetTrigger(isDeployed ? _activateWeaponHash : _deactivateWeaponHash);
    }
}
