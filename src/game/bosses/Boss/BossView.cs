using Stage;
using Talvo.Cameras;

namespace Talvo.Bosses;

/// <summary>The model of a boss, with its weapon slots.</summary>
public abstract class BossView : Script
{
    public Animator BossAnimator = null!;
    public Animator? PrimaryWeaponAnimator;
    public Animator? SecondaryWeaponAnimator;

    /// <summary>The damage level at zero health.</summary>
    public abstract int MaxDmgLvl { get; }
    public abstract int DmgLvl { get; }
    public abstract WeaponTarget Target { get; }
    public abstract WeaponSlot[] PrimaryWeaponSlots { get; }
    public abstract WeaponSlot[] SecondaryWeaponSlots { get; }

    public abstract void ActivatePrimaryWeapon(bool activate);
    public abstract void ActivateSecondaryWeapon(bool activate);
    public abstract void SetCameraManager(CameraManagerBase cameraManager);

    /// <param name="pitch">1 while the boss closes in on the runner, -1 while it backs off.</param>
    public abstract void BlendPitch(float pitch);
    public abstract Task PlayHit();
    public abstract Task PlayAttack();
    public abstract void SetDmgLvl(int level);
    public abstract Task ChangeToAttackCamera();
    public abstract Task ChangeToNormalCamera();
}
