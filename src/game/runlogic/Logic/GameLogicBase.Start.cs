/*
 * Brings a run from its initial state to play, and wraps later cinematics the same way. InitGui
 * must finish before Start: it makes Ingame the bottom of the state stack, and Start pushes the
 * intro on top of it. ResumeState then pops back to Ingame, which unblocks time and input.
 */
using System.Numerics;
using Korvat.Utils;
using Talvo.Cinematics;
using Talvo.Track;

namespace Talvo.GameLogic;

/// <content>The start of a run.</content>
public partial class GameLogicBase
{
    public async Task InitGui()
    {
        await _ingameController.ShowAsync(alignZpos: true);
        _ingameController.SetGadget(_abilityManager.Gadget.ID, _gameData.CharacterSkin, _gameData.IsTutorial);
        _ingameController.SetVehicle(_abilityManager.Vehicle.ID, _gameData.CharacterSkin);
        _gameSpeedManager.StartTimer();
        // Replaces Init. With Init still at the bottom, ResumeState after the intro would not
        // reach ResumeWorld, and input would stay blocked.
        _stateMachine.ChangeToIngame();
    }

    /// <summary>Spawns the track, plays the intro and starts the runner.</summary>
    public async Task Start()
    {
        if (_isShuttingDown)
            return;
        var road = _world.SpawnStart(Vector3.Zero, Quaternion.Identity, null, TalvoWorld.ClearedStart);
        ApplyCinematicState();
        await _cinematicManager.PlayCinematicAsync(TimelineType.Intro, road.Transform);
        if (_isShuttingDown)
            return;
        // The runner and the first pigeon are set up while the world is still paused; ResumeState
        // then releases them together.
        _character.Start();
        _pigeonManager.SpawnStartPigeon(road);
        ResumeState();
        _ambientSoundManager.Play();
        if (_gameData.IsTutorial)
            HideForTutorial();
        else
            TaskRunner.Run(_ingameController.ShowStartObjectives());
    }

    /// <summary>Interrupts the run for a cinematic.</summary>
    public async Task PlayCinematic(TimelineType type)
    {
        ApplyCinematicState();
        await _cinematicManager.PlayCinematicAsync(type, null);
        ResumeState();
    }
}
