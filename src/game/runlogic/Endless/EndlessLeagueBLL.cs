using Talvo.Balance.Data;
using Talvo.Endless.Model;

namespace Talvo.Endless.BLL;

/// <summary>The rule by which players move between leagues.</summary>
public static class EndlessLeagueBLL
{
    /// <summary>The league of the next event, after what the player has scored in the last one.</summary>
    public static int GetNextLeague(List<EndlessLeagueData> leagues, EndlessLastScore lastScore)
    {
        var league = leagues.Find(row => row.SubID == lastScore.LeagueId)!;
        if (lastScore.Score >= league.PromoteScore)
            return Math.Min(lastScore.LeagueId + 1, leagues.Count);
        return lastScore.Score > 0 && lastScore.Score < league.MinimumScore ? Math.Max(lastScore.LeagueId - 1, 1) : lastScore.LeagueId;
    }
}
