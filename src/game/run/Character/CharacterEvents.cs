/*
 * Declares the events that gameplay code raises about the runner and that listeners subscribe to
 * without knowing which control is active. Most carry no data, and the typed ones pass their
 * values to the listener. Jumps, slides and distance also exist per side of the road. The Raise
 * methods at the end choose the side from the runner's lane through one shared helper, so callers
 * pass a lane and never pick a side event themselves.
 */
using Korvat.Core;
using Talvo.Cameras;
using Talvo.Data;
using Talvo.Events;
using Talvo.Track;

namespace Talvo.Character;

/// <summary>
/// Events about the runner, used by objectives, the camera and the HUD regardless of the active control. Distances (metres) and times
/// (seconds) are per frame.
/// </summary>
public sealed class CharacterEvents : EventGroup
{
    public readonly Dispatch Jump = new();
    public readonly Dispatch Slide = new();
    public readonly Dispatch SwipeLeft = new();
    public readonly Dispatch SwipeRight = new();
    public readonly Dispatch Falling = new();
    public readonly Dispatch Land = new();
    public readonly Dispatch Die = new();
    public readonly Dispatch Revive = new();
    public readonly Dispatch AlmostDie = new();

    public readonly Dispatch JumpOverObstacle = new();
    public readonly Dispatch JumpOverObstacleLeft = new();
    public readonly Dispatch JumpOverObstacleRight = new();
    public readonly Dispatch JumpOverObstacleMiddle = new();
    public readonly Dispatch SlideUnderObstacle = new();
    public readonly Dispatch SlideUnderObstacleLeft = new();
    public readonly Dispatch SlideUnderObstacleRight = new();
    public readonly Dispatch SlideUnderObstacleMiddle = new();
    public readonly Dispatch SlideKick = new();
    public readonly Dispatch SpeedUp = new();
    public readonly Dispatch SpringBoard = new();
    public readonly Dispatch DestroyedObstacle = new();
    public readonly Dispatch CoinPickup = new();
    public readonly Dispatch CoinBundlePickup = new();
    public readonly Dispatch DisarmEnemies = new();
    public readonly Dispatch SurviveDrones = new();
    public readonly Dispatch<float> AirTime = new();

    /// <summary>Raised on foot and in flight.</summary>
    public readonly Dispatch<float> DistanceTaken = new();
    /// <summary>
    /// The per-lane distances are raised only in frames with movement and carry speed times frame
    /// time, while DistanceTaken carries the distance reported by the control and is raised even
    /// when it is zero.
    /// </summary>
    public readonly Dispatch<float> DistanceTakenLeft = new();
    public readonly Dispatch<float> DistanceTakenRight = new();
    public readonly Dispatch<float> DistanceTakenMiddle = new();
    /// <summary>
    /// Raised instead of DistanceTaken while the vehicle control is active. The per-lane distances
    /// are raised in both cases.
    /// </summary>
    public readonly Dispatch<float> VehicleDistanceTaken = new();
    public readonly Dispatch SuitcasePickup = new();
    public readonly Dispatch AfterBossDefeated = new();
    public readonly Dispatch<CameraEventNode.ECharacterAction> CameraTriggerEntered = new();
    public readonly Dispatch<LaneObjectType> CarCrash = new();
    public readonly Dispatch MileStoneCompleted = new();

    /// <summary>Carries the elapsed time and the run's time limit.</summary>
    public readonly Dispatch<float, float> StaminaChanged = new();

    /// <summary>Carries the score penalty.</summary>
    public readonly Dispatch<float> WrongAction = new();

    /// <summary>Carries the ride's performance and score.</summary>
    public readonly Dispatch<float, float> VehicleModeUpdate = new();

    public void RaiseJumpOverObstacle(Lane lane)
    {
        JumpOverObstacle.Raise();
        // A lane outside the five known ones yields null, so only the general event is raised.
        ForLane(lane, JumpOverObstacleLeft, JumpOverObstacleMiddle, JumpOverObstacleRight)?.Raise();
    }

    public void RaiseSlideUnderObstacle(Lane lane)
    {
        // The side event goes first here, so its listeners run before those of the general event,
        // the reverse of the jump order.
        ForLane(lane, SlideUnderObstacleLeft, SlideUnderObstacleMiddle, SlideUnderObstacleRight)?.Raise();
        SlideUnderObstacle.Raise();
    }

    /// <summary>
    /// Raises only the side event. The caller raises DistanceTaken or VehicleDistanceTaken itself.
    /// </summary>
    public void RaiseDistanceTaken(Lane lane, float distance) =>
        ForLane(lane, DistanceTakenLeft, DistanceTakenMiddle, DistanceTakenRight)?.Raise(distance);

    /// <summary>
    /// Returns the event with its own type, so the same choice serves events with and without a
    /// payload.
    /// </summary>
    private static T? ForLane<T>(Lane lane, T left, T middle, T right)
        where T : BaseDispatch =>
        lane switch
        {
            // Both lanes of a side share one event: Left2 and Left1 each give the left one.
            Lane.Left2 or Lane.Left1 => left,
            Lane.Middle => middle,
            Lane.Right1 or Lane.Right2 => right,
            _ => null,
        };
}
