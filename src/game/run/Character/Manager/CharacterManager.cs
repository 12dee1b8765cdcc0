/*
 * Builds the runner when a run is set up, places it on the track and tears it down again. Init
 * creates a path transform, hangs a follow transform beneath it, and attaches the actors and the
 * collider to that; the controls come last. Start then activates the on-foot control and moves the
 * runner to its start position. The controls share the one path transform, so a switch of control
 * keeps the track position. Destroy reverses the subscriptions of Init and removes the objects.
 */
using Korvat.Core.Modular;
using Stage;
using Talvo.Abilities.Ingame;
using Talvo.Bosses;
using Talvo.Cameras;
using Talvo.Effects;
using Talvo.Events;
using Talvo.GameLogic;
using Talvo.Powerups;
using Talvo.Track;

namespace Talvo.Character;

/// <summary>
/// Owns the runner: its collider, its track position and the controls that move it, one at a time. Raises events for collisions and
/// distance.
/// </summary>
public partial class CharacterManager : IUpdateableModule, IRunner
{
    /// <summary>Start position on the first road, in metres.</summary>
    internal const float StartDistance = 3;

    /// <summary>
    /// This and the injected fields below must be filled before Init runs; the null! initialisers
    /// only satisfy the nullable check.
    /// </summary>
    [Inject]
    internal InputManager _inputManager = null!;

    [Inject]
    internal World _world = null!;

    [Inject]
    internal InGameData _ingameData = null!;

    [Inject]
    internal TalvoIngameAbilityManager _abilityManager = null!;

    [Inject]
    internal IPigeonManager _pigeonManager = null!;

    [Inject]
    internal GameSpeedManager _gameSpeedManager = null!;

    [Inject]
    internal IBossManager _bossManager = null!;

    [Inject]
    internal ICameraManager _cameraManager = null!;

    [Inject]
    internal IGameLogic _gameLogic = null!;

    [Inject]
    internal IPowerupManager _powerupManager = null!;

    [Inject]
    internal CharacterControlProvider _characterControlProvider = null!;

    [Inject]
    internal VehicleControlProvider _vehicleControlProvider = null!;

    [Inject]
    internal IGameplaySessionManager _gameplaySessionManager = null!;

    /// <summary>
    /// These fields are assigned during Init and must not be used earlier.
    /// </summary>
    private CharacterEvents _characterEvents = null!;
    private CharacterCollider _collider = null!;
    private Actor _actor = null!;
    /// <summary>
    /// Stays null if the vehicle game mode data names no asset.
    /// </summary>
    private Actor? _vehicle;

    /// <summary>The runner's track position, shared by all controls.</summary>
    private PathTransform _pathTransform = null!;

    /// <summary>Parent of all the runner's visuals.</summary>
    private Transform _transform = null!;

    public PathTransform PathTransform => _pathTransform;
    public Transform transform => _transform;
    public CharacterControl? CharacterControl => _characterControl;

    /// <summary>The on-foot speed, even while another control is active.</summary>
    public float Speed => _characterControl?.Speed ?? 0;

    /// <summary>
    /// The order matters: the follow transform needs the path transform as its parent, the actors
    /// attach to the follow transform, and the collider needs both that transform and the actor.
    /// </summary>
    public void Init()
    {
        CollideToLaneObjects = true;
        _maxGameTime = _ingameData.LevelData.Time;
        _characterEvents = EventLocator.Find<CharacterEvents>();
        _pathTransform = PathTransform.Create("Character", null, Lane.Middle, 0);
        _transform = new SceneObject("CharacterFollow", _pathTransform.Transform).Transform;
        CreateActors();
        CreateCollider();
        CreateControls();
        // An actor without an event manager plays no effects, so there is no environment to set.
        if (_actor.EventManager is { } effects)
            effects.Environmnet = _ingameData.LevelData.Environment;
        _pathTransform.SetPosition(_world.GetFirstRoad(), Lane.Middle, StartDistance);
        // Subscriptions made here are matched by removals in Destroy, so a new subscription needs
        // its counterpart there.
        _gameSpeedManager.OnSpeedChanged += OnSpeedChanged;
        if (_ingameData.IsTutorial)
            BindTutorialInput();
        _characterEvents.MileStoneCompleted.AddListener(OnMileStoneCompleted);
    }

    /// <summary>Places the runner on the track and activates the on-foot control.</summary>
    public void Start()
    {
        _pathTransform.SetPosition(_world.GetFirstRoad(), Lane.Middle, 0);
        _pathTransform.SceneObject.IsActive = true;
        // Must precede ResetPosition, which uses the active control without a null check and then
        // moves the runner from distance 0 to StartDistance.
        SwitchNormalMode();
        _actor.SpeechEvent(ActionType.GAMESTART);
        ResetPosition();
    }

    public void Destroy()
    {
        // Subscriptions and input go first, so that no callback reaches the runner while its
        // objects are being destroyed.
        _characterEvents.MileStoneCompleted.RemoveListener(OnMileStoneCompleted);
        _gameSpeedManager.OnSpeedChanged -= OnSpeedChanged;
        UnBindInput(_activeControl);
        Objects.Destroy(_actor.SceneObject);
        // Controls are destroyed in the reverse of their list order, and the path transform, the
        // root of the visuals, goes last.
        foreach (var control in Enumerable.Reverse(_controllers))
            control.Destroy();
        Objects.Destroy(_pathTransform.SceneObject);
    }

    /// <summary>Moves the runner to the start of the track, for example after the track was rebuilt.</summary>
    public void ResetPosition()
    {
        // Requires a first road; without one the lane lookup below would throw.
        var road = _world.GetFirstRoad()!;
        _pathTransform.SetPosition(road, Lane.Middle, StartDistance);
        _activeControl!.SetEnabledLanes(road.RoadLogicInstance.EnabledLanes);
        // Inactive controls are told as well, so that they know the new road before they are next
        // activated.
        foreach (var control in _controllers)
            control.OnEnvironmentChanged(road);
    }

    /// <summary>Moves the runner to the origin while the track is rebuilt.</summary>
    public void ResetTransformToZero() => _pathTransform.Transform.SetPose(default, System.Numerics.Quaternion.Identity);

    public void ResetView() => _actor.InstantRun();

    /// <summary>
    /// Throws if the runner is on no road, whereas GetCurrentRoad returns null in that case.
    /// </summary>
    public SimpleTransform GetActualRoadPosition() => _pathTransform.Road!.Transform;

    public Road? GetCurrentRoad() => _pathTransform.Road;

    public Animator? GetCharacterAnimator() => _actor.SceneObject.GetInChildren<Animator>();

    /// <summary>
    /// Inactive objects are included so that the animator is found while the vehicle model is
    /// hidden. The result is null if there is no vehicle.
    /// </summary>
    public Animator? GetVehicleAnimator() => _vehicle?.SceneObject.GetInChildren<Animator>(includeInactive: true);

    public void AfterBossDefeated()
    {
        _characterEvents.AfterBossDefeated.Raise();
        Play(FxEventType.INGAME_CH_BossFightEnd);
    }

    private void CreateActors()
    {
        // The character's prefab is required, the vehicle's is optional.
        _actor = CreateActor(_ingameData.CharacterData.CharacterPrefab!);
        if (_ingameData.VehicleGameModeData.VehicleAsset is { } vehicle)
            _vehicle = CreateActor(vehicle);

        // The voice is detached so that it keeps playing while the model is inactive.
        _actor.SpeechEventHandler = _actor.SceneObject.GetInChildren<SpeechEventHandler>();
        _actor.SpeechEventHandler?.Transform.SetParent(null);
    }

    private Actor CreateActor(SceneObject template)
    {
        var actor = Actor.GetActor(template);
        actor.Transform.AttachTo(_transform);
        return actor;
    }

    private void CreateCollider()
    {
        // The callbacks are set before Init hooks up the triggers, so the first contact already
        // has a receiver. Init also gives the actor its collider trigger, which is why the actor
        // must exist by now.
        _collider = new()
        {
            CollidedToLaneObject = OnCollidedToLaneObject,
            LeftLaneObject = OnLeftLaneObject,
            JumpedOverLaneObject = OnJumpedOverLaneObject,
            CollidedToRoadTrigger = OnCollidedToRoadTrigger,
            CollidedToCameraEventTrigger = OnCollidedToCameraEventTrigger,
        };
        _collider.Init(_transform, _actor);
    }

    private void OnMileStoneCompleted() => Play(FxEventType.INGAME_CH_MissionMilestones);

    /// <summary>
    /// Does nothing if the actor has no event manager.
    /// </summary>
    private void Play(FxEventType fxevent) => _actor.EventManager?.Play(fxevent);
}
