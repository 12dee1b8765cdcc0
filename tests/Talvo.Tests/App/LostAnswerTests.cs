/*
 * Sends requests to a fake server that fails with a chosen status and checks whether
 * ConsistencyService steps in before the caller gets its answer. Stepping in means a health_check
 * followed by account/refresh_crit_data. The caller still receives the failed status afterwards,
 * and the request itself is not sent again.
 */
using System.Net;
using Korvat.Core;

namespace Talvo.Tests.App;

public sealed class LostAnswerTests : AppTest
{
    public LostAnswerTests()
    {
        ServiceLocator.Bind<ConsistencyService>(BindType.Lazy);
        // A lazy binding creates nothing by itself, so the service is asked for once to exist
        // before the first request.
        Service<ConsistencyService>();
    }

    [Theory]
    [InlineData("episode/complete_level", 503, true)]
    [InlineData("update", 502, true)]
    [InlineData("inventory/buy_item", 400, false)]
    [InlineData("inventory/buy_item", 500, false)]
    [InlineData("account/login", 503, false)]
    public void Who_gave_or_took_something_is_told_what_holds_before_he_goes_on(string endpoint, int status, bool isRecovered)
    {
        Server.Status = (HttpStatusCode)status;
        var answer = Http.Ask(endpoint, new());
        // A recovery keeps the task pending while the server still fails; other failures are
        // handed on at once.
        Assert.Equal(!isRecovered, answer.IsCompleted);

        Server.Status = HttpStatusCode.OK;
        Assert.Equal((HttpStatusCode)status, Finish(answer).StatusCode);
        string[] recovery = isRecovered ? ["health_check {}", "account/refresh_crit_data {}"] : [];
        // For "update" with 502 the log is the request, the health check and the refresh; for
        // "inventory/buy_item" with 500 it is the request alone.
        Assert.Equal([$"{endpoint} {{}}", .. recovery], Server.TakeRequests());
    }

    [Fact]
    public void A_player_without_a_connection_is_told_so_until_there_is_one()
    {
        Server.Status = HttpStatusCode.BadGateway;
        var read = 0;
        // Reads 1 and 2 leave the server failing and read 3 brings it back, so exactly three
        // messages are expected.
        Reader.WhileReading = () => Server.Status = ++read < 3 ? HttpStatusCode.BadGateway : HttpStatusCode.OK;

        Finish(Http.Ask("energy/use_ep", new()));

        Assert.Equal(Enumerable.Repeat("Please check your internet connection!", 3), Reader.TakeMessages());
    }
}
