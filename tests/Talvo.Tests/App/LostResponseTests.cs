using System.Net;
using Korvat.Core;

namespace Talvo.Tests.App;

public sealed class LostResponseTests : AppTest
{
    public LostResponseTests()
    {
        ServiceLocator.Bind<ConsistencyService>(BindType.Lazy);
        Service<ConsistencyService>();
    }

    [Theory]
    [InlineData("update", 502, true)]
    [InlineData("dlr/get", 503, true)]
    [InlineData("messages/get", 503, false)]
    [InlineData("inventory/buy_item", 400, false)]
    [InlineData("inventory/buy_item", 500, false)]
    [InlineData("account/login", 503, false)]
    public void A_lost_inventory_response_resynchronizes_before_the_caller_continues(string endpoint, int status, bool isRecovered)
    {
        Server.Status = (HttpStatusCode)status;
        var response = Http.Send(group: null, endpoint, new());
        Assert.Equal(!isRecovered, response.IsCompleted);

        Server.Status = HttpStatusCode.OK;
        Assert.Equal((HttpStatusCode)status, Finish(response).StatusCode);
        string[] recovery = isRecovered ? ["health_check {}", "account/refresh_crit_data {}"] : [];
        Assert.Equal([$"{endpoint} {{}}", .. recovery], Server.TakeRequests());
    }

    [Theory]
    [InlineData(503, true)]
    [InlineData(500, false)]
    public void A_run_is_sent_again_if_its_response_is_lost(int status, bool isLost)
    {
        Server.Status = (HttpStatusCode)status;
        var response = Http.Send("episode", "complete_level", new());
        Server.Status = HttpStatusCode.OK;

        Assert.Equal(isLost, Finish(response).Success);
        Assert.Equal(isLost ? 2 : 1, Server.TakeRequests().Count(request => request == "episode/complete_level {}"));
    }

    [Fact]
    public void A_resynchronization_whose_response_is_lost_is_repeated()
    {
        Server.Lossy.UnionWith(["dl/view", "account/refresh_crit_data"]);

        Finish(Http.Send("dl", "view", new()));

        string[] recovery = ["health_check {}", "account/refresh_crit_data {}"];
        Assert.Equal(["dl/view {}", .. recovery, .. recovery], Server.TakeRequests());
    }

    [Fact]
    public void The_connection_error_repeats_until_the_server_is_reachable()
    {
        Server.Status = HttpStatusCode.BadGateway;
        var read = 0;
        Gui.OnMessage = () => Server.Status = ++read < 3 ? HttpStatusCode.BadGateway : HttpStatusCode.OK;

        Finish(Http.Send("energy", "use_ep", new()));

        Assert.Equal(Enumerable.Repeat("Please check your internet connection!", 3), Gui.TakeMessages());
    }
}
