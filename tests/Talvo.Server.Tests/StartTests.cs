/*
 * Plays the start of the game against a server: registration and the next start, a server that is
 * away, and a return after a long absence. The tests wait on conditions, then compare the user's
 * ID or the GameService instance.
 */
using Korvat.Core;
using Stage;

namespace Talvo.Server.Tests;

public sealed class StartTests : GameTest
{
    [Fact]
    public void A_player_is_registered_at_the_first_start_and_known_at_the_next()
    {
        WaitFor(IsReady);
        var id = Me.ID;

        StartAgain();
        WaitFor(IsReady);
        Assert.Equal(id, Me.ID);
        Assert.Equal(18, Me.Age);
    }

    [Fact]
    public void A_server_that_is_away_is_asked_again_until_it_is_back()
    {
        StopServer();
        Assert.Equal("Network error", WaitForNotice());
        BringServerBack();
        Press(KeyCode.Return);

        WaitFor(IsReady);
        TakeLostRequests();
    }

    [Fact]
    public void After_a_long_time_elsewhere_the_game_begins_anew()
    {
        WaitFor(IsReady);
        var (services, id) = (ServiceLocator.Find<GameService>(), Me.ID);

        // 590 seconds away keeps the GameService and 610 replaces it, so the limit lies between
        // them.
        LeaveWindow(seconds: 590);
        Run(100);
        Assert.Same(services, ServiceLocator.Find<GameService>());

        LeaveWindow(seconds: 610);
        WaitFor(() => ServiceLocator.Find<GameService>() is { } now && now != services && IsReady());
        Assert.Equal(id, Me.ID);
    }

    private static Player.MyUserData Me => ServiceLocator.Find<UserService>()!.Me;
}
