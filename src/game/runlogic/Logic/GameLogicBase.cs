/*
 * Holds the modules and data of one run and the two objects that steer it: the state machine and
 * the end-of-game dispatch. The constructor fills the fields that come from the level and the
 * configuration; the other modules are set separately. The rest of the class drives these modules
 * through the state stack: pauses and cinematics push a state and stop the modules, ResumeState
 * pops it and restarts them, and the end of the run clears the stack and raises the dispatch.
 */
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
/// One run, composed of modules that are injected into each other by type; those marked Update are updated every frame in declaration
/// order. The owner calls <see cref="MultiModule.Init"/>, <see cref="InitGui"/> and <see cref="Start"/>, waits for <see
/// cref="GameEndedEvent"/> and calls <see cref="Destroy"/> in a later frame.
/// </summary>
public partial class GameLogicBase : UpdateableMultiModule, IGameLogic, IUpdatable, ILateUpdatable
{
    [SubModule]
    internal IngameStatistics _statistics = null!;

    [SubModule(ManualInit = true, Update = true)]
    internal TalvoIngameAbilityManager _abilityManager = null!;

    [SubModule(ManualInit = true)]
    internal CameraManagerBase _cameraManager = null!;

    /// <summary>
    /// PauseWorld blocks its input and ResumeWorld frees it; a tutorial pause leaves BlockInput
    /// alone.
    /// </summary>
    [SubModule(Update = true)]
    internal InputManager _inputManager = null!;

    /// <summary>
    /// Its timer starts in InitGui, before the intro.
    /// </summary>
    [SubModule(Update = true)]
    internal GameSpeedManager _gameSpeedManager = null!;

    [SubModule(ManualInit = true)]
    internal TalvoLaneObjectGenerator _laneObjectGenerator = null!;

    [SubModule(Update = true)]
    internal TalvoDifficultyManager _difficultyManager = null!;

    [SubModule(ManualInit = true)]
    internal RoadGeneratorBase _roadGenerator = null!;

    /// <summary>
    /// Has no null! initializer because the constructor assigns it. A field with null! stays null
    /// until something sets it; the initializer only silences the compiler.
    /// </summary>
    [SubModule(ManualInstaniate = true)]
    internal LevelSetup _levelSetup;

    [SubModule(ManualInstaniate = true)]
    internal WorldDataSet _worldDataset;

    [SubModule(ManualInstaniate = true)]
    internal NavigatorFactory _navigatorFactory;

    [SubModule]
    internal TalvoWorld _world = null!;

    [SubModule]
    internal ReviveManager _reviveManager = null!;

    /// <summary>
    /// Its shader curve is off during cinematics and returns when a cinematic gives way to Ingame,
    /// not after a plain pause.
    /// </summary>
    [SubModule(ManualInstaniate = true)]
    internal EnvironmentMoodSetter _moodSetter = null!;

    [SubModule(ManualInit = true)]
    internal AbilityTutorialManager _abilityTutorialManager = null!;

    [SubModule]
    internal ObjectiveManager _objectiveManager = null!;

    /// <summary>
    /// Besides the HUD it runs the pause menu, whose answer decides between resuming and aborting
    /// the run.
    /// </summary>
    [SubModule(ManualInstaniate = true)]
    internal IIngameController _ingameController = null!;

    [SubModule]
    internal CalloutController _calloutController = null!;

    /// <summary>
    /// EndGame calls it after setting _isEnding, so PaysNow is already true when the result is
    /// created.
    /// </summary>
    [SubModule]
    internal GameResultFactory _resultFactory = null!;

    /// <summary>
    /// Paused whenever Paused is pushed, and resumed if the state below turns out to be Cinematic.
    /// </summary>
    [SubModule(ManualInit = true)]
    internal CinematicManager _cinematicManager = null!;

    [SubModule(ManualInit = true, Update = true)]
    internal PigeonManager _pigeonManager = null!;

    [SubModule]
    internal TalvoBossControlProvider _bossControlProvider = null!;

    [SubModule]
    internal BossPigeonControllerProvider _bossPigeonControllerProvider = null!;

    [SubModule(ManualInit = true, Update = true)]
    internal BossManager _bossManager = null!;

    [SubModule(Update = true)]
    internal PowerupManager _powerupManager = null!;

    [SubModule(ManualInstaniate = true)]
    internal IReviveData _reviveData;

    [SubModule]
    internal AmbientSoundManager _ambientSoundManager = null!;

    /// <summary>
    /// The last Update module declared, so it updates after abilities, input, speed, difficulty,
    /// pigeons, bosses and powerups. Moving the field changes that order.
    /// </summary>
    [SubModule(ManualInit = true, Update = true)]
    internal CharacterManager _character = null!;

    [SubModule(ManualInstaniate = true)]
    internal InGameData _gameData;

    [SubModule(ManualInstaniate = true)]
    internal SupportProvider _provider;

    [SubModule(ManualInstaniate = true)]
    internal IInGameConfig _inGameConfig;

    [SubModule(ManualInstaniate = true)]
    internal QualityManager _qualityManager = null!;

    [SubModule(ManualInstaniate = true)]
    internal AssetManager _assetManager = null!;

    [SubModule(ManualInstaniate = true)]
    internal TimeManager _timeManager = null!;

    /// <summary>
    /// Tutorial code clears all listeners of four of its events, whoever added them.
    /// </summary>
    [SubModule(ManualInstaniate = true)]
    internal ObjectiveEvents _objectiveEvents = null!;

    [SubModule(ManualInstaniate = true)]
    internal AbilityEvents _abilityEvents = null!;

    [SubModule(ManualInstaniate = true)]
    internal PigeonEvents _pigeonEvents = null!;

    /// <summary>
    /// Fades for a pause 0.2 seconds before the state changes, so a pause that falls through must
    /// restore the in-game sound.
    /// </summary>
    [SubModule(ManualInstaniate = true)]
    internal SoundManager _soundManager = null!;

    [SubModule(ManualInstaniate = true)]
    internal MusicManager _musicManager = null!;

    [SubModule(ManualInit = true)]
    internal TalvoCharacterControlProvider _characterControlProvider = null!;

    [SubModule(ManualInit = true)]
    internal TalvoVehicleControlProvider _vehicleControlProvider = null!;

    [SubModule]
    internal GameplaySessionManager _gameplaySessionManager = null!;

    /// <summary>
    /// Typical stack, bottom first: Init; Ingame after InitGui; Ingame, Cinematic during the intro;
    /// Ingame again; Ingame, Paused in a pause; Ended alone at the end.
    /// </summary>
    private readonly GameLogicStateMachine _stateMachine = new();
    /// <summary>
    /// EndGame raises it with a result and ignores calls once the state is Ended; OnTutorialEnded
    /// raises it with null.
    /// </summary>
    private readonly Dispatch<IGameResult?> _gameEndedDispatch = new();

    /// <summary>
    /// Needs game data with LevelData set, since its members are read here at once.
    /// </summary>
    public GameLogicBase(InGameData gameData, IInGameConfig inGameConfig)
    {
        _gameData = gameData;
        _inGameConfig = inGameConfig;
        _levelSetup = gameData.LevelData.LevelSetup;
        _worldDataset = gameData.LevelData.WorldDataSet;
        // Built from the same data set as _worldDataset, so navigation and world agree.
        _navigatorFactory = new TalvoNavigatorFactory(gameData.LevelData.WorldDataSet);
        _provider = gameData.LevelData.PigeonProvider;
        _reviveData = gameData.ReviveData;
    }

    /// <summary>Raised once. The result is null for runs without one.</summary>
    public DispatchListener<IGameResult?> GameEndedEvent => _gameEndedDispatch.GetDispatchListener();
    /// <summary>
    /// Throws while _objectiveManager is still null, so read it after the modules are set.
    /// </summary>
    public ScoreController ScoreController => _objectiveManager.ScoreController;
}
