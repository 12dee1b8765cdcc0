using Talvo.Balance;
using Talvo.Effects;

namespace Talvo.Game.Tests.Runs;

/// <summary>
/// The auto player wins one campaign level after another; under ./soak it finishes the campaign and then repeats its last level.
/// </summary>
public sealed class ConsecutiveRunTests : GameTest
{
    /// <summary>Runs that fill caches and pools. Memory is compared with its size after the last of them.</summary>
    private const int WarmUpRuns = 3;

    /// <summary>Bytes allowed for the player's growing progress and for pooled effects.</summary>
    private const long AllowedGrowth = 300_000;

    private const float EnergyRefillSeconds = 1200;

    [Fact]
    public void Consecutive_runs_are_won_and_leak_neither_objects_nor_memory()
    {
        Driver.AutoPlay.IsEnabled = true;
        List<int> objects = [];
        List<long> memory = [];
        for (var round = 0; round < Soak.Rounds(WarmUpRuns + 3); round++)
        {
            PlayCampaign();
            WaitForResult();
            Run();
            var levels = ServiceLocator.Get<BalanceService>().Episodes.Get(RequestBodies.Campaign).LevelReferences;
            Assert.Equal((Math.Min(round + 1, levels.Length), 3), (GameState.ResultLevel, GameState.ResultStars));
            objects.Add(CountObjectsExceptPooledEffects());
            memory.Add(GC.GetTotalMemory(forceFullCollection: true));
            Run(1, EnergyRefillSeconds);
        }
        Assert.Single(objects.Distinct());
        // Later levels load further environments, so a test that plays them all is warm only after the last.
        var levelCount = ServiceLocator.Get<BalanceService>().Episodes.Get(RequestBodies.Campaign).LevelReferences.Length;
        var warmUp = memory.Count > levelCount + WarmUpRuns ? levelCount + WarmUpRuns : WarmUpRuns;
        // The largest step is ignored: a leak adds to every run, but the test process may allocate one large buffer at any time.
        var steps = memory.Skip(warmUp - 1).Zip(memory.Skip(warmUp), (before, after) => after - before).ToList();
        Assert.InRange(steps.Sum() - steps.Max(), long.MinValue, AllowedGrowth);
    }

    private static int CountObjectsExceptPooledEffects()
    {
        List<Transform> all = [];
        Objects.FindAll(all, includeInactive: true);
        return all.Count(transform => transform.SceneObject.GetInParent<PooledEffect>(includeInactive: true) == null);
    }
}
