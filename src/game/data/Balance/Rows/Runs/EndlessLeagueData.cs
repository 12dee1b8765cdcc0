using Korvat.Json;

namespace Talvo.Balance.Data;

/// <summary>A league of the endless events, from 1 to 5.</summary>
public class EndlessLeagueData(JObject row) : SortedBalanceData(row)
{
    private const int First = 1;
    private const int Last = 5;

    public int MinimumScore { get; } = row["minscore"];

    /// <summary>The score needed for promotion to the next league.</summary>
    public int PromoteScore { get; } = row["promotescore"];
    public float ScoreMultiplier { get; } = row["scoremultiplier"];
    public uint EnergyReference { get; } = row["refenergy"];
    public int EnergyPerRun { get; } = row["energy"];
    public int MaxEnergy { get; } = row["maxenergy"];

    /// <summary>The lowest leaderboard rank that still earns each reward.</summary>
    public int[] RewardPlayerCounts { get; } = row.Ints("rewardplayercounts");
    public uint[] RewardReferences { get; } = row.Ids("refrewards");
    public int[] RewardValues { get; } = row.Ints("rewardamounts");

    public int GetLeagueIndex() => SubID;

    public bool IsFirstLeague() => SubID == First;

    public bool IsLastLeague() => SubID == Last;

    public bool IsHigherLeague(EndlessLeagueData other) => IsHigherLeague(other.SubID);

    public bool IsHigherLeague(int otherLeagueSubID) => SubID > otherLeagueSubID;

    public bool IsLowerLeague(EndlessLeagueData other) => IsLowerLeague(other.SubID);

    public bool IsLowerLeague(int otherLeagueSubID) => SubID < otherLeagueSubID;
}
