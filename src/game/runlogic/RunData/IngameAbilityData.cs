using Talvo.Character;

namespace Talvo.GameLogic;

/// <summary>What the agent can do in a run, and what his skills add to its counts. "Percent" is what is added to each hundred.</summary>
public class IngameAbilityData
{
    /// <summary>Null for an agent who does not fly.</summary>
    public FlyControlProvider? FlyControlProvider;
    public Gadget? Gadget;

    /// <summary>A factor: 1 leaves the score as it is.</summary>
    public float ScoreMultiplier = 1;

    /// <summary>Coins that each pickup brings on top.</summary>
    public float CoinMultiplierPercent;
    public float DistanceMultiplierPercent;
    public float ActionScoreMultiplierPercent;
    public float PigeonPickupScoreMultiplierPercent;
    public float BriefcasePickupScoreMultiplierPercent;

    /// <summary>Points for each jump over an obstacle.</summary>
    public float AddJumpScore;
    public float AddSlideKickScore;

    /// <summary>In percent.</summary>
    public float AddFreeReviveChance;
    public float VehicleDistanceMultiplierPercent;
    public float SpringboardScoreMultiplierPercent;
}
