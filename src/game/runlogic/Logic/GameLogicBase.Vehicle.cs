/*
 * Moves the run between foot, vehicle and flight. Both vehicle switches follow one pattern:
 * LeaveTrack pushes the cinematic state and parks the runner at the origin, the track is replaced,
 * a timeline plays at its first road, and the runner changes mode before ResumeState. Flight keeps
 * the track and the state stack as they are. The handlers start this work through TaskRunner
 * without waiting for it, so the run may shut down during a timeline and the flag is checked again
 * afterwards.
 */
using System.Numerics;
using Korvat.Utils;
using Talvo.Cinematics;
using Talvo.Data;
using Talvo.Track;

namespace Talvo.GameLogic;

/// <content>Starts and ends rides and flights.</content>
public partial class GameLogicBase
{
    /// <inheritdoc cref="TalvoWorld.ClearedStart"/>
    private const float ClearedRideStart = 50;

    /// <summary>Does nothing while the runner is on foot.</summary>
    public Task ForceEndVehicleMode() => _character.IsVehicleMode() ? EndVehicleMode() : Task.CompletedTask;

    private void OnVehicleModeEntered()
    {
        // Runs before the vehicle is activated, so that this sweep does not end the new ride.
        _abilityManager.DeactivateAllAbilities(instant: true);
        _abilityManager.Vehicle.Activate();
    }

    private void OnVehicleModeLeft() => _abilityManager.Vehicle.Deactivate(instant: true);

    private void OnVehicleActivated() => TaskRunner.Run(StartVehicleMode());

    /// <summary>
    /// The instant flag is not used: the outro plays either way unless EndVehicleMode returns
    /// early.
    /// </summary>
    private void OnVehicleDeactivated(bool instant) => TaskRunner.Run(EndVehicleMode());

    private async Task StartVehicleMode()
    {
        if (_isShuttingDown)
            return;
        await _pigeonManager.DeactivatePigeons(animate: false, null);
        LeaveTrack();
        // The new track starts at the origin, where LeaveTrack has just put the runner.
        _world.SpawnStart(Vector3.Zero, Quaternion.Identity, new TalvoWorldPartType(SubEnvironment.VehicleMode), ClearedRideStart);
        await PlayAtFirstRoad(TimelineType.VehicleIntro);
        if (_isShuttingDown)
            return;
        _cameraManager.SwitchToVehicleMode();
        _character.SwitchVehicleMode();
        _character.ResetPosition();
        // Undoes the lock from LeaveTrack, once the mode and position are right and before the
        // world resumes.
        _character.CanUpdateControllers(true);
        ResumeState();
    }

    /// <summary>The vehicle outro is skipped if the run is ending.</summary>
    private async Task EndVehicleMode()
    {
        if (_isShuttingDown || _isEnding)
            return;
        // Switched before the outro, whereas the ride camera is switched on after the intro;
        // neither timeline plays in vehicle mode.
        _cameraManager.SwitchToNormalMode();
        LeaveTrack();
        _world.EndSubEnvironment();
        await PlayAtFirstRoad(TimelineType.VehicleOutro);
        if (_isShuttingDown)
            return;
        _character.SwitchNormalMode();
        _character.ResetPosition();
        _character.CanUpdateControllers(true);
        ResumeState();
    }

    private void OnFlyGadgetActivated()
    {
        // Camera and runner change side by side; neither task waits for the other.
        TaskRunner.Run(_cameraManager.SwitchToFlyMode());
        TaskRunner.Run(_character.ActivateFlyMode());
    }

    /// <summary>The character manager switches the camera back.</summary>
    private void OnFlyGadgetDeactivated(bool instant) => TaskRunner.Run(_character.DeactivateFlyMode(instant));

    /// <summary>Takes the runner off the track, so that the track can be respawned.</summary>
    private void LeaveTrack()
    {
        // Stops time and input first, so that the runner is not moved while the world runs.
        // Callers must enable the controllers again and call ResumeState.
        ApplyCinematicState();
        _character.CanUpdateControllers(false);
        _character.ResetTransformToZero();
    }

    /// <summary>
    /// Looks up the road at the time of the call, so the new track must already be spawned; without
    /// a road this throws.
    /// </summary>
    private Task PlayAtFirstRoad(TimelineType type) => _cinematicManager.PlayCinematicAsync(type, _world.GetFirstRoad()!.Transform);
}
