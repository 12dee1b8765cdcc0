using Talvo.Track;

namespace Talvo.Character;

/// <content>Revive handling.</content>
public partial class TalvoCharacterControl
{
    /// <summary>Metres that a revive moves the runner back.</summary>
    internal const float MoveBackDistance = 30;

    public void Revive()
    {
        Protection(DefaultProtectionTime);
        CharacterActor.SpeechEvent(ActionType.REVIVE);
        _died = false;
        MoveBackOnRevive();
        ResetViewPosition();
        CharacterActor.SetAlive(true);
        CharacterActor.SetStateID(StateID.Normal);
        CharacterActor.Run();
        SwitchState(CharacterStateType.Run);
        _characterEvents.Revive.Raise();
    }

    public void MoveBackOnRevive()
    {
        var (road, lane, distance) = (PathTransform.Road!, PathTransform.Lane, PathTransform.GetDistanceOnRoad());
        if (road.parentRoad?.RoadLogicInstance.OnReviveDoNotMoveBackToIt == true && distance < MoveBackDistance)
            SetPosition(road, lane, 0);
        else if (IsOnFirstRoad && distance - MoveBackDistance < CharacterManager.StartDistance)
            SetPosition(road, lane, CharacterManager.StartDistance);
        else
            MoveBack(road);
    }

    private void MoveBack(Road roadOfDeath)
    {
        PathTransform.Move(-MoveBackDistance);
        PathTransform.RecalculateWorldPosition(true);
        var lanes = PathTransform.Road!.RoadLogicInstance;
        if (PathTransform.Road == roadOfDeath)
            _enabledLanes = lanes.EnabledLanes;
        else if (lanes.UseLaneConnection)
            _enabledLanes = roadOfDeath.parentLane;
    }
}
