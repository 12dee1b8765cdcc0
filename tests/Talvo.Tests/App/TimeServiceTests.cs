/*
 * Drives TimeService through the fake clock, HTTP layer and server that AppTest supplies. The
 * service learns its time in one of two ways: from a `servertime` field in a response that Receive
 * delivers, or by sending its own `get_server_time` request. The tests check which of these set
 * the time, and that once set it no longer follows the device clock.
 */
using System.Net;

namespace Talvo.Tests.App;

public sealed class TimeServiceTests : AppTest
{
    private readonly TimeService _time;

    public TimeServiceTests() => _time = Service<TimeService>();

    [Fact]
    public void Server_time_is_used_once_it_is_known_and_ignores_changes_of_the_device_clock()
    {
        Assert.Equal(Clock.UtcNow, _time.GetServerTime());

        Receive($$"""{"servertime": "{{Clock.UtcNow.AddHours(1).Ticks}}"}""");
        Assert.Equal(Clock.UtcNow.AddHours(1), _time.GetServerTime());

        // The device clock now reads 60 days early, so the expected value adds those days back
        // plus the server's hour. Neither the jump nor the invalidation may shift the result.
        Clock.SetForward(TimeSpan.FromDays(-60));
        _time.InvalidateServerTime();
        Run(seconds: 5);
        Assert.Equal(Clock.UtcNow.AddDays(60).AddHours(1), _time.GetServerTime());
    }

    /// <summary>
    /// A zero or negative tick count is skipped silently. Text that is not a number, or a number
    /// without quotes, is reported as one error.
    /// </summary>
    [Theory]
    [InlineData("{}", 0)]
    [InlineData("""{"servertime": "0"}""", 0)]
    [InlineData("""{"servertime": "-5"}""", 0)]
    [InlineData("""{"servertime": "soon"}""", 1)]
    [InlineData("""{"servertime": 638712915000000000}""", 1)]
    public void An_invalid_time_is_ignored_and_other_listeners_still_get_the_response(string response, int errors)
    {
        var received = false;
        Http.OnResponseArrived.AddListener(_ => Task.FromResult(received = true));
        Receive(response);

        Assert.False(_time.HasValidTime);
        Assert.Equal(errors, TakeErrors().Length);
        Assert.True(received);
    }

    [Fact]
    public void An_error_response_does_not_set_the_time()
    {
        Receive("""{"servertime": "638712915000000000"}""", HttpStatusCode.InternalServerError);
        Assert.False(_time.HasValidTime);
    }

    [Fact]
    public void The_server_time_is_requested_only_after_the_handshake_and_while_it_is_unknown()
    {
        Server.Responses["get_server_time"] = """{"servertime": "638712915000000000"}""";
        Finish(_time.GetServerTimeAsync());
        Assert.Empty(Server.TakeRequests());

        // Setting this header is what lets the request through; the call before it sent nothing.
        // The second call after it finds the time known, so a single request is recorded.
        Http.DefaultHostHeader = "local";
        Assert.Equal(new DateTime(638712915000000000), Finish(_time.GetServerTimeAsync()));
        Finish(_time.GetServerTimeAsync());
        Assert.Equal(["get_server_time {}"], Server.TakeRequests());
    }

    [Fact]
    public void Intervals_and_days_end_on_the_second()
    {
        var now = new DateTime(2025, 1, 2, 0, 1, 0, DateTimeKind.Utc);
        _time.SetServerTime(now);

        Assert.False(_time.IsIntervalPassed(now.AddSeconds(-59), 60));
        Assert.True(_time.IsIntervalPassed(now.AddSeconds(-60), 60));
        // Two minutes before 00:01 is the previous day. One month back has the same day number, so
        // comparing the day of the month alone would fail.
        Assert.True(_time.IsOtherDay(now.AddMinutes(-2)));
        Assert.True(_time.IsOtherDay(now.AddMonths(-1)));
        Assert.False(_time.IsOtherDay(now.AddHours(23)));
    }
}
