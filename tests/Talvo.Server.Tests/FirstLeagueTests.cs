namespace Talvo.Server.Tests;

/// <summary>Tests a new player's rank in the first league with the real balance. A run of 1,000 m scores about 2,500 points.</summary>
public class FirstLeagueTests : ServerTest
{
    [Theory]
    [InlineData(2000, 0, 9, 17)]
    [InlineData(2500, 6, 9, 17)]
    [InlineData(2800, 0, 4, 9)]
    [InlineData(4700, 6, 1, 1)]
    public async Task An_ordinary_run_takes_the_middle_and_only_a_good_one_the_first_place(float score, int day, int best, int worst)
    {
        var monday = Clock.Now.Date.AddDays(DayOfWeek.Monday - Clock.Now.DayOfWeek + 7);
        Clock.Now = monday.AddDays(day).AddHours(9);
        await Player.Login();
        await Player.Send("endless_event/send_score", RequestBodies.SendScore(score));

        var records = (await Player.Send("endless_event/leaderboard"))["leaderboard"]["records"].AsArray();

        Assert.InRange(1 + records.Count(record => (float)record["score"] > score), best, worst);
    }
}
