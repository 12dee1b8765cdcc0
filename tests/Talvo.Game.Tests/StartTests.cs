namespace Talvo.Game.Tests;

public sealed class StartTests : GameTest
{
    [Fact]
    public void A_player_is_registered_at_the_first_start_and_known_at_the_next()
    {
        WaitUntilReady();
        var id = GameState.Me.ID;

        RestartProgram();
        WaitUntilReady();
        Assert.Equal(id, GameState.Me.ID);
        Assert.Equal(18, GameState.Me.Age);
    }

    [Fact]
    public void The_handshake_is_retried_until_the_server_is_back()
    {
        Driver.Server.Stop();
        Assert.Equal("Network error", WaitForMessage());
        Driver.Server.Start();
        ConfirmMessage();

        WaitUntilReady();
        AssertOnlyConnectionErrors();
    }

    [Fact]
    public void The_game_restarts_after_ten_minutes_without_focus()
    {
        WaitUntilReady();
        var (services, id) = (ServiceLocator.Find<GameService>(), GameState.Me.ID);

        LeaveWindow(seconds: 590);
        Run(100);
        Assert.Same(services, ServiceLocator.Find<GameService>());

        LeaveWindow(seconds: 610);
        WaitFor(() => ServiceLocator.Find<GameService>() is { } now && now != services && GameState.IsReady);
        Assert.Equal(id, GameState.Me.ID);
    }
}
