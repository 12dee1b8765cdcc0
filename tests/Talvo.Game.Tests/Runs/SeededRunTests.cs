/*
 * Plays the first level three times with the same keys and compares the statistics: equal seeds
 * must give equal counts, another seed different ones. The program is restarted between the runs,
 * so that nothing kept in memory can influence the next one.
 */
using Talvo.GameLogic;

namespace Talvo.Game.Tests.Runs;

public sealed class SeededRunTests : GameTest
{
    private static readonly KeyCode[] Keys = [KeyCode.Left, KeyCode.Up, KeyCode.Right, KeyCode.Down];

    [Fact]
    public void The_first_level_can_be_run_to_its_end_and_the_same_seed_makes_the_same_run()
    {
        var first = Play(seed: 1);
        RestartProgram();
        var again = Play(seed: 1);
        RestartProgram();
        var other = Play(seed: 2);

        Assert.Equal(3, first.Stars);
        // The counts are compared in order, so even the order in which statistics are listed must
        // repeat.
        Assert.Equal(Counts(first), Counts(again));
        Assert.NotEqual(Counts(first), Counts(other));
    }

    /// <summary>
    /// Plays with a fixed cycle of key presses and unlimited revives. Returns before the run is submitted, so that the next start
    /// plays the same level.
    /// </summary>
    private GameResult Play(int seed)
    {
        WaitUntilIdle();
        var game = ServiceLocator.Get<GameService>();
        game.OnGameStarted.AddListener(FreeRuns.SkipGadgetTutorials);
        // The listener must be added before the start, because the random numbers are seeded at
        // the moment the game starts.
        game.OnGameStarted.AddListener(() => SharedRandom.Seed(seed));
        _ = GameActions.StartCampaign();
        WaitFor(() => game._gameLogic is not null);
        game._gameLogic!.FreeRevive = true;
        IGameResult? result = null;
        game._gameLogic.GameEndedEvent.AddListener(ended => result = ended);

        // Presses a key every 30 frames and otherwise runs one frame. At frame 90 the index is 90
        // / 30 % 4 = 3, which is Down, and at frame 120 the cycle begins again.
        for (var frame = 0; result is null; frame++)
        {
            Assert.True(frame < 12000, "The run does not end.");
            if (frame % 30 == 0)
                Press(Keys[frame / 30 % Keys.Length]);
            else
                Run();
        }
        return Assert.IsType<GameResult>(result);
    }

    /// <summary>
    /// Drops counts of zero, so a statistic that exists but was never raised makes no difference.
    /// </summary>
    private static IEnumerable<string> Counts(GameResult result) =>
        from count in result.Stats
        where count.Value.Value != 0
        select $"{count.Key.Key} {count.Key.PowerupReference} {count.Key.EnvironmentReference}: {count.Value.GetFullValue()}";
}
