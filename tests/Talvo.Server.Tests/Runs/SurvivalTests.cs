/*
 * Plays one long run per seed with the automatic player and collects every death before asserting,
 * so one failure message lists all the seeds that died and where.
 */
using Talvo.DevTools.Playing;

namespace Talvo.Server.Tests.Runs;

public sealed class SurvivalTests : WholeRunTest
{
    /// <summary>./soak asks for more.</summary>
    private static readonly int Rounds = int.Parse(Environment.GetEnvironmentVariable("SOAK_ROUNDS") ?? "3");

    [Fact]
    public void Whoever_looks_ahead_survives()
    {
        List<string> deaths = [];
        for (var seed = 1; seed <= Rounds; seed++)
        {
            var run = Begin(seed);
            var runner = run._character;
            var player = new AutomaticPlayer(run);
            // A seed passes by reaching Distance alive. The player decides once, then the game
            // moves on by Run(3) before it is asked again, and no key is pressed when Decide
            // returns null.
            while (runner.Distance < Distance && !runner.IsCharacterDead())
            {
                if (player.Decide() is { } key)
                    Press(key);
                Run(3);
            }
            // Read before End destroys the run.
            var place = runner.PathTransform;
            if (runner.IsCharacterDead())
                deaths.Add($"seed {seed}: {runner.Distance:0} m, {place.Road!.Name} at {place.GetDistanceOnRoad():0.0} m, {place.Lane}");
            End(run);
        }
        Assert.True(deaths.Count == 0, string.Join('\n', deaths));
    }
}
