/*
 * Plays the animations and effects of one escort pigeon and supplies its weapon slot and target.
 * OnAwake finds the animator and the pigeon's own effects; InitWeaponTarget must be called as well
 * before Target is read, and it also finds the target's effects. PlayHit, PlayShoot and ResetView
 * then go through Trigger, so that they share one rule for pending animator triggers. Both effect
 * managers may be missing, and their effects are then skipped.
 */
using Stage;
using Talvo.Effects;

namespace Talvo.Bosses;

/// <inheritdoc cref="BossPigeonView"/>
public class BaseBossPigeonView : Script, BossPigeonView
{
    private static readonly int _attackAnimHash = Animator.Hash("Attack");
    private static readonly int _damageAnimHash = Animator.Hash("Damage");
    private static readonly int _flyAnimHash = Animator.Hash("Fly");

    [Authored]
    internal TalvoWeaponSlot _weaponSlot = null!;

    private TalvoWeaponTarget _target = null!;
    private Animator _animator = null!;
    private BossPigeonFxEventManager? _fxEventManager;
    private TargetFxEventManager? _targetFxEventManager;

    public Transform ViewTransform => Transform;
    public WeaponSlot WeaponSlot => _weaponSlot;
    public WeaponTarget Target => _target;

    public void InitWeaponTarget()
    {
        List<TalvoWeaponTarget> targets = [];
        SceneObject.GetAllInChildren(targets);
        if (targets.Count == 0)
            EngineLog.Error("[BossPigeonView] Weapon target not found, creating new!");
        else if (targets.Count > 1)
            EngineLog.Error("[BossPigeonView] Multiple weapon targets found, using first.");
        // Target is set even after the error above: the first one found is used, or a new one is
        // added to this object.
        _target = targets.FirstOrDefault() ?? SceneObject.Add<TalvoWeaponTarget>();
        // The target's effects are searched from the weapon slot, not from the target.
        _targetFxEventManager = FxUtils.FindManager<TargetFxEventManager>([_weaponSlot.SlotTransform]);
    }

    public async Task PlayHit()
    {
        Trigger(_damageAnimHash);
        _fxEventManager?.Play(BossPigeonFxType.Hit);
        // Only this effect is awaited, so its length decides when the pigeon flies on. Without a
        // manager, "Fly" is set right after "Damage".
        if (_targetFxEventManager is not null)
            await _targetFxEventManager.PlayAsync(TargetFxEvents.OnHit);
        Trigger(_flyAnimHash);
    }

    public Task PlayShoot()
    {
        Trigger(_attackAnimHash);
        return Task.CompletedTask;
    }

    public void ResetView()
    {
        Trigger(_flyAnimHash);
        _fxEventManager?.Reset(forced: true);
        _targetFxEventManager?.Reset(forced: true);
    }

    public void Destroy() { }

    protected override void OnAwake()
    {
        _animator = SceneObject.Get<Animator>()!;
        _fxEventManager = FxUtils.FindManager<BossPigeonFxEventManager>([Transform]);
    }

    /// <summary>Sets an animator trigger. A pending "Fly" trigger must not cut the new animation short.</summary>
    private void Trigger(int animation)
    {
        // The reset must come before the set, because the trigger passed in may be "Fly" itself.
        _animator.ResetTrigger(_flyAnimHash);
        _animator.SetTrigger(animation);
    }
}
