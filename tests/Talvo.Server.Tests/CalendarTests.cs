/*
 * Checks the calendar of endless events and spy missions that reaches a player with the balance.
 * The tests set Clock.Now, log in and load the balance belonging to that login response, so the
 * calendar they read fits the moment of that login. To see a newer calendar, a test has to log in
 * again after it has moved the clock.
 */
namespace Talvo.Server.Tests;

public class CalendarTests : SmallBalanceTest
{
    [Fact]
    public async Task One_event_and_one_spy_mission_are_open_in_every_week_until_2060()
    {
        var moods = new HashSet<int>();
        // 2001 hours are 11 weeks, 6 days and 9 hours, so the samples drift through the weekdays
        // and hours instead of hitting the same moment of each week.
        for (Clock.Now = new(2025, 1, 6, 0, 0, 1, DateTimeKind.Utc); Clock.Now.Year <= 2060; Clock.Now += TimeSpan.FromHours(2001))
        {
            var balance = await Player.LoadBalance(await Player.Login());

            var open = Assert.Single(balance.LiveOpsEndless.SortedData, row => row.IsAvailableInTime(Clock.Now));
            Assert.Single(balance.Episodes.SortedData, row => row.IsSpyMission() && row.IsAvailableInTime(Clock.Now));
            // Each row is paired with its successor. Equal end and start dates rule out both gaps
            // and overlaps.
            Assert.All(
                balance.LiveOpsEndless.SortedData.Zip(balance.LiveOpsEndless.SortedData.Skip(1)),
                pair => Assert.Equal(pair.First.EndDate, pair.Second.StartDate)
            );
            moods.Add(open.Moods[0]);
        }
        Assert.Equal([1, 2], moods.Order());
    }

    [Theory]
    [InlineData(1, 0)]
    [InlineData(8, 0)]
    [InlineData(1, 7)]
    public async Task The_events_start_with_the_first_one_in_the_week_of_the_first_registration(int day, int daysUntilRegistration)
    {
        // The 1st and the 8th are a week apart, and moods alternate weekly, so a sequence tied
        // only to the date could not give mood 1 for both.
        Clock.Now = new(2025, 1, day, 12, 0, 0, DateTimeKind.Utc);
        await StartAnew(daysUntilRegistration);
        Assert.Equal(1, await OpenMood());

        Clock.Now += TimeSpan.FromDays(7);
        Assert.Equal(2, await OpenMood());
        Restart();
        Assert.Equal(2, await OpenMood());

        async Task<int> OpenMood() => (await Player.LoadBalance(await Player.Login())).GetActiveEndlessEventInTime(Clock.Now)!.Moods[0];
    }

    [Fact]
    public async Task A_run_counts_although_the_clock_has_passed_the_end_of_the_calendar()
    {
        await Player.Send("endless_event/join");
        Clock.Now += TimeSpan.FromDays(60);

        var response = await Player.Send("endless_event/send_score", RequestBodies.SendScore(1500));

        Assert.Equal(1500, (float)response["scoreresult"]["score"]);
    }

    [Fact]
    public async Task The_first_start_in_a_new_week_brings_the_next_event()
    {
        var sunday = new DateTime(2025, 3, 9, 23, 59, 59, DateTimeKind.Utc);
        Clock.Now = sunday;
        var last = await Player.Login();
        Assert.Equal(last["filePath"], (await Player.Login())["filePath"]);

        // This second turns Sunday 23:59:59 into Monday 00:00:00.
        Clock.Now += TimeSpan.FromSeconds(1);
        var next = await Player.Login();

        Assert.NotEqual(last["filePath"], next["filePath"]);
        Assert.NotEqual(EventAt(await Player.LoadBalance(last)), EventAt(await Player.LoadBalance(next)));

        uint EventAt(Talvo.Balance.BalanceService balance) => balance.LiveOpsEndless.SortedData[4].ID;
    }
}
