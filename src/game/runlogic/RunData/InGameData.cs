using Talvo.Abilities.Ingame;
using Talvo.Data.General;
using Talvo.GameMode;
using Talvo.Tutorials;

namespace Talvo.GameLogic;

/// <summary>Everything that one run is made of.</summary>
public class InGameData
{
    public GeneralData GeneralDatas = new();
    public GmBase GameMode = new();
    public IngameCharacterData CharacterData = new();
    public IngameLevelData LevelData = new();
    public IngameAbilityData AbilityData = new();
    public List<TimeSpeedPair> SpeedChanges = [];
    public VehicleModeData VehicleGameModeData = new();

    /// <summary>The run is the one in which the player learns to run.</summary>
    public bool IsTutorial;
    public ITutorialServiceIngame? TutorialServiceIngame;
    public AbilityTutorial AbilityTutorial = new();
}
