/*
 * Advances the shared track position in flight and splits the runner's motion over two transforms:
 * the parent eases to the lane and height offset, while the actor below it carries the sway. Init
 * sets the offset, and Activate prepares lanes, sway and previous pose before the first Update.
 * Road triggers change the offset, speeds, lanes and landing flag, which OnRoadEnd restores.
 * Deactivate waits on that landing flag.
 */
using System.Numerics;
using Stage;
using Talvo.Effects;
using Talvo.Events;
using Talvo.GameLogic;
using Talvo.Track;

namespace Talvo.Character;

/// <summary>
/// Flies the runner above the lanes, swaying and leaning into turns. Obstacles are ignored. Road triggers can change lane, offset and
/// speed, and can delay the landing.
/// </summary>
public partial class TalvoFlyControl : FlyControl
{
    private readonly FlyControlSetup _setup;
    private readonly FlyAmplitudeCalculator _ampCalculator;
    private readonly float _defaultSpeed;
    private CharacterEvents _characterEvents = null!;
    private Lane _enabledLanes = Lane.Left1 | Lane.Middle | Lane.Right1;

    /// <summary>True while a road trigger overrides the enabled lanes.</summary>
    private bool _triggerEnabledLanes;
    /// <summary>
    /// The target that Update eases towards, not the position reached so far.
    /// </summary>
    private Vector3 _currentOffset;
    private float _speed;
    private float _sidewaysSpeed;
    private float _verticalSpeed;
    /// <summary>
    /// While true, Deactivate does not complete.
    /// </summary>
    private bool _doNotEnd;

    public TalvoFlyControl(float speed, FlyControlSetup setup, FlyAmplitudeCalculator ampCalculator)
    {
        _defaultSpeed = speed;
        _setup = setup;
        _ampCalculator = ampCalculator;
        // Reads _defaultSpeed and _setup, so it must come after their assignment.
        ResetSpeed();
    }

    public PathTransform PathTransform { get; set; } = null!;
    public Transform CharacterTransform { get; set; } = null!;
    public Actor CharacterActor { get; set; } = null!;
    public Actor TransformActor => CharacterActor;
    public Action<LaneObjectPickup, Collider>? OnPickup { get; set; }
    public float Speed => _speed * _setup.SpeedMultiplier;

    public void Init()
    {
        _characterEvents = EventLocator.Find<CharacterEvents>();
        ResetOffset();
    }

    public Task Activate(bool hardReset)
    {
        CharacterActor.SceneObject.IsActive = true;
        CharacterActor.SetStateID(StateID.Jetpack);
        // Without a hard reset the local position is kept, and Update eases from there to the
        // flight offset.
        if (hardReset)
        {
            CharacterTransform.SetPose(Vector3.Zero, Quaternion.Identity);
            CharacterActor.Transform.SetPose(Vector3.Zero, Quaternion.Identity);
        }
        // An active trigger override outlives activation. Without a current road the previous
        // lanes stay in force.
        if (!_triggerEnabledLanes && PathTransform.Road is { } road)
            _enabledLanes = road.RoadLogicInstance.EnabledLanes;
        CharacterTransform.Rotation = PathTransform.Transform.Rotation;
        _ampCalculator.Reset();
        // Makes the current pose the baseline, so the first Lean does not read the jump from an
        // old pose as a sharp turn.
        StorePreviousPose();
        CharacterActor.EventManager?.Play(FxEventType.INGAME_CH_AbilityEnabled);
        return Task.CompletedTask;
    }

    /// <summary>Completes when the road allows landing.</summary>
    public async Task Deactivate()
    {
        // Checks once per frame. The wait ends through PreventFromEnd(false), OnRoadEnd,
        // OnEnvironmentChanged or Destroy; without one of them it goes on.
        while (_doNotEnd)
            await Wait.EndOfFrame;
    }

    public void Update(float deltaTime, ref float groundHeightCamera, ref float distanceTaken)
    {
        // A paused frame leaves both ref values as the caller passed them and does not advance the
        // sway.
        if (deltaTime == 0)
            return;
        distanceTaken = Speed * deltaTime;
        PathTransform.Move(distanceTaken);
        PathTransform.RecalculateWorldPosition(true);

        var sway = Vector3.Zero;
        _ampCalculator.Apply(deltaTime, ref sway);
        // Written to the actor rather than its parent, so the sway neither disturbs the lane
        // easing below nor counts as movement in the lean.
        CharacterActor.Transform.LocalPosition = sway;
        var position = CharacterTransform.LocalPosition;
        position.X = Geometry.MoveTowards(position.X, _currentOffset.X, _sidewaysSpeed * deltaTime);
        position.Y = Geometry.MoveTowards(position.Y, _currentOffset.Y, _verticalSpeed * deltaTime);
        position.Z = LaneChange.CatchUp(position.Z, deltaTime);
        CharacterTransform.LocalPosition = position;

        // Has to follow the movement above, since it compares the new pose with the stored one.
        Lean(deltaTime);
        // Reports real time, unlike the movement, which uses the scaled deltaTime.
        _characterEvents.AirTime.Raise(GameSpeedManager.RealDeltatime);
        // Dropping the vertical part of the forward direction keeps the track transform level on
        // slopes.
        PathTransform.Transform.Rotation = Geometry.LookRotation(PathTransform.Transform.Forward with { Y = 0 });
    }

    public void Left() => SwapLane(PathTransform.Lane.ShiftLeft());

    public void Right() => SwapLane(PathTransform.Lane.ShiftRight());

    public void ForceSwapLane(Lane lane) => SwapLane(lane);

    public void SetEnabledLanes(Lane lanes) => _enabledLanes = lanes;

    public void RoadTriggerLaneConstraint(bool isConstraint) => _triggerEnabledLanes = isConstraint;

    public void SetOffset(Vector3 offset) => _currentOffset = offset;

    public void ResetOffset() => _currentOffset = _setup.Offset;

    /// <summary>
    /// Speed replaces the forward speed, but the other two add up until ResetSpeed: a sideways
    /// speed of 5 becomes 9 after two calls with 2.
    /// </summary>
    public void SetSpeed(float Speed, float verticalSpeed, float horizontalSpeed)
    {
        _speed = Speed;
        _sidewaysSpeed += horizontalSpeed;
        _verticalSpeed += verticalSpeed;
    }

    public void ResetSpeed()
    {
        _speed = _defaultSpeed;
        _sidewaysSpeed = _setup.BlendToTargetSpeedX;
        _verticalSpeed = _setup.BlendToTargetSpeedY;
    }

    public void PreventFromEnd(bool doNotEnd) => _doNotEnd = doNotEnd;

    /// <summary>Clears the previous track's constraints, which lets a pending landing complete.</summary>
    public void OnEnvironmentChanged(Road firstRoad)
    {
        ResetOffset();
        _doNotEnd = false;
    }

    public void OnRoadEnd(Road road)
    {
        // Both resets undo trigger changes, so effects meant for several roads must be set again
        // on each one.
        ResetSpeed();
        ResetOffset();
        _enabledLanes = road.RoadLogicInstance.EnabledLanes;
        _triggerEnabledLanes = _doNotEnd = false;
    }

    public bool IsDead() => false;

    public void SetDieCallback(Action? callback) { }

    public void SetPreDieCallback(Action? callback) { }

    /// <summary>
    /// Releases a Deactivate call that is still waiting.
    /// </summary>
    public void Destroy() => _doNotEnd = false;

    public void Up() { }

    public void Down() { }

    public void Tap() { }

    public void DoubleTap() { }

    public void HandleLaneObjectCollision(LaneObjectObstacle obstacle, LaneObjectObstacleCollision collision) { }

    public void HandleLaneObjectExit(LaneObjectObstacle obstacle, Collider collider) { }

    public void PowerupActivated(LaneObjectPickup.PickupObjectType type) { }

    public void Revive() { }

    public void SetAnimationSpeed(float gameSpeed) { }

    /// <summary>Changes lane while keeping the current height.</summary>
    private void SwapLane(Lane lane)
    {
        if (!LaneChange.IsPossible(this, lane, _enabledLanes))
            return;
        // Only the X that Begin produces is kept; Y and Z are put back so that the swap does not
        // disturb height or forward offset. Update then eases X to its target.
        var before = CharacterTransform.LocalPosition;
        LaneChange.Begin(this, lane);
        CharacterTransform.LocalPosition = before with { X = CharacterTransform.LocalPosition.X };
    }
}
