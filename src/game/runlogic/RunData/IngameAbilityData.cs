using Talvo.Character;

namespace Talvo.GameLogic;

/// <summary>The agent's abilities and score bonuses in a run. "Percent" fields are percentage bonuses.</summary>
public class IngameAbilityData
{
    /// <summary>Null for an agent that cannot fly.</summary>
    public FlyControlProvider? FlyControlProvider;
    public Gadget? Gadget;

    /// <summary>1 leaves the score unchanged.</summary>
    public float ScoreMultiplier = 1;

    /// <summary>Extra coins per pickup, despite its name.</summary>
    public float CoinMultiplierPercent;
    public float DistanceMultiplierPercent;
    public float ActionScoreMultiplierPercent;
    public float PigeonPickupScoreMultiplierPercent;
    public float BriefcasePickupScoreMultiplierPercent;

    /// <summary>Extra points per jump over an obstacle.</summary>
    public float AddJumpScore;
    public float AddSlideKickScore;

    /// <summary>In percent.</summary>
    public float AddFreeReviveChance;
    public float VehicleDistanceMultiplierPercent;
    public float SpringboardScoreMultiplierPercent;
}
