using Talvo.Balance.Data;
using Talvo.Endless.Model;

namespace Talvo.Endless.BLL;

/// <summary>The promotion and relegation rule of the leagues.</summary>
public static class EndlessLeagueBLL
{
    /// <summary>Returns the league for the next event, based on the score in the last one.</summary>
    public static int GetNextLeague(List<EndlessLeagueData> leagues, EndlessLastScore lastScore)
    {
        var league = leagues.Find(row => row.SubID == lastScore.LeagueId)!;
        if (lastScore.Score >= league.PromoteScore)
            return Math.Min(lastScore.LeagueId + 1, leagues.Count);
        return lastScore.Score > 0 && lastScore.Score < league.MinimumScore ? Math.Max(lastScore.LeagueId - 1, 1) : lastScore.LeagueId;
    }
}
