/*
 * Builds up a run's modules through hooks of the base class and tears them down in Destroy.
 * ManualInstaniateSubmodules fetches the services and creates the mood setter and HUD controller
 * that the later hooks use. PostSubModulesInit then initialises the modules in dependency order
 * and subscribes to events last, so that no handler meets a module that isn't ready.
 */
using Korvat.Core;
using Stage;
using Talvo.Events;
using Talvo.Pools;
using Talvo.Rendering;
using Talvo.Sounds;
using Talvo.Timing;
using Talvo.Track;

namespace Talvo.GameLogic;

/// <content>Initialization and teardown. The order of initialization matters: each module depends on earlier ones.</content>
public partial class GameLogicBase
{
    private readonly List<IGameLogicModule> _gameLogicModules = [];
    /// <summary>
    /// May be null, in which case the run is not registered for frame updates.
    /// </summary>
    private FrameScheduler? _scheduler;

    /// <summary>Sets the time scale to zero while active.</summary>
    private readonly TimeManipulator _pauseTime = new(0);

    private SharedPool SharedPool => _gameData.SharedPool;

    protected override void ManualInstaniateSubmodules()
    {
        _scheduler = ServiceLocator.Find<FrameScheduler>();
        _qualityManager = ServiceLocator.Get<QualityManager>();
        _assetManager = ServiceLocator.Get<Data.AssetManager>();
        _timeManager = ServiceLocator.Get<TimeManager>();
        _soundManager = ServiceLocator.Get<SoundManager>();
        _musicManager = ServiceLocator.Get<MusicManager>();
        _objectiveEvents = EventLocator.Find<Objectives.ObjectiveEvents>();
        _abilityEvents = EventLocator.Find<Abilities.Ingame.AbilityEvents>();
        _pigeonEvents = EventLocator.Find<Bosses.PigeonEvents>();
        // Registered once for the whole run; UnsubscribeAll in Destroy removes it.
        _timeManager.SubscribeTimeManipulator(_pauseTime);
        _moodSetter = Objects.Instantiate(_gameData.LevelData.MoodSetter!);
        _ingameController = _gameData.InGameControllerFactory.CreateController();
    }

    protected override void PreSubModulesInject() { }

    protected override void PreSubModulesInit()
    {
        var vehicle = _gameData.VehicleGameModeData;
        // Added before PostSubModulesInit initialises the road generator. Vehicle mode needs both
        // the setting and an existing asset: enabled without an asset passes false.
        _roadGenerator.AddFilter(
            new VehicleModeFilter(
                vehicle.IsVehicleModeEnabled && vehicle.VehicleAsset.Exists(),
                vehicle.VehicleAsset,
                vehicle.CanUseVehicleOnEnvironment
            )
        );
    }

    protected override void PostSubModulesInit()
    {
        ShadowmapManager.Init();
        _pigeonManager.Init();
        _abilityManager.Init();
        _characterControlProvider.Init();
        _vehicleControlProvider.Init();
        // Must precede the next lines, which hand its camera to the mood setter and the quality
        // manager.
        _cameraManager.Init();
        _moodSetter.Init(_cameraManager.Camera);
        _moodSetter.ApplyPreset(_gameData.LevelData.MoodIndex);
        _qualityManager.SetGameCamera(_cameraManager.Camera);
        _roadGenerator.Init();
        _laneObjectGenerator.Init();
        _bossManager.Init();
        _character.Init();
        _cinematicManager.Init();
        foreach (var wrapper in GetSubModules())
            if (wrapper.Module is IGameLogicModule module)
                _gameLogicModules.Add(module);
        SubscribeEvents();
        SharedPool.SpawnMissingPools();
        _abilityTutorialManager.Init();
    }

    protected override void PostInitUpdate()
    {
        _scheduler?.Schedule(this);
        _scheduler?.ScheduleLate(this);
    }

    public override void Destroy()
    {
        // Set first, so that flows resuming from an await return instead of using destroyed
        // modules.
        _isShuttingDown = true;
        // Null if initialization failed before creating it; GameService also destroys runs whose
        // start threw.
        _moodSetter?.DeInit();
        Objects.Destroy(_moodSetter?.SceneObject);
        _timeManager.UnsubscribeAll();
        UnSubscribeEvents();
        _scheduler?.Unschedule(this);
        _scheduler?.UnscheduleLate(this);
        ShadowmapManager.Cleanup();
        base.Destroy();
        // Comes last, after the base class has torn down its part. The pool belongs to the run's
        // data, which GameService keeps afterwards, but without a usable pool.
        SharedPool.Destroy();
    }
}
