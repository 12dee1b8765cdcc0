using Stage;
using Talvo.Definitions;
using Talvo.MoodSetting;
using Talvo.Pools;
using Talvo.Track;

namespace Talvo.GameLogic;

/// <summary>The place and the rules of a run.</summary>
public class IngameLevelData
{
    /// <summary>Seconds that the run may take; 0 for no limit.</summary>
    public int Time;
    public float StartDifficulty;
    public float MaxDifficulty;
    public float DifficultyPerMinute;

    /// <summary>How often a stretch comes that is there for its coins.</summary>
    public int RewardingSchemeFrequency;
    public VirtualCamera? Camera;
    public GameEnvironmentType Environment;
    public TalvoWorldDataSet WorldDataSet = null!;
    public LevelSetup LevelSetup = null!;

    /// <summary>The pools of all lane objects that may come.</summary>
    public Dictionary<SharedPoolAccessor<LaneObjectBase>, LaneObjectSettings> LaneObjects = [];
    public EnvironmentMoodSetter? MoodSetter;

    /// <summary>Which of the environment's moods the run has.</summary>
    public int MoodIndex;
    public PigeonProvider PigeonProvider = new();
    public AudioClip? AmbientSound;

    /// <summary>0 for none.</summary>
    public uint BossReference;

    /// <summary>The road with which the tutorial of an ability begins.</summary>
    public TalvoSegmentSetup[]? AbilityTutorialSegments;

    public void CleanUpAsset()
    {
        LaneObjects.Clear();
        MoodSetter = null;
    }
}
