/*
 * Implements the steps around a shot and leaves Shoot and OnUpdate to derived weapons. The steps
 * come from the view and their durations from the setup, while the fired attacks belong to the
 * pool. A derived weapon can switch the steps off through RunsSteps; targeting and timed steps
 * then complete at once without touching the view.
 */
using Korvat.Client.Util.Async;
using Stage;
using Talvo.Pools;

namespace Talvo.Bosses;

/// <summary>Base class of weapons that fire pooled attacks. A weapon starts disabled.</summary>
public abstract class BaseWeaponControl(WeaponSetup setup, WeaponView view, SharedPoolAccessor pool) : WeaponControl
{
    public Action<WeaponTarget>? TargetHit { get; set; }
    public float ForceActivateTime => setup.ForceActivateTime;
    public float ForcePreShootTime => setup.ForcePreShootTime;
    public float ForcePostShootTime => setup.ForcePostShootTime;
    public float ForceDeActivateTime => setup.ForceDeActivateTime;
    public virtual bool IsEnabled { get; set; }
    public WeaponView View => view;
    protected WeaponSlot? Slot { get; private set; }
    protected WeaponTarget? CurrentTarget { get; private set; }

    /// <summary>False once the run has been destroyed, which a pending shot can outlive.</summary>
    protected bool HasView => view.SceneObject.Exists();

    /// <summary>While false, all steps around the shot are skipped.</summary>
    protected virtual bool RunsSteps => true;

    public void Mount(WeaponSlot slot)
    {
        Slot = slot;
        view.SceneObject.Transform.AttachTo(slot.SlotTransform);
    }

    public Task Target(WeaponTarget target)
    {
        if (!RunsSteps)
            return Task.CompletedTask;
        CurrentTarget = target;
        return view.Targeting(target);
    }

    public Task StopTarget(WeaponTarget target)
    {
        // A stop for an earlier target is ignored: after Target(A) and Target(B), StopTarget(A)
        // leaves the aim on B.
        if (!RunsSteps || target != CurrentTarget)
            return Task.CompletedTask;
        CurrentTarget = null;
        return view.StopTargeting();
    }

    public Task Activate() => RunStep(view.Activate, ForceActivateTime);

    public Task PlayPreShootEffect() => RunStep(view.PreShootEffect, ForcePreShootTime);

    public abstract Task<bool> Shoot();

    public Task PlayPostShootEffect() => RunStep(view.PostShootEffect, ForcePostShootTime);

    public Task Deactivate() => RunStep(view.Deactivate, ForceDeActivateTime);

    public abstract void OnUpdate(float deltatime);

    /// <summary>
    /// Returns attacks to the pool and clears the target, but keeps the slot and IsEnabled, so the
    /// weapon stays mounted.
    /// </summary>
    public void Reset()
    {
        DeSpawnAttacks();
        view.ResetView();
        CurrentTarget = null;
    }

    public void Destroy()
    {
        DeSpawnAttacks();
        view.Destroy();
        CurrentTarget = null;
    }

    /// <summary>
    /// Called by both Reset and Destroy, so an override that cleans up more attacks takes effect in
    /// both.
    /// </summary>
    protected virtual void DeSpawnAttacks() => pool.DeSpawnAll();

    /// <summary>
    /// Takes the step as a delegate so that it isn't even started when steps are off.
    /// </summary>
    private Task RunStep(Func<Task> step, float seconds) => RunsSteps ? TaskUtils.RunWithDuration(step, seconds) : Task.CompletedTask;
}
