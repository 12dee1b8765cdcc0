/*
 * Moves the runner along the road each frame and connects input, states, collisions, gadget and
 * time scaling. Init must run once, after the transforms and the actor are assigned, and Activate
 * then starts or resumes the control. Input methods only request or buffer moves; Update carries
 * them out in a fixed order, in which each step uses results of the ones before. Death ends in the
 * _onDie callback, invoked as the last step of an update.
 */
using System.Numerics;
using Stage;
using Talvo.Abilities.Ingame;
using Talvo.Data;
using Talvo.Effects;
using Talvo.Events;
using Talvo.Timing;
using Talvo.Track;

namespace Talvo.Character;

/// <summary>
/// The on-foot control: run, jump, slide and change lanes. Collisions are queued and resolved at the start of the next update.
/// </summary>
public partial class TalvoCharacterControl : CharacterControl
{
    private const float SlowMotionSpeed = 0.5f;
    private const float CameraPullToGround = 10;
    private const float GroundRayStart = 10;
    private const float GroundRayLength = 30;
    private static readonly int RoadLayer = Layers.Mask("Road");

    private readonly CharacterClassData _classData;
    private readonly TimeManipulator _timeManipulator = new(1);
    private readonly CharacterTimeScaler _timeScaler;
    private CharacterEvents _characterEvents = null!;
    private Action? _onDie;
    private Action? _preDie;

    /// <summary>Ground height above the track position; never negative.</summary>
    private float _groundHeight;

    /// <summary>Ground height for the camera; not updated during jumps.</summary>
    private float _groundHeightCamera;
    private bool _died;
    private bool _invokeDeath;
    private bool _isInitialized;

    public TalvoCharacterControl(CharacterClassData classData, GadgetAbility? ability, TimeManager timeManager)
    {
        _classData = classData;
        _gadgetAbility = ability;
        timeManager.SubscribeTimeManipulator(_timeManipulator);
        _timeScaler = new(_timeManipulator) { DefaultSpeed = SlowMotionSpeed };
    }

    public PathTransform PathTransform { get; set; } = null!;
    public Transform CharacterTransform { get; set; } = null!;
    public Actor CharacterActor { get; set; } = null!;
    public Actor TransformActor => CharacterActor;

    /// <summary>Invoked by gadgets that collect pickups.</summary>
    public Action<LaneObjectPickup, Collider>? OnPickup { get; set; }

    /// <summary>
    /// Death overrides everything, then a playing dash overrides the vertical state. The class
    /// speed applies when neither is playing, so the runner does not stop between states.
    /// </summary>
    public float Speed =>
        _died ? 0
        : _dashState is { IsPlaying: true } ? _dashState.Speed
        : _actualVerticalState is { IsPlaying: true } ? _actualVerticalState.Speed
        : _classData.Speed;

    /// <summary>
    /// The guard keeps a second call from rebuilding the states while the slots still refer to the
    /// old ones.
    /// </summary>
    public void Init()
    {
        if (_isInitialized)
            return;
        _isInitialized = true;
        _characterEvents = EventLocator.Find<CharacterEvents>();
        InitGadget();
        SetStates();
        _collisionResolver = new(this);
    }

    public Task Activate(bool hardReset)
    {
        if (hardReset)
            ResetView();
        else
        {
            // A soft activation takes over in the middle of a run, so the runner gets protection
            // and the model eases out of its current pose.
            Protection(DefaultProtectionTime);
            BlendViewBack();
        }
        // States are reset before the slots are emptied and the run state starts, so nothing left
        // from an earlier activation carries on.
        foreach (var state in _states.Values)
            state.ResetState();
        _actualHorizontalState = _dashState = null;
        ClearBufferedMoves();
        _lastCollisions.Clear();
        CharacterActor.SceneObject.IsActive = true;
        CharacterActor.SetStateID(StateID.Normal);
        // Lanes set by a trigger take precedence over the road's own.
        if (!_triggerEnabledLanes && PathTransform.Road is { } road)
            _enabledLanes = road.RoadLogicInstance.EnabledLanes;
        // SwitchState would ignore this request if the run state were still in the vertical slot.
        ForceStateRun();
        return Task.CompletedTask;
    }

    public Task Deactivate()
    {
        // Slow motion and protection otherwise end through timers that only Update advances, so
        // they are ended here.
        _timeScaler.Reset();
        StopProtection();
        return Task.CompletedTask;
    }

    public bool IsDead() => _died;

    public void SetDieCallback(Action? callback) => _onDie = callback;

    public void SetPreDieCallback(Action? callback) => _preDie = callback;

    /// <summary>
    /// The control cannot be used afterwards: _states is empty, so SwitchState would throw on its
    /// lookup, and Init does not refill it because _isInitialized stays true.
    /// </summary>
    public void Destroy()
    {
        _onDie = _preDie = null;
        _abilityEvents.OnGadgetUpdate.RemoveListener(AnnounceGadgetEnd);
        foreach (var state in _states.Values)
            state.Destroy();
        _states.Clear();
    }

    public void Up() => StartOrBuffer(CharacterStateType.Jump);

    public void Down() => StartOrBuffer(CharacterStateType.Slide);

    public void Left() => ChangeLane(-1);

    public void Right() => ChangeLane(1);

    public void Tap() { }

    public void DoubleTap() => _gadgetAbility?.Activate();

    public void Update(float deltaTime, ref float groundHeightCamera, ref float distanceTaken)
    {
        // Runs before movement, while prevLocalPos still holds the position from before the frame
        // that caused the collisions.
        UpdateCollisions();
        _timeScaler.UpdateTimeScale();
        UpdateStatesCoolDown(deltaTime);
        _gadget?.OnUpdate(deltaTime);

        lastDistanceDelta = Speed * deltaTime;
        // Only new ground is reported, though the runner moves the full step: with 30 still to
        // repeat, a step of 0.5 reports 0.
        distanceTaken = SubtractRepeated(lastDistanceDelta);
        PathTransform.Move(lastDistanceDelta);
        // The ground ray below starts from world positions, so these must be current before the
        // height is measured and passed to the states.
        PathTransform.RecalculateWorldPosition(true);
        GetGroundHeight(out _groundHeight);
        UpdateStates(deltaTime);
        PlayBufferedMove(deltaTime);
        PlayBufferedLaneChange();
        // Closes part of the gap each frame: at 0.02 seconds the factor is 0.2, so a step of 1 in
        // the ground moves the camera height by 0.2 first.
        groundHeightCamera = Geometry.Lerp(groundHeightCamera, _groundHeightCamera, deltaTime * CameraPullToGround);

        UpdateProtection();
        UpdateDizziness();
        UpdateView(deltaTime);
        if (!_invokeDeath)
            return;
        // Cleared before the call, so one death invokes the callback once even if it leads to
        // another update.
        _invokeDeath = false;
        _onDie?.Invoke();
    }

    public void HandleLaneObjectExit(LaneObjectObstacle obstacle, Collider collider) { }

    public void PowerupActivated(LaneObjectPickup.PickupObjectType type) { }

    public void SetAnimationSpeed(float gameSpeed) => CharacterActor.SetAnimationSpeed(gameSpeed);

    public void ForceSwapLane(Lane lane) => throw new NotImplementedException("Forced lane swaps are not supported on foot.");

    public void SetPosition(Road road, Lane lane, float distance) => PathTransform.SetPosition(road, lane, distance);

    /// <summary>The height of the ground above the track position; 0 where the ray hits no road.</summary>
    public void GetGroundHeight(out float groundHeight)
    {
        // Starting 10 above the runner finds ground that is higher than its feet; with a length of
        // 30, the ray reaches 20 below them.
        var start = CharacterTransform.Position + Vector3.UnitY * GroundRayStart;
        groundHeight = Physics.Raycast(start, -Vector3.UnitY, GroundRayLength, RoadLayer, out var hit)
            ? MathF.Max(hit.Point.Y - PathTransform.Transform.Position.Y, 0)
            : 0;
    }

    private void Play(FxEventType fxevent) => CharacterActor.EventManager?.Play(fxevent);
}
