/*
 * Moves the car along the shared track position and eases its sideways offset back to zero after a
 * lane change. The constructor hooks up time scaling, Init fetches the events, and Activate must
 * place the vehicle before Update drives it. Left and Right go through ChangeLane, which accepts a
 * new lane only while the offset is about zero. Update then closes the offset frame by frame,
 * which makes the car ready for the next swipe.
 */
using System.Numerics;
using Korvat.Utils;
using Stage;
using Talvo.Data;
using Talvo.Effects;
using Talvo.Events;
using Talvo.Timing;
using Talvo.Track;

namespace Talvo.Character;

/// <summary>Drives the car, one lane change at a time. The car cannot die; collisions cost points.</summary>
public partial class CarControl : VehicleControl
{
    public enum CarState
    {
        LaneChangeRight = 0,
        LaneChangeLeft = 1,
        Idle = 2,
    }

    private const float SlowMotionSpeed = 0.5f;
    private const Lane AllLanes = Lane.Left1 | Lane.Middle | Lane.Right1;

    private readonly VehicleClassData _classData;
    /// <summary>
    /// Shared by the time manager, which it is subscribed to, and _timeScaler, which is built on
    /// it. Replacing it in one place only would cut the scaler off from game time.
    /// </summary>
    private readonly TimeManipulator _timeManipulator = new(1);
    private readonly CharacterTimeScaler _timeScaler;
    /// <summary>
    /// Null until Init has run, so a hit on a moving obstacle must not be handled before that.
    /// </summary>
    private CharacterEvents _characterEvents = null!;
    private Lane _enabledLanes = AllLanes;
    private float _speedMultiplier = 1;

    public CarControl(VehicleClassData classData, TimeManager timeManager)
    {
        _classData = classData;
        timeManager.SubscribeTimeManipulator(_timeManipulator);
        _timeScaler = new(_timeManipulator) { DefaultSpeed = SlowMotionSpeed };
    }

    public PathTransform PathTransform { get; set; } = null!;
    public Transform CharacterTransform { get; set; } = null!;
    public Actor CharacterActor { get; set; } = null!;
    public Actor VehicleActor { get; set; } = null!;
    public Actor TransformActor => VehicleActor;
    public Action<LaneObjectPickup, Collider>? OnPickup { get; set; }
    /// <summary>
    /// Computed on each read, so a new multiplier takes effect in the next Update. A class speed of
    /// 20 with a multiplier of 1.5 gives 30.
    /// </summary>
    public float Speed => _classData.Speed * _speedMultiplier;

    /// <summary>True once the car has been activated and its awake effect has played.</summary>
    public bool IsFirstActivated { get; private set; }

    /// <summary>
    /// Derived from the sideways offset instead of being stored, so it cannot disagree with the
    /// car's position. At X = -2 the car still has to move right to reach its lane, hence
    /// LaneChangeRight. The approximate comparisons let a tiny remainder count as Idle.
    /// </summary>
    private CarState State =>
        MathUtils.ApproxStrictlyLess(CharacterTransform.LocalPosition.X, 0) ? CarState.LaneChangeRight
        : MathUtils.ApproxStrictlyGreater(CharacterTransform.LocalPosition.X, 0) ? CarState.LaneChangeLeft
        : CarState.Idle;

    public void Init()
    {
        _enabledLanes = AllLanes;
        _characterEvents = EventLocator.Find<CharacterEvents>();
    }

    public Task Activate(bool hardReset)
    {
        // A cinematic may have borrowed the vehicle.
        VehicleActor.Transform.AttachTo(CharacterTransform);
        VehicleActor.SceneObject.IsActive = true;
        VehicleActor.SetStateID(StateID.Car);
        // Tested before the flag is set below, so the awake effect plays on the first activation
        // only.
        if (!IsFirstActivated)
            Play(FxEventType.INGAME_CH_Awake);
        IsFirstActivated = true;
        // Both transforms are zeroed whatever hardReset says. Clearing the X offset also ends an
        // unfinished lane change, so the car starts in the Idle state.
        foreach (var view in (ReadOnlySpan<Transform>)[CharacterActor.Transform, CharacterTransform])
        {
            view.LocalPosition = Vector3.Zero;
            view.LocalRotation = Quaternion.Identity;
        }
        CharacterActor.SetStateID(StateID.Normal);
        return Task.CompletedTask;
    }

    /// <summary>
    /// Swaps visibility back from the vehicle to the runner and resets the time scaler, so its
    /// effect on game time does not carry over into the next control.
    /// </summary>
    public Task Deactivate()
    {
        CharacterActor.SceneObject.IsActive = true;
        VehicleActor.SceneObject.IsActive = false;
        _timeScaler.Reset();
        return Task.CompletedTask;
    }

    public void Update(float deltaTime, ref float groundHeightCamera, ref float distanceTaken)
    {
        distanceTaken = Speed * deltaTime;
        // The track position advances first; the offset changed below is relative to it.
        PathTransform.Move(distanceTaken);
        PathTransform.RecalculateWorldPosition(true);
        groundHeightCamera = 0;
        var position = CharacterTransform.LocalPosition;
        // Closes the lane offset at a constant rate and stops at zero. From X = -2 with a swipe
        // speed of 10, a frame of 0.02 s leads to -1.8, and the whole change takes 0.2 s, during
        // which further swipes are rejected.
        position.X = Geometry.MoveTowards(position.X, 0, _classData.SwipeSpeed * deltaTime);
        position.Z = LaneChange.CatchUp(position.Z, deltaTime);
        CharacterTransform.LocalPosition = position;
        _timeScaler.UpdateTimeScale();
    }

    /// <summary>The multiplier reflects the ride's performance.</summary>
    public void SetSpeepMultiplier(float speedMultiplier) => _speedMultiplier = speedMultiplier;

    public void Left()
    {
        // The swipe animation plays only if the lane change was accepted, so a rejected input
        // leaves no visual trace.
        if (ChangeLane(PathTransform.Lane.ShiftLeft()))
            VehicleActor.SwipeLeft();
    }

    public void Right()
    {
        if (ChangeLane(PathTransform.Lane.ShiftRight()))
            VehicleActor.SwipeRight();
    }

    public void SetEnabledLanes(Lane lanes) => _enabledLanes = lanes;

    public void SetAnimationSpeed(float gameSpeed) => CharacterActor.SetAnimationSpeed(gameSpeed);

    public void PowerupActivated(LaneObjectPickup.PickupObjectType type)
    {
        // Pickups without an entry here yield null and play nothing.
        FxEventType? effect = type switch
        {
            LaneObjectPickup.PickupObjectType.TimeExtension => FxEventType.INGAME_CH_TimeExtension,
            LaneObjectPickup.PickupObjectType.Suitcase => FxEventType.INGAME_CH_Suitcase,
            LaneObjectPickup.PickupObjectType.CoinBundle => FxEventType.INGAME_CH_CoinBundle,
            LaneObjectPickup.PickupObjectType.DistanceBooster => FxEventType.INGAME_CH_DistanceBooster,
            LaneObjectPickup.PickupObjectType.ScoreBooster => FxEventType.INGAME_CH_ScoreBooster,
            _ => null,
        };
        if (effect is { } fxevent)
            Play(fxevent);
    }

    public bool IsDead() => false;

    public void SetDieCallback(Action? callback) { }

    public void SetPreDieCallback(Action? callback) { }

    public void Destroy() { }

    public void Up() { }

    public void Down() { }

    public void Tap() { }

    public void DoubleTap() { }

    public void HandleLaneObjectExit(LaneObjectObstacle obstacle, Collider collider) { }

    /// <summary>
    /// Throws because IsDead is always false for the car, so there is no death to revive from.
    /// </summary>
    public void Revive() => throw new NotImplementedException("The car cannot be revived.");

    public void ForceSwapLane(Lane lane) => throw new NotImplementedException("Forced lane swaps are not supported by the car.");

    public void OnEnvironmentChanged(Road firstRoad) { }

    public void OnRoadEnd(Road road) { }

    private bool ChangeLane(Lane lane)
    {
        // A lane change in progress blocks the next one; the swipe is dropped, not queued. The
        // target must also pass the check against the enabled lanes.
        if (State != CarState.Idle || !LaneChange.IsPossible(this, lane, _enabledLanes))
            return false;
        LaneChange.Begin(this, lane);
        return true;
    }

    /// <summary>
    /// Effects are skipped silently if the vehicle has no event manager.
    /// </summary>
    private void Play(FxEventType fxevent) => VehicleActor.EventManager?.Play(fxevent);
}
