/*
 * Checks that ConnectionChecker derives its answer from the HTTP status of a health_check request
 * with an empty body.
 */
using System.Net;
using Korvat.Core;

namespace Talvo.Tests.Player;

public sealed class ConnectionCheckerTests : PlayerTest
{
    [Fact]
    public void The_server_is_reachable_when_the_health_check_succeeds()
    {
        ServiceLocator.Bind<ConnectionChecker>(BindType.Lazy);
        var checker = ServiceLocator.Get<ConnectionChecker>();

        // Select is lazy, so the status is set right before its own check; comparing the sequence
        // sends both requests before they are read.
        Assert.Equal([true, false], new[] { HttpStatusCode.OK, HttpStatusCode.ServiceUnavailable }.Select(IsConnected));
        Assert.Equal("health_check {}", Server.TakeRequests()[0]);

        bool IsConnected(HttpStatusCode status)
        {
            Server.Status = status;
            return Finish(checker.IsConnected());
        }
    }
}
