/*
 * Plays the campaign's first level through the game's own services with a fixed pattern of keys,
 * and compares the statistics of three runs: two with seed 1 must agree, one with seed 2 must
 * differ. Play builds a run, drives it until the end event delivers a result, and destroys it.
 * StartAgain has to come between two runs. Counts turns a result into lines that can be compared.
 */
using Korvat.Core;
using Stage;
using Talvo.Balance;
using Talvo.GameLogic;
using Talvo.GameMode;

namespace Talvo.Server.Tests;

/// <summary>Runs with everything as it is in the game: levels, streets, agents, cameras.</summary>
public sealed class RunTests : GameTest
{
    private static readonly KeyCode[] Keys = [KeyCode.Left, KeyCode.Up, KeyCode.Right, KeyCode.Down];

    [Fact]
    public void The_first_level_can_be_played_to_its_end_and_the_same_seed_makes_the_same_run()
    {
        var first = Play(seed: 1);
        StartAgain();
        var again = Play(seed: 1);
        StartAgain();
        var other = Play(seed: 2);

        Assert.Equal(3, first.Stars);
        Assert.Equal(Counts(first), Counts(again));
        Assert.NotEqual(Counts(first), Counts(other));
    }

    /// <summary>A player who does one thing after the other, whatever lies ahead, and may always go on.</summary>
    private static GameResult Play(int seed)
    {
        WaitFor(() => ServiceLocator.Find<GameService>()?.IsInitialized() == true);
        // Seeded before the run is built, so that whatever the set-up draws from the shared
        // generator depends on the seed too.
        SharedRandom.Seed(seed);
        var balance = ServiceLocator.Find<BalanceService>()!;
        var episode = balance.Episodes.SortedData.First(episode => episode.IsCampaign());
        var mode = new GmCampaign(episode, balance.Levels.Get(episode.LevelReferences[0]), LevelDifficulty.Normal);
        var data = GameDataBuilder.GetBuilder().GameMode(mode).Character(0).Build(tutorialService: null);
        var run = new GameLogicBase(data, new TalvoIngameConfig()) { FreeRevive = true };
        IGameResult? result = null;
        // Attached before Init and Start, because the loop below ends only when this listener has
        // stored a result.
        run.GameEndedEvent.AddListener(ended => result = ended);

        run.Init();
        // The tasks are not awaited: this method is synchronous, and the Run calls in the loop
        // move the game forward.
        _ = run.InitGui();
        _ = run.Start();
        for (var i = 0; result is null; i++)
        {
            // Gives up after 400 rounds of Run(30) and one key, so a run that never ends fails
            // instead of hanging.
            Assert.True(i < 400, "It does not end.");
            Run(30);
            Press(Keys[i % Keys.Length]);
        }
        run.Destroy();
        return Assert.IsType<GameResult>(result);
    }

    /// <summary>
    /// Leaves out zeros, so a count that was created but never raised equals one that is absent.
    /// The order of the lines matters, since the sequences are compared item by item.
    /// </summary>
    private static IEnumerable<string> Counts(GameResult result) =>
        from count in result.Stats
        where count.Value.Value != 0
        select $"{count.Key.Key} {count.Key.PowerupReference} {count.Key.EnvironmentReference}: {count.Value.GetFullValue()}";
}
