using Stage;
using Talvo.Rendering;

namespace Talvo.GameLogic;

/// <content>The per-frame update.</content>
public partial class GameLogicBase
{
    private bool IsPlaying => _stateMachine.GetCurrentState() is GameLogicState.Ingame or GameLogicState.Cinematic;

    public void Tick(float dt)
    {
        var path = _character.PathTransform.Transform;
        ShadowmapManager.Instance?.characterTransfrom = new(path.Position, path.Rotation);
        PauseIfUnfocused();
        var usesGadget = _abilityManager.Gadget.IsActive();
        OnUpdate(dt);
        if (IsPlaying)
            CountTime(Clock.TimeScale > 0 ? dt / Clock.TimeScale : 0, usesGadget || _abilityManager.Gadget.IsActive());
        _gameplaySessionManager.CurrentInGameRun.Update(dt);
    }

    public void LateTick(float dt)
    {
        _laneObjectGenerator.OnUpdate(dt);
        _cameraManager.OnUpdate(dt);
    }

    /// <param name="usesGadget">Also true in the frames in which the gadget starts and ends, so that all of its duration counts.</param>
    private void CountTime(float seconds, bool usesGadget)
    {
        _objectiveEvents.IngameTime.Raise(seconds);
        if (usesGadget)
            _objectiveEvents.GadgetTime.Raise(GameSpeedManager.RealDeltatime);
    }
}
