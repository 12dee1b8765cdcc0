using Talvo.Definitions;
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
    public int RewardingSchemeFrequency;
    public GameEnvironmentType Environment;
    public TalvoWorldDataSet WorldDataSet = null!;
    public LevelSetup LevelSetup = null!;

    /// <summary>The pools of all lane objects that may come.</summary>
    public Dictionary<SharedPoolAccessor<LaneObjectBase>, LaneObjectSettings> LaneObjects = [];
}
