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

/// <summary>Everything that one run is made of.</summary>
public class InGameData
{
    /// <summary>The run owns it.</summary>
    public SharedPool SharedPool = null!;
    public GeneralData GeneralDatas = new();
    public GmBase GameMode = new(null, LevelDifficulty.Normal);

    /// <summary>The agent whose skills count.</summary>
    public CharacterSkin CharacterSkin = null!;
    public IngameCharacterData CharacterData = new();
    public IngameLevelData LevelData = new();
    public IngameAbilityData AbilityData = new();
    public CinematicData Cinematics = new();
    public BossMData BossMode = new();
    public List<TimeSpeedPair> SpeedChanges = [];
    public VehicleModeData VehicleGameModeData = new();
    public ReviveData ReviveData = new();
    public SoundData SoundData = new();
    public VirtualCamera? FlyModeCamera;

    /// <summary>The run is the one in which the player learns to run.</summary>
    public bool IsTutorial;
    public ITutorialServiceIngame? TutorialServiceIngame;
    public IngameControllerFactory InGameControllerFactory = null!;
    public AbilityTutorial AbilityTutorial = new();
    public LaneObjectChangerData[] LaneObjectChangerData = [];

    /// <summary>Lets go of the assets. They themselves belong to others.</summary>
    public void CleanUpAsset()
    {
        CharacterData.CleanUpAsset();
        LevelData.CleanUpAsset();
        Cinematics.CleanUpAssets();
        VehicleGameModeData.CleanUpAssets();
    }
}
