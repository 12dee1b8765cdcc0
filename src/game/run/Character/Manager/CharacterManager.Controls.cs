/*
 * Builds the running, vehicle and flying controls from their providers and keeps at most one of
 * them active. Every switch goes through ActivateControl, which queues it behind the previous one.
 * A switch takes input from the old control, deactivates it, hides the models and activates the
 * new control, and only then hands over collider, input, pickups and session. CreateControls has
 * to run before any switch, since it fills the control fields and prepares each control.
 */
using Korvat.Utils;
using Stage;
using Talvo.Effects;

namespace Talvo.Character;

/// <content>Creates the controls and switches between them.</content>
public partial class CharacterManager
{
    /// <summary>
    /// Holds each prepared control, active or not, because all of them are told when the runner
    /// enters a new road.
    /// </summary>
    private readonly List<IControl> _controllers = [];
    private CharacterControl? _characterControl;
    private VehicleControl? _vehicleControl;
    private FlyControl? _flyControl;
    /// <summary>
    /// Null until the first switch completes. During a switch it still names the old control, so
    /// that one keeps receiving frame updates and the mode checks answer for it.
    /// </summary>
    private IControl? _activeControl;

    /// <summary>The latest control switch. The next switch waits for it, because landing from a flight can take time.</summary>
    private Task _lastActivation = Task.CompletedTask;

    internal IControl? ActiveControl => _activeControl;

    public bool IsRunMode() => IsActive(_characterControl);

    public bool IsVehicleMode() => IsActive(_vehicleControl);

    public bool IsFlyMode() => IsActive(_flyControl);

    /// <summary>
    /// Returns before the switch has finished, so IsRunMode may still be false right after the
    /// call.
    /// </summary>
    public void SwitchNormalMode() => TaskRunner.Run(ActivateControl(_characterControl!, hardreset: true));

    public void SwitchVehicleMode() => TaskRunner.Run(ActivateControl(_vehicleControl!, hardreset: true));

    public async Task ActivateFlyMode()
    {
        // Set before waiting, which silences the footsteps at once even if an earlier switch is
        // still running.
        _actor.IsFlying = true;
        await ActivateControl(_flyControl!, hardreset: false);
        _actor.SetFlying(true);
    }

    /// <param name="instant">True to skip the landing blend.</param>
    public async Task DeactivateFlyMode(bool instant)
    {
        await ActivateControl(_characterControl!, hardreset: instant);
        // The runner can be destroyed during the wait, and the steps below need its transform.
        if (!_transform.Exists())
            return;
        _actor.IsFlying = false;
        Play(FxEventType.INGAME_CH_AbilityDisabled);
        if (instant)
            _cameraManager.EnadbleDefaultCamera();
        else
            TaskRunner.Run(_cameraManager.SwitchBackFromFlyMode());
        // Puts the runner back on the path point but keeps its current height.
        _transform.Position = _pathTransform.Transform.Position with { Y = _transform.Position.Y };
        _actor.FlyEnded();
    }

    /// <summary>Completes when the control is active. If activation fails, the previous control stays active.</summary>
    public Task ActivateControl(IControl control, bool hardreset) => _lastActivation = ActivateAfter(_lastActivation, control, hardreset);

    private async Task ActivateAfter(Task lastActivation, IControl control, bool hardreset)
    {
        // WhenAny finishes when the earlier switch ends but does not rethrow its exception, so a
        // failed switch does not block the next.
        await Task.WhenAny(lastActivation);
        var previous = _activeControl;
        // Done before the first wait on the old control, so no swipe reaches it while it shuts
        // down.
        UnBindInput(previous);
        try
        {
            if (previous is not null)
                await previous.Deactivate();
            if (!_transform.Exists())
                return;
            _actor.SceneObject.IsActive = false;
            if (_vehicle is not null)
                _vehicle.SceneObject.IsActive = false;
            await control.Activate(hardreset);
        }
        catch when (previous is not null)
        {
            // Collider, pickups and the active control have not changed yet, so only the model and
            // input need restoring.
            previous.TransformActor.SceneObject.IsActive = true;
            BindInput(previous);
            throw;
        }
        _collider.ActivateCollider(control.TransformActor);
        BindInput(control);
        _activeControl = control;
        // Removing before adding leaves a single handler even when the same control is activated
        // again.
        if (previous is not null)
            previous.OnPickup -= OnCollidedToLaneObjectPickUp;
        control.OnPickup += OnCollidedToLaneObjectPickUp;
        _gameplaySessionManager.SetCurrentInGameRun(control);
    }

    private void CreateControls()
    {
        _characterControl = _characterControlProvider.GetCharacterControl();
        _characterControl?.SetDieCallback(OnDied);
        _characterControl?.SetPreDieCallback(PreDie);
        Prepare(_characterControl);

        _vehicleControl = _vehicleControlProvider.GetVehicleControl();
        // Assigned before Prepare, because Prepare calls Init.
        if (_vehicleControl is not null)
            _vehicleControl.VehicleActor = _vehicle!;
        _vehicleControl?.SetDieCallback(OnVehicleModeDie);
        Prepare(_vehicleControl);

        _flyControl = _ingameData.AbilityData.FlyControlProvider?.GetFlyControl(Speed);
        Prepare(_flyControl);
    }

    private void Prepare(IControl? control)
    {
        if (control is null)
            return;
        // All controls share one path and one transform, so a switch continues from the runner's
        // current place.
        control.PathTransform = _pathTransform;
        control.CharacterTransform = _transform;
        control.CharacterActor = _actor;
        control.SetAnimationSpeed(_gameSpeedManager.GameSpeed);
        control.Init();
        _controllers.Add(control);
    }

    private void OnSpeedChanged(float changedTo) => _characterControl?.SetAnimationSpeed(changedTo);

    /// <summary>
    /// Without the null check, a missing control would count as active before the first switch, as
    /// null equals null.
    /// </summary>
    private bool IsActive(IControl? control) => control is not null && control == _activeControl;
}
