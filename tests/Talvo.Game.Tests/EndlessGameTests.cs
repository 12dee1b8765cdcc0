/*
 * Sends a score to the current event, reads the leaderboard, then lets a week pass and claims the
 * reward.
 */
using Talvo.GameMode;
using Talvo.Objectives;

namespace Talvo.Game.Tests;

/// <summary>The weekly endless event, through the client's real services.</summary>
public sealed class EndlessGameTests : GameTest
{
    /// <summary>
    /// Looked up at each use, because the game replaces its services when it restarts.
    /// </summary>
    private static EndlessLeaderboardService Event => ServiceLocator.Get<EndlessLeaderboardService>();

    [Fact]
    public void A_player_competes_and_is_rewarded_a_week_later()
    {
        WaitUntilIdle();
        ObjectiveStats stats = new();
        foreach (var key in Enum.GetValues<ObjectiveKeys>())
            stats[new(key)] = new() { Value = 10 };
        Assert.True(Finish(Event.SendScore(1500, 900, new GmEndlessEvent(Event.GetActualLiveOpsEndlessData()!), stats)).Success);
        var board = Finish(Event.LoadLeaderboard(Event.JoinedEvent!))!;
        Assert.Equal(25, board.Records.Count);
        Assert.Equal(1500, board.GetRecord(GameState.Me.ID)!.Score);

        var game = ServiceLocator.Find<GameService>();
        LeaveWindow(seconds: 7 * 24 * 60 * 60);
        // A new GameService shows that the restart has happened; the old game could already
        // satisfy the wait for the hub.
        WaitFor(() => ServiceLocator.Find<GameService>() != game);
        WaitFor(() => GameState.IsAtHub && Event.Rewards.Count > 0);
        var (id, reward) = Event.Rewards.Single();
        // Read before the claim, since the player may already own some of the item.
        var before = Owned(reward.RewardId);
        Assert.True(Finish(Event.ClaimReward(id)));
        WaitFor(() => Owned(reward.RewardId) == before + reward.Amount);
    }

    private static int Owned(uint item) => GameState.Me.Inventory.GetItem(item)!.Amount;
}
