/*
 * Drives the rider's actor through moves that are entered with SwitchState: Left and Right both
 * request a swipe with a signed direction, and Revive requests running. Init has to come first,
 * because it stores the actor, class data and events that the other methods use without a null
 * check. The gadget is switched by the ability manager's events, which change the gadget and the
 * actor's animation state together. Commands with no effect on this vehicle are empty, while
 * members that need a place on the track throw.
 */
using Stage;
using Talvo.Abilities.Ingame;
using Talvo.Data;
using Talvo.Events;
using Talvo.Track;

namespace Talvo.Character;

/// <summary>
/// Scooter control: the on-foot moves with a vehicle's parameters. No run uses it; members that need a track position throw.
/// </summary>
public partial class VespaControl : IControl
{
    private CharacterEvents _characterEvents = null!;
    private VehicleClassData _classData = null!;
    private Actor _actor = null!;
    private Action? _onDie;
    private Action? _preDie;
    private float _laneSize = 1.4f;
    private Lane _actualLane = Lane.Middle;
    private Lane _enabledLanes;
    private bool _protection;
    private float _protectionDuration;
    private float _protectionTimer;
    private bool _died;

    /// <summary>The rider's gadget, or null.</summary>
    public IGadget? Gadget { get; set; }
    public Action<LaneObjectPickup, Collider>? OnPickup { get; set; }
    /// <summary>
    /// A vertical state sets the speed only while it is playing. With no such state, or an idle
    /// one, the pattern fails and the class speed applies.
    /// </summary>
    public float Speed => _actualVerticalState is { IsPlaying: true } ? _actualVerticalState.Speed : _classData.Speed;

    public PathTransform PathTransform
    {
        get => throw NoTrackPosition();
        set => throw NoTrackPosition();
    }

    public Transform CharacterTransform
    {
        get => throw NoTrackPosition();
        set => throw NoTrackPosition();
    }

    public Actor CharacterActor
    {
        get => throw NoTrackPosition();
        set => throw NoTrackPosition();
    }

    public Actor TransformActor => throw NoTrackPosition();

    public void Init(Actor actor, VehicleClassData classData, TalvoIngameAbilityManager abilityManager)
    {
        _actor = actor;
        _classData = classData;
        // Lanes are flags, so the three open lanes are combined into one value.
        _enabledLanes = Lane.Left1 | Lane.Middle | Lane.Right1;
        _characterEvents = EventLocator.Find<CharacterEvents>();
        SetStates();
        // Each call to Init adds another subscription, so it should run once per instance. A
        // second call would make one event activate the gadget twice.
        abilityManager.Gadget.OnActivate += ActivateGadget;
        abilityManager.Gadget.OnDeactivate += DeactivateGadget;
    }

    public void Destroy()
    {
        _onDie = _preDie = null;
        _states.Clear();
    }

    public void Revive()
    {
        // Lane and offset are reset before the switch to Run, so that state starts from the middle
        // lane. The event comes last, so its listeners see a rider that is already running.
        _actualLane = Lane.Middle;
        _offset = default;
        _died = false;
        _actor.Run();
        SwitchState(StateType.Run);
        _characterEvents.Revive.Raise();
    }

    /// <summary>
    /// Restarts the protection instead of extending it. With 1 second left, a call with 3 gives 3
    /// seconds, not 4.
    /// </summary>
    public void Protection(float duration)
    {
        _protection = true;
        _protectionDuration = duration;
        _protectionTimer = 0;
        _actor.StartReviveFlashing();
    }

    public void UpdateProtection(float deltaTime)
    {
        _protectionTimer += deltaTime;
        // The comparison is strict. With a duration of 2 and steps of 0.5, the fourth call reaches
        // exactly 2 and keeps the protection, and the fifth ends it.
        if (_protectionTimer > _protectionDuration)
            StopProtection();
    }

    public void StopProtection()
    {
        _protection = false;
        _actor.StopReviveFlashing();
    }

    public void ActivateGadget()
    {
        if (Gadget is null)
            return;
        Gadget.Activate();
        // Only a gun changes the animation state here; other gadget types keep the current one.
        if (Gadget.Type == IGadget.GadgetType.Gun)
            _actor.SetStateID(StateID.Handgun);
    }

    public void DeactivateGadget(bool instant)
    {
        Gadget?.Deactivate(instant);
        // Runs even without a gadget, so the handgun state cannot outlast the gadget that set it.
        _actor.SetStateID(StateID.Normal);
    }

    /// <summary>
    /// The second argument is the direction across the lanes: -1 for left, 1 for right.
    /// </summary>
    public void Left() => SwitchState(StateType.Swipe, -1);

    public void Right() => SwitchState(StateType.Swipe, 1);

    public void SetEnabledLanes(Lane lanes) => _enabledLanes = lanes;

    public void SetLaneSize(float laneSize) => _laneSize = laneSize;

    public void SetActualLane(Lane lane) => _actualLane = lane;

    public void SetAnimationSpeed(float gameSpeed) => _actor.SetAnimationSpeed(gameSpeed);

    public void SetDieCallback(Action? callback) => _onDie = callback;

    public void SetPreDieCallback(Action? callback) => _preDie = callback;

    public bool IsDead() => false;

    public void Up() { }

    public void Down() { }

    public void Tap() { }

    public void DoubleTap() { }

    public void PowerupActivated(LaneObjectPickup.PickupObjectType type) { }

    public void HandleLaneObjectExit(LaneObjectObstacle obstacle, Collider collider) { }

    public void OnEnvironmentChanged(Road firstRoad) { }

    public void Init() => throw NoTrackPosition();

    public Task Activate(bool hardReset) => throw NoTrackPosition();

    public Task Deactivate() => throw NoTrackPosition();

    public void Update(float deltaTime, ref float groundHeightCamera, ref float distanceTaken) => throw NoTrackPosition();

    public void ForceSwapLane(Lane lane) => throw NoTrackPosition();

    public void SetPosition(Road road, Lane lane, float distance) => throw NoTrackPosition();

    public void ResetViewPosition() => throw NoTrackPosition();

    public void OnRoadEnd(Road road) => throw NoTrackPosition();

    /// <summary>
    /// Returns the exception instead of throwing it, so each caller is itself a throw expression
    /// and compiles whatever its return type is.
    /// </summary>
    private static NotImplementedException NoTrackPosition() => new("The scooter has no track position.");
}
