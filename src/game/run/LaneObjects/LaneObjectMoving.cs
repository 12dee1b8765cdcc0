using Stage;
using Talvo.Data;
using Talvo.Effects;

namespace Talvo.Track;

/// <summary>An obstacle that begins to drive along its lane when the runner comes near.</summary>
public class LaneObjectMoving : LaneObjectObstacle
{
    public enum MoveState
    {
        Idle = 0,
        Moving = 1,
        Stopped = 2,
    }

    [Authored]
    internal bool _disableCollidersOnStop;

    public override LaneObjectType Type => LaneObjectType.MovingObstacle;
    public MoveState MoveSt { get; private set; }

    public void SwitchMoveState(MoveState state)
    {
        if (MoveSt == state)
            return;
        MoveSt = state;
        if (state == MoveState.Stopped && _disableCollidersOnStop)
            SetCollidersEnabled(false);
        if (state == MoveState.Moving)
            PlayFX(FxEventType.INGAME_LO_StartMoving, default, null);
        if (state != MoveState.Stopped)
            PlayFX(FxEventType.INGAME_LO_MovingIdle, default, null);
    }
}
