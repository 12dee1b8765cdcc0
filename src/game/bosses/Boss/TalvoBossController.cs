/*
 * Runs one boss through its fights: position, weapons, health and the look of its damage. Init
 * must come first and builds the objects, with the view below the mover and the mover below
 * pathTransform; Activate and Deactivate then begin and end each fight and reuse those objects.
 * Update drives movement, charge and both weapon groups while the boss is active. The caller
 * starts the attacks and awaits their result, and damage goes through ApplyDmg, which also updates
 * the view.
 */
using Stage;
using Talvo.Cameras;
using Talvo.Track;

namespace Talvo.Bosses;

/// <inheritdoc cref="BossController"/>
public partial class TalvoBossController(
    SceneObject viewPrefab,
    WeaponControlFactory primaryWeaponFactory,
    WeaponControlFactory secondaryWeaponFactory,
    WeaponGroupFactory primaryWeaponGroupFactory,
    WeaponGroupFactory secondaryWeaponGroupFactory
) : BossController
{
    private BossView _view = null!;
    private WeaponGroup _primaryGroup = null!;
    private WeaponGroup _secondaryGroup = null!;

    public PathTransform pathTransform { get; private set; } = null!;
    public Transform transform { get; private set; } = null!;
    public WeaponTarget? Target => _view?.Target;
    public BossView? View => _view;
    /// <summary>
    /// Must be set above zero before Activate, because the damage level divides by it.
    /// </summary>
    public float MaxHealth { get; set; }
    public float CurrentHealt { get; private set; }
    public bool IsActive { get; private set; }

    public void Init(PathTransform characterPathTransform, CameraManagerBase cameraManager)
    {
        pathTransform = PathTransform.Create("Boss", characterPathTransform);
        // Stays hidden until Activate has placed it.
        pathTransform.SceneObject.IsActive = false;
        transform = new SceneObject("BossMover", pathTransform.Transform).Transform;
        _view = Objects.Instantiate(viewPrefab, transform).Get<BossView>()!;
        _view.SetCameraManager(cameraManager);
        _primaryGroup = CreateInitGroup(_view.PrimaryWeaponSlots, primaryWeaponFactory, primaryWeaponGroupFactory);
        _secondaryGroup = CreateInitGroup(_view.SecondaryWeaponSlots, secondaryWeaponFactory, secondaryWeaponGroupFactory);
        InitFollowerMover(characterPathTransform);
        TriggerUtils.AddBossSphere("BossCollider", _view.Transform, radius: 1, owner: this, TriggerEnter);
    }

    public void Activate()
    {
        // Placement, health and damage level are set before the object is shown, so the last
        // fight's state does not appear.
        MoveToStart();
        CurrentHealt = MaxHealth;
        ApplyViewDmgLvl();
        pathTransform.SceneObject.IsActive = true;
        _primaryGroup.EnableAll();
        _secondaryGroup.EnableAll();
        ResetWeapons();
        IsActive = true;
    }

    public void Update(float deltatime)
    {
        if (!IsActive)
            return;
        UpdateMovement(deltatime);
        if (IsCharging)
            UpdateChargeDistance();
        _primaryGroup.Update(deltatime);
        _secondaryGroup.Update(deltatime);
    }

    public void Deactivate()
    {
        IsActive = false;
        pathTransform.SceneObject.IsActive = false;
        ResetWeapons();
    }

    public Task ChangeToAttackCamera() => _view.ChangeToAttackCamera();

    public Task ChangeToNormalCamera() => _view.ChangeToNormalCamera();

    public async Task<bool> PrimaryAttack(WeaponTarget? target)
    {
        var hasHit = await ShootWeapon(_primaryGroup.Current, target);
        // Moves on to the next weapon after a miss as well.
        _primaryGroup.ChooseNext();
        return hasHit;
    }

    public async Task<bool> SecondaryAttack(WeaponTarget? target)
    {
        // Read before the first await, so the shot comes from the weapon that was current when the
        // attack began.
        var weapon = _secondaryGroup.Current;
        await ChangeToAttackCamera();
        try
        {
            return await ShootWeapon(weapon, target);
        }
        finally
        {
            // Runs even if the shot throws, so the view does not stay on the attack camera. The
            // caller gets the result only after the camera is back.
            await ChangeToNormalCamera();
            _secondaryGroup.ChooseNext();
        }
    }

    public async Task ApplyHit()
    {
        // Health drops only when this task ends. A view with a longer hit task delays the damage,
        // and code that checks the health meanwhile sees the old value.
        await _view.PlayHit();
        ApplyDmg(1);
    }

    public void ApplyDmg(float dmg)
    {
        CurrentHealt -= dmg;
        ApplyViewDmgLvl();
    }

    /// <summary>
    /// pathTransform is null if Init never ran, as in a run that ends before its first fight.
    /// </summary>
    public void Destroy() => Objects.Destroy(pathTransform?.SceneObject);

    private static WeaponGroup CreateInitGroup(WeaponSlot[] slots, WeaponControlFactory weapons, WeaponGroupFactory groups)
    {
        var group = groups.GetWeaponGroup();
        group.Weapons = Array.ConvertAll(
            slots,
            slot =>
            {
                var weapon = weapons.CreateWeaponControl();
                weapon.Mount(slot);
                return weapon;
            }
        );
        return group;
    }

    /// <summary>
    /// A missing weapon or target counts as a miss, and nothing is fired.
    /// </summary>
    private static async Task<bool> ShootWeapon(WeaponControl? weapon, WeaponTarget? target) =>
        weapon is not null && target is not null && await weapon.FireAt(target);

    private void ResetWeapons()
    {
        _primaryGroup.ResetWeapons();
        _secondaryGroup.ResetWeapons();
    }

    private void ApplyViewDmgLvl()
    {
        // The cast rounds down, so the maximum level needs zero health or less. With a maximum
        // level of 4 and 3 health, 2 health left gives 1.33 and level 1, 1 left gives level 2, and
        // 0 gives level 4.
        var level = (int)(_view.MaxDmgLvl * (1 - CurrentHealt / MaxHealth));
        if (level != _view.DmgLvl)
            _view.SetDmgLvl(level);
    }
}
