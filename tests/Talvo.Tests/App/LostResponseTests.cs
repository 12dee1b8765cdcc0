/*
 * Checks how ConsistencyService deals with responses that get lost on the way. A recovery runs
 * health_check, then account/refresh_crit_data, and then sends the lost request again, so the
 * caller sees the result of the repetition. Requests are also kept in sequence: a later one is
 * held back until the earlier one is settled. The tests compare the fake server's request log with
 * the expected order.
 */
using System.Net;
using Korvat.Core;

namespace Talvo.Tests.App;

public sealed class LostResponseTests : AppTest
{
    public LostResponseTests()
    {
        ServiceLocator.Bind<ConsistencyService>(BindType.Lazy);
        // Resolving the lazily bound service creates it before a test sends anything.
        Service<ConsistencyService>();
    }

    [Theory]
    [InlineData("purchase/update", 502, true)]
    [InlineData("dlr/get", 503, true)]
    [InlineData("account/update_settings", 504, true)]
    [InlineData("messages/read", 0, true)]
    [InlineData("inventory/buy_item", 400, false)]
    [InlineData("inventory/buy_item", 500, false)]
    [InlineData("special_offers/update", 503, false)]
    [InlineData("account/login", 503, false)]
    public void A_request_that_changes_the_player_is_repeated_if_its_response_is_lost(string endpoint, int status, bool isRepeated)
    {
        Server.Status = (HttpStatusCode)status;
        var response = Http.Send(group: null, endpoint, new());
        // While the status is still bad, a request that will be repeated stays pending; the others
        // have already finished with their failure.
        Assert.Equal(!isRepeated, response.IsCompleted);

        Server.Status = HttpStatusCode.OK;
        // The repetition runs after the server is back, so it ends with OK, while a request that
        // is not repeated keeps its first status.
        Assert.Equal(isRepeated ? HttpStatusCode.OK : (HttpStatusCode)status, Finish(response).StatusCode);
        string[] repetition = isRepeated ? ["health_check {}", "account/refresh_crit_data {}", $"{endpoint} {{}}"] : [];
        Assert.Equal([$"{endpoint} {{}}", .. repetition], Server.TakeRequests());
    }

    [Fact]
    public void A_refresh_whose_response_is_lost_is_repeated()
    {
        // The expected log shows each of these two endpoints losing one response and then
        // answering.
        Server.Lossy.UnionWith(["dl/view", "account/refresh_crit_data"]);

        Finish(Http.Send("dl", "view", new()));

        string[] recovery = ["health_check {}", "account/refresh_crit_data {}"];
        // The lost dl/view starts a recovery, whose refresh is lost too. The recovery therefore
        // starts over from the health check, and dl/view is repeated only after a refresh has come
        // through.
        Assert.Equal(["dl/view {}", .. recovery, .. recovery, "dl/view {}"], Server.TakeRequests());
    }

    /// <summary>A response that arrives after a later one would overwrite the newer state.</summary>
    [Fact]
    public void A_request_waits_for_the_response_to_the_previous_one()
    {
        Server.Lossy.Add("energy/use_ep");

        var first = Http.Send("energy", "use_ep", new());
        var second = Http.Send("messages", "get", new());

        // Both requests have been made, but the second is not on the wire because the first has no
        // response yet.
        Assert.Equal(["energy/use_ep {}"], Server.TakeRequests());
        Finish(first);
        Finish(second);
        // The last two entries are the repetition of the first request and then the second one;
        // the recovery requests before them are skipped here.
        Assert.Equal(["energy/use_ep {}", "messages/get {}"], Server.TakeRequests().TakeLast(2));
    }

    [Fact]
    public void The_connection_error_repeats_until_the_server_is_reachable()
    {
        Server.Status = HttpStatusCode.BadGateway;
        var read = 0;
        // Runs for each message shown. The third one makes the server reachable, which ends the
        // loop after three errors.
        Gui.OnMessage = () => Server.Status = ++read < 3 ? HttpStatusCode.BadGateway : HttpStatusCode.OK;

        Finish(Http.Send("energy", "use_ep", new()));

        Assert.Equal(Enumerable.Repeat("Please check your internet connection!", 3), Gui.TakeMessages());
    }
}
