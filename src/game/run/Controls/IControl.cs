using Stage;
using Talvo.Track;

namespace Talvo.Character;

/// <summary>
/// A way in which the runner moves along the track. One at a time is active: it then gets the player's commands and every frame, and
/// hears of what the runner touches. All of them share the place on the track.
/// </summary>
public interface IControl
{
    PathTransform PathTransform { get; set; }

    /// <summary>Carries all that is seen of the runner. Its local position is his offset from the place on the track.</summary>
    Transform CharacterTransform { get; set; }
    Actor CharacterActor { get; set; }

    /// <summary>Whose body touches things while this control is active.</summary>
    Actor TransformActor { get; }

    /// <summary>Hears of what is picked up by other means than the runner's body.</summary>
    Action<LaneObjectPickup, Collider>? OnPickup { get; set; }

    /// <summary>Along the track.</summary>
    float Speed { get; }

    /// <summary>Comes once the properties are set.</summary>
    void Init();

    /// <summary>Shows the runner and begins with fresh states. Softly he blends over from where the last control had him.</summary>
    Task Activate(bool hardReset);

    /// <summary>Ends when another control may take over.</summary>
    Task Deactivate();
    bool IsDead();

    /// <summary>For when a death has been shown to its end.</summary>
    void SetDieCallback(Action? callback);

    /// <summary>For the moment in which a death begins.</summary>
    void SetPreDieCallback(Action? callback);
    void Destroy();
    void Up();
    void Down();
    void Left();
    void Right();
    void Tap();
    void DoubleTap();

    /// <param name="deltaTime">Of the frame, in game time.</param>
    /// <param name="groundHeightCamera">Goes after the ground below the runner, for the camera.</param>
    /// <param name="distanceTaken">The way along the track in this frame.</param>
    void Update(float deltaTime, ref float groundHeightCamera, ref float distanceTaken);
    void HandleLaneObjectCollision(LaneObjectObstacle obstacle, LaneObjectObstacleCollision collision);
    void HandleLaneObjectExit(LaneObjectObstacle obstacle, Collider collider);
    void PowerupActivated(LaneObjectPickup.PickupObjectType type);
    void Revive();

    /// <param name="gameSpeed">The pace to which the animations belong.</param>
    void SetAnimationSpeed(float gameSpeed);
    void SetEnabledLanes(Lane lanes);

    /// <summary>For flight only.</summary>
    void ForceSwapLane(Lane lane);

    /// <summary>The track begins anew with this road.</summary>
    void OnEnvironmentChanged(Road firstRoad);

    /// <summary>The runner has just come to this road, whichever control is active.</summary>
    void OnRoadEnd(Road road);
}
