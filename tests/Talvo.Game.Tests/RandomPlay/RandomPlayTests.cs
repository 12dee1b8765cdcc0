/*
 * Runs a random player for each seed and checks the game after every action. A test is a series of
 * rounds: damage the connection, make 50 actions, then either follow tutorial prompts or return to
 * the hub and compare the client's data with a fresh copy from the server. The player's flags tell
 * which logged errors its disturbances explain, and they are reset at the end of each round.
 */
using System.Text.RegularExpressions;
using Xunit.Abstractions;

namespace Talvo.Game.Tests.RandomPlay;

/// <summary>A <see cref="RandomPlayer"/> plays the whole game. A failure names the seed, which repeats it.</summary>
public sealed class RandomPlayTests(ITestOutputHelper output) : GameTest(PreparedPlayer.Regular)
{
    private const int ActionsPerRound = 50;

    /// <summary>Together, these seeds reach most screens.</summary>
    private static readonly int[] ShortSeeds = [1, 2, 3];

    private static readonly PreparedPlayer[] Players = [PreparedPlayer.New, PreparedPlayer.Regular, PreparedPlayer.Veteran];

    private static readonly Regex ConnectionErrors = new("HttpRequestException|DataLoaderException|Null response returned");

    /// <summary>Log lines of requests that the server rejected.</summary>
    private static readonly Regex Rejections = new("BadRequest|Crash report: ErrorCode");

    /// <summary>
    /// A number of rounds above zero replaces the short seeds by the seeds from 1 to that number
    /// and makes each test longer.
    /// </summary>
    private static readonly bool IsSoak = Soak.Rounds(0) > 0;

    private RandomPlayer _player = null!;
    /// <summary>
    /// Starts at the earliest date, so the first comparison of a test leaves out the daily tasks.
    /// </summary>
    private DateTime _lastComparison;

    private static uint[] DailyTasks => [.. ServiceLocator.Get<DailyTaskService>().GetDailyTasks().Select(task => task.ID).Order()];

    public static TheoryData<int> Seeds => [.. IsSoak ? Enumerable.Range(1, Soak.Rounds(0)) : ShortSeeds];

    [Theory]
    [MemberData(nameof(Seeds))]
    public void Random_input_breaks_nothing_and_always_leaves_a_way_back(int seed)
    {
        // The remainder picks the player: seed 1 gives Regular, seed 2 Veteran and seed 3 New.
        var kind = Players[seed % Players.Length];
        Driver.Server.PrepareNewPlayers(kind);
        Driver.Prompts.AreSkipped = kind != PreparedPlayer.New;
        _player = new(Driver, seed, () => RestartProgram(whileStopped: CheckErrors));
        try
        {
            // Only Act raises the count, so 300 actions are 6 rounds and 10,000 are 200.
            for (var actions = IsSoak ? 10_000 : 300; _player.ActionCount < actions; )
                PlayRound();
        }
        catch (Exception exception)
        {
            Assert.Fail(
                $"Seed {seed} ({kind}) failed after {_player.ActionCount} actions: {exception}\n"
                    + $"The open views, topmost last: {RandomPlayer.OpenViews}\nThe last actions:\n"
                    + string.Join('\n', _player.History)
            );
        }
        output.WriteLine(
            $"Seed {seed} ({kind}): {_player.ActionCount} actions, {_player.Views.Count} views, {_player.Requests.Count} kinds of requests"
        );
        output.WriteLine(string.Join(' ', _player.Views.Concat(_player.Requests)));
    }

    private void PlayRound()
    {
        // Repeated in each round, because both ways to end a round calm the connection.
        _player.DamageConnection();
        for (var action = 0; action < ActionsPerRound; action++)
        {
            _player.Act();
            CheckErrors();
        }
        // A tutorial can block the way to the hub, so such a round ends without a comparison.
        if (RandomPlayer.HasPendingTutorials)
            _player.FollowPrompts(5);
        else
        {
            _player.ReturnToHub();
            CompareWithServer();
        }
        CheckErrors();
        Assert.Empty(_player.DoubleRuns);
        // Reset after the last check, since errors from this round still need the flags.
        _player.ExpectsFailures = _player.ExpectsRejections = false;
    }

    private void CompareWithServer()
    {
        // Taken before the reload, which replaces the client's data with the server's.
        var (belongings, all, tasks) = (PlayerSummary.DescribeItems(), PlayerSummary.Create(), DailyTasks);
        Finish(GameActions.ReloadPlayer());
        Assert.Equal(PlayerSummary.DescribeItems(), belongings);
        // After midnight, the server draws new tasks at the first request that changes something.
        if (Clock.UtcNow.Date == _lastComparison.Date && DailyTasks.SequenceEqual(tasks))
            Assert.Equal(PlayerSummary.Create(), all);
        _lastComparison = Clock.UtcNow;
    }

    /// <summary>The game logs failed requests. Any other exception is a fault.</summary>
    private void CheckErrors()
    {
        var errors = TakeErrors().Where(error => !IsExpected(error)).ToList();
        Assert.True(errors.Count == 0, $"Errors were logged:\n{string.Join('\n', errors)}");
    }

    /// <summary>
    /// A rejection is judged by its own flag alone: a BadRequest line fails the test even while
    /// failures are expected. Connection errors pass without any flag.
    /// </summary>
    private bool IsExpected(string error) =>
        error == "OnPurchaseFailed: UserCancelled"
        || ConnectionErrors.IsMatch(error)
        || (Rejections.IsMatch(error) ? _player.ExpectsRejections : _player.ExpectsFailures && !error.Contains("Exception"));
}
