/*
 * Looks up the effect manager once in Init and resets it on each activation, so a reused attack
 * doesn't carry over old effects. Without a manager, PlayFx does nothing.
 */
using Stage;
using Talvo.Effects;
using Talvo.Pools;

namespace Talvo.Bosses;

/// <summary>Base class of pooled projectiles and rays.</summary>
public abstract class PoolableWeaponAttack : IPoolable
{
    private WeaponAttackFxManager? _fxManager;

    public override void Init() => _fxManager = FxUtils.FindManager<WeaponAttackFxManager>([Transform]);

    public override void Activate() => _fxManager?.Reset(forced: true);

    public override void Deactivate() { }

    public override void Destroy() { }

    public void PlayFx(WeaponAttackFxType fx, Transform? target) => _fxManager?.Play(fx, target);
}
