using Stage;
using Talvo.Track;

namespace Talvo.Character;

/// <summary>
/// Moves the runner along the track. One control is active at a time and receives input, frame updates and collisions. All controls share
/// one track position.
/// </summary>
public interface IControl
{
    PathTransform PathTransform { get; set; }

    /// <summary>Parent of the runner's visuals. Its local position is the offset from the track position.</summary>
    Transform CharacterTransform { get; set; }
    Actor CharacterActor { get; set; }

    /// <summary>The actor whose collider is used while this control is active.</summary>
    Actor TransformActor { get; }

    /// <summary>Invoked for pickups collected by something other than the runner's collider.</summary>
    Action<LaneObjectPickup, Collider>? OnPickup { get; set; }

    /// <summary>Forward speed.</summary>
    float Speed { get; }

    /// <summary>Called once, after the properties are set.</summary>
    void Init();

    /// <summary>Shows the runner and resets the states. Without a hard reset, blends from the previous control's pose.</summary>
    Task Activate(bool hardReset);

    /// <summary>Completes when another control may be activated.</summary>
    Task Deactivate();
    bool IsDead();

    /// <summary>The callback runs when the death animation has finished.</summary>
    void SetDieCallback(Action? callback);

    /// <summary>The callback runs when the death animation starts.</summary>
    void SetPreDieCallback(Action? callback);
    void Destroy();
    void Up();
    void Down();
    void Left();
    void Right();
    void Tap();
    void DoubleTap();

    /// <param name="deltaTime">Scaled frame time.</param>
    /// <param name="groundHeightCamera">Smoothed ground height below the runner, used by the camera.</param>
    /// <param name="distanceTaken">New distance covered in this frame. What a revived runner runs for the second time does not count.</param>
    void Update(float deltaTime, ref float groundHeightCamera, ref float distanceTaken);
    void HandleLaneObjectCollision(LaneObjectObstacle obstacle, LaneObjectObstacleCollision collision);
    void HandleLaneObjectExit(LaneObjectObstacle obstacle, Collider collider);
    void PowerupActivated(LaneObjectPickup.PickupObjectType type);
    void Revive();

    /// <param name="gameSpeed">The current game speed multiplier.</param>
    void SetAnimationSpeed(float gameSpeed);
    void SetEnabledLanes(Lane lanes);

    /// <summary>Supported only in flight.</summary>
    void ForceSwapLane(Lane lane);

    /// <summary>Called when the track is rebuilt, with its first road.</summary>
    void OnEnvironmentChanged(Road firstRoad);

    /// <summary>Called on every control, active or not, when the runner enters a road.</summary>
    void OnRoadEnd(Road road);
}
