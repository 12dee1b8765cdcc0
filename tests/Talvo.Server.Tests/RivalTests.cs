/*
 * Plays a week of the endless event after a number of earlier weeks with the same best score, and
 * checks the rank early and late in that week. Scores are sent in rising order, each followed by a
 * look at the leaderboard.
 */
namespace Talvo.Server.Tests;

/// <summary>
/// Tests the player's rank with the real balance. The best run of the first day usually reaches half of the week's best score.
/// </summary>
public class RivalTests : ServerTest
{
    [Theory]
    [InlineData(0, 10_000)]
    [InlineData(4, 2500)]
    [InlineData(4, 12_000)]
    [InlineData(4, 40_000)]
    public async Task The_week_is_a_race_for_newcomers_and_for_players_of_any_strength(int earlierWeeks, float usualBest)
    {
        // Moves to 9:00 on a later Monday: from a Wednesday 1 - 3 + 7 = 5 days, from a Sunday 1 -
        // 0 + 7 = 8.
        Clock.Now = Clock.Now.Date.AddDays(DayOfWeek.Monday - Clock.Now.DayOfWeek + 7).AddHours(9);
        for (var week = 0; week < earlierWeeks; week++)
        {
            await Player.Login();
            await Player.Send("endless_event/send_score", RequestBodies.SendScore(usualBest));
            Clock.Now = Clock.Now.AddDays(7);
        }
        await Player.Login();

        Assert.InRange(await RankWith(0.5f * usualBest), 9, 17);
        Clock.Now = Clock.Now.AddDays(6);
        Assert.InRange(await RankWith(0.9f * usualBest), 3, 11);
        Assert.Equal(1, await RankWith(1.5f * usualBest));
    }

    private async Task<int> RankWith(float score)
    {
        await Player.Send("endless_event/send_score", RequestBodies.SendScore(score));
        var records = (await Player.Send("endless_event/leaderboard"))["leaderboard"]["records"].AsArray();
        // Only higher scores count, so the player's own record does not lower the rank.
        return 1 + records.Count(record => (float)record["score"] > score);
    }
}
