using Talvo.Definitions;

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
}
