/*
 * Runs a support pigeon from its spawn to its end. Init connects filters, revive and death
 * listener and fills the factory, so it must come before the other calls. SpawnPigeon makes a
 * controller current and starts its time; OnUpdate then advances the timer, the controller and the
 * cooldown that GetNextPigeon tests. Timeout, death and replacement lead through EndCurrentPigeon,
 * which clears _isPigeonActive. That flag covers the timed phase alone, while _currentController
 * stays set so that a pigeon flying away can still be updated.
 */
using Korvat.Core.Modular;
using Korvat.Utils;
using Stage;
using Talvo.Character;
using Talvo.Definitions;
using Talvo.Effects;
using Talvo.Events;
using Talvo.GameLogic;
using Talvo.GUI;
using Talvo.Revive;
using Talvo.Track;

namespace Talvo.Bosses;

/// <summary>
/// Spawns and times the support pigeons of a run, one at a time. Controllers and callouts are created on first use and then reused.
/// </summary>
public partial class PigeonManager : IPigeonManager, IUpdateableModule
{
    /// <summary>Metres behind the runner, out of view, from where a pigeon flies in.</summary>
    internal const float SpawnBehind = 5;

    [Inject]
    internal PigeonProvider _pigeonProvider = null!;

    [Inject]
    internal IReviveManager _reviveManager = null!;

    [Inject]
    internal TalvoLaneObjectGenerator _loGenerator = null!;

    [Inject]
    internal CharacterManager _characterManager = null!;

    [Inject]
    internal IIngameController _ingameController = null!;

    [Inject]
    internal IGameSpeedManager _gameSpeedManager = null!;

    [Inject]
    internal InGameData _gameData = null!;

    /// <summary>
    /// Pushed once in Init; after that, spawning and despawning just switch its CanRevive.
    /// </summary>
    private readonly PigeonRevive _pigeonRevive = new();
    private readonly SupportFactory _supportFactory = new SupportFactoryBase();
    /// <summary>
    /// Holds the controllers whose Init succeeded, by type. The factory's prototypes are keyed by
    /// id instead.
    /// </summary>
    private readonly Dictionary<PigeonType, PigeonController> _controllers = [];
    private readonly Dictionary<PigeonType, Callout?> _callouts = [];
    private PigeonEvents _events = null!;

    /// <summary>The pigeon spawned last; it stays set after its time has run out.</summary>
    private PigeonController? _currentController;
    private float _elapsedTime;
    private float _duration;
    private bool _isPigeonActive;

    /// <summary>
    /// Looks up the data by the current controller's type, so _currentController must be set before
    /// this is read.
    /// </summary>
    private SupportPigeon CurrentPigeon => _pigeonProvider.Get(_currentController!.GetPigeonType())!;

    public void Init()
    {
        _events = EventLocator.Find<PigeonEvents>();
        // Pickup choices draw from their own generator, so they take one number from the shared
        // one and no more.
        _random = new(SharedRandom.Range(0, int.MaxValue));
        InitPigeonSpawnChance();
        _loGenerator.AddLaneObjectFilter(new PigeonLOFilter(this));
        _characterManager.CharacterPreDie += OnCharacterPreDeath;
        _reviveManager.PushRevive(_pigeonRevive);
        ResetCD();
        InitControllers();
        CreateDistanceLoFilters();
    }

    /// <summary>
    /// Cooldown and pigeon timer count RealDeltatime, whereas the controller gets the deltatime
    /// passed in. The controller's update depends on its own IsActive, so it goes on after the
    /// timer has ended if the controller is still active.
    /// </summary>
    public void OnUpdate(float deltatime)
    {
        _elapsedCooldown += GameSpeedManager.RealDeltatime;
        if (_isPigeonActive)
            UpdateTimer();
        if (_currentController is { IsActive: true })
            _currentController.Update(deltatime);
    }

    public void SpawnStartPigeon(Road road)
    {
        if (_pigeonProvider.StartPigeon is { } pigeon)
            SpawnPigeon(pigeon, _characterManager.PathTransform.Transform, silent: true);
    }

    /// <summary>
    /// The pickup plays its effect and goes away even if no pigeon could be spawned. PigeonPicked
    /// follows PigeonActivated and PigeonDuration, which SpawnPigeon raises first.
    /// </summary>
    public void PickUpPigeon(LaneObjectPigeon loPigeon, Road road, Transform character)
    {
        if (_pigeonProvider.Get(loPigeon.PigeonType) is { } pigeon && SpawnPigeon(pigeon, character, silent: false))
            _events.PigeonPicked.Raise(pigeon.Id);
        loPigeon.PlayFX(FxEventType.INGAME_LO_CharacterHit, default, character);
        loPigeon.MarkForDespawn();
    }

    /// <summary>Ends the active pigeon, if any, and completes when it is gone.</summary>
    /// <param name="transform">See <see cref="SupportController.AnimateDespawn"/>.</param>
    public async Task DeactivatePigeons(bool animate, Transform? transform)
    {
        if (!_isPigeonActive)
            return;
        if (animate)
            await AnimatedDespawnCurrentPigeon(transform);
        else
            DespawnCurrentPigeon();
    }

    /// <summary>
    /// Removes the pigeon without a flight and withdraws the revive at once. Does nothing before
    /// the first spawn.
    /// </summary>
    public void DespawnCurrentPigeon()
    {
        if (_currentController is null)
            return;
        _pigeonRevive.CanRevive = false;
        EndCurrentPigeon();
        _currentController.DeSpawn();
    }

    /// <param name="transform">With a target, Pipsa's revive stays available until her flight and effect have ended.</param>
    public async Task AnimatedDespawnCurrentPigeon(Transform? transform)
    {
        if (_currentController is null)
            return;
        if (transform is null)
            _pigeonRevive.CanRevive = false;
        // Must come before the wait: with _isPigeonActive still set, the next update would find
        // the time over again and start another despawn.
        EndCurrentPigeon();
        await _currentController.AnimateDespawn(transform);
        // A pigeon that was picked up in the meantime keeps its revive.
        if (!_isPigeonActive)
            _pigeonRevive.CanRevive = false;
    }

    /// <summary>
    /// Goes through both caches, not just the current pigeon, because controllers and callouts of
    /// earlier pigeons are kept for reuse.
    /// </summary>
    public void Destroy()
    {
        foreach (var controller in _controllers.Values)
        {
            controller.DeSpawn();
            controller.Destroy();
        }
        foreach (var callout in _callouts.Values)
            Objects.Destroy(callout?.SceneObject);
    }

    /// <summary>
    /// A prototype is registered if the provider has data for its id. For a skipped one, Create
    /// later returns null and SpawnPigeon returns false.
    /// </summary>
    private void InitControllers()
    {
        foreach (
            var prototype in (PigeonController[])[new PigeonControlerMurtle(), new PigeonControllerPipsa(), new PigeonControllerSkellow()]
        )
        {
            if (_pigeonProvider.GetSupport(prototype.GetId()) is not { } pigeon)
                continue;
            SetControllerProperties(prototype, pigeon);
            prototype.SetView(pigeon.Prefab);
            _supportFactory.AddPrototype(prototype);
        }
    }

    /// <summary>
    /// Applied again at each spawn, so a reused controller starts in the middle lane with its own
    /// distance and offset, whatever its last flight left behind.
    /// </summary>
    private void SetControllerProperties(SupportController controller, Support pigeon)
    {
        controller.Distance = pigeon.Distance;
        controller.FollowLane = false;
        controller.Lane = Lane.Middle;
        controller.FollowOffset = pigeon.OffSet;
        controller.ToFollowTransform = _characterManager.PathTransform;
    }

    /// <summary>Replaces the current pigeon. Returns false if the type has no controller.</summary>
    private bool SpawnPigeon(SupportPigeon pigeon, Transform transform, bool silent)
    {
        // Comes before the lookup: the new pigeon may use the same controller, which has to be
        // despawned before it is spawned again. The old pigeon is therefore gone even when this
        // method returns false.
        DespawnCurrentPigeon();
        if (GetController(pigeon) is not { } controller)
            return false;
        _currentController = controller;
        if (!silent)
            TaskRunner.Run(_ingameController.ShowCallout(GetCallout(pigeon)));
        _ingameController.ShowPigeonProgress(pigeon);
        SetControllerProperties(controller, pigeon);
        // With the character at z = 100 facing +z, the pigeon starts at z = 95.
        controller.Spawn(transform.Position - transform.Forward * SpawnBehind, transform.Rotation);
        _events.PigeonActivated.Raise(pigeon.Id);
        (_isPigeonActive, _duration, _elapsedTime) = (true, pigeon.Duration, 0);
        _events.PigeonDuration.Raise(pigeon.Id, _duration);
        // Assigned for each type, so any pigeon other than Pipsa leaves the revive unavailable.
        _pigeonRevive.CanRevive = pigeon.Type == PigeonType.PigeonPipsa;
        ShowSecondsLeft();
        return true;
    }

    /// <summary>
    /// Takes the controller from the cache, or clones a prototype and gives it the character and
    /// the view before Init. If Init fails, nothing is cached and the next spawn tries a new clone.
    /// </summary>
    private PigeonController? GetController(SupportPigeon pigeon)
    {
        if (_controllers.TryGetValue(pigeon.Type, out var existing))
            return existing;
        if (_supportFactory.Create<PigeonController>(pigeon.Id) is not { } controller)
            return null;
        controller.CharacterController = _characterManager.CharacterControl!;
        controller.SetView(pigeon.Prefab);
        return controller.Init() ? _controllers[pigeon.Type] = controller : null;
    }

    /// <summary>
    /// Returns null for a pigeon without a callout prefab; otherwise the callout is instantiated
    /// once per type.
    /// </summary>
    private Callout? GetCallout(SupportPigeon pigeon)
    {
        if (!_callouts.TryGetValue(pigeon.Type, out var callout) && pigeon.CallOutPrefab is { } template)
            _callouts[pigeon.Type] = callout = Objects.Instantiate(template).Get<Callout>();
        return callout;
    }

    private void UpdateTimer()
    {
        _elapsedTime += GameSpeedManager.RealDeltatime;
        _events.PigeonUpdate.Raise(_currentController!.GetId(), _duration, _elapsedTime);
        ShowSecondsLeft();
        if (_elapsedTime >= _duration)
            TaskRunner.Run(AnimatedDespawnCurrentPigeon(null));
    }

    /// <summary>
    /// Rounds up, so with a duration of 10 and 9.2 elapsed the display shows 1. An overshoot such
    /// as 10.1 is raised to 0 before the cast, since a uint can't hold a negative value.
    /// </summary>
    private void ShowSecondsLeft() =>
        _ingameController.UpdatePigeonProgress(CurrentPigeon, (uint)MathF.Ceiling(MathF.Max(_duration - _elapsedTime, 0)));

    private void EndCurrentPigeon()
    {
        _isPigeonActive = false;
        _ingameController.HidePigeonProgress(CurrentPigeon);
        _events.PigeonDeactivated.Raise(CurrentPigeon.Id);
    }

    /// <summary>
    /// Passing a target keeps a revive that Pipsa still grants available while she flies to the
    /// runner.
    /// </summary>
    private void OnCharacterPreDeath() => TaskRunner.Run(AnimatedDespawnCurrentPigeon(_characterManager.transform));
}
