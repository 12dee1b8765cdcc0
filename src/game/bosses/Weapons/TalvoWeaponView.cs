/*
 * Translates weapon steps into effect events. Each step method passes its own WeaponFxType to
 * Play, which forwards it to the manager that OnStart looked up. Before OnStart, or when no
 * manager exists, a step does nothing and still succeeds.
 */
using Stage;
using Talvo.Effects;

namespace Talvo.Bosses;

/// <summary>Plays an effect event for each step of a weapon, without waiting for it.</summary>
public class TalvoWeaponView : Script, WeaponView
{
    [Authored]
    internal Transform _shootTransform = null!;

    private WeaponFxEventManager? _fxEventManager;

    public Action? TargetLocked { get; set; }
    public Transform ShootTransform => _shootTransform;

    public Task Targeting(WeaponTarget target) => Play(WeaponFxType.Targeting);

    public Task StopTargeting() => Play(WeaponFxType.StopTargeting);

    public Task Activate() => Play(WeaponFxType.Activate);

    public Task Deactivate() => Play(WeaponFxType.Deactivate);

    public Task PreShootEffect() => Play(WeaponFxType.PreEffect);

    public Task PostShootEffect() => Play(WeaponFxType.PostEffect);

    public Task Shoot() => Play(WeaponFxType.Shoot);

    public void OnUpdate(float deltaTime) { }

    public void Destroy() => Objects.Destroy(this);

    public void ResetView() => _fxEventManager?.Reset(forced: true);

    protected override void OnStart() => _fxEventManager = FxUtils.FindManager<WeaponFxEventManager>([Transform]);

    private Task Play(WeaponFxType effect)
    {
        if (_fxEventManager.Exists())
            _fxEventManager.Play(effect);
        // Already completed, so a caller that awaits a step continues at once, and only the forced
        // step times can make it last longer.
        return Task.CompletedTask;
    }
}
