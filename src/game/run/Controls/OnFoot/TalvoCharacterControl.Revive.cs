/*
 * Brings a dead runner back to life a short way behind the place of death. Revive restores
 * protection, state and pose, and MoveBackOnRevive picks the new position. The distance moved back
 * is stored in _repeatedDistance, which SubtractRepeated uses up during later updates so that the
 * same stretch is not counted twice.
 */
using Talvo.Track;

namespace Talvo.Character;

/// <content>Revive handling.</content>
public partial class TalvoCharacterControl
{
    /// <summary>Metres that a revive moves the runner back.</summary>
    internal const float MoveBackDistance = 30;

    /// <summary>Metres that a revived runner still has to run to get back to where it died.</summary>
    private float _repeatedDistance;

    public void Revive()
    {
        Protection(DefaultProtectionTime);
        CharacterActor.SpeechEvent(ActionType.REVIVE);
        // Must be cleared before SwitchState below, which ignores requests while the runner is
        // dead.
        _died = false;
        ClearBufferedMoves();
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
            MoveBackTo(0);
        else if (IsOnFirstRoad && distance - MoveBackDistance < CharacterManager.StartDistance)
            MoveBackTo(CharacterManager.StartDistance);
        else
            MoveBack(road);

        void MoveBackTo(float start)
        {
            // Adds up, because a runner can die again before catching up: dying at 100 and then at
            // 80 leaves 30 - 10 + 30 = 50 to repeat from 50.
            _repeatedDistance += distance - start;
            SetPosition(road, lane, start);
        }
    }

    private void MoveBack(Road roadOfDeath)
    {
        _repeatedDistance += MoveBackDistance;
        PathTransform.Move(-MoveBackDistance);
        PathTransform.RecalculateWorldPosition(true);
        var lanes = PathTransform.Road!.RoadLogicInstance;
        // Moving back can cross onto an earlier road, whose lanes then apply through the
        // connection to the road of death.
        if (PathTransform.Road == roadOfDeath)
            _enabledLanes = lanes.EnabledLanes;
        else if (lanes.UseLaneConnection)
            _enabledLanes = roadOfDeath.parentLane;
    }

    /// <summary>Returns the part of a distance that the runner has not run before.</summary>
    private float SubtractRepeated(float distance)
    {
        // With 0.2 left to repeat, a step of 0.5 returns 0.3 and leaves 0.
        var repeated = MathF.Min(_repeatedDistance, distance);
        _repeatedDistance -= repeated;
        return distance - repeated;
    }
}
