/*
 * Gathers what one run is set up with, from level, agent and abilities to vehicle and speed steps,
 * in one mutable object that the run's managers get by injection. GameSpeedManager takes its speed
 * steps and the agent's speed modifier from here, and TalvoDifficultyManager its limits. The steps
 * and limits are copied in their Init methods, so they must be filled in before that.
 */
using Stage;
using Talvo.Data;
using Talvo.Data.General;
using Talvo.Definitions;
using Talvo.GameMode;
using Talvo.GUI;
using Talvo.Player;
using Talvo.Pools;
using Talvo.Revive;
using Talvo.Sounds;
using Talvo.Tutorials;
using AbilityTutorial = Talvo.Abilities.Ingame.AbilityTutorial;

namespace Talvo.GameLogic;

/// <summary>All data of one run.</summary>
public class InGameData
{
    /// <summary>Owned by the run.</summary>
    public SharedPool SharedPool = null!;
    public GeneralData GeneralDatas = new();
    public GmBase GameMode = new(null, LevelDifficulty.Normal);

    /// <summary>The agent whose abilities apply.</summary>
    public CharacterSkin CharacterSkin = null!;
    public IngameCharacterData CharacterData = new();
    public IngameLevelData LevelData = new();
    public IngameAbilityData AbilityData = new();
    public CinematicData Cinematics = new();
    public BossMData BossMode = new();
    /// <summary>
    /// May be in any order, since GameSpeedManager.Init sorts its own copy by time.
    /// </summary>
    public List<TimeSpeedPair> SpeedChanges = [];
    public VehicleModeData VehicleGameModeData = new();
    public ReviveData ReviveData = new();
    public SoundData SoundData = new();
    public VirtualCamera? FlyModeCamera;

    /// <summary>Whether this is the tutorial run.</summary>
    public bool IsTutorial;
    public ITutorialServiceIngame? TutorialServiceIngame;
    public IngameControllerFactory InGameControllerFactory = null!;
    public AbilityTutorial AbilityTutorial = new();
    public LaneObjectChangerData[] LaneObjectChangerData = [];

    /// <summary>Releases the asset references without destroying the assets.</summary>
    public void CleanUpAsset()
    {
        // Each part drops its own references; LevelData also empties its dictionary of lane
        // objects, so the pools cannot be looked up there afterwards.
        CharacterData.CleanUpAsset();
        LevelData.CleanUpAsset();
        Cinematics.CleanUpAssets();
        VehicleGameModeData.CleanUpAssets();
    }
}
