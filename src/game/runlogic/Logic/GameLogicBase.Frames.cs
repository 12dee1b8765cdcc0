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
        OnUpdate(dt);
        if (IsPlaying)
            CountTime(Clock.TimeScale > 0 ? dt / Clock.TimeScale : 0);
        _gameplaySessionManager.CurrentInGameRun.Update(dt);
    }

    public void LateTick(float dt)
    {
        _laneObjectGenerator.OnUpdate(dt);
        _cameraManager.OnUpdate(dt);
    }

    private void CountTime(float seconds)
    {
        _objectiveEvents.IngameTime.Raise(seconds);
        if (_abilityManager.Gadget.IsActive())
            _objectiveEvents.GadgetTime.Raise(seconds);
    }
}
