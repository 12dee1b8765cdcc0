using Stage;
using Talvo.Definitions;
using Talvo.MoodSetting;
using Talvo.Pools;
using Talvo.Track;

namespace Talvo.GameLogic;

/// <summary>The environment and the rules of a run.</summary>
public class IngameLevelData
{
    /// <summary>The time limit in seconds; 0 for none.</summary>
    public int Time;
    public float StartDifficulty;
    public float MaxDifficulty;
    public float DifficultyPerMinute;

    /// <summary>How often a rewarding scheme is placed.</summary>
    public int RewardingSchemeFrequency;
    public VirtualCamera? Camera;
    public GameEnvironmentType Environment;
    public TalvoWorldDataSet WorldDataSet = null!;
    public LevelSetup LevelSetup = null!;

    /// <summary>The pools of all lane objects that can spawn.</summary>
    public Dictionary<SharedPoolAccessor<LaneObjectBase>, LaneObjectSettings> LaneObjects = [];
    public EnvironmentMoodSetter? MoodSetter;

    /// <summary>Index into the environment's moods.</summary>
    public int MoodIndex;
    public PigeonProvider PigeonProvider = new();
    public AudioClip? AmbientSound;

    /// <summary>0 for none.</summary>
    public uint BossReference;

    /// <summary>The segments with which an ability tutorial starts.</summary>
    public TalvoSegmentSetup[]? AbilityTutorialSegments;

    public void CleanUpAsset()
    {
        LaneObjects.Clear();
        MoodSetter = null;
    }
}
