using Korvat.Core;
using Stage;
using Talvo.Balance;
using Talvo.Balance.Data;
using Talvo.Data;
using Talvo.Definitions;
using Talvo.GameMode;
using Talvo.GUI;
using Talvo.Pools;
using Talvo.Revive;
using Talvo.Sounds;
using Talvo.Tutorials;

namespace Talvo.GameLogic;

/// <summary>
/// Builds the data of one run from its game mode, the balance, the catalogs and the player's inventory. A builder is used once.
/// </summary>
public partial class GameDataBuilder
{
    private readonly AssetManager _assetManager = ServiceLocator.Get<AssetManager>();
    private readonly BalanceService _balanceService = ServiceLocator.Get<BalanceService>();
    private readonly UserService _userService = ServiceLocator.Get<UserService>();
    private readonly XPSystemService _xpSystemService = ServiceLocator.Get<XPSystemService>();
    private readonly SharedPool _pool = new StandardSharedPool();
    private GmBase _gameMode = null!;
    private GameEnvironmentType _environment;
    private CharacterSkinType _characterType;
    private SetType _schemeSet;
    private int _time;
    private uint _tutorialAbilityId;

    private LevelData Level => _gameMode.LevelData!;

    /// <summary>Equals <see cref="_environment"/> except in the tutorial run, whose content is always that of the capital.</summary>
    private GameEnvironmentType ModeEnvironment => (GameEnvironmentType)_gameMode.EnvironmentData!.ID;

    public static GameDataBuilder GetBuilder() => new();

    /// <param name="CharacterSkinAbilityId">The ability whose tutorial the run includes; 0 for none.</param>
    public GameDataBuilder SetTutorialAbility(uint CharacterSkinAbilityId)
    {
        _tutorialAbilityId = CharacterSkinAbilityId;
        return this;
    }

    public GameDataBuilder GameMode(GmBase gm)
    {
        _gameMode = gm;
        _environment = ModeEnvironment;
        _schemeSet = Level.SetType;
        _time = gm.LevelDifficulty == LevelDifficulty.Normal ? Level.TimeNormal : Level.TimeHard;
        return this;
    }

    /// <summary>0 selects the player's current agent.</summary>
    public GameDataBuilder Character(uint characterID)
    {
        _characterType = (CharacterSkinType)(characterID == 0 ? _userService.Me.Settings.SelectedCharacter.ID : characterID);
        return this;
    }

    /// <summary>
    /// Preloads the run's largest assets during the loading screen, and unloads those of the other environments. Call it after setting the
    /// mode and the agent, when no run exists.
    /// </summary>
    public GameDataBuilder ReadAhead()
    {
        var environment = Data.Environment.EnvironmentData.GetEnvironmentDataByType(_environment);
        var otherBundles = UnloadEnvironments(except: environment);
        _assetManager.ReadAhead([environment.MoodPrefab, environment.AmbientSound, Agent.MainPrefab]);
        _assetManager.ReadAhead(Roads.Select(road => road.Prefab));
        _assetManager.ReadAhead(
            AssetDataBase
                .All<LaneObjectData>(DataBaseType.LaneObjects)
                .Select(laneObject => laneObject.Prefab)
                .Where(prefab => !otherBundles.Contains(prefab.AssetBundleName!))
        );
        return this;
    }

    /// <summary>Unloads the assets of all environments, or all but one, and returns the names of their bundles. No run may exist.</summary>
    public static List<string> UnloadEnvironments(Data.Environment.EnvironmentData? except = null)
    {
        var bundles = AssetDataBase
            .All<Data.Environment.EnvironmentData>(DataBaseType.Environments)
            .Where(environment => environment != except)
            .Select(environment => environment.MoodPrefab!.AssetBundleName!)
            .ToList();
        bundles.ForEach(ServiceLocator.Get<AssetManager>().UnloadBundleAssets);
        return bundles;
    }

    /// <summary>Call it after setting the mode and the agent.</summary>
    /// <param name="tutorialService">Non-null for the tutorial run.</param>
    public InGameData Build(ITutorialServiceIngame? tutorialService)
    {
        var isTutorial = tutorialService is not null;
        if (isTutorial)
            (_schemeSet, _environment, _time) = (SetType.Tutorial, GameEnvironmentType.Washington, 0);
        var skin = tutorialService?.GetTutorialCharacter() ?? _userService.Me.Inventory.GetCharaterSkin((uint)_characterType)!;
        var general = GeneralAssetData.GetData();
        var data = new InGameData
        {
            SharedPool = _pool,
            GeneralDatas = Data.General.GeneralData.GetData(),
            GameMode = _gameMode,
            CharacterSkin = skin,
            CharacterData = GetCharacterData(),
            LevelData = GetLevelData(isTutorial),
            AbilityData = GetAbilityData(skin),
            Cinematics = GetCinematicData(),
            SpeedChanges = GetIngameTimeSpeedChanges(),
            VehicleGameModeData = GetVehicleGameModeData(skin),
            ReviveData = GetReviveData(),
            FlyModeCamera = _assetManager.LoadAsset<VirtualCamera>(general.FlyCamera),
            SoundData = new()
            {
                IngameSoundMuted = ServiceLocator.Get<SoundManager>().IsSoundMuted,
                AmbientAudioSource = _assetManager.LoadAsset<AudioSource>(general.AmbientSoundAudioSource),
            },
            IsTutorial = isTutorial,
            TutorialServiceIngame = tutorialService,
            InGameControllerFactory = new IngameControllerFactory(isTutorial),
            LaneObjectChangerData = Data.LaneObjectChangerData.GetChangerDatas(),
        };
        AddAbilityTutorial(data);
        if (isTutorial)
            SetupTutorial(data);
        else
            data.LevelData.PigeonProvider = GetPigeonProvider(skin);
        InitItemDrop();
        return data;
    }

    private ReviveData GetReviveData() =>
        new()
        {
            MaxRevive = int.MaxValue,
            MaxPaidReviveLevel = _gameMode.PaidReviveMaxLvl,
            MaxVideoReviveCount = (int)ValueOf(General.VideoReviveCount),
        };

    private List<TimeSpeedPair> GetIngameTimeSpeedChanges() =>
        [
            new(ValueOf(General.SpeedMultiplierTime2), ValueOf(General.SpeedMultiplier2)),
            new(ValueOf(General.SpeedMultiplierTime3), ValueOf(General.SpeedMultiplier3)),
            new(ValueOf(General.SpeedMultiplierTime4), ValueOf(General.SpeedMultiplier4)),
            new(ValueOf(General.SpeedMultiplierTime5), ValueOf(General.SpeedMultiplier5)),
            new(ValueOf(General.SpeedMultiplierTime6), ValueOf(General.SpeedMultiplier6)),
        ];

    /// <summary>The long intro plays on the first visit to an environment.</summary>
    private CinematicData GetCinematicData()
    {
        var me = _userService.Me;
        var isCallout =
            !me.WasEnvironmentIntroduced(_environment) || !ServiceLocator.Get<TutorialService>().IsCompleted(TutorialType.Ingame);
        if (isCallout)
            me.SetEvironmentAsIntroduced(_environment);
        var isLong = isCallout || Data.General.GeneralData.GetData().OnlyLongIntros;
        var intros = Data.CharacterData.GetEnvirnmentCinematic((uint)_characterType, _environment);
        return new()
        {
            IsCallout = isCallout,
            IntroAsset = _assetManager.LoadAsset<Director>(isLong ? intros?.LongIntro : intros?.ShortIntro),
        };
    }

    /// <summary>If suitcases are disabled for endless runs, the mode's item drop is left unchanged.</summary>
    private void InitItemDrop()
    {
        if (_gameMode.IsEndless() && _balanceService.General[General.EnableEndlessLootBoxes].IntValue < 1)
            return;
        var period = _gameMode.IsEndless() ? General.DropChancePeriodEndless : General.DropChancePeriod;
        _gameMode.ItemDrop = new() { DistanceInterval = ValueOf(period) };
    }

    private float ValueOf(General setting) => _balanceService.General[setting].Value;
}
