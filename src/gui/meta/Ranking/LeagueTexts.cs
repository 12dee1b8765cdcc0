using Korvat.Core;
using Korvat.Localization;
using Korvat.Util;
using Talvo.Balance.Data;
using Talvo.Definitions;

namespace Talvo.GUI;

/// <summary>Formats the placements and score limits of a league.</summary>
internal static class LeagueTexts
{
    /// <summary>Returns the placements that earn the reward with this index, such as "1" or "4-10".</summary>
    public static string FormatPlacements(this EndlessLeagueData league, int rewardIndex)
    {
        var counts = league.RewardPlayerCounts;
        return rewardIndex > 0 && counts[rewardIndex - 1] > 0
            ? $"{counts[rewardIndex - 1] + 1}-{counts[rewardIndex]}"
            : $"{counts[rewardIndex]}";
    }

    /// <summary>
    /// Returns a line with the minimum score of the league and a line with the score for promotion. The lowest league has no minimum, and
    /// the highest has no promotion.
    /// </summary>
    public static string FormatLimits(this EndlessLeagueData league)
    {
        List<string> lines = [];
        if (!league.IsFirstLeague())
            lines.Add(FormatScores(LocalizationKeys.RESULTSENDLESS_LEAGUE, league.MinimumScore));
        if (!league.IsLastLeague())
            lines.Add(FormatScores(LocalizationKeys.RESULTSENDLESS_PROMOTE, league.PromoteScore));
        return string.Join('\n', lines);
    }

    /// <summary>Returns the localized string with the scores as its arguments.</summary>
    public static string FormatScores(string key, params int[] scores) =>
        ServiceLocator.Get<LocalizationService>().Format(key, [.. scores.Select(score => FormatUtil.FormatNumber(score, shorten: false))]);
}
