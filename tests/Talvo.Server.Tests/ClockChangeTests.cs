/*
 * Checks that server time keeps its course when the clock of the machine is changed. Assigning
 * Clock.Now stands for setting the clock, and Clock.Pass for time that really goes by. The tests
 * combine both with restarts and logins, then compare server time, stored progress or the daily
 * reward with what the time that counts should give.
 */
namespace Talvo.Server.Tests;

public class ClockChangeTests : ServerTest
{
    private const uint Energy = (uint)CurrencyType.EpisodeEnergy1Currency;

    [Theory]
    [InlineData(0.1, false)]
    [InlineData(24, false)]
    [InlineData(24, true)]
    [InlineData(60 * 24, true)]
    public async Task Setting_the_clock_back_and_right_again_changes_nothing(double hours, bool restarts)
    {
        var tasks = (await Player.LoadBalance(await Player.Login())).DailyTask.Rows.Keys;
        var run = RequestBodies.SendScore(1500);
        // Every daily task gets a score, so the snapshot below also covers task progress.
        run["dt"] = new JArray(tasks.Select(id => new JObject { ["id"] = id, ["score"] = 1 }));
        await Player.Send("endless_event/send_score", run);
        await Player.Send("energy/use_ep", RequestBodies.UseEnergy());
        await Player.Send("dlr/get");
        var before = await Progress();
        Assert.NotEmpty(before["dt"]["tip"].AsArray());

        // The clock first goes back and then returns to where it was. The comparison runs after
        // both steps, so the setback alone must not change anything either.
        foreach (var change in new[] { -hours, hours })
        {
            Clock.Now += TimeSpan.FromHours(change);
            if (restarts)
                Restart();
            await Player.Login();

            await Player.Send("endless_event/leaderboard");
            Assert.False((await Player.Send("dlr/get")).ContainsKey("i"));
            Assert.Equal(before.ToJson(), (await Progress()).ToJson());
        }
    }

    [Fact]
    public async Task Swings_of_the_clock_do_not_add_up_while_server_time_is_ahead()
    {
        Clock.Now += TimeSpan.FromDays(30);
        await Player.Login();
        Clock.Now -= TimeSpan.FromDays(30);
        var start = await ReadServerTime();

        for (var swing = 1; swing <= 3; swing++)
        {
            Clock.Now -= TimeSpan.FromHours(5);
            Restart();
            await Player.Login();
            Clock.Pass(TimeSpan.FromHours(1));
            await Player.Login();
            Clock.Now += TimeSpan.FromHours(5);
            // The five hours forward only undo the setback, so each swing adds just the hour that
            // passed: start + 1, + 2, + 3 hours.
            Assert.Equal(start.AddHours(swing), await ReadServerTime());
        }

        // No setback precedes this step, so it counts in full and gives 3 + 5 = 8 hours.
        Clock.Now += TimeSpan.FromHours(5);
        Assert.Equal(start.AddHours(3 + 5), await ReadServerTime());
    }

    [Theory]
    [InlineData(5)]
    [InlineData(120)]
    public async Task Every_session_counts_on_a_machine_whose_clock_always_starts_at_the_same_time(int minutes)
    {
        var start = Clock.Now;
        for (var session = 1; session <= 4; session++)
        {
            // The machine forgets the time between sessions. With 120 minutes each, server time
            // must reach start + 480 minutes after four sessions, although Clock.Now never gets
            // past start + 120.
            Clock.Now = start;
            Restart();
            await Player.Login();
            Clock.Pass(TimeSpan.FromMinutes(minutes));
            Assert.Equal(start.AddMinutes(session * minutes), await ReadServerTime());
        }
    }

    [Fact]
    public async Task Days_keep_passing_after_a_session_with_the_clock_a_year_ahead()
    {
        Clock.Now += TimeSpan.FromDays(365);
        await Player.Login();
        await Player.Send("endless_event/send_score", RequestBodies.SendScore(1500));
        await Player.Send("dlr/get");
        Clock.Now -= TimeSpan.FromDays(365);
        await Player.Login();
        var energy = (await Player.Send("energy/use_ep", RequestBodies.UseEnergy())).AmountOf(Energy);
        Assert.False((await Player.Send("dlr/get")).ContainsKey("i"));

        Clock.Now += TimeSpan.FromDays(1);
        Restart();
        await Player.Login();

        Assert.True((await Player.Send("dlr/get")).ContainsKey("i"));
        // The day that passed after the setback has to bring exactly one energy, even though
        // server time had already been a year ahead.
        Assert.Equal(energy + 1, (await Progress()).AmountOf(Energy));
        await Player.Send("endless_event/leaderboard");
    }

    /// <summary>
    /// The response holds the ticks as a string. Each reading is also a login, so it can itself
    /// change what the server knows about the time.
    /// </summary>
    private async Task<DateTime> ReadServerTime() => new(long.Parse((await Player.Login())["servertime"].AsString()));
}
