using Korvat.Core;
using Korvat.Core.Modular;
using Talvo.Abilities.Ingame;
using Talvo.Bosses;
using Talvo.Cameras;
using Talvo.Character;
using Talvo.Cinematics;
using Talvo.Data;
using Talvo.GUI;
using Talvo.MoodSetting;
using Talvo.Objectives;
using Talvo.Powerups;
using Talvo.Rendering;
using Talvo.Revive;
using Talvo.Score;
using Talvo.Sounds;
using Talvo.Timing;
using Talvo.Track;
using Talvo.Tutorials;

namespace Talvo.GameLogic;

/// <summary>
/// One run. It is made of modules, which find each other by their types; those marked Update get every frame, in this order. Its
/// owner calls <see cref="MultiModule.Init"/>, <see cref="InitGui"/> and <see cref="Start"/>, waits for <see cref="GameEndedEvent"/> and
/// then calls <see cref="Destroy"/>, not before the next frame.
/// </summary>
public partial class GameLogicBase : UpdateableMultiModule, IGameLogic, IUpdatable, ILateUpdatable
{
    [SubModule]
    private IngameStatistics _statistics = null!;

    [SubModule(ManualInit = true, Update = true)]
    private TalvoIngameAbilityManager _abilityManager = null!;

    [SubModule(ManualInit = true)]
    private CameraManagerBase _cameraManager = null!;

    [SubModule(Update = true)]
    private InputManager _inputManager = null!;

    [SubModule(Update = true)]
    private GameSpeedManager _gameSpeedManager = null!;

    [SubModule(ManualInit = true)]
    private TalvoLaneObjectGenerator _laneObjectGenerator = null!;

    [SubModule(Update = true)]
    private TalvoDifficultyManager _difficultyManager = null!;

    [SubModule(ManualInit = true)]
    private RoadGeneratorBase _roadGenerator = null!;

    [SubModule(ManualInstaniate = true)]
    private LevelSetup _levelSetup;

    [SubModule(ManualInstaniate = true)]
    private WorldDataSet _worldDataset;

    [SubModule(ManualInstaniate = true)]
    private NavigatorFactory _navigatorFactory;

    [SubModule]
    private TalvoWorld _world = null!;

    [SubModule]
    private ReviveManager _reviveManager = null!;

    [SubModule(ManualInstaniate = true)]
    private EnvironmentMoodSetter _moodSetter = null!;

    [SubModule(ManualInit = true)]
    private AbilityTutorialManager _abilityTutorialManager = null!;

    [SubModule]
    private ObjectiveManager _objectiveManager = null!;

    [SubModule(ManualInstaniate = true)]
    private IIngameController _ingameController = null!;

    [SubModule]
    private GameResultFactory _resultFactory = null!;

    [SubModule(ManualInit = true)]
    private CinematicManager _cinematicManager = null!;

    [SubModule(ManualInit = true, Update = true)]
    private PigeonManager _pigeonManager = null!;

    [SubModule(ManualInit = true, Update = true)]
    private BossManager _bossManager = null!;

    [SubModule(Update = true)]
    private PowerupManager _powerupManager = null!;

    [SubModule(ManualInstaniate = true)]
    private IReviveData _reviveData;

    [SubModule]
    private AmbientSoundManager _ambientSoundManager = null!;

    [SubModule(ManualInit = true, Update = true)]
    private CharacterManager _character = null!;

    [SubModule(ManualInstaniate = true)]
    private InGameData _gameData;

    [SubModule(ManualInstaniate = true)]
    private SupportProvider _provider;

    [SubModule(ManualInstaniate = true)]
    private IInGameConfig _inGameConfig;

    [SubModule(ManualInstaniate = true)]
    private QualityManager _qualityManager = null!;

    [SubModule(ManualInstaniate = true)]
    private AssetManager _assetManager = null!;

    [SubModule(ManualInstaniate = true)]
    private TimeManager _timeManager = null!;

    [SubModule(ManualInstaniate = true)]
    private ObjectiveEvents _objectiveEvents = null!;

    [SubModule(ManualInstaniate = true)]
    private AbilityEvents _abilityEvents = null!;

    [SubModule(ManualInstaniate = true)]
    private PigeonEvents _pigeonEvents = null!;

    [SubModule(ManualInstaniate = true)]
    private SoundManager _soundManager = null!;

    [SubModule(ManualInstaniate = true)]
    private MusicManager _musicManager = null!;

    [SubModule(ManualInit = true)]
    private TalvoCharacterControlProvider _characterControlProvider = null!;

    [SubModule(ManualInit = true)]
    private TalvoVehicleControlProvider _vehicleControlProvider = null!;

    [SubModule]
    private GameplaySessionManager _gameplaySessionManager = null!;

    private readonly GameLogicStateMachine _stateMachine = new();
    private readonly Dispatch<IGameResult?> _gameEndedDispatch = new();

    public GameLogicBase(InGameData gameData, IInGameConfig inGameConfig)
    {
        _gameData = gameData;
        _inGameConfig = inGameConfig;
        _levelSetup = gameData.LevelData.LevelSetup;
        _worldDataset = gameData.LevelData.WorldDataSet;
        _navigatorFactory = new TalvoNavigatorFactory(gameData.LevelData.WorldDataSet);
        _provider = gameData.LevelData.PigeonProvider;
        _reviveData = gameData.ReviveData;
    }

    /// <summary>Raised once. The result is null for runs that have none.</summary>
    public DispatchListener<IGameResult?> GameEndedEvent => _gameEndedDispatch.GetDispatchListener();
    public ScoreController ScoreController => _objectiveManager.ScoreController;
}
