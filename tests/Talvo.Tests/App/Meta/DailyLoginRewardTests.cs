/*
 * Checks when DailyLoginRewardService asks the server for the daily reward and what it does with
 * the answer. A request needs the service enabled, the minimum level and a server day without a
 * successful request. Each call of the Check helper sets the clock and the answer and starts a new
 * service, so what stops a second request must outlive the instance.
 */
using Talvo.Events;

namespace Talvo.Tests.App;

/// <summary>
/// The intvalue of the row is the minimum level: 3 is enough and 2 is not.
/// </summary>
public sealed class DailyLoginRewardTests()
    : LoggedInTest("""{"DailyLoginReward": {"kind": 61, "prototypes": [{"id": 61.1.1.3, "intvalue": 3}]}}""")
{
    /// <summary>
    /// Each row breaks one condition: level 2 is too low although the service is enabled, and level
    /// 3 is enough but the service is disabled.
    /// </summary>
    [Theory]
    [InlineData(2, true)]
    [InlineData(3, false)]
    public void Nothing_is_requested_below_the_minimum_level_or_while_disabled(int level, bool enabled)
    {
        Me.SetUserLevel(level);

        Finish(Start(new DailyLoginRewardService { Enabled = enabled }).CheckDailyLoginReward());

        Assert.Empty(Server.TakeRequests());
    }

    [Fact]
    public void The_reward_is_requested_until_it_succeeds_once_per_server_day_even_across_restarts()
    {
        Me.SetUserLevel(3);
        List<int> days = [];
        EventLocator.Find<DailyLoginRewardEvents>().RewardClaimable.AddListener(days.Add);

        Server.Rejected.Add("dlr/get");
        // A rejected request still counts as sent, but it does not use up the day, so the next
        // check sends another.
        Assert.True(Check("2025-03-04 23:57", day: 1));
        Server.Rejected.Clear();
        Assert.True(Check("2025-03-04 23:58", day: 1));
        Assert.False(Check("2025-03-04 23:59", day: 1));
        // One minute after the skipped check the date changes. The calendar day of the server
        // counts, not 24 hours since the last claim.
        Assert.True(Check("2025-03-05 00:00", day: 2));

        // The rejected attempt announced nothing; otherwise day 1 would be listed twice.
        Assert.Equal([1, 2], days);
        Assert.Equal(new(2025, 3, 5), Me.DailyLoginRewardLastClaimed);
    }

    /// <summary>The client repeats the request on the same day if its preferences were lost.</summary>
    [Fact]
    public void A_reward_that_was_already_granted_is_marked_in_the_calendar_but_not_presented()
    {
        Me.SetUserLevel(3);
        List<int> days = [];
        EventLocator.Find<DailyLoginRewardEvents>().RewardClaimable.AddListener(days.Add);

        // Leaves "i" out of the answer, which marks the reward as granted before: day and time are
        // stored, but no event is raised.
        Assert.True(Check("2025-03-04 12:00", day: 5, isGranted: false));

        Assert.Empty(days);
        Assert.Equal((5, new(2025, 3, 4, 12, 0, 0)), (Me.DailyLoginRewardLastDay, Me.DailyLoginRewardLastClaimed));
    }

    /// <summary>Returns true if a request was sent.</summary>
    private bool Check(string time, int day, bool isGranted = true)
    {
        SetServerTime(time);
        Server.Responses["dlr/get"] = $$"""{"day": {{day}}, "claimed": "{{time}}"{{(isGranted ? """, "i": []""" : "")}}}""";
        Finish(Start(new DailyLoginRewardService()).CheckDailyLoginReward());
        // Taking the requests also empties the log, so the next call sees only its own.
        return Server.TakeRequests().Length > 0;
    }
}
